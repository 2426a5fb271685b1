using Hollowmere.Engine;

namespace Hollowmere;

// The bodies that arrive, and who is still in them.
public partial class GameSave
{
    /// <summary>As long as the keeper has still to learn to take these out, nobody comes who lacks them.</summary>
    private static readonly string[] _first_cuts = [Unburied.BLOOD, Unburied.FAT];

    /// <summary>Any body of the tiers, with a soul when its tiers are given. None, with a complaint, when there is no such body.</summary>
    public Item? GenerateBody(int tier_min, int tier_max, int soul_tier_min = -1, int soul_tier_max = -1)
    {
        var fitting = GameBalance.me.bodies_data.FindAll(body => body.tier >= tier_min && body.tier <= tier_max);
        if (fitting.Count == 0)
        {
            Log.Error($"Couldn't generate body - no suitable BodyDefenition found. tier_min = {tier_min}, tier_max = {tier_max}");
            return null;
        }
        var chosen = fitting[Chance.Range(0, fitting.Count)];
        var body = chosen.GenerateBodyItem();
        NameGuest(body, chosen);
        Log.Info($"Generated body with tiers {tier_min}..{tier_max}, id = {chosen.id}, tier = {chosen.tier}");
        if (soul_tier_min >= 0 && soul_tier_max >= 0 && GenerateSoul(soul_tier_min, soul_tier_max) is { } soul)
        {
            SoulDefinition.LeaveTraces(soul, body);
            body.inventory.Add(soul);
            body.SetParam("dark", 1);                   // buried like this, he walks
        }
        MixerLightIntegration.ProcessBody(body);
        return body;
    }

    /// <summary>Nobody comes twice before all others have been here.</summary>
    private static void NameGuest(Item body, BodyDefinition definition)
    {
        if (definition.guests.Count == 0 || MainGame.me.player is not { IsDestroyed: false } player) return;
        var seen = player.GetParamInt("guests_" + definition.id);
        player.SetParam("guests_" + definition.id, seen + 1);
        body.sub_name = definition.guests[seen % definition.guests.Count];
        var learns = player.GetParamInt("buried") > 0 && player.GetParamInt("parts_taken") < _first_cuts.Length;
        GameBalance.me.GetDataOrNull<GuestDefinition>(body.sub_name)?.Shape(body, learns ? _first_cuts : []);
    }

    public Item? GenerateSoul(int tier_min, int tier_max)
    {
        var fitting = GameBalance.me.souls_data.FindAll(soul => soul.tier >= tier_min && soul.tier <= tier_max);
        if (fitting.Count == 0)
        {
            Log.Error($"Couldn't generate soul - none lies within the tiers {tier_min}..{tier_max}");
            return null;
        }
        var chosen = fitting[Chance.Range(0, fitting.Count)];
        Log.Info($"Generated soul with tiers {tier_min}..{tier_max}, id = {chosen.id}, tier = {chosen.tier}");
        return chosen.GenerateSoulItem();
    }
}

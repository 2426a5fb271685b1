/*
 * Unlocks technologies, their branches and perks, and keeps the results as lists of ids. BuyTech
 * checks and pays, then goes through UnlockTech, which records the tech, reveals it if needed,
 * copies its crafts, works and phrases into the unlocked lists and applies it. AddOnce keeps a
 * repeated unlock from listing an id twice.
 */
using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

// What the player has learnt.
public partial class GameSave
{
    private const char UNSHOWN = '@';

    /// <summary>Whoever unlocks it a second time only runs its story again.</summary>
    public void UnlockTech(string tech_id)
    {
        if (GameBalance.me.GetDataOrNull<TechDefinition>(tech_id) is not { } tech)
        {
            Log.Error($"No such tech: {tech_id}");
            return;
        }
        AddOnce(unlocked_techs, tech_id);
        // The flags are tested here because both methods only log a message when the tech lacks
        // theirs. A tech with both flags reaches visible_techs twice, and AddOnce drops the
        // second.
        if (tech.hidden) RevealHiddenTech(tech_id);
        if (tech.invisible) MakeVisibleInvisibleTech(tech_id);
        LearnFrom(tech);
        tech.ApplyTech();
        Stats.DesignEvent("Tech:" + tech_id);
    }

    private void LearnFrom(TechDefinition tech)
    {
        CopyLists(tech.crafts, unlocked_crafts);
        CopyLists(tech.works, unlocked_works);
        CopyLists(tech.phrases, unlocked_phrases);
    }

    public void RevealHiddenTech(string tech_id)
    {
        if (GameBalance.me.GetDataOrNull<TechDefinition>(tech_id) is not { } tech) Log.Error($"Couldn't find technology id = {tech_id}");
        else if (!tech.hidden) Log.Info($"Can't reveal non-hidden tech id = {tech_id}");
        else
        {
            AddOnce(revealed_techs, tech_id);
            // Revealing is enough to make such a tech visible, without a call to
            // MakeVisibleInvisibleTech.
            if (tech.invisible) AddOnce(visible_techs, tech_id);
        }
    }

    public void MakeVisibleInvisibleTech(string tech_id)
    {
        if (GameBalance.me.GetDataOrNull<TechDefinition>(tech_id) is not { } tech) Log.Error($"Couldn't find technology id = {tech_id}");
        else if (!tech.invisible) Log.Error($"Can't make visible non-invisible tech id = {tech_id}");
        else AddOnce(visible_techs, tech_id);
    }

    /// <summary>Its parents are known and the points are there.</summary>
    public bool CanBuyTech(string tech_id) =>
        !unlocked_techs.Contains(tech_id)
        && GameBalance.me.GetDataOrNull<TechDefinition>(tech_id) is { } tech
        && MainGame.me.player.data.IsEnoughParams(tech.price)
        && tech.parents.TrueForAll(parent => unlocked_techs.Contains(parent.id));

    /// <summary>False when it cannot be bought.</summary>
    public bool BuyTech(string tech_id)
    {
        if (!CanBuyTech(tech_id)) return false;
        // CanBuyTech has already found the definition, so this lookup is not null. It also refuses
        // a tech that is already unlocked, so nobody pays twice.
        MainGame.me.player.data.SubFromParams(GameBalance.me.GetData<TechDefinition>(tech_id)!.price);
        UnlockTech(tech_id);
        return true;
    }

    public void UnlockAllTechsForTest()
    {
        // Goes past price and parents, which only CanBuyTech looks at.
        foreach (var tech in GameBalance.me.techs_data) UnlockTech(tech.id);
    }

    public bool IsTechBranchVisible(int branch_id)
    {
        // Branch 0 stays out of sight whatever its definition or the unlocked list says.
        if (branch_id == 0) return false;
        if (GameBalance.me.GetDataOrNull<TechBranchDefinition>(branch_id.ToString(CultureInfo.InvariantCulture)) is { } branch)
            return !branch.is_locked || unlocked_tech_branches.Contains(branch_id);
        // An unknown branch counts as visible, with an error in the log.
        Log.Error($"Not found {nameof(TechBranchDefinition)} with id [{branch_id}]");
        return true;
    }

    public void UnlockTechBranch(int branch_id)
    {
        // Definitions hold the id as text, and it is compared as a number; a text that is no
        // number makes int.Parse throw.
        if (!GameBalance.me.tech_branches_data.Exists(branch => int.Parse(branch.id, CultureInfo.InvariantCulture) == branch_id)) Log.Error($"Branch with id [{branch_id}] not found");
        else if (!unlocked_tech_branches.Contains(branch_id)) unlocked_tech_branches.Add(branch_id);
    }

    /// <summary>What the perk gives is given once.</summary>
    public void UnlockPerk(string perk_id)
    {
        if (unlocked_perks.Contains(perk_id)) return;
        // Recorded before the definition is looked up, so an id without one is listed too and
        // gives nothing.
        unlocked_perks.Add(perk_id);
        if (GameBalance.me.GetDataOrNull<PerkDefinition>(perk_id) is { } perk) MainGame.me.player.AddToParams(perk.output_res);
    }

    /// <summary>Ids that are unlocked without being shown lose their mark.</summary>
    public static void CopyLists(List<string> from, List<string> to)
    {
        foreach (var id in from) AddOnce(to, WithoutMark(id));
    }

    internal static string WithoutMark(string id) => id is [UNSHOWN, .. var rest] ? rest : id;

    private static void AddOnce(List<string> ids, string id)
    {
        if (!ids.Contains(id)) ids.Add(id);
    }
}

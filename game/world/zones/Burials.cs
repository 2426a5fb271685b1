using System.Text;

namespace Hollowmere;

/// <summary>Who was buried when. Each guest carries the day of his burial himself, so graves remember it and nothing else has to.</summary>
public static class Burials
{
    private const string DAY = "buried_on";

    /// <summary>Those who lay here before the first keeper's day are nobody's news.</summary>
    private const int LONG_AGO = -1;

    private const int ON_ONE_PAGE = 5;

    /// <summary>Writes today's day on whoever lies in a grave and has none yet.</summary>
    public static void Note()
    {
        foreach (var grave in WorldMap.objs)
            if (GuestIn(grave) is { } guest && guest.GetParamInt(DAY) == 0)
                guest.SetParam(DAY, guest.durability > 0 ? MainGame.me.save.day : LONG_AGO);
    }

    /// <summary>Somebody whose rest has been paid for brings no tally.</summary>
    internal static void Enter(Item guest) => guest.SetParam(DAY, MainGame.me.save.day);

    /// <summary>Whoever was dug up again has had his tally.</summary>
    public static bool IsNew(Item guest) => guest.GetParamInt(DAY) == 0;

    /// <summary>He walks about, as "guest_jenkin" does once there is an "npc_jenkin". His grave stays his, and is empty.</summary>
    public static bool HasGotUp(Item? guest) => guest is not null && WorldMap.GetWorldGameObjectByObjId("npc_" + guest.sub_name.Replace("guest_", ""), true) != null;

    /// <summary>Somebody whom the keeper buried yesterday, without his trade; null when there is nobody.</summary>
    public static string? Yesterday()
    {
        if (MainGame.me.save.day < 2) return null;          // those who lay here before have no day yet
        foreach (var grave in WorldMap.objs)
            if (GuestIn(grave) is { sub_name: not "" } guest && guest.GetParamInt(DAY) == MainGame.me.save.day - 1)
                return NQL.NameAlone(guest.sub_name);
        return null;
    }

    /// <summary>The last few of the keeper's guests, the latest first, and what is said of them.</summary>
    public static string ReadRolls()
    {
        var guests = WorldMap.objs.Select(GuestIn).OfType<Item>().Where(static guest => guest.GetParamInt(DAY) > 0 && guest.sub_name != "");
        var page = new StringBuilder();
        foreach (var guest in guests.OrderByDescending(static guest => guest.GetParamInt(DAY)).Take(ON_ONE_PAGE))
            page.Append(page.Length > 0 ? "\n" : "").Append(NQL.L(guest.sub_name)).Append(NQL.L(".")).Append(NQL.Describe(guest.sub_name));
        return page.Length > 0 ? page.ToString() : NQL.L("rolls_empty");
    }

    internal static Item? GuestIn(WorldGameObject grave) => grave != null && grave.obj_id == Churchyard.GRAVE ? grave.GetBodyFromInventory() : null;
}

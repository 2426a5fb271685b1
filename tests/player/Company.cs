using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Goes to somebody and talks.</summary>
internal static class Company
{
    private const float LONGEST_WAIT = 60;

    public static void Talk(string who, params ReadOnlySpan<string> wishes) => Talk(Senses.FindOne(who), wishes);

    public static void Talk(WorldGameObject who, params ReadOnlySpan<string> wishes)
    {
        if (!Feet.CanReach(who.pos)) throw new Cannot($"{who.obj_id} is at home");
        for (var (attempt, talks) = (0, 0); attempt < 4; attempt++)
        {
            Hands.Use(who);
            if (Senses.IsFree) continue;                // he has walked on
            if (Attention.GetFree(wishes) || ++talks == 2 || wishes.IsEmpty) return;        // the first talk may only have been a greeting
        }
        throw new Cannot($"{who?.obj_id} doesn't talk at {who?.grid_pos}");
    }

    /// <summary>Who comes every day at his hour is waited for.</summary>
    public static void Await(string who)
    {
        if (!Headless.Until(() => WorldMap.objs.Exists(wgo => wgo != null && wgo.obj_id == who), LONGEST_WAIT)) throw new Cannot($"{who} doesn't come");
    }
}

/*
 * Chooses a technology and buys it through the tree window. Learn takes the first wish that is
 * open, and Buy throws when its points are lacking, so he keeps saving and doesn't spend them on a
 * later wish. Only when no wish is open does he look through all technologies for one he can pay
 * for.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Buys a technology as soon as its points are there.</summary>
internal static class Study
{
    /// <summary>He saves for the first one that is open to him, and when none is left, he takes whatever is within reach.</summary>
    public static void Learn(params ReadOnlySpan<string> wishes)
    {
        foreach (var id in wishes)
        {
            var tech = GameBalance.me.GetData<TechDefinition>(id)!;
            if (!IsOpen(tech)) continue;
            Buy(id);
            return;
        }
        Buy(GameBalance.me.techs_data.Find(static tech => IsOpen(tech) && MainGame.me.save.CanBuyTech(tech.id))?.id ?? throw new Cannot(""));
    }

    private static bool IsKnown(TechDefinition tech) => tech.GetState() == TechDefinition.TechState.Purchased;

    /// <summary>
    /// A technology without parents passes the last test, since TrueForAll holds for an empty list.
    /// </summary>
    private static bool IsOpen(TechDefinition tech) =>
        !IsKnown(tech) && tech.GetState() is not (TechDefinition.TechState.Hidden or TechDefinition.TechState.Invisible)
        && MainGame.me.save.IsTechBranchVisible(tech.branch_type) && tech.parents.TrueForAll(IsKnown);

    private static void Buy(string id)
    {
        var tech = GameBalance.me.GetData<TechDefinition>(id)!;
        if (!MainGame.me.save.CanBuyTech(id)) throw new Cannot("");
        Fingers.Tap(Key.T);
        Headless.Seconds(0.5f);
        var tree = GUIElements.me.tech_tree;
        if (!tree.is_shown) throw new Cannot("the technologies don't open");
        // Each tap changes the branch shown; the limit ends the search if the right one never
        // comes.
        for (var i = 0; i < 5 && tree.current_branch != tech.branch_type; i++) Fingers.Tap(Key.V);
        Fingers.Choose((tree.GetTechByID(id) ?? throw new Cannot($"{id} has no card")).navigation_item);
        Headless.Seconds(0.5f);
        Fingers.Tap(Key.Return);
        for (var i = 0; i < 6 && !BaseGUI.all_guis_closed; i++)
        {
            Headless.Seconds(0.4f);
            Fingers.Tap(Key.Escape);
        }
        // The state of the technology decides, not the keys that were pressed.
        if (tech.GetState() != TechDefinition.TechState.Purchased) throw new Cannot($"{id} can be paid for and isn't learnt");
    }
}

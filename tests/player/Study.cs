/*
 * Chooses one technology and buys it through the tree window. Learn goes through the wishes in
 * their order and buys the first that is open and can be paid. Failing that, it takes another open
 * one that spares the points for the wish being saved for. Buy does the key presses and trusts
 * only the state of the technology afterwards.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Buys a technology as soon as its points are there.</summary>
internal static class Study
{
    /// <summary>
    /// A wish that costs 10 of a colour is near from 7 on, and this must hold for each of the three
    /// colours.
    /// </summary>
    private const float ALMOST = 0.7f;

    private static readonly string[] points = ["r", "g", "b"];

    /// <summary>The first of his wishes that he can pay, and else whatever takes nothing from the one that he saves for.</summary>
    public static void Learn(params ReadOnlySpan<string> wishes)
    {
        TechDefinition? saves_for = null;
        foreach (var id in wishes)
        {
            var tech = GameBalance.me.GetData<TechDefinition>(id)!;
            if (!IsOpen(tech)) continue;
            if (MainGame.me.save.CanBuyTech(id))
            {
                Buy(id);
                return;
            }
            // The first near wish is kept, but a later wish that can be paid is still bought at
            // once, without regard to it.
            if (IsNear(tech)) saves_for ??= tech;
        }
        Buy(GameBalance.me.techs_data.Find(tech => IsOpen(tech) && MainGame.me.save.CanBuyTech(tech.id) && LeavesEnough(tech, saves_for))?.id ?? throw new Cannot(""));
    }

    /// <summary>
    /// Each colour is judged alone. With 10 red points and a saved price of 8, a cost of 2 is
    /// allowed and a cost of 3 isn't. A colour that the technology doesn't cost is no hindrance,
    /// even if too little of it is there.
    /// </summary>
    private static bool LeavesEnough(TechDefinition tech, TechDefinition? saves_for) =>
        saves_for is null || Array.TrueForAll(points, point => tech.price.Get(point) == 0 || Senses.Keeper.GetParam(point) - tech.price.Get(point) >= saves_for.price.Get(point));

    /// <summary>What is still a week away keeps nobody from learning something today.</summary>
    private static bool IsNear(TechDefinition tech) => Array.TrueForAll(points, point => Senses.Keeper.GetParam(point) >= tech.price.Get(point) * ALMOST);

    private static bool IsKnown(TechDefinition tech) => tech.GetState() == TechDefinition.TechState.Purchased;

    /// <summary>
    /// All parents must be bought; a technology without parents passes that test.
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
        // The window shows one branch at a time, so he turns the pages until the right one is
        // there, five times at most.
        for (var i = 0; i < 5 && tree.current_branch != tech.branch_type; i++) Fingers.Tap(Key.V);
        Fingers.Choose((tree.GetTechByID(id) ?? throw new Cannot($"{id} has no card")).navigation_item);
        Headless.Seconds(0.5f);
        Fingers.Tap(Key.Return);
        for (var i = 0; i < 6 && !BaseGUI.all_guis_closed; i++)
        {
            Headless.Seconds(0.4f);
            Fingers.Tap(Key.Escape);
        }
        if (tech.GetState() != TechDefinition.TechState.Purchased) throw new Cannot($"{id} can be paid for and isn't learnt");
    }
}

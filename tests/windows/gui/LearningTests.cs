/*
 * Opens the page of techs and the dialogs around it, by mouse, keyboard or pad, and checks where
 * the focus goes and what the tooltips and dialogs say. Most tests open the page with a key or
 * through OpenAtTab, move the focus or pointer, and read the result from the live objects.
 * Explanation gives the text of the tooltip now shown, or an empty string when there is none. The
 * last tests look at the dialog's rows of items and at a study carried out at a bench.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The page of what there is to learn, by mouse and keys.</summary>
public sealed class LearningTests : CellsFixture
{
    [Fact]
    public void Whoever_has_clicked_a_branch_goes_on_to_its_cards_by_key()
    {
        Tap(Key.T);
        var tree = Scenes.FindAll<TechTreeGUI>().Single();
        // Needs a second active branch; with only one, Find gives null and the click fails.
        var other = Scenes.FindAll<TechBranchGUIItem>().Find(tab => tab.Node.Active && tab.branch_id != tree.current_branch)!;
        Click(other.Node);
        Assert.Equal(other.branch_id, tree.current_branch);
        // The first Return takes the focus from the tabs into the cards of the clicked branch, the
        // second opens the focused card. Were the focus still tied to the old branch, the card's
        // branch_type would differ.
        Tap(Key.Return);
        var card = tree.gamepad_controller!.focused_item?.Get<TechTreeGUIItem>();
        Assert.Equal(other.branch_id, card?.tech.branch_type);
        Tap(Key.Return);
        Assert.True(Gui.tech_dialog.is_shown_and_top);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(Key.PadDown)]
    [InlineData(Key.DownArrow)]
    public void The_card_in_focus_tells_of_all_that_it_brings(Key down)
    {
        // The first tap comes from the same device as the down key, so each case stays with pad or
        // keyboard throughout.
        Tap(down == Key.PadDown ? Key.PadX : Key.X);
        Gui.game_gui!.OpenAtTab(GameGUI.TabType.Techs);
        Headless.Seconds(0.5f);
        for (var i = 0; i < 2; i++) Tap(down);
        Headless.Seconds(0.5f);
        var unlocks = Gui.tech_tree.gamepad_controller!.focused_item!.Get<TechTreeGUIItem>()!.tech.GetVisibleUnlocksList();
        // Assert.All passes on an empty list, so the card must be known to bring something.
        Assert.NotEmpty(unlocks);
        Assert.All(unlocks, unlock => Assert.Contains(unlock.GetData().name, Explanation()));
        var card = Gui.tech_tree.gamepad_controller.focused_item.Get<Widget>()!;
        // The tooltip must not lie over the card that it explains.
        Assert.False(TooltipsManager.me!.current_tooltip!.linked_tooltip!.Bounds.Overlaps(card.PlaceOnScreen()));
    }

    [Fact]
    public void A_plan_tells_what_the_building_is_for()
    {
        var tooltip = Node.Create("unlock").Add<Tooltip>();
        // GetTooltip only fills the tooltip's data, so the lines can be read without showing
        // anything. The id carries the prefix "p:", but the description is found under the name
        // without it.
        new TechUnlock("p:soul_extractor", TechUnlock.TechUnlockType.Craft).GetTooltip(tooltip);
        Assert.Contains(tooltip.data.data_list.OfType<BubbleWidgetTextData>(), static line => line.text == NQL.L("soul_extractor_d"));
    }

    [Fact]
    public void What_a_card_tells_fits_the_screen_in_every_language()
    {
        // With every tech unlocked, all the branches can be walked through below.
        foreach (var tech in GameBalance.me.techs_data) MainGame.me.save.UnlockTech(tech.id);
        WindowFit.Everywhere(Gui, _ =>
        {
            Gui.game_gui!.OpenAtTab(GameGUI.TabType.Techs);
            foreach (var branch in GameBalance.me.techs_data.Select(static tech => tech.branch_type).Distinct())
            {
                Gui.tech_tree.SelectTechBranch(branch);
                foreach (var card in Scenes.FindAll<TechTreeGUIItem>())
                {
                    var tooltip = card.Get<Tooltip>()!;
                    tooltip.Show(for_gamepad: true);
                    // A card without a linked tooltip passes: comparing null with a number is
                    // false, and the negation makes it true. A tooltip exactly as high as the
                    // screen still fits.
                    Assert.True(!(tooltip.linked_tooltip?.Bounds.Height > Screen.Height), $"{card.tech_id}: {NQL.L(card.tech_id)}");
                    tooltip.Hide();
                }
            }
            // Closed again so that each further call opens the page anew.
            Gui.game_gui.Hide(false);
        });
    }

    [Fact]
    public void A_folded_branch_tells_its_name_and_a_card_leaves_the_mouse_to_its_pictures()
    {
        foreach (var tech in GameBalance.me.techs_data) MainGame.me.save.UnlockTechBranch(tech.branch_type);
        Tap(Key.T);
        Headless.Seconds(0.5f);
        foreach (var tab in Scenes.FindAll<TechBranchGUIItem>())
        {
            Point(tab.Node);
            // A tab that shows its name has nothing to explain; a folded one must give the hidden
            // name and nothing more.
            Assert.Equal(tab.txt_name.Node.Active ? "" : tab.txt_name.Text, Explanation());
        }
        Assert.True(Gui.tech_tree.has_many_branches);
        // Pointing at the card's name, away from its pictures, brings up no tooltip.
        Point(Scenes.FindAll<TechTreeGUIItem>()[0].txt_name.Node);
        Assert.Equal("", Explanation());
    }

    [Fact]
    public void A_thing_of_one_quality_is_shown_with_its_stars()
    {
        Gui.tech_dialog.OpenAsItemsList("", [new Item("story:2", 1), new Item("stick", 1)]);
        // A row whose stars are missing or switched off counts as null, so the list tells both
        // which sprite is shown and that the stick has none.
        Assert.Equal(["item_star_2", null], Gui.tech_dialog.Node.GetAllBelow<TechTreeGUIUnlockItem>().Select(static row => row.item_quality is { Node.Active: true } stars ? stars.Sprite!.Name : null));
    }

    [Fact]
    public void A_study_ends_with_the_thing_and_what_is_in_it()
    {
        var bench = Place("study_bench", 0, 0.6f).components.craft;
        Hold(Key.W, 0.1f);
        var study = GameBalance.me.GetData<CraftDefinition>("surv:mushroom")!;
        // The needs are taken from the definition, so the test follows the balance if they change.
        foreach (var need in study.needs) Keeper.AddToInventory(need.id, need.value);
        Assert.True(bench.CraftAsPlayer(study));
        // The work goes on while the key is held, so it is let go only once the dialog has
        // appeared or the limit of 60 has run out.
        Input.Hold(Key.F);
        Assert.True(Headless.Until(() => Gui.dialog.is_shown, 60));
        Input.Release(Key.F);
        var cell = Assert.Single(Gui.dialog.Node.GetAllBelow<BaseItemCellGUI>());
        // A single mushroom has an empty counter, as any count of one does.
        Assert.Equal(("mushroom", ""), (cell.item_id, cell.container.counter!.Text));
        Assert.Contains(NQL.L("alc_ingr_3"), Gui.dialog.label_2!.Text);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// The labels are joined without separators, so callers look for a part of the text or compare
    /// it with one whole label.
    /// </summary>
    private static string Explanation() =>
        string.Concat(TooltipsManager.me!.current_tooltip?.linked_tooltip?.Node.GetAllBelow<Label>().Select(static label => label.Text) ?? []);
}

/*
 * Opens the grave window on graves prepared by hand and reads its buttons, texts and picture.
 * Nothing is dug or built: the contents of the grave, and once a person standing in the world, are
 * set up before Window.Open, and the window must reflect them straight away.
 */
namespace Hollowmere.Tests;

public sealed class GraveWindowTests : KeeperFixture
{
    private static GraveGUI Window => GUIElements.me.grave;

    [Theory]
    [InlineData("body", true)]
    [InlineData("bones_osier", false)]
    public void A_household_is_not_dug_up(string guest, bool can_be)
    {
        var grave = Place("grave_ground", 0, 1);
        grave.data.AddItem(new Item(guest, 1));
        Window.Open(grave);
        Assert.Equal(can_be, Window.btn_body_extract.Usable);
    }

    [Fact]
    public void Who_works_above_his_grave_does_not_lie_in_it()
    {
        var grave = Place("grave_ground", 0, 1);
        grave.data.AddItem(new Item("body", 1));
        // The name ties the body to the npc_jenkin placed next. With him about, the body can't be
        // dug out and the window shows "below" in its stead.
        grave.GetBodyFromInventory()!.sub_name = "guest_jenkin";
        Place("npc_jenkin", 0, 5);
        Window.Open(grave);
        Assert.False(Window.btn_body_extract.Usable);
        Assert.Equal("below", Window.body_panel.spr_body!.Sprite!.Name);
    }

    [Fact]
    public void Who_stands_at_an_old_grave_reads_that_nothing_counts_there_before_he_builds()
    {
        var grave = Place("grave_ground", 0, 1);
        // A durability of 0 is what makes the grave an old one here.
        grave.data.AddItem(new Item("body", 1) { durability = 0 });
        Window.Open(grave);
        Assert.Equal(NQL.L("grave_nothing_good"), Window.txt_no_places!.Text);
    }

    /// <summary>The old stones of other graves can be had, too, but nobody makes them, and masonry is yet to be learnt.</summary>
    [Theory]
    [InlineData(0, "gravecross_wood")]
    [InlineData(1, "gravefence_wood")]
    public void With_nothing_that_fits_one_reads_what_he_could_make(int place, string thing)
    {
        Window.Open(Place("grave_ground", 0, 1));
        // Cell 0 takes the cross and cell 1 the fence. The keeper has neither, so the picker names
        // the wooden one he could make.
        Window.grave_inventory_table.Node.GetAllBelow<BaseItemCellGUI>()[place].OnPressed(false);
        Assert.Equal(NQL.L("grave_would_fit", NQL.L(thing)), GUIElements.me.resource_picker.nothing!.Text);
    }
}

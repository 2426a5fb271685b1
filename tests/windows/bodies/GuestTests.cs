/*
 * Follows guests from their making to the table and beyond. The first tests draw bodies from the
 * save or compare the balance tables, without any station. The later ones lay a guest on the table
 * by key presses through Lay, then read the window, the sprites and the skulls. The last turns
 * bodies into workers and looks at their faces.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Who comes on the cart, and what the keeper sees of him.</summary>
public sealed class GuestTests : KeeperFixture
{
    [Fact]
    public void The_first_guests_want_different_cuts_and_the_very_first_those_of_the_lesson()
    {
        var guests = Enumerable.Range(0, 5).Select(static _ => MainGame.me.save.GenerateBody(1, 1)!).ToList();
        // NQL.L must give something other than the key, so every guest has a name in the texts.
        Assert.All(guests, static guest => Assert.NotEqual(guest.sub_name, NQL.L(guest.sub_name)));
        // The ids of the parts with red skulls are sorted, so two guests with the same cuts give
        // the same string whatever the order of their parts.
        var cuts = guests.Select(static guest => string.Join(' ', guest.inventory.Where(static part => part.GetRedSkullsValue() > 0).Select(static part => part.id).Order())).ToList();
        Assert.Contains("blood:blood fat:fat", cuts[0]);
        // Of five guests, two at most may share their cuts.
        Assert.InRange(cuts.Distinct().Count(), 4, 5);
    }

    /// <summary>The first may have been buried as he was, or given to the river.</summary>
    [Fact]
    public void Whoever_learns_late_what_to_take_out_finds_it_in_the_next_guest()
    {
        // One burial has been counted but no part taken, so the lesson isn't over and all ten
        // guests must still bring blood and fat.
        Keeper.SetParam("buried", 1);
        var guests = Guests();
        Assert.All(guests, static guest => Assert.True(Has(guest, "blood:blood") && Has(guest, "fat:fat")));
        Assert.Distinct(guests.Select(static guest => guest.sub_name));            // nobody is buried twice for it
        // Once two parts have been taken the lesson is done, and at least one guest in ten comes
        // without fat.
        Keeper.SetParam("parts_taken", 2);
        Assert.Contains(Guests(), static guest => !Has(guest, "fat:fat"));

        static List<Item> Guests() => [.. Enumerable.Range(0, 10).Select(static _ => MainGame.me.save.GenerateBody(1, 1)!)];
        static bool Has(Item guest, string part) => guest.inventory.Exists(one => one.id == part);
    }

    /// <summary>
    /// What a guest is said to lack must be a part of the body he is made from, or the words would
    /// mean nothing. Single also demands that exactly one body lists him.
    /// </summary>
    [Fact]
    public void Whoever_is_described_comes_and_has_what_he_is_said_to_lack() =>
        Assert.All(GameBalance.me.guests_data, static guest => Assert.Empty(guest.lacks.Except(GameBalance.me.bodies_data.Single(body => body.guests.Contains(guest.id)).parts_ids)));

    [Fact]
    public void A_stout_guest_gives_his_fat_one_piece_after_the_other()
    {
        var (table, guest) = (Place("autopsi_table", 0, 0.4f), GameBalance.me.GetData<BodyDefinition>("body_miller")!.GenerateBodyItem());
        GameBalance.me.GetData<GuestDefinition>("guest_miller_10")!.Shape(guest);
        Lay(guest);
        // Shaped this way he has three red skulls, two of them fat. The first cut leaves 2 and one
        // piece outside the table, the second leaves 1 and two pieces.
        foreach (var left in (int[])[2, 1])
        {
            Tap(Key.E);
            Headless.Seconds(0.5f);
            Fingers.Choose(GUIElements.me.autopsy!.Node.GetAllBelow<BaseItemCellGUI>().Find(static cell => cell.item_id == "fat:fat")!.gamepad_item!);
            Headless.Seconds(0.5f);
            Tap(Key.Return);
            Headless.Seconds(0.5f);
            // The cut is worked off with the key held down, as a player would do it.
            Hold(Key.F, 5);
            table.GetBodyFromInventory()!.GetBodySkulls(out var red, out _, out _);
            Assert.Equal((left, 3 - left), (red, CountEverywhere("fat:fat") - table.data.GetTotalCount("fat:fat", true)));
        }
    }

    [Theory]
    [InlineData("body", "guest_on_table", "slab_guest")]
    [InlineData("body_tobit", "guest_on_table", "slab_guest")]
    [InlineData("bones_lark", "bones_on_table", "slab_bones_4")]
    [InlineData("bones_bell", "bones_on_table", "slab_bones_8")]
    public void On_the_table_and_in_its_window_a_household_is_no_fresh_face(string id, string look, string picture)
    {
        var table = Place("autopsi_table", 0, 0.4f);
        Lay(new Item(id));
        Assert.Contains(table.Node.GetAllBelow<SpriteView>(), view => view.Sprite == Sprites.Get(look));
        Tap(Key.E);
        var window = GUIElements.me.autopsy!;
        Assert.Equal(picture, window.Node.GetBelow<BodyPanelGUI>()!.spr_body!.Sprite?.Name);
        Assert.Equal(id == "body", window.Node.GetAllBelow<BaseItemCellGUI>().Exists(static cell => cell.item_id == "insertion_button_pseudoitem"));       // nobody gives them a heart
    }

    /// <summary>
    /// The looks are in order of arrival: the first labourer made from this guest gets the first
    /// face, the next one of the same name the second.
    /// </summary>
    [Theory]
    [InlineData("guest_knight_2", "worker_2", "worker_4")]
    [InlineData("guest_knight_1", "worker", "worker_3")]
    public void Women_get_up_as_women_and_not_as_twins(string name, params string[] looks)
    {
        foreach (var look in looks)
        {
            var labourer = MainGame.me.save.workers.CreateNewWorker(Place("npc_worker", 2, 0), "worker_zombie", new Item("body") { sub_name = name });
            Assert.Same(Sprites.Get("char_npc_" + look), LabourerLook.FaceOf(labourer));
        }
    }

    /// <summary>
    /// Turns the keeper to the table, puts the guest on his shoulders and lays him down with E. The
    /// table must already stand just above the keeper, within reach.
    /// </summary>
    private static void Lay(Item guest)
    {
        Tap(Key.W);
        Keeper.components.character.SetOverheadItem(guest);
        Headless.Frames(3);
        Tap(Key.E);
        Headless.Seconds(0.5f);
    }
}

/*
 * Checks what happens when the keeper has no room for something: it stays on the ground, he
 * remarks on it once, and he picks it up when a slot is free. Every test but the last fills the
 * pockets by setting the inventory size to the number of items held. Speech is observed through
 * the static list of bubbles under the keeper's id, which has to be silenced before a repeated
 * remark can be noticed.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class FullPocketsTests : KeeperFixture
{
    [Fact]
    public void What_does_not_fit_stays_there_and_the_keeper_says_so_once()
    {
        // Size equal to count leaves no free slot, whatever the fixture put in the inventory.
        Keeper.data.inventory_size = Keeper.data.inventory.Count;
        DropResGameObject.Drop(Keeper.Node.Position3, new Item("nails", 5), MainGame.me.world_root!, Direction.None, check_walls: false);
        Assert.True(Headless.Until(static () => SpeechBubbleGUI.all.ContainsKey(Keeper.unique_id), 3));
        // All five are still on the ground, so none was lost or taken in part.
        Assert.Equal((0, 5), (Count("nails"), DropsList.me.drops.Sum(static drop => drop.res.id == "nails" ? drop.res.value : 0)));
        // The first bubble has to go, or it would hide whether a second one appears.
        SpeechBubbleGUI.Silence(Keeper.unique_id);
        Headless.Seconds(3);
        Assert.DoesNotContain(Keeper.unique_id, SpeechBubbleGUI.all.Keys);

        // One slot is enough, since the five nails share a stack.
        Keeper.data.inventory_size++;
        Assert.True(Headless.Until(static () => Count("nails") == 5, 3));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_gift_that_falls_behind_the_table_is_spoken_of_once_and_comes_when_there_is_room()
    {
        Keeper.data.inventory_size = Keeper.data.inventory.Count;
        var giver = Place("npc_innkeeper", 0, 2);
        Keeper.ReceiveSmartRes(new SmartRes { res_type = SmartRes.ResType.Item, item = new Item("bread", 1) }, giver);
        Assert.True(Headless.Until(static () => SpeechBubbleGUI.all.ContainsKey(Keeper.unique_id), 5));
        SpeechBubbleGUI.Silence(Keeper.unique_id);
        // Gives the silenced bubble time to vanish. The wait below would otherwise find the old
        // one.
        Headless.Seconds(1);
        // Here the time limit is meant to run out: 20 seconds without a second remark.
        Assert.False(Headless.Until(static () => SpeechBubbleGUI.all.ContainsKey(Keeper.unique_id), 20));
        Keeper.data.inventory_size++;
        // The gift may have landed out of his reach, so he is put right on top of it.
        Keeper.Node.Position = DropsList.me.drops.Find(static drop => drop.res.id == "bread")!.Node.Position;
        Assert.True(Headless.Until(static () => Count("bread") == 1, 3));
    }

    [Fact]
    public void What_he_takes_off_and_has_no_room_for_is_spoken_of()
    {
        var cap = new Item("cap", 1);
        Keeper.data.inventory.Add(cap);
        Keeper.EquipItem(cap);
        // Set after equipping, so that the pockets are full at the moment the cap comes off.
        Keeper.data.inventory_size = Keeper.data.inventory.Count;
        Keeper.UnEquipItem(cap);
        Assert.True(Headless.Until(static () => SpeechBubbleGUI.all.ContainsKey(Keeper.unique_id), 5));
        Assert.Contains(DropsList.me.drops, static drop => drop.res.id == "cap");
    }

    [Fact]
    public void Who_has_room_for_a_gift_says_nothing()
    {
        // The counterpart to the tests above: with room to spare, the bread arrives without a
        // word.
        Keeper.ReceiveSmartRes(new SmartRes { res_type = SmartRes.ResType.Item, item = new Item("bread", 1) }, Place("npc_innkeeper", 0, 1.2f));
        Assert.False(Headless.Until(static () => SpeechBubbleGUI.all.ContainsKey(Keeper.unique_id), 5));
        Assert.Equal(1, Count("bread"));
    }
}

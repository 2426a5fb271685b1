using Hollowmere.Engine;

namespace Hollowmere.Tests;

public sealed class FullPocketsTests : KeeperFixture
{
    [Fact]
    public void What_does_not_fit_stays_there_and_the_keeper_says_so_once()
    {
        Keeper.data.inventory_size = Keeper.data.inventory.Count;
        DropResGameObject.Drop(Keeper.Node.Position3, new Item("nails", 5), MainGame.me.world_root!, Direction.None, check_walls: false);
        Assert.True(Headless.Until(static () => SpeechBubbleGUI.all.ContainsKey(Keeper.unique_id), 3));
        Assert.Equal((0, 5), (Count("nails"), DropsList.me.drops.Sum(static drop => drop.res.id == "nails" ? drop.res.value : 0)));
        SpeechBubbleGUI.Silence(Keeper.unique_id);
        Headless.Seconds(3);
        Assert.DoesNotContain(Keeper.unique_id, SpeechBubbleGUI.all.Keys);

        Keeper.data.inventory_size++;
        Assert.True(Headless.Until(static () => Count("nails") == 5, 3));
        Assert.Empty(Errors);
    }
}

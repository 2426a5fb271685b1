/*
 * Follows buffs from their start to their end, through the saved list, the speed parameter they
 * change and the icons on the screen. Time is not waited for: the tests set a buff's end_time and
 * let frames run, in which the game ends it.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>What eating and drinking does to the keeper for a while.</summary>
public sealed class BuffTests : KeeperFixture
{
    private static List<PlayerBuff> Buffs => MainGame.me.save.buffs;
    private static float Speed => Keeper.GetParam(ObjectDefinition.SPEED_BUFF);

    [Fact]
    public void Bread_quickens_the_keeper_until_its_time_is_over_also_after_loading()
    {
        Keeper.AddToInventory("bread", 1);
        Keeper.UseItemFromInventory(Keeper.GetItemById("bread"));
        Assert.Equal(0.2f, Speed, 0.001f);
        Headless.Seconds(1);
        var icon = Assert.Single(GUIElements.me.buffs.Node.GetAllBelow<BuffIcon>());
        Assert.Matches("^1:5[0-9]$", icon.txt_timer.Text);
        // The bread has already given this buff, and a second one may neither stand beside it nor
        // add to the speed.
        BuffsLogics.AddBuff("buff_fed");
        Assert.Equal((1, 0.2f), (Buffs.Count, MathF.Round(Speed, 3)));

        SaveLeaveAndReturn();
        Assert.Equal(0.2f, Speed, 0.001f);
        Assert.Single(GUIElements.me.buffs.Node.GetAllBelow<BuffIcon>());
        Assert.Single(Buffs).end_time = MainGame.game_time;
        Headless.Frames(2);
        Assert.Equal((0, 0f), (Buffs.Count, MathF.Round(Speed, 3)));
        Assert.Empty(GUIElements.me.buffs.Node.GetAllBelow<BuffIcon>());
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_script_may_end_other_buffs_while_they_are_walked()
    {
        var fed = GameBalance.me.GetData<BuffDefinition>("buff_fed")!;
        var before = fed.se_finish;
        // The end of one buff now removes another while the game goes through the list. With fed
        // and tipsy run out and vigour removed by the script, only patience remains.
        fed.se_finish = SmartExpression.ParseExpression("RemoveBuff(\"buff_vigour\")")!;
        foreach (var id in (string[])["buff_vigour", "buff_fed", "buff_tipsy", "buff_patience"]) BuffsLogics.AddBuff(id);
        BuffsLogics.FindBuffByID("buff_fed")!.end_time = 0;
        BuffsLogics.FindBuffByID("buff_tipsy")!.end_time = 0;
        Headless.Frames(1);
        // The definition is shared by all tests, so its own script is put back before anything is
        // asserted.
        fed.se_finish = before;
        Assert.Equal(["buff_patience"], Buffs.Select(static buff => buff.buff_id));
        Assert.Equal(0, Speed, 0.001f);
        Assert.Empty(Errors);
    }
}

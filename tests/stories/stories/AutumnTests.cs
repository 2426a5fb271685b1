namespace Hollowmere.Tests;

public sealed class AutumnTests : KeeperFixture
{
    public override void Dispose()
    {
        GlobalEventBase.Today = static () => DateTime.Now;
        base.Dispose();
    }

    [Fact]
    public void Turnips_stand_out_for_two_weeks_also_in_a_loaded_game()
    {
        Begin(2031, 11, 1);
        Assert.True(Stands);
        SaveLeaveAndReturn();
        Assert.True(Stands);
        Begin(2031, 11, 20);
        Assert.False(Stands);
    }

    private static void Begin(int year, int month, int day)
    {
        GlobalEventBase.Today = () => new DateTime(year, month, day);
        MainGame.me.save.GlobalEventsCheck();
    }

    private static bool Stands => WorldMap.GetGDPointByGDTag("gd_autumn")!.Node.ActiveSelf;
}

/*
 * Presses at random through the windows of nine stations and checks that no thing and no wear is
 * lost. The test places the stations, deals out bodies and things, and takes a ledger with Count.
 * Then Act makes one random move per step, and after each twentieth step GiveUpAll ends the work
 * so that Count can be compared with the first ledger. LeaveInTheMiddle saves and loads once along
 * the way and refills the shared list of stations, which the other helpers read.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>
/// A hand that presses whatever it finds in the windows of the dead. Nothing is ever finished, so when all work is given up
/// again, each organ, balm, rat and powder must still be there, as worn as it was.
/// </summary>
public sealed class MortuaryLedgerTests : KeeperFixture
{
    /// <summary>
    /// LeaveInTheMiddle finds the stations again by index, so this order must stay the order in
    /// which they are placed.
    /// </summary>
    private static readonly string[] STATIONS = ["autopsi_table", "mf_balsamation_1", "corpse_bed_1", "study_bench", "alembic", "mf_alchemy_craft_01", "soul_workbench", "rat_cell", "zombie_crafting_table"];
    private static readonly string[] THINGS = ["heart", "heart", "brain", "blood:blood", "balm_cedar", "balm_salt", "powder_yarrow", "drop_honey", "essence_berry", "powder_sedge", "resin", "rat", "rat_buff_cheese", "bone", "bone", "potion_rising"];

    private readonly List<WorldGameObject> stations = [];
    /// <summary>
    /// Set at the start of the test, before Act draws from it.
    /// </summary>
    private Random hand = null!;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Every_organ_balm_rat_and_powder_is_accounted_for(int seed)
    {
        hand = BeginToPress(seed);
        // Wear is part of every ledger entry, so items that went on ageing by themselves would
        // make the ledgers differ.
        ItemsDurabilityManager.Stop();
        foreach (var technology in GameBalance.me.techs_data) MainGame.me.save.UnlockTech(technology.id);
        foreach (var station in STATIONS) stations.Add(Place(station, stations.Count * 3, 2));
        foreach (var station in stations.Where(static wgo => wgo.obj_def!.can_insert_items.Count > 0 || wgo.is_autopsy_table))
            station.data.AddItem(GameBalance.me.GetData<BodyDefinition>("body_miller")!.GenerateBodyItem());
        // Each thing gets its own wear: the first heart has 1.00, the second 0.98, the sixteenth
        // thing 0.70. Two things of one kind can thus be told apart when one is swapped or
        // renewed.
        for (var i = 0; i < THINGS.Length; i++) Keeper.data.AddItem(new Item(THINGS[i], 1) { durability = 1 - (i * 0.02f) });
        var ledger = Count();
        var begun = 0;
        for (var step = 0; step < 1000; step++)
        {
            var what = Act();
            // Adds the stations at work after this step, so a craft that runs for five steps adds
            // five.
            begun += stations.Count(static station => station.components.craft.is_crafting);
            // Checks fall on steps 19, 39 and so on. Step 505 lies between those at 499 and 519,
            // so work begun since the last one can still be running when the game is saved.
            if (step == 505) LeaveInTheMiddle();
            if (step % 20 != 19) continue;
            GiveUpAll();
            Assert.True(ledger == Count(), $"step {step}, {what}:\n{ledger}\nbecame\n{Count()}");
        }
        Assert.True(begun > 20, $"only {begun} crafts were begun");
        Assert.DoesNotContain(Errors, static error => error.Contains("Exception") || error.Contains("FATAL"));
    }

    /// <summary>Whatever is under way stands in the save.</summary>
    private void LeaveInTheMiddle()
    {
        while (BaseGUI.active_gui is { } window) window.Hide(false);
        SaveLeaveAndReturn();
        ItemsDurabilityManager.Stop();
        FlowScriptEngine.SetEnabled(false);
        // After loading, the old references are replaced by the object with the same id that lies
        // nearest to the test's spot, since the map may hold others of that id.
        for (var i = 0; i < STATIONS.Length; i++)
            stations[i] = WorldMap.objs.Where(wgo => wgo != null && wgo.obj_id == STATIONS[i]).MinBy(static wgo => System.Numerics.Vector2.Distance(wgo.pos, Spot * SnorvConsts.GRID_SIZE))!;
    }

    private string Act()
    {
        var station = stations[hand.Next(stations.Count)];
        var top = BaseGUI.active_gui;
        if (top is null)
        {
            GUIElements.me.OpenCraftGUI(station);
            Headless.Seconds(0.05f);
            return $"open {station.obj_id}";
        }
        // Three draws in forty close the window, cancel a craft or change the pockets; the other
        // 37 press something in the window.
        switch (hand.Next(40))
        {
            case 0: top.OnClosePressed(); return "close " + top.window_type_name;
            case 1: station.components.craft.Cancel(); return "cancel " + station.obj_id;
            // Switches between 40 places and exactly as many as are filled, which leaves no free
            // place for what a station gives back.
            case 2: Keeper.data.inventory_size = Keeper.data.inventory_size == 40 ? Keeper.data.inventory.Count : 40; return "pockets";
        }
        var choices = top.Node.GetAllBelow<GamepadNavigationItem>().FindAll(static item => item.available && item.Get<BaseItemCellGUI>() is not { is_inactive_state: true });
        if (choices.Count == 0) return "nothing";
        var chosen = choices[hand.Next(choices.Count)];
        chosen.Select();
        Headless.Frames(1);
        return $"{top.window_type_name}: {chosen.Node.Path}";
    }

    /// <summary>
    /// A body held overhead goes into an empty station that takes items; if there is none it stays
    /// in his hands, where Count finds it too.
    /// </summary>
    private void GiveUpAll()
    {
        while (BaseGUI.active_gui is { } window) window.Hide(false);
        foreach (var station in stations)
        {
            // Emptied before the cancel, so that no queued craft is left to follow the cancelled
            // one.
            station.components.craft.craft_queue.Clear();
            station.components.craft.Cancel();
        }
        var hands = Keeper.components.character;
        if (hands.GetOverheadItem() is not { } body || stations.Find(static station => station.obj_def!.can_insert_items.Count > 0 && station.data.inventory.Count == 0) is not { } free) return;
        hands.SetOverheadItem(null);
        free.data.AddItem(body);
    }

    /// <summary>
    /// Sorting makes the ledger blind to where a thing lies, so moving it from a pocket to a
    /// station changes nothing.
    /// </summary>
    private string Count()
    {
        var all = new List<string>();
        foreach (var item in Keeper.data.inventory) Write(item);
        foreach (var station in stations) foreach (var item in station.data.inventory) Write(item);
        foreach (var drop in Drops) if (drop != null && !drop.is_collected) Write(drop.res);
        if (Keeper.components.character.GetOverheadItem() is { } carried) Write(carried);
        all.Sort(StringComparer.Ordinal);
        return string.Join(" ", all);

        void Write(Item item)
        {
            // A stack of three writes three entries, so splitting it changes nothing. Wear is
            // rounded to steps of 0.02, the same steps in which it was dealt out: 0.973 becomes
            // 0.98.
            for (var i = 0; i < item.value; i++) all.Add($"{item.id}@{MathF.Round(item.durability * 50) / 50:0.00}");
            foreach (var part in item.inventory) Write(part);
        }
    }
}

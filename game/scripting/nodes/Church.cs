/*
 * Nodes for a service in the church: they work out the prayer, seat the visitors, let the keeper
 * speak, share out faith and money and show the report. PrayLogics holds what they have in common,
 * namely the list of places and last_pray_result. The places have to be initialised before
 * Flow_GetChurchPrayPlace hands them out, and last_pray_result has to be there before the keeper
 * prays or the report opens.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

public sealed class Flow_CalculatePrayEvent : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var result = default(PrayLogics.PrayResult);
        Out("people", () => result.people);
        Out("faith", () => result.faith);
        Out("faith bonus", () => result.faith_bonus);
        // Two sums in one port: money 5 with a bonus of 2 reads 7. Faith keeps its bonus on a port
        // of its own.
        Out("money", () => result.money + result.money_bonus);
        Out("success", () => result.success);
        var custom_id = In<string>("custom id");
        // Without a custom id the prayer chosen in the pray_craft window counts, and if any link
        // of that chain is missing, an empty id is passed.
        Do(() => result = PrayLogics.CalculatePray(string.IsNullOrEmpty(custom_id.Value) ? GUIElements.me.pray_craft?.pray_craft?.linked_sub_id ?? "" : custom_id));
    }
}

/// <summary>All places are free again.</summary>
public sealed class Flow_InitChurchPray : MyFlowNode
{
    protected override void RegisterPorts() => Do(PrayLogics.InitPrayPlacesList);
}

public sealed class Flow_GetChurchPrayPlace : MyFlowNode
{
    protected override void RegisterPorts()
    {
        Node? place = null;
        Out("GO", () => place);
        // A place is asked for once per entry and then kept, so reading "GO" several times gives
        // the same one. The next visitor needs another entry.
        Do(() => place = PrayLogics.GetPrayPlace());
    }
}

/// <summary>The keeper speaks. First comes "Middle", then "Finished".</summary>
public sealed class Flow_PrayForBuff : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (finished, middle) = (Exit("Finished"), Exit("Middle"));
        Enter(() => GUIElements.me.pray_craft!.DoPrayForBuff(PrayLogics.last_pray_result.success, finished.Fire, middle.Fire));
    }
}

public sealed class Flow_ChurchDonatBox : MyPureFunctionNode<WorldGameObject>
{
    private const string BOX = "donat_box_inside";

    /// <summary>
    /// Searched by its tag at each evaluation, and not remembered.
    /// </summary>
    protected override WorldGameObject Invoke() => WorldMap.GetWorldGameObjectByCustomTag(BOX)!;
}

public sealed class Flow_DonateToBox : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (box, money) = (In<WorldGameObject>("Box WGO"), In<float>("Money"));
        DoWith(box, found =>
        {
            EffectBubblesManager.ShowImmediately(found.bubble_pos, Trading.FormatMoney(money));
            // Goes into the "_money" parameter of the box. The purse of the player is "money",
            // which Flow_AddMoney fills.
            found.AddToParams("_money", money);
            Sounds.PlaySound("donations_coin");
        });
    }
}

public sealed class Flow_SpreadFaithIncome : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (prayers, faith) = (In<List<WorldGameObject>>("prayers"), In<int>("faith"));
        Do(() => PrayLogics.SpreadFaithIncome(prayers, faith));
    }
}

public sealed class Flow_SpreadMoneyIncome : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (prayers, money, chance) = (In<List<WorldGameObject>>("prayers"), In<float>("money"), In<float>("chance"));
        Do(() => PrayLogics.SpreadMoneyIncome(prayers, money, chance));
    }
}

public sealed class Flow_TryRemoveStackedChurchVisitors : MyFlowNode
{
    protected override void RegisterPorts() => Do(WorldMap.TryRemoveStackedChurchVisitors);
}

public sealed class Flow_OpenLastPrayReport : MyFlowNode
{
    protected override void RegisterPorts() => Do(static () => GUIElements.me.pray_report!.Open(PrayLogics.last_pray_result));
}

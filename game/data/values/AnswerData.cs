namespace Hollowmere;

/// <summary>What a reply costs, what it needs, and what it gives.</summary>
public class AnswerData
{
    public SmartRes? d_lock;
    public SmartRes? d_price;
    public SmartRes? d_reward;

    /// <summary>The parts of a reply that has several locks and prices.</summary>
    public List<AnswerData> datas = [];

    public bool HasAnyReward() => d_reward is { res_type: not SmartRes.ResType.Empty };

    /// <summary>What the player pays: its own price, or that of each part.</summary>
    public virtual IEnumerable<SmartRes?> GetPrices() => [d_price];

    public virtual void FillVisualData(AnswerVisualData vis_data, WorldGameObject? linked_wgo)
    {
        d_price?.FillVisualData(out vis_data.icon_price, out vis_data.n_price, out vis_data.icon_price_quality, linked_wgo);
        d_lock?.FillVisualData(out vis_data.icon_lock, out vis_data.n_lock, out vis_data.icon_lock_quality, linked_wgo);
        d_reward?.FillVisualData(out vis_data.icon_reward, out vis_data.n_reward, out vis_data.icon_reward_quality, linked_wgo);
        if (!IsMet()) Refuse(vis_data);
        vis_data.link_to_answer_data = this;
    }

    public bool IsMet() => (d_price == null || MainGame.me.player.IsEnough(d_price)) && (d_lock == null || MainGame.me.player.IsEnough(d_lock));

    /// <summary>It would be, if he had everything with him that lies in his chests.</summary>
    public bool IsMetWithChests() =>
        datas.Count > 0 ? datas.TrueForAll(static part => part.IsMetWithChests())
        : (d_lock == null || MainGame.me.player.IsEnough(d_lock)) && (d_price == null || MainGame.me.player.IsEnough(d_price) || LiesInChests(d_price));

    private static bool LiesInChests(SmartRes price)
    {
        if (price is not { res_type: SmartRes.ResType.Item, item: { } wanted }) return false;
        var chests = WorldMap.GetWorldGameObjectsByComparator(static wgo => wgo.obj_def is { interaction_type: ObjectDefinition.InteractionType.Chest }, false) ?? [];
        return MainGame.me.player.data.GetTotalCount(wanted.id) + chests.Sum(chest => chest.data.GetTotalCount(wanted.id)) >= wanted.value;
    }

    /// <summary>The player sees how much is missing.</summary>
    protected void Refuse(AnswerVisualData vis_data)
    {
        (vis_data.can_be_picked, vis_data.inside_price_is_red) = (false, true);
        if (d_price is { res_type: SmartRes.ResType.Item, item: { } item })
            vis_data.price_txt = $"{MainGame.me.player.data.GetTotalCount(item.id)}/{vis_data.n_price}";
    }
}

/// <summary>A reply that bundles several, each with its lock and its price.</summary>
public sealed class MultipleAnswerData : AnswerData
{
    public MultipleAnswerData(SmartRes? reward, List<AnswerData> parts) => (d_reward, datas) = (reward, parts);

    public override IEnumerable<SmartRes?> GetPrices() => datas.Select(static part => part.d_price);

    public override void FillVisualData(AnswerVisualData vis_data, WorldGameObject? linked_wgo)
    {
        foreach (var part in datas)
        {
            var shown = new AnswerVisualData();
            part.FillVisualData(shown, linked_wgo);
            vis_data.answer_visual_datas.Add(shown);
        }
        d_reward?.FillVisualData(out vis_data.icon_reward, out vis_data.n_reward, out vis_data.icon_reward_quality, linked_wgo);
        if (!datas.TrueForAll(static part => part.IsMet())) Refuse(vis_data);
        vis_data.link_to_answer_data = this;
    }
}

using Hollowmere.Engine;

namespace Hollowmere;

// What replies ask for and give.
public partial class WorldGameObject
{
    /// <summary>Somebody has just got money for an answer.</summary>
    public static event Action<float>? was_paid;

    /// <summary>Sums of many small prices end a little beside the round number.</summary>
    private const float SMALL_CHANGE = 0.001f;

    public bool IsEnough(SmartRes? res)
    {
        switch (res?.res_type)
        {
            case SmartRes.ResType.Empty: return true;
            case SmartRes.ResType.Item: return IsCarrying(res.item!) || data.IsEnoughItems(res.item!);
            case SmartRes.ResType.GameRes: return GetParam(res.res.type) >= res.res.value - SMALL_CHANGE;
            default:
                Log.Error("SmartRes is null in IsEnough()");
                return true;
        }
    }

    public void RemoveSmartRes(SmartRes? res)
    {
        if (res is { res_type: SmartRes.ResType.GameRes }) SetParam(res.res.type, GetParam(res.res.type) - res.res.value);
        else if (res is { res_type: SmartRes.ResType.Item } && IsCarrying(res.item!)) components.character.SetOverheadItem(null);
        else if (res is { res_type: SmartRes.ResType.Item }) data.RemoveItem(res.item!, res.item!.value);
    }

    /// <summary>What is too big for a pocket is paid from the shoulder, one at a time.</summary>
    private bool IsCarrying(Item price) => price.value == 1 && components.character.GetOverheadItem()?.id == price.id;

    /// <summary>Numbers are added at once; an item falls at the giver's feet.</summary>
    public void ReceiveSmartRes(SmartRes res, WorldGameObject? giver)
    {
        switch (res.res_type)
        {
            case SmartRes.ResType.GameRes: ReceiveNumber(res.res, giver); break;
            case SmartRes.ResType.Item:
                (giver.Alive() ?? this).DropItem(new Item(res.item!));
                if (is_player) components.character.player?.Expect(res.item!.id);
                break;
            default: throw new ArgumentOutOfRangeException(nameof(res), $"Receiving {res.res_type} is not supported");
        }
    }

    private void ReceiveNumber(GameResAtom res, WorldGameObject? giver)
    {
        data.AddToParams(res.type, res.value);
        if (res.type == "money") was_paid?.Invoke(res.value);
        if (res.type.Contains("_rel") && giver != null) giver.ShowRelationChangeBubble((int)res.value);
    }
}

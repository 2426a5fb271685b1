using Hollowmere.Engine;

namespace Hollowmere;

// What the character has over its head and in its hands.
public sealed partial class BaseCharacterComponent
{
    private const float DROP_FORCE = 3;

    /// <summary>The big thing that it carries over its head.</summary>
    public Item? overhead_item;

    public bool has_overhead => overhead_item is { definition: not null } item && item.IsNotEmpty();

    public Item? GetOverheadItem() => has_overhead ? overhead_item : null;

    public void SetOverheadItem(Item? item)
    {
        Log.Info($"SetOverheadItem = {item?.id ?? "null"}");
        var is_new = !ReferenceEquals(item, overhead_item);
        overhead_item = item;
        if (player is not { spr_overhead_obj: { } display } shown) return;
        if (shown.spr_tool is { } tool) tool.Sprite = null;
        if (shown.spr_tool_2 is { } tool_2) tool_2.Sprite = null;
        if (is_new && !MainGame.game_starting) Sounds.PlaySound(item is null ? "item_2h_drop" : item.is_worker ? "zombie" : "item_2h_pickup");
        display.Node.SetActive(has_overhead);
        if (has_overhead) display.Sprite = Sprites.Get(item!.GetOverheadIcon());
        SetWalkAnimationType(has_overhead ? WalkAnimationType.OverheadItem : WalkAnimationType.Standard);
        wgo.SetBubbleWidgetData(has_overhead ? GameKeyTip.Get(GameKey.Interaction, "put_down_hint") : "", BubbleWidgetData.WidgetID.Carrying);
        MainGame.me.save.quests.CheckKeyQuests(has_overhead ? $"overhead_{item!.id}" : "overhead_none");
        if (item?.definition is { autouse: true }) item.UseItem(wgo);
        components.interaction.UpdateNearestHint();                 // what he stands before may be the place for it
    }

    /// <summary>In a scene he plays with free hands, and has his burden again when it is over.</summary>
    public void ShowOverheadItem(bool is_shown)
    {
        if (!has_overhead || player?.spr_overhead_obj is not { } display || display.Node.ActiveSelf == is_shown) return;
        display.Node.SetActive(is_shown);
        SetWalkAnimationType(is_shown ? WalkAnimationType.OverheadItem : WalkAnimationType.Standard);
    }

    /// <summary>Throws it before its feet, or to its right.</summary>
    public void DropOverheadItem(bool to_right)
    {
        if (!has_overhead)
        {
            Log.Error("Trying to drop null overhead item");
            return;
        }
        var side = to_right ? _anim_direction.ClockwiseDir() : _anim_direction;
        DropResGameObject.Drop(tf.Position3, overhead_item, go.Parent, side, DROP_FORCE, Chance.Range(0, 2), check_walls: true);
        SetOverheadItem(null);
    }

    public void TryDropOverheadItem()
    {
        if (!has_overhead) return;
        wgo.DropItem(overhead_item!, Direction.None);
        SetOverheadItem(null);
    }

    /// <summary>What a worker holds before it.</summary>
    public void SetCarryingItem(Item? item)
    {
        Log.Info($"SetCarryingItem = {item?.id ?? "null"}");
        if (wgo.GetWOP()?.carrying_item_sprite is not { } display)
        {
            Log.Error("SetCarryingItem error: spr is null!");
            return;
        }
        var is_shown = item is not null && item.IsNotEmpty();
        display.Sprite = is_shown ? Sprites.Get(item!.GetIcon()) : null;
        if (display.Get<Collider>() is { } collider) collider.Enabled = is_shown;
    }
}

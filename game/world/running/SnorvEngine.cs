/*
 * Holds what Init was given and reports a change of the item in hand by comparing ids, so the same
 * id twice in a row is reported once.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Knows the world's root and the item that is in hand for placing.</summary>
public static class SnorvEngine
{
    public const int LAYER_INTERACTION_COLLIDERS = SnorvConsts.INTERACTION_LAYER;

    private static string _cur_item = "";

    public static SnorvEngineCallbacks? callbacks { get; private set; }
    public static Node? world_root { get; private set; }

    public static void Init(Node? world_root, SnorvEngineCallbacks custom_callbacks)
    {
        SnorvEngine.world_root = world_root;
        callbacks = custom_callbacks;
    }

    public static void OnItemChanged(ItemDefinition? item)
    {
        var id = item?.id ?? "";
        if (id == _cur_item) return;
        var previous = _cur_item == "" ? null : GameBalance.me.GetDataOrNull<ItemDefinition>(_cur_item);
        // The new id is stored only after this call, so a callback that throws leaves the old one
        // and the next call reports the change again.
        callbacks?.OnCurrentItemChanged(item, previous);
        _cur_item = id;
    }

    /// <summary>Forgets the item without telling anybody.</summary>
    public static void CancelCurrentItem() => _cur_item = "";
}

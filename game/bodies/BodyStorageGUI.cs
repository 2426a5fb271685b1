/*
 * Shows the bodies in a storage object, at most two, and lets the player take one into his hands.
 * Init wires a button for each place once; Open later fills _bodies from the station's inventory.
 * The callbacks look into _bodies by index when they run, so they act on whoever lies there at
 * that moment. DropBody hands him over and closes the window.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Pallets and vaults: who lies there, and a plank under each that takes him out.</summary>
public sealed class BodyStorageGUI : StationGUI
{
    private const int PLACES = 2;

    public BodyPanelGUI[] body_panels = [];
    public Node[] places = [];
    public Table? layout;
    public UniversalObjectInfoGUI? _universal_info;

    private readonly Item?[] _bodies = new Item?[PLACES];

    public override void Init()
    {
        for (var i = 0; i < body_panels.Length; i++)
        {
            // Each callback needs its own copy; a captured i would already stand at
            // body_panels.Length when a button is pressed.
            var n = i;
            if (places[i].GetBelow<GamepadSelectableButton>(true) is not { } button) continue;
            button.Init();
            button.SetCallbacks(() => DropBody(n), () => PrintTips(_bodies[n] is not null));
        }
        base.Init();
    }

    public override void Open(WorldGameObject craft_obj)
    {
        if (is_shown) return;
        _universal_info.Alive()?.Draw(craft_obj.GetUniversalObjectInfo());
        Open();
        station = craft_obj;
        _bodies[0] = craft_obj.GetBodyFromInventory();
        // When both searches find the same object, the second place stays empty instead of showing
        // him twice.
        _bodies[1] = craft_obj.GetBodyFromInventory(first: false) is { } last && !ReferenceEquals(last, _bodies[0]) ? last : null;
        for (var i = 0; i < body_panels.Length; i++)
        {
            places[i].SetActive(i == 0 || craft_obj.obj_def is { can_insert_items_limit: > 1 });
            body_panels[i].Draw(_bodies[i]);
        }
        layout?.Reposition();
        if (!FocusWhenDrawn()) button_tips?.Print(GameKeyTip.Close(gamepad_only: false));
    }

    public void DropFirst() => DropBody(0);
    public void DropSecond() => DropBody(1);

    public override void OnClosePressed()
    {
        base.OnClosePressed();
        if (GlobalCraftControlGUI.is_global_control_active) GlobalCraftControlGUI.Reopen();
    }

    private void DropBody(int n)
    {
        // The body may have left the storage since Open, so the inventory is asked again.
        if (_bodies[n] is not { } body || GlobalCraftControlGUI.is_global_control_active || station.Alive() is not { } storage || !storage.data.inventory.Contains(body)) return;
        storage.GiveItemToPlayersHands(body);
        Hide(false);
    }
}

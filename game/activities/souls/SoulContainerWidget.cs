/*
 * Shows one numbered place of a container's inventory and lets the player fill or empty it with a
 * single button. Draw stores the place, the container and the window, and the callbacks work on
 * these stored values, so Draw has to run first. A press moves the soul to the player, or opens
 * the picker, whose choice comes back through OnItemPicked. Once something could have moved, the
 * window is asked to redraw.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One place of a shelf: somebody who waits, or room for somebody.</summary>
public sealed class SoulContainerWidget : Behaviour
{
    private const string INSERT_SOUL_BUTTON_LABEL = "insert_soul";
    private const string TAKE_OUT_SOUL_BUTTON_LABEL = "takeout_soul";

    [Content] private Picture _item_icon = null!;
    [Content] private Picture _no_icon = null!;
    [Content] private Node _button_obj = null!;
    [Content] private Label _buttons_label = null!;
    [Content] private SoulExtractorPanelBarGUI _bar_gui = null!;

    private Item? _inserted_item;
    private WorldGameObject _wgo = null!;
    private SoulContainerGUI _window = null!;
    private int _ordinal_number;

    private static Item pockets => MainGame.me.player.data;

    public void Draw(int ordinal_number, WorldGameObject container_obj, SoulContainerGUI window)
    {
        (_ordinal_number, _wgo, _window) = (ordinal_number, container_obj, window);
        // A missing item and an empty one both become null here, so the rest of the class tests
        // only for null.
        _inserted_item = container_obj.data.GetItemByIndex(ordinal_number) is { } found && found.IsNotEmpty() ? found : null;
        var is_set = _inserted_item is not null;
        _button_obj.Get<GamepadSelectableButton>()?.SetCallbacks(OnButtonPressed);
        _bar_gui.Node.SetActive(is_set);
        _item_icon.Node.SetActive(is_set);
        _no_icon.Node.SetActive(!is_set);
        _buttons_label.Text = NQL.L(is_set ? TAKE_OUT_SOUL_BUTTON_LABEL : INSERT_SOUL_BUTTON_LABEL);
        // An empty place can be pressed at any time, as that only opens the picker; a filled one
        // only while the player has room for at least one more of that id.
        foreach (var button in _button_obj.GetAllBelow<Button>(true)) button.Usable = !is_set || pockets.CanAddCount(_inserted_item!.id, count_empty: true, count_bags: true) > 0;
        if (!is_set) return;
        _item_icon.Sprite = EasySpritesCollection.GetSprite(_inserted_item!.GetIcon());
        _bar_gui.SetData(_inserted_item.durability, 0, 0, 0);
        _bar_gui.Redraw();
    }

    /// <summary>What is put down and taken up is this very soul, never another of its kind.</summary>
    public void OnButtonPressed()
    {
        _window.FocusAgain(_button_obj.GetBelow<GamepadNavigationItem>());
        if (_inserted_item is null)
        {
            SoulPicks.Open(_wgo, static item => item.definition is { type: ItemDefinition.ItemType.Soul }, OnItemPicked);
            return;
        }
        // The player must accept the soul before the place is cleared; a refusal returns here and
        // leaves it on the shelf.
        if (!pockets.AddItem(_inserted_item)) return;
        _wgo.data.RemoveItemByIndex(_ordinal_number);
        _window.Redraw(_wgo);
    }

    public void OnItemPicked(Item item)
    {
        // Asking for item.value takes the whole stack. Take gives null when no store holds the
        // item, and then only the redraw follows.
        if (SoulPicks.Take(_wgo, item, item.value) is { } taken) _wgo.data.AddItemByIndex(taken, _ordinal_number);
        _window.Redraw(_wgo);
    }
}

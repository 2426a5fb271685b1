/*
 * One row of the clock's list. Initialize stores the scene's id, script and picture and binds the
 * button, but draws nothing; CheckEnabled must follow to fill the labels and the icon. A press
 * goes through OnItemAction to OnPlayPressed, which hands the script to the callback given by the
 * window.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A door of the clock: a scene with its picture, or one that is still to come.</summary>
public sealed class TimeMachineItemGUI : Behaviour
{
    private const string CLOSED_ITEM_LOCALE = "dlc_cutscene_name_locked";
    private const string CLOSED_DATE_LOCALE = "dlc_cutscene_date_locked";

    [Content] private Button _button = null!;
    [Content] private Label _scene_name_label = null!;
    [Content] private Label _scene_date_label = null!;
    [Content] private Picture _icon = null!;
    [Content] private Sprite? _closed_icon;

    private string _scene_id = "";
    private string _flow_script = "";
    private Sprite? _scene_sprite;
    private Action<string>? _on_pressed;

    public GamepadNavigationItem gamepad_navigation_item => _button.Get<GamepadNavigationItem>()!;

    public void Initialize(string scene_id, string item_name, string flow_script, Action<string> on_pressed, Action<bool> print_tips)
    {
        (_scene_id, _flow_script, _on_pressed) = (scene_id, flow_script, on_pressed);
        _scene_sprite = EasySpritesCollection.GetSprite(item_name);
        GamepadSelectableButton.Bind(_button, OnItemAction, print_tips);
    }

    public void CheckEnabled(bool is_enabled)
    {
        _icon.Sprite = is_enabled ? _scene_sprite : _closed_icon;
        _button.Usable = is_enabled;
        // The scene's id is also the stem of its text keys: "dlc_cutscene_3" reads
        // "dlc_cutscene_3_name" and "dlc_cutscene_3_date". Closed rows share fixed texts and so
        // reveal nothing.
        _scene_name_label.Text = NQL.L(is_enabled ? _scene_id + "_name" : CLOSED_ITEM_LOCALE);
        _scene_date_label.Text = NQL.L(is_enabled ? _scene_id + "_date" : CLOSED_DATE_LOCALE);
    }

    public void OnPlayPressed() => _on_pressed?.Invoke(_flow_script);

    public void OnItemAction()
    {
        // The only check for a closed door; OnPlayPressed itself makes none.
        if (_button.Usable) OnPlayPressed();
    }
}

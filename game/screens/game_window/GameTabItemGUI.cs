/*
 * Ties a tab's button to its page. GameGUI calls Init once per tab, then Select and Unselect; Show
 * switches the looks and opens or closes the page. A press goes through GameGUI.SelectTab, which
 * unselects the others first, so two pages aren't open together.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A tab of the game window, with its page.</summary>
public sealed class GameTabItemGUI : Behaviour
{
    /// <summary>Shown while the tab is selected.</summary>
    public Node? go_active;
    public Node? caption;

    private Button _button = null!;
    private BaseGameGUI _gui = null!;
    private bool _selected;

    public GameGUI.TabType tab_type { get; private set; }

    public void Init(GameGUI.TabType type, BaseGameGUI gui)
    {
        (tab_type, _gui) = (type, gui);
        _button = Node.GetBelow<Button>(true)!;
        Node.Name = type.ToString();
        foreach (var label in Node.GetAllBelow<Label>(true))
        {
            var caption = label.Node.GetOrAdd<LocalizedLabel>();
            // Each label below the tab gets the same token, for example tab_Map.
            caption.token = $"tab_{type}";
            caption.Localize();
        }
        go_active?.SetActive(false);
        Node.SetActive(true);
    }

    public void OnPressed()
    {
        if (_selected || BaseGUI.IsLastClickRightButton()) return;
        GUIElements.me.game_gui!.SelectTab(tab_type);
        Sounds.OnGUITabClick();
    }

    public void Select()
    {
        if (!_selected) Show(true);
    }

    /// <summary>
    /// GameGUI calls this on tabs that aren't selected too; the check keeps their pages from being
    /// closed again.
    /// </summary>
    public void Unselect()
    {
        if (_selected) Show(false);
    }

    private void Show(bool selected)
    {
        _selected = selected;
        _button.Usable = !selected;
        go_active?.SetActive(selected);
        caption?.SetActive(!selected);
        // Static, so it is set only around the page's opening or closing and reset right after.
        Sounds.ignore_window_sounds = true;
        if (selected) _gui.OpenFromGameGUI();
        else _gui.CloseFromGameGUI();
        Sounds.ignore_window_sounds = false;
    }
}

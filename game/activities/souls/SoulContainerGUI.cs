/*
 * Shows the places of a soul container, one widget for each. Open copies the template until there
 * are enough widgets, then activates and draws as many as the object has places. Redraw goes over
 * the active ones again, and Hide switches them all off but keeps them for the next opening.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A shelf on which souls wait. Each place has a widget, which is used again.</summary>
public sealed class SoulContainerGUI : BaseGUI, IStationWindow
{
    [Content] private UniversalObjectInfoGUI? _universal_object_info;
    [Content] private UITableOrGrid _grid = null!;
    [Content] private SoulContainerWidget _soul_container_widget = null!;

    /// <summary>
    /// Only grows: after a shelf of 6 places, one of 4 uses the first four and leaves two inactive.
    /// </summary>
    private readonly List<SoulContainerWidget> _cached_widgets = [];

    public override void Init()
    {
        // The template itself is no place on the shelf; its copies are activated one by one.
        _soul_container_widget.Node.SetActive(false);
        base.Init();
    }

    public void Open(WorldGameObject wgo)
    {
        Open();
        // An object without a definition has no places, and the loops below do nothing.
        var places = wgo.obj_def?.inventory_size ?? 0;
        while (_cached_widgets.Count < places) _cached_widgets.Add(_soul_container_widget.Copy(_grid.Node, activate: true)!);
        for (var i = 0; i < places; i++)
        {
            _cached_widgets[i].Node.SetActive(true);
            _cached_widgets[i].Draw(i, wgo, this);
        }
        _universal_object_info.Alive()?.Draw(wgo.GetUniversalObjectInfo());
        _grid.Reposition();
        FocusWhenDrawn();
        button_tips?.Print(GameKeyTip.Select(gamepad_only: !shows_focus), GameKeyTip.Close(gamepad_only: false));
    }

    public void Redraw(WorldGameObject wgo)
    {
        // Open activates widgets from the front without gaps, so counting the active ones gives
        // each the same place number as before.
        var number = 0;
        foreach (var widget in _cached_widgets) if (widget.Node.ActiveSelf) widget.Draw(number++, wgo, this);
    }

    public override void OnAboveWindowClosed() => FocusOnLastUsed();

    public override void Hide(bool play_hide_sound = true)
    {
        // Without this a smaller shelf opened next would still show the surplus places, and Redraw
        // would count them.
        foreach (var widget in _cached_widgets) widget.Node.SetActive(false);
        base.Hide(play_hide_sound);
    }
}

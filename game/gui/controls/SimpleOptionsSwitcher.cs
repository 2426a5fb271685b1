/*
 * Keeps the index of a chosen option and steps it by key or by call, wrapping at both ends. Init
 * sets the range, the first name and the callback; afterwards Inc and Dec go through Change, which
 * stores the index and leaves the label's text to the callback.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A choice among numbered options, going round. Its owner writes the option's name when told of a change.</summary>
public sealed class SimpleOptionsSwitcher : Behaviour
{
    public Label? label;

    private int _current_option_index;
    private int _max_option_index;
    private Action<int, Label>? _on_changed;

    public bool game_keys_enabled { get; set; }
    public int current_option_index => _current_option_index;

    public void Init(int current_option_index, int max_option_index, string current_option_name, Action<int, Label>? on_changed, bool call_onchanged_on_init)
    {
        label ??= Node.GetBelow<Label>(true)!;
        label.Text = current_option_name;
        (_current_option_index, _max_option_index, _on_changed) = (current_option_index, max_option_index, on_changed);
        if (call_onchanged_on_init) on_changed?.Invoke(current_option_index, label);
    }

    /// <summary>
    /// The highest index is itself an option: with a maximum of 3, Dec goes from 0 to 3 and Inc
    /// from 3 to 0.
    /// </summary>
    public void Dec() => Change(_current_option_index > 0 ? _current_option_index - 1 : _max_option_index);

    public void Inc() => Change(_current_option_index < _max_option_index ? _current_option_index + 1 : 0);

    public void SetMobileActionMode(bool action)
    {
        Node.Find("dec")?.SetActive(!action);
        if (label != null) label.Overflow = Overflow.Shrink;
    }

    protected override void OnUpdate()
    {
        if (!game_keys_enabled) return;
        if (SnorvInput.GetKeyDown(GameKey.SliderInc)) Inc();
        else if (SnorvInput.GetKeyDown(GameKey.SliderDec)) Dec();
    }

    private void Change(int index)
    {
        // Stored before the callback runs, so a callback that reads current_option_index gets the
        // new one.
        _current_option_index = index;
        _on_changed?.Invoke(index, label!);
        Log.Info($"new index = {index}");
    }
}

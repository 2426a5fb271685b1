/*
 * Passes presses on two arrow buttons to the callback given in Init, as a step of +1 or -1.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The arrows above and below an ingredient that can be exchanged.</summary>
public sealed class CraftIngredientButtonsPair : Behaviour
{
    public Button button_previous = null!;
    public Button button_next = null!;

    private Action<int>? _on_changed;

    public void Init(bool available, Action<int>? on_ingredient_changed)
    {
        _on_changed = on_ingredient_changed;
        Node.SetActive(available);
        SetEnabled(true, true);
    }

    public void SetEnabled(bool previous, bool next)
    {
        // A hidden pair ignores the call, which is why Init sets the node's state before it
        // enables both buttons.
        if (!Node.ActiveSelf) return;
        (button_previous.Usable, button_next.Usable) = (previous, next);
    }

    /// <summary>
    /// Previous counts up and next counts down, so whoever takes the step must not expect the
    /// reverse.
    /// </summary>
    public void OnPreviousPressed() => Step(1);
    public void OnNextPressed() => Step(-1);

    private void Step(int step)
    {
        Sounds.OnGUIClick();
        _on_changed?.Invoke(step);
    }
}

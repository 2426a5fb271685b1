/*
 * Edits a string from the frame's key input while Pointer.Selected is this control. OnUpdate
 * builds the new text and assigns it to Value, whose setter redraws the label and runs Changed.
 * The selection is kept in Pointer, so Enter and Escape clear it there, which calls back OnSelect.
 */
namespace Hollowmere.Engine;

/// <summary>A line of text to type into. It has the keyboard from a click on until another click, Enter or Escape.</summary>
public sealed class TextInput : Control
{
    private const float BlinkTime = 0.5f;

    private string value = "";
    private double selectedAt;

    public Label? Label;
    public int LongestText = 40;

    /// <summary>Takes only digits (and a minus in front).</summary>
    public bool NumbersOnly;

    /// <summary>Changed with every key; submitted by Enter.</summary>
    public List<Call> Changed = [], Submitted = [];

    public bool IsSelected => Pointer.Selected == this;

    [Content]
    public string Value
    {
        get => value;
        set
        {
            if (this.value == value) return;
            this.value = value;
            // Without a Node the text is only stored, and OnEnable shows it later. LongestText and
            // NumbersOnly limit typing, not what is assigned here.
            if (Node is null) return;
            Show();
            Changed.Run(Node);
        }
    }

    protected internal override void OnEnable() => Show();

    protected internal override void OnSelect(bool selected)
    {
        selectedAt = Time.UnscaledNow;
        Show();
    }

    protected internal override void OnDisable() { if (IsSelected) Pointer.Selected = null; }

    protected internal override void OnUpdate()
    {
        if (!IsSelected) return;
        string typed = value;
        if (Input.WasPressed(Key.Backspace) && typed.Length > 0) typed = typed[..^1];
        foreach (char c in Input.Typed) if (typed.Length < LongestText && Takes(c, typed.Length)) typed += c;
        // Assigned once after all keys of the frame, so Changed runs once for several keys, and
        // before Submitted.
        Value = typed;
        bool enter = Input.WasPressed(Key.Return) || Input.WasPressed(Key.KeypadEnter);
        if (enter) Submitted.Run(Node);
        if (enter || Input.WasPressed(Key.Escape)) Pointer.Selected = null;
        Show();
    }

    private bool Takes(char c, int at) => NumbersOnly ? char.IsAsciiDigit(c) || c == '-' && at == 0 : !char.IsControl(c);

    private void Show()
    {
        if (Label == null) return;
        // Counted from the selection, so the caret shows at once; after 0.7 s, 0.7 / 0.5 is cut to
        // 1, which is odd: hidden.
        bool caret = IsSelected && (int)((Time.UnscaledNow - selectedAt) / BlinkTime) % 2 == 0;
        string shown = caret ? value + "_" : value;
        if (Label.Text != shown) Label.Text = shown;
    }
}

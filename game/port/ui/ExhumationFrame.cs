/*
 * Changes a dialog's frame and text colours for one question and puts them back for others.
 * OnAsked attaches the behaviour when that question first comes up; OnWake keeps the usual look,
 * which Apply needs on every call.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>Whoever is about to disturb the dead is asked on parchment, in a phone's large frame. Any other question looks as usual.</summary>
internal sealed class ExhumationFrame : Behaviour
{
    private const string Question = "exhume_confirmation";

    private Picture frame = null!;
    private Sprite? usualSprite;
    private (Label Label, Color Usual)[] texts = [];

    public static void OnAsked(DialogGUI dialog, string question)
    {
        bool active = question == Question;
        if (active || dialog.Get<ExhumationFrame>() is not null) dialog.Node.GetOrAdd<ExhumationFrame>().Apply(active);
    }

    protected override void OnWake()
    {
        var dialog = Get<DialogGUI>()!;
        frame = Node.Find("window/header and back/frame")!.Get<Picture>()!;
        usualSprite = frame.Sprite;
        texts = [.. new[] { dialog.label_1, dialog.label_2, dialog.label_3 }.OfType<Label>().Select(static label => (label, label.Color))];
    }

    private void Apply(bool active)
    {
        // The usual sprite goes back first, so the comparison below tells whether ApplyFrame
        // really changed it. If it didn't, or there are no text styles to take ink from, the
        // labels get their usual colours.
        frame.Sprite = usualSprite;
        if (active) NativeDialogLayout.ApplyFrame(frame);
        var ink = UITextStyles.me?.style_labels[(int)UITextStyles.TextStyle.DialogText].Color;
        foreach (var (label, usual) in texts) label.Color = active && frame.Sprite != usualSprite ? ink ?? usual : usual;
    }
}

using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Pictures that tell a part of the story, with a line below. Stories open and close it; the player can't. A new picture is
/// a child of the folder.
/// </summary>
public sealed class IllustrationsGUI : BaseGUI
{
    private const float FADE_TIME = 0.5f;

    /// <summary>Where the line stands: below a picture, or in the lower bar of a scene, where nothing is behind it.</summary>
    private const float BELOW_PICTURE = -126, IN_THE_BAR = -161;

    public Node illustrations_folder = null!;
    public Label text = null!;
    public Widget dark_back = null!;

    public bool is_open { get; private set; }

    /// <summary>What is said can be read over it.</summary>
    public override bool covers_speech => false;

    public override void OnClosePressed()
    {
    }

    public override bool OnPressedBack() => true;

    public new void Open(bool with_dark_back)
    {
        if (!is_shown) base.Open(play_open_sound: false);           // the last line may still be fading
        EndFades();
        (text.Alpha, text.Text, dark_back.Alpha, is_open) = (0, "", 0, true);
        text.Node.LocalPosition = new(0, with_dark_back ? BELOW_PICTURE : IN_THE_BAR);
        ShowIllustration("");
        if (with_dark_back) Fade(dark_back, 1);
    }

    /// <summary>The old picture goes first. Without a name none comes.</summary>
    public void ShowIllustration(string illustration_name)
    {
        Node? to_show = null, to_hide = null;
        for (var i = 0; i < illustrations_folder.ChildCount; i++)
        {
            var picture = illustrations_folder.Child(i);
            EndFade(picture);
            if (picture.Name == illustration_name)
            {
                if (picture.Active) Fade(picture.Get<Picture>()!, 1);
                else to_show = picture;
            }
            else if (picture.Active)
            {
                to_hide?.SetActive(false);
                to_hide = picture;
            }
        }
        if (to_hide is null)
        {
            if (to_show is not null) FadeIn(to_show);
            return;
        }
        if (to_hide.Get<Picture>() is not { } old)
        {
            Log.Error($"Not found sprite to hide on object {to_hide.Name}");
            return;
        }
        Fade(old, 0, () =>
        {
            to_hide.SetActive(false);
            old.Alpha = 1;
            if (to_show is not null) FadeIn(to_show);
        });
    }

    /// <summary>The time tells how long the line should stay.</summary>
    public void SetText(string new_text, out float hold_time)
    {
        var line = new_text == "" ? "" : NQL.L(new_text);
        hold_time = SpeechBubbleGUI.CalculateWaitTime(line.Length);
        EndFade(text.Node);
        if (text.Text == "")
        {
            (text.Alpha, text.Text) = (0, line);
            Fade(text, 1);
            return;
        }
        hold_time += FADE_TIME;
        Fade(text, 0, () =>
        {
            text.Text = line;
            Fade(text, 1);
        });
    }

    public void Hide()
    {
        if (!is_open) return;
        is_open = false;
        SetText("", out _);
        ShowIllustration("");
        EndFade(dark_back.Node);
        Fade(dark_back, 0, () => Hide(play_hide_sound: false));
    }

    public override void Hide(bool play_hide_sound = true)
    {
        is_open = false;
        EndFades();
        base.Hide(play_hide_sound);
    }

    private void FadeIn(Node picture)
    {
        if (picture.Get<Picture>() is not { } sprite)
        {
            Log.Error($"Not found sprite to show on object {picture.Name}");
            return;
        }
        sprite.Alpha = 0;
        picture.SetActive(true);
        Fade(sprite, 1);
    }

    private void EndFades()
    {
        EndFade(text.Node);
        EndFade(dark_back.Node);
        for (var i = 0; i < illustrations_folder.ChildCount; i++) EndFade(illustrations_folder.Child(i));
    }

    /// <summary>What a running fade would have brought about happens never: whoever ends it sets the new state.</summary>
    private static void EndFade(Node of) => Tweens.Kill(of);

    private static void Fade(Widget what, float to, Action? on_end = null)
    {
        var tween = Tween.To(what.Node, static n => n.Get<Widget>()!.Alpha, to, FADE_TIME, static (n, a) => n.Get<Widget>()!.Alpha = a).Unscaled();
        if (on_end is not null) tween.OnEnd(on_end);
    }
}

/// <summary>A picture doesn't outlive its game.</summary>
public sealed class IllustrationsPart : GamePart
{
    public override void Stop() => GUIElements.me.illustrations_gui.Alive()?.Hide(play_hide_sound: false);
}

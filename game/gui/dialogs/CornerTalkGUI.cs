/*
 * Slides a speaker's picture in from the side and hangs speech bubbles on a corner point. Say
 * opens the window if needed, sets the picture and shows the message once the slide has ended;
 * ShowMessage alone adds a line without sliding. Hide slides the picture out before the window
 * closes. Both directions share one named tween.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A speaker who slides in at the screen's edge and stays there from line to line.</summary>
public sealed class CornerTalkGUI : BaseGUI
{
    private const string CALLER = "ui_phone_call_red_eye";
    private const long SPEAKER = -1000;

    /// <summary>Where the picture waits unseen.</summary>
    public int offscreen_x = 120;
    public float appearing_duration = 0.3f;
    public float appearing_delay = 0.2f;
    public float disappearing_duration = 0.3f;
    public Picture speaker_gfx = null!;

    private Node _corner_point_transform = null!;

    public override void Init()
    {
        _corner_point_transform = Node.GetBelow<BubbleCornerPoint>(true)!.Node;
        speaker_gfx.Node.LocalPosition = new(offscreen_x, 0);
        base.Init();
    }

    public void Say(string locale, NQCommons.VoidDelegate? on_complete, string sprite, SmartSpeechEngine.VoiceID voice)
    {
        if (!is_shown) Open();
        speaker_gfx.Sprite = Resources.Load<Sprite>(string.IsNullOrEmpty(sprite) ? CALLER : sprite);
        speaker_gfx.FitSprite();
        // The message waits for the slide: with the default delay of 0.2 and duration of 0.3, the
        // text comes after 0.5.
        Slide(0, appearing_duration, appearing_delay, () => ShowMessage(locale, on_complete, voice));
    }

    public void ShowMessage(string locale, NQCommons.VoidDelegate? on_complete, SmartSpeechEngine.VoiceID voice) =>
        SpeechBubbleGUI.ShowMessage(SPEAKER, locale, _corner_point_transform, on_complete, true, false, voice: (int)voice);

    public override void Hide(bool play_hide_sound = true)
    {
        // The base hides the window only at the slide's end, or the picture would vanish at once.
        if (is_shown) Slide(offscreen_x, disappearing_duration, 0, () => base.Hide(false));
        else base.Hide(false);
    }

    private void Slide(float x, float duration, float delay, Action on_end)
    {
        // A slide still running is stopped first, or two tweens would pull the same picture to
        // different places.
        Tweens.Kill(speaker_gfx.Node, "slide");
        Tween.To(speaker_gfx.Node, static n => n.LocalPosition.X, x, duration, static (n, to) => n.LocalPosition = n.LocalPosition with { X = to })
            .Named("slide").Delay(delay).OnEnd(on_end);
    }
}

/*
 * Shows a story's text in a corner, below a picture or on a page of its own. The nodes that show
 * something fire their plain exit at once and don't wait for the reader; a second exit tells of
 * the end, through a callback or a timer. Subtitles borrow the screen of illustrations, so hiding
 * one hides that whole screen.
 */
using Hollowmere;

namespace Flowloom.Nodes;

/// <summary>Somebody who isn't there talks from the screen's corner.</summary>
public sealed class Flow_CornerTalk : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (text, sprite) = (In<string>("Text"), In<string>("Sprite"));
        var (next, finished) = (Exit(), Exit("On Finished"));
        var voice = In<SmartSpeechEngine.VoiceID>("Voice");
        Enter(() =>
        {
            GUIElements.me.corner_talk.Say(text, finished.Fire, sprite, voice);
            next.Fire();
        });
    }
}

public sealed class Flow_CornerTalkHide : MyFlowNode
{
    protected override void RegisterPorts() => Do(static () => GUIElements.me.corner_talk.Hide(true));
}

/// <summary>A line below the picture; without a text it goes.</summary>
public sealed class Flow_ShowSubtitle : MyFlowNode
{
    private const float FADE_TIME = 0.5f;

    protected override void RegisterPorts()
    {
        var (text, autoclose) = (In<string>("Subtitle text"), In<bool>("autoclose"));
        var (next, closed) = (Exit(), Exit("Autoclosed"));
        Enter(() =>
        {
            var screen = GUIElements.me.illustrations_gui;
            // Hiding this way starts no timer, so "Autoclosed" doesn't fire, only the plain exit.
            if (string.IsNullOrEmpty(text)) screen.Hide();
            else
            {
                // An open screen is left as it is, so a subtitle can go under a picture already
                // shown.
                if (!screen.is_open) screen.Open(with_dark_back: false);
                screen.SetText(text, out var seconds);
                if (autoclose)
                    NQTimer.AddTimer(seconds, () =>             // also when the story is over by then
                    {
                        screen.Hide();
                        // If SetText gave 4 seconds, the line goes at 4 and "Autoclosed" fires at
                        // 4.5, or not at all if the story has ended.
                        if (Owner.IsRunning) After(FADE_TIME, closed.Fire);
                    });
            }
            next.Fire();
        });
    }
}

/// <summary>A page that the player reads and closes.</summary>
public sealed class Flow_ShowTextWindow : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var text = In<string>("Text");
        var next = Exit();
        var cinematic = In<bool>("Cinematic");
        var closed = Exit("On Closed");
        Enter(() =>
        {
            if (cinematic) GUIElements.me.cinematic_text.Open(text, closed.Fire);
            else GUIElements.me.text_window.Open(text, closed.Fire);
            next.Fire();
        });
    }
}

/*
 * Pauses the game while a page is shown, and on hiding restores the pause state found on opening.
 */
namespace Hollowmere;

/// <summary>Something to read. The world waits meanwhile, and any key closes it.</summary>
public abstract class PageGUI : BaseGUI
{
    private bool _was_paused;

    public override void Open()
    {
        // A second Open while shown would otherwise record the page's own pause, and Hide would
        // leave the game paused.
        if (!is_shown) _was_paused = MainGame.paused;
        MainGame.SetPausedMode(true);
        base.Open();
    }

    public override void Hide(bool play_hide_sound = true)
    {
        if (is_shown) MainGame.SetPausedMode(_was_paused);
        base.Hide(play_hide_sound);
    }

    public override bool OnPressedSelect() => CloseWhenSeen();
    public override bool OnPressedBack() => CloseWhenSeen();
    protected override bool OnPressedInteraction() => CloseWhenSeen();
}

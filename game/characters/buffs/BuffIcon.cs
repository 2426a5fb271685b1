/*
 * Draw binds a buff, sets its icon and writes the first time. After that OnUpdate calls Redraw
 * each frame, which compares the whole seconds left with those last written.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A buff on the HUD. Its time is only written anew when another second has passed.</summary>
public sealed class BuffIcon : Behaviour
{
    public Picture icon = null!;
    public Label txt_timer = null!;

    /// <summary>
    /// -1 matches no real time, as seconds_left is never below 0, so the Redraw within Draw writes
    /// a shown timer at once.
    /// </summary>
    private int _shown_seconds = -1;

    public bool show_timer { get; private set; }
    public PlayerBuff? linked_buff { get; private set; }

    public void Draw(PlayerBuff buff)
    {
        (linked_buff, _shown_seconds) = (buff, -1);
        icon.Sprite = EasySpritesCollection.GetSprite(buff.definition!.GetIconName());
        show_timer = !buff.definition.do_not_show_timer;
        txt_timer.Text = "";
        Redraw();
    }

    public void Redraw()
    {
        if (!show_timer || linked_buff is not { } buff || buff.seconds_left == _shown_seconds) return;
        _shown_seconds = buff.seconds_left;
        txt_timer.Text = buff.GetTimerText();
    }

    protected override void OnUpdate() => Redraw();
}

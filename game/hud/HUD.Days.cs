using Hollowmere.Engine;

namespace Hollowmere;

// The dial: sun and moon cross it, and the signs of the six days go round it. Today's stands on top.
public sealed partial class HUD
{
    private const int TODAY = 3;
    private const int DAYS = 6;
    private const int UNCOUNTED = -2;
    private const int DIAL_STEPS = 16;
    private const float SIN_CIRCLE_ANIM_TIME = 0.13f;

    /// <summary>"Gooseday", and below it the day's number.</summary>
    public Label day_name = null!;
    public Label day_label = null!;

    /// <summary>Holds both, and the dial over them.</summary>
    public Widget day = null!;
    public Picture time_circle = null!;
    public Picture sin_glow = null!;
    public Node sins_circle = null!;

    /// <summary>Around the circle.</summary>
    public List<HUDSinIcon> sin_icons = [];

    private readonly Sprite?[] _dials = new Sprite?[DIAL_STEPS];
    private int _shown_day = -1;

    /// <summary>For a part of the day from 0 to 1.</summary>
    public void RedrawTime(float time)
    {
        var step = (int)MathF.Round(time * DIAL_STEPS) % DIAL_STEPS;
        time_circle.Sprite = _dials[step] ??= Sprites.Get($"ui_dial_{step}");
        var save = MainGame.me.save;
        var day = SeventhDay.is_on ? UNCOUNTED : save.day;
        if (day == _shown_day) return;
        _shown_day = day;
        day_name.Text = NQL.L(day == UNCOUNTED ? "weekday_uncounted" : $"weekday_{save.day_of_week}");
        day_label.Text = day == UNCOUNTED ? NQL.L("day_uncounted") : NQL.L("day_number", save.day);
        RedrawSinsIcons();
    }

    public void RedrawSinsIcons()
    {
        if (!is_playing) return;
        for (var i = 0; i < sin_icons.Count; i++) sin_icons[i].Draw(((i - MainGame.me.save.day_of_week + 9) % DAYS) + 1);
        var today = sin_icons[TODAY];
        WidgetExtensions.ChangeAlpha(sin_glow, sin_glow.Alpha, today.is_lit ? 1 : 0, SIN_CIRCLE_ANIM_TIME);
    }

    /// <summary>The circle goes on by one day: the new signs come from where the old ones stood.</summary>
    public void OnEndOfDay()
    {
        Refresh();
        Tween.Value(sins_circle, 360f / DAYS, 0f, SIN_CIRCLE_ANIM_TIME, static (circle, angle) => circle.LocalRotation = angle);
    }
}

using System.Numerics;
using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere;

/// <summary>A text that rises from a point of the world and fades. It stays over that point while the camera moves.</summary>
public sealed class EffectBubbleGUI : Behaviour
{
    private const float BESIDE = 12;

    public Label label = null!;

    /// <summary>Seconds until it has gone, and how far it rises meanwhile.</summary>
    public float duration = 1.2f;
    public float rise = 18;

    private Vector3 _last_target_pos;
    private float _risen;
    private float _over_hint;

    public void InitEffect(Vector3 pos, string text, Color color, bool ignore_timescale = true, float custom_time = -1)
    {
        (_last_target_pos, _risen, _over_hint) = (pos, 0, 0);
        Node.SetActive(true);
        label.Color = color;
        label.Text = text;
        NQL.EnsureLabelHasCorrectFont(label, true);
        var time = custom_time > 0 ? custom_time : duration;
        var height = custom_time > 0 ? rise * custom_time : rise;
        var rising = Tween.Value(this, 0, height, time, static (b, risen) => b._risen = risen).Ease(Ease.OutCubic);
        var fading = Tween.Value(label, 1f, 0f, time / 2, static (l, alpha) => l.Alpha = alpha).Delay(time / 2).OnEnd(() => EffectBubblesManager.RemoveBubble(this));
        if (ignore_timescale) (rising, fading) = (rising.Unscaled(), fading.Unscaled());
        UpdateBubble();
        _over_hint = FindRoomOverHint();
        UpdateBubble();
    }

    public void UpdateBubble()
    {
        var place = new Vector2(_last_target_pos.X, _last_target_pos.Y);
        Node.PlaceOverWorld(place, new(0, _risen + _over_hint));
        if (AndroidBubbleLayout.IsWorldAnchorVisible(MainGame.me.world_cam, place)) Node.KeepOnScreen(label);
    }

    /// <summary>How far the text moves up so as not to lie on the hint of what he can do there.</summary>
    private float FindRoomOverHint()
    {
        if (IWindows.me?.hint_place is not { } hint) return 0;
        var own = label.PlaceOnScreen();
        var beside = BESIDE * InterfaceRoot.UnitPixels;
        return hint.Overlaps(Rect.Between(own.Min - new Vector2(beside, 0), own.Max + new Vector2(beside, rise * InterfaceRoot.UnitPixels)))
            ? MathF.Ceiling((hint.Top - own.Y) / InterfaceRoot.UnitPixels) : 0;
    }
}

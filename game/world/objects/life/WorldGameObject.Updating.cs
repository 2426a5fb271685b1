/*
 * Steps an object's components and delayed events, and turns a change of its quality into a
 * floating bubble. OnBeganObjectModifications keeps the quality from before the first change; the
 * next late update that runs compares it with the quality reached by then, so several changes in
 * between give one bubble with their sum.
 */
using System.Globalization;
using Hollowmere.Engine;

namespace Hollowmere;

// What the update manager calls for every object that is switched on.
public partial class WorldGameObject
{
    private const float QUALITY_THRESHOLD = 0.05f;
    private const float BUBBLE_TIME = 3;

    private bool _obj_modified_this_frame;
    private float _obj_quality;

    public void CustomUpdate()
    {
        if (dont_update || is_dead) return;
        components.UpdateComponents(Time.Delta);
        UpdateDelayedEvents(Time.Delta);
    }

    public void CustomFixedUpdate()
    {
        if (!dont_update && !MainGame.game_starting) components.FixedUpdateComponents();
    }

    public void CustomLateUpdate()
    {
        // A pause leaves the noted quality and just_built as they are, so the difference is told
        // once late updates go on.
        if (dont_update || MainGame.paused) return;
        components.LateUpdateComponents();
        _skin_changer?.CustomLateUpdate();
        if (_obj_modified_this_frame) ShowQualityChange();
        // Cleared only after the quality was compared: what a new object brings with it raises no
        // bubble.
        just_built = false;
    }

    /// <summary>Called before the contents change: a bubble then shows what the frame has done to the quality.</summary>
    public void OnBeganObjectModifications()
    {
        if (_obj_modified_this_frame) return;
        _obj_modified_this_frame = true;
        _obj_quality = quality;
    }

    private void ShowQualityChange()
    {
        _obj_modified_this_frame = false;
        var difference = quality - _obj_quality;
        if (!is_player && Math.Abs(difference) > QUALITY_THRESHOLD) OnQualityChanged(difference);
    }

    public void OnQualityChanged(float diff)
    {
        if (diff.EqualsTo(0) || just_built) return;
        if (GetMyWorldZone()?.definition is not { quality_icon: not "" } zone) return;
        var icon = obj_def!.has_overrode_quality_icon ? obj_def.overrode_quality_icon : zone.quality_icon;
        // The sign goes before the icon, so the number is written without it: -1.5 becomes "-",
        // icon, "1.5".
        var amount = Math.Abs(diff).ToString("0.#", CultureInfo.InvariantCulture);
        EffectBubblesManager.ShowImmediately(bubble_pos, $"{(diff < 0 ? "-" : "+")}{icon}{amount}", diff > 0 ? EffectBubblesManager.BubbleColor.Green : EffectBubblesManager.BubbleColor.Red, true, BUBBLE_TIME);
    }
}

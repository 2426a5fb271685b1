/*
 * Draws the key tips of build mode and the plate that tells why something is refused. The Redraw
 * methods, one for each way of building, can be called every frame: they report to the phone
 * controls each time, but rebuild the tips only when Changes sees a difference. Changes also
 * empties the tip list, so extra tips are added after it and before PrintTips, which puts the
 * action first and Back last.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>While the player builds: what his keys do, and over it why something cannot be done here.</summary>
public sealed class BuildModeGUI : BaseGUI
{
    public override bool OnPressedBack() => false;

    private const float SHAKE_TIME = 0.35f;

    public Label reason = null!;
    public Node reason_back = null!;

    private readonly List<GameKeyTip> _tips = [];
    private string _shown_reason = "";
    private (int, bool, bool) _shown_tips;

    public override void Open()
    {
        base.Open();
        (_shown_reason, _shown_tips) = ("", default);
        Say("");
    }

    public void RedrawPlacing(string why_not, bool can_be_rotated)
    {
        Say(why_not);
        BuildModeLogics.phone?.SetBuildAvailability(why_not == "", can_be_rotated);
        if (!Changes(1, can_be_rotated ? 1 : 0, why_not == "")) return;
        if (can_be_rotated && for_gamepad) _tips.AddRange([new(GameKey.RotateLeft, "rotate_left"), new(GameKey.RotateRight, "rotate_right")]);
        else if (can_be_rotated) _tips.Add(new(GameKey.RotateRight, "rotate", gamepad_only: false));
        PrintTips("place", why_not == "");
    }

    public void RedrawRemoving(string why_not, bool waiting_for_removing, bool can_be_removed)
    {
        Say(why_not);
        BuildModeLogics.phone?.SetBuildAvailability(can_be_removed, false);
        if (Changes(2, waiting_for_removing ? 1 : 0, can_be_removed)) PrintTips(waiting_for_removing ? "cancel removing" : "remove", can_be_removed);
    }

    public void RedrawMoving(string why_not, bool can_confirm, bool placing)
    {
        Say(why_not);
        BuildModeLogics.phone?.SetBuildAvailability(can_confirm, false);
        if (Changes(3, placing ? 1 : 0, can_confirm)) PrintTips(placing ? "place" : "select", can_confirm);
    }

    public void RedrawScriptMode(bool has_variation)
    {
        BuildModeLogics.phone?.SetBuildAvailability(true, has_variation);
        if (!Changes(4, has_variation ? 1 : 0, true)) return;
        if (has_variation) _tips.Add(new(GameKey.RotateRight, "next", gamepad_only: false));
        PrintTips("apply", true);
    }

    /// <summary>The player tried all the same.</summary>
    public void Refuse()
    {
        Sounds.PlaySound("failure");
        // The value runs from 1 to 0 and scales the swing, so the shaking dies away and ends at X
        // = 0. At the start it gives sin(18) * 5, about -3.8, rounded to -4.
        Tween.Value(reason_back, 1f, 0f, SHAKE_TIME, static (node, left) => node.LocalPosition = node.LocalPosition with { X = MathF.Round(MathF.Sin(left * 18) * left * 5) });
    }

    private void Say(string text)
    {
        // The plate's own state is compared too, so one that is visible without a text, or hidden
        // with one, is put right even if the text is unchanged.
        if (text == _shown_reason && reason_back.ActiveSelf == (text != "")) return;
        _shown_reason = text;
        reason_back.SetActive(text != "");
        if (text != "") reason.Text = NQL.L(text);
    }

    /// <summary>Texts are made anew only when they say something else.</summary>
    private bool Changes(int kind, int detail, bool can_confirm)
    {
        // Kind and detail fold into one number: carrying a thing in move mode gives 3 * 10 + 1 =
        // 31, and as detail is 0 or 1, no two states meet. Kinds begin at 1, so the default that
        // Open stores matches none of them and the first redraw prints its tips.
        var next = (kind * 10 + detail, MainGame.me.build_mode_logics.is_led_by_keys, can_confirm);
        if (_shown_tips == next) return false;
        _shown_tips = next;
        _tips.Clear();
        return true;
    }

    private void PrintTips(string action, bool can_confirm)
    {
        // Item2 is the is_led_by_keys that Changes has just stored, so the tip names the key for
        // the device that leads now.
        _tips.Insert(0, new(_shown_tips.Item2 ? GameKey.Select : GameKey.LeftClick, action, can_confirm, gamepad_only: false));
        _tips.Add(GameKeyTip.Back(gamepad_only: false));
        button_tips?.Print(_tips, "   ");
    }
}

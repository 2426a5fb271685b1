/*
 * Shows the mouse cursor until four seconds have passed since the last remembered moment. Movement
 * beyond a small threshold renews that moment, and so does every frame in which the mouse is
 * needed: outside gamepad mode, before the game starts or with a window open.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Hides a mouse that rests while the player walks about or holds a gamepad.</summary>
public sealed class MouseCursorAutoHide : Behaviour
{
    private const float MOUSE_AUTOHIDE_TIME = 4;
    private const float MIN_MOVE = 0.1f;

    private Vector2 _last_mouse_pos;
    private double _last_move_time;

    private static bool needed => !BaseGUI.for_gamepad && !(MainGame.game_started && BaseGUI.all_guis_closed);

    protected override void OnWake() => _last_move_time = Time.Now;

    protected override void OnUpdate()
    {
        var moved = Vector2.Distance(Input.Pointer, _last_mouse_pos) > MIN_MOVE;
        _last_mouse_pos = Input.Pointer;
        if (moved || needed) _last_move_time = Time.Now;
        MouseCursor.Visible = Time.Now - _last_move_time <= MOUSE_AUTOHIDE_TIME;
    }
}

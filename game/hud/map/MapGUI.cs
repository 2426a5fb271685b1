using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The drawn map: a page of the game window. Places appear once the keeper has been there. Who can give orders from afar
/// finds signs on it: under the mouse, under the pad's cursor, or, with the keyboard, nearest to the middle.
/// </summary>
public sealed class MapGUI : BaseGameGUI
{
    private const float STILL = 0.001f;
    private const float REACH = 26;

    /// <summary>How fast the map goes by, in units a second.</summary>
    public float gamepad_scroll_sensitivity = 300;

    /// <summary>The share of its speed that is left after a second.</summary>
    public float momentum_decay = 0.1f;
    public ScrollView _scroll = null!;
    public VirtualCursor? virtual_cursor;
    public MapKeeper keeper = null!;
    public Node left = null!;
    public Node right = null!;
    public Node up = null!;
    public Node down = null!;

    private readonly Dictionary<string, MapZoneGUI> _zones = [];
    private List<ZoneControlItem> _signs = [];
    private Vector2 _momentum;

    /// <summary>Less than a unit, kept for the next frame.</summary>
    private Vector2 _rest;

    private bool gives_orders => MainGame.me.save.has_global_craft_control;
    private bool has_cursor => for_gamepad && gives_orders;

    public override void Init()
    {
        base.Init();
        _zones.Clear();
        foreach (var zone in Node.GetAllBelow<MapZoneGUI>(true)) _zones[zone.Node.Name] = zone;
        _signs = Node.GetAllBelow<ZoneControlItem>(true);
    }

    public override void Open()
    {
        base.Open();
        (_momentum, _rest) = (default, default);
        foreach (var (id, zone) in _zones) zone.Draw(id);
        foreach (var mark in Node.GetAllBelow<MapObject>(true)) mark.Check();
        foreach (var sign in _signs) sign.Show();
        keeper.Draw();
        RecalcAllAnchors();
        _scroll.Move(-keeper.Node.LocalPosition - _scroll.Node.LocalPosition);      // in the middle, or as near to it as the paper allows
        _scroll.KeepWithin();
        virtual_cursor.Alive()?.Node.SetActive(false);
        if (has_cursor) virtual_cursor.Alive()?.EnableAsMapCursor(left, right, up, down);
        if (!gives_orders) button_tips?.Print(new GameKeyTip(GameKey.Move, "move_tip", gamepad_only: false), GameKeyTip.Close(gamepad_only: false));
        else button_tips?.Print(GameKeyTip.Select(gamepad_only: false), new GameKeyTip(GameKey.Move, "move_tip", gamepad_only: false), GameKeyTip.RightStick(), GameKeyTip.Close(gamepad_only: false));
    }

    public override void Hide(bool play_hide_sound = true)
    {
        virtual_cursor.Alive()?.Node.SetActive(false);
        ZoneControlItem.Select(null);
        base.Hide(play_hide_sound);
    }

    public override bool OnPressedBack()
    {
        GUIElements.me.game_gui!.Hide(true);
        return true;
    }

    public override bool OnPressedSelect()
    {
        if (ZoneControlItem.current_selected is not { } sign) return false;
        sign.OnPress();
        return true;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!is_shown) return;
        var moves = Glide(SnorvInput.GetDirection(), Time.UnscaledDelta);
        if (has_cursor) SelectNear(virtual_cursor!.Node.Position, REACH * Node.Scale.X);
        else if (moves && !TooltipsManager.pointer_moves) SelectNear((left.Position + right.Position) / 2, float.MaxValue);
    }

    /// <summary>The map goes on a little when the keys are let go. Also slow frames and fast ones take it equally far.</summary>
    private bool Glide(Vector2 direction, float seconds)
    {
        _momentum = direction.Length() < 0.00001f ? _momentum * MathF.Pow(momentum_decay, seconds) : -direction;
        if (_momentum.Length() < STILL)
        {
            _momentum = default;
            return false;
        }
        _rest += _momentum * seconds * gamepad_scroll_sensitivity;
        var step = new Vector2(MathF.Round(_rest.X), MathF.Round(_rest.Y));
        _rest -= step;
        _scroll.Move(step);
        _scroll.KeepWithin();
        return true;
    }

    private void SelectNear(Vector2 place, float reach)
    {
        ZoneControlItem? nearest = null;
        foreach (var sign in _signs)
        {
            var distance = Vector2.Distance(sign.Node.Position, place);
            if (distance >= reach || !sign.Node.Active) continue;
            (nearest, reach) = (sign, distance);
        }
        ZoneControlItem.Select(nearest);
    }
}

using System.Numerics;
using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere;

/// <summary>
/// A piece of the interface that hangs on a point, of the world or of the screen. It opens to the side that has room and
/// stays on the screen. Its templates are hidden; what is shown are copies, which go when they are done.
/// </summary>
public abstract class BaseBubbleGUI : Behaviour, IGUIElement
{
    public const int LD = 0;
    public const int RD = 1;
    public const int LU = 2;
    public const int RU = 3;
    public const int BOTTOM_CENTER = 4;

    private const float NEAR_ZERO = 0.00001f;
    private const float BAND = 0.009f;
    private const int TAIL_MARGIN = 9;
    private const int PANEL_GAP = 8;

    protected static readonly Vector2 UnderFeet = new(0, 12);

    public float alpha_anim_time = 0.2f;

    /// <summary>By corner index; only the one at the anchor is shown.</summary>
    public List<Node> corners = [];

    /// <summary>Moves the bubble after it was placed.</summary>
    public Vector2 offset;

    [Runtime] public bool rigth = true;
    [Runtime] public bool up = true;
    [Runtime] public bool try_show_to_left;
    [Runtime] public bool try_show_to_right;
    [Runtime] public bool try_show_down;
    [Runtime] public bool try_bottom_center;
    [Runtime] public int current_corner_index = -1;

    /// <summary>What the bubble follows.</summary>
    [Runtime] public Node? linked_tf;

    /// <summary>Called once, when the bubble has gone.</summary>
    [Runtime] public NQCommons.VoidDelegate? on_disappeared;

    private readonly List<BubbleCornerPoint> _points = [];
    private readonly List<Node?> _tails = [];
    private InterfaceRoot? _root;

    /// <summary>Whether it may lie beyond somebody whom it would hide on its own side.</summary>
    protected bool _may_pass = true;

    /// <summary>Its size is the bubble's.</summary>
    public Widget widget => Get<Widget>()!;

    /// <summary>Where the bubble may lie, in pixels of the screen.</summary>
    protected virtual Rect AndroidSafeArea => Screen.SafeArea;

    /// <summary>The part of its area that the bubble is pushed into, though it may open to the other side of it.</summary>
    protected virtual Rect KeepClear(Rect area) => SnorvInput.phone?.BesideButtons(area, Bounds) ?? area;

    public virtual void Init()
    {
        CollectPoints();
        Node.SetActive(false);
    }

    /// <summary>After the size has changed.</summary>
    public void OnContentChanged()
    {
        if (_points.Count == 0) CollectPoints();
        Box.UpdateAllAnchors(Node);
        foreach (var point in _points) point.CalcShift(Node);
    }

    public void UpdateBubble(Vector2 world_pos, bool use_world_cam = true, Vector2? alternative_world_pos = null)
    {
        _root ??= Node.GetAbove<InterfaceRoot>();
        if (_root == null || _points.Count == 0) return;
        var area = AndroidSafeArea;
        if (HostProfile.IsPhone) TakeWantedSize(area);
        var anchor = ToScreen(world_pos, use_world_cam);
        var below = alternative_world_pos is { } other ? ToScreen(other, use_world_cam) : anchor;
        ChooseSide(area, anchor, below);
        ShowCorner(try_bottom_center && corners.Count > BOTTOM_CENTER ? BOTTOM_CENTER : (up ? LD : LU) + (rigth ? 0 : 1));
        Node.Position = _root.FromScreen(up ? anchor : below) + _points[current_corner_index].shift;
        Node.LocalPosition += offset;
        var push = AndroidBubbleLayout.Contain(Bounds, KeepClear(area)) / InterfaceRoot.UnitPixels;
        Node.LocalPosition = (Node.LocalPosition + push).Round(1);
        PointAtAnchor(-push.X);
    }

    public void StartAppear() => WidgetExtensions.ChangeAlpha(widget, 0, 1, alpha_anim_time);

    public void StartDisappear()
    {
        if (alpha_anim_time < NEAR_ZERO) Go();
        else WidgetExtensions.ChangeAlpha(widget, widget.Alpha, 0, alpha_anim_time, Go);
    }

    public virtual void DestroyBubble() => Node.Destroy();

    protected override void OnLateUpdate()
    {
        if (linked_tf != null) UpdateBubble(linked_tf.Position);
    }

    /// <summary>Rises until it no longer covers a part of the screen, or until it can rise no more.</summary>
    protected void StandOver(Rect part, float most = float.MaxValue)
    {
        var own = Bounds;
        if (!own.Overlaps(part)) return;
        var rise = Math.Min(part.Top - own.Y, KeepClear(AndroidSafeArea).Top - own.Top);
        if (rise > 0 && rise <= most * InterfaceRoot.UnitPixels) Node.LocalPosition += new Vector2(0, MathF.Ceiling(rise / InterfaceRoot.UnitPixels));
    }

    /// <summary>Goes to the right of somebody, under the panel that tells about him, or else to his left, wherever there is room.</summary>
    protected void StandBeside(Rect figures)
    {
        var (own, area) = (Bounds, AndroidSafeArea);
        var top = SpeakersPanel is { } panel ? Math.Min(own.Top, panel.Y - PANEL_GAP) : own.Top;
        var (right, left) = (figures.Right, figures.X - own.Width);
        var place = right + own.Width <= area.Right && top - own.Height >= area.Y ? new(right, top - own.Height) : left >= area.X ? own.Min with { X = left } : own.Min;
        Node.LocalPosition += ((place - own.Min) / InterfaceRoot.UnitPixels).Round(1);
    }

    /// <summary>Leaves out the side of the area on which somebody stands whom the bubble would hide.</summary>
    protected Rect BesideFigure(Rect area, WorldGameObject person)
    {
        var (own, figure) = (Bounds, person.FigureOnScreen());
        if (!own.Overlaps(figure)) return area;
        var (left, right) = (area with { Width = figure.X - area.X }, area with { X = figure.Right, Width = area.Right - figure.Right });
        var pointed_at = linked_tf.Alive() is { } speaker ? ToScreen(speaker.Position).X : own.Center.X;
        if (figure.X <= pointed_at && pointed_at <= figure.Right) pointed_at = own.Center.X;
        var (nearer, other) = pointed_at >= figure.Center.X ? (right, left) : (left, right);
        return nearer.Width >= own.Width ? nearer : _may_pass && other.Width >= own.Width ? other : area;
    }

    /// <summary>
    /// In a crowd, what would lie on somebody's face opens to another side, or stands under the feet of whom it belongs to, if
    /// nobody is there. Beyond somebody else it would seem to be his: it goes there only if there is no room elsewhere.
    /// </summary>
    protected void HideNobody(long owner)
    {
        _may_pass = false;
        var has_room = FindRoom(owner);
        _may_pass = true;
        if (!has_room) FindRoom(owner);
    }

    private bool FindRoom(long owner)
    {
        var usual = (try_show_to_left, false, false);
        foreach (var way in (ReadOnlySpan<(bool Left, bool Right, bool Down)>)[usual, (false, true, false), (true, false, false), (usual.try_show_to_left, false, true), (false, true, true), usual])
        {
            (try_show_to_left, try_show_to_right, try_show_down) = way;
            OnLateUpdate();
            if (!HidesSomebody(owner)) return true;
        }
        return false;
    }

    private bool HidesSomebody(long owner)
    {
        var own = Bounds;
        foreach (var wgo in CustomUpdateManager.wgos)
            if (wgo != null && wgo.unique_id != owner && HasVoice(wgo) && wgo.components.character is { enabled: true } && own.Overlaps(wgo.FigureOnScreen())) return true;
        return false;
    }

    /// <summary>A line makes way for people; a goose may stand behind it.</summary>
    protected static bool HasVoice(WorldGameObject wgo) => wgo.obj_def is { voice_id: > 0 };

    protected Vector2 ToScreen(Vector2 place, bool use_world_cam = true) =>
        use_world_cam && MainGame.me.world_cam.Alive() is { } camera ? camera.ToScreen(place) : _root!.ToScreen(place);

    /// <summary>
    /// What is said covers neither the errands nor the day nor the panel of whom the player talks to. A scene shows none of
    /// them. A phone's errands lie where people stand, and half its screen is little room: there only the right side makes way.
    /// </summary>
    protected Rect BesidePanels(Rect area)
    {
        var (own, phone) = (Bounds, SnorvInput.phone);
        if (phone is not null) area = phone.BesideButtons(area, own);
        if (Borrowed.is_control_taken) return area;
        var (left, right) = (area.X, area.Right);
        if (SpeakersPanel is { } panel && own.Top > panel.Y) right = Math.Min(right, panel.X - PANEL_GAP);
        else if (PlaceIfShown(GUIElements.me.hud.Alive()?.day) is { } day && own.Top > day.Y) right = Math.Min(right, day.X - PANEL_GAP);
        if (phone is not null) return right - left < own.Width ? area : area with { Width = right - left };
        return BesideErrands(area with { Width = right - left });
    }

    /// <summary>Where the room ends that the panel of whom the player talks to leaves.</summary>
    protected float? SpeakersPanelBegins => SpeakersPanel?.X - PANEL_GAP;

    private Rect? SpeakersPanel =>
        Borrowed.is_control_taken ? null : WholePlaceOf(GUIElements.me.relation) ?? WholePlaceOf(GUIElements.me.relation_additional);

    private Rect? WholePlaceOf(RelationGUI? panel) => PlaceIfShown(panel) is { } place ? panel!.npc_tasks.AddTo(place) : null;

    protected Rect BesideErrands(Rect area)
    {
        var own = Bounds;
        if (PlaceIfShown(GUIElements.me.quest_list.Alive()?.table) is not { } errands || own.Y >= errands.Top || own.Top <= errands.Y) return area;
        if (SeeThrough.IsBeforePlayer(errands)) return area;         // they have faded
        return area with { X = errands.Right + PANEL_GAP, Width = area.Right - errands.Right - PANEL_GAP };
    }

    /// <summary>What is said stays below the notice that a body has come.</summary>
    protected Rect BelowNotice(Rect area)
    {
        if (PlaceIfShown(GUIElements.me.body_arrived_gui.Alive()?.back) is not { } notice) return area;
        var own = Bounds;
        return own.X < notice.Right && own.Right > notice.X ? area with { Height = Math.Min(area.Height, notice.Y - PANEL_GAP - area.Y) } : area;
    }

    /// <summary>Tells whoever waits for the end, once.</summary>
    protected void TellDisappeared()
    {
        var waiting = on_disappeared;
        on_disappeared = null;
        waiting?.Invoke();
    }

    protected Vector2 Size => new Vector2(widget.Width, widget.Height) * Node.LocalScale * InterfaceRoot.UnitPixels;

    /// <summary>What it covers, in pixels of the screen.</summary>
    public Rect Bounds => widget.PlaceOnScreen();

    private Rect? PlaceIfShown(Behaviour? panel) => panel is { IsDestroyed: false, Node.Active: true } ? panel.Get<Widget>()!.PlaceOnScreen() : null;

    /// <summary>Who speaks out of sight has a bubble of size 0, which stays so.</summary>
    private void TakeWantedSize(Rect area)
    {
        var whole = new Vector2(widget.Width, widget.Height) * InterfaceRoot.UnitPixels;
        var scale = AndroidBubbleLayout.FittingScale(AndroidBubbleSettings.Scale, whole, area);
        if (Node.LocalScale.X == 0 || Node.LocalScale.X == scale) return;
        Node.LocalScale = new(scale);
        foreach (var point in _points) point.CalcShift(Node);
    }

    private void Go()
    {
        DestroyBubble();
        TellDisappeared();
    }

    private void CollectPoints()
    {
        _points.Clear();
        _tails.Clear();
        foreach (var corner in corners)
        {
            _points.Add(corner.GetBelow<BubbleCornerPoint>(true)!);
            _tails.Add(corner.GetBelow<Picture>(true)?.Node);
        }
    }

    /// <summary>When the screen's edge pushes the bubble aside, its tail stays with whom it belongs to.</summary>
    protected void PointAtAnchor(float aside)
    {
        if (_tails[current_corner_index] is not { } tail) return;
        var room = Math.Max(0, widget.Width - (2 * TAIL_MARGIN));
        var opens_right = current_corner_index is LD or LU;
        tail.LocalPosition = tail.LocalPosition with { X = MathF.Round(Math.Clamp(aside, opens_right ? 0 : -room, opens_right ? room : 0)) };
    }

    /// <summary>Near an edge the bubble keeps the side it has, so that it doesn't flicker.</summary>
    private void ChooseSide(Rect area, Vector2 anchor, Vector2 below)
    {
        var band = Math.Clamp(area.Height * BAND, 2, 8);
        rigth = try_show_to_right || !try_show_to_left && AndroidBubbleLayout.IsBelowEdge(anchor.X + Size.X, area.Right, rigth, band);
        up = try_show_down
            ? AndroidBubbleLayout.IsBelowEdge(below.Y - Size.Y, area.Y, up, band)
            : AndroidBubbleLayout.IsBelowEdge(anchor.Y + Size.Y, area.Top, up, band);
    }

    private void ShowCorner(int index)
    {
        if (index == current_corner_index) return;
        current_corner_index = index;
        for (var i = 0; i < corners.Count; i++) corners[i].SetActive(i == index);
    }
}

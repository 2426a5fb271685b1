using System.Numerics;
using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere;

/// <summary>
/// A line that somebody says, thinks, or that stands on a sign. Each speaker has one at a time. Letters come one by one,
/// with the speaker's voice (SpeechBubbleGUI.Reveal.cs); the player can hurry them, and then the line.
/// </summary>
public sealed partial class SpeechBubbleGUI : BaseBubbleGUI
{
    public enum SpeechBubbleType
    {
        Talk = 0,
        Think = 1,
        InfoBox = 2,
    }

    /// <summary>The lines on the screen, by speaker.</summary>
    public static readonly Dictionary<long, SpeechBubbleGUI> all = [];

    private const float LITTLE = 36;
    private static SpeechBubbleGUI? _me;

    public Sprite? spr_corner_talk;
    public Sprite? spr_corner_think;
    public Sprite? spr_back_say;
    public Sprite? spr_back_square;
    public Color color_normal = Color.White;
    public Color color_player = Color.White;
    public Picture back_spr = null!;
    public Label label = null!;

    private bool _use_world_cam = true;
    private bool _disappearing;
    private bool _parked_outside;
    private long _speaker_id;
    private SpeechBubbleType _type;
    private string _text = "";
    private Node? _speaker_visibility;

    public override void Init()
    {
        _me = this;
        base.Init();
        BaseGUI.on_window_opened -= HideAll;
        BaseGUI.on_window_opened += HideAll;
    }

    public static void ShowMessage(long speaker_id, string txt, Node link, NQCommons.VoidDelegate? on_disappeared = null, bool show_to_left = false,
        bool use_world_cam = true, SpeechBubbleType type = SpeechBubbleType.Talk, bool is_player = false, int voice = 0, Node? speaker = null)
    {
        if (_me == null) return;
        if (all.Remove(speaker_id, out var former)) former.GiveWay();
        speaker ??= link;
        if (use_world_cam && on_disappeared == null && type != SpeechBubbleType.InfoBox && IsSpeakerOutside(speaker)) return;
        var bubble = _me!.Node.Copy(_me.Node.Parent).Get<SpeechBubbleGUI>()!;
        (bubble._speaker_visibility, bubble.linked_tf, bubble._speaker_id) = (speaker, link, speaker_id);
        (bubble._use_world_cam, bubble._type, bubble._text, bubble.on_disappeared) = (use_world_cam, type, txt, on_disappeared);
        bubble.try_bottom_center = type == SpeechBubbleType.InfoBox;
        NQL.EnsureChildLabelsHasCorrectFont(bubble.Node, true);
        all[speaker_id] = bubble;
        bubble.ShowMessage(txt, show_to_left, is_player ? _me.color_player : _me.color_normal, voice);
    }

    /// <summary>A line as it is shown.</summary>
    public static string SpeechText(string s) => Obfuscate(LocalizedLabel.ColorizeTags(NQL.L(s), LocalizedLabel.TextColor.SpeechBubble));

    public static bool IsSpeakerOutside(Node? speaker) =>
        speaker.Alive() is not { Active: true } there || !AndroidBubbleLayout.IsWorldAnchorVisible(MainGame.me.world_cam, there.Position);

    public bool SpeakerOutsideView() => _type != SpeechBubbleType.InfoBox && _use_world_cam && IsSpeakerOutside(_speaker_visibility);

    /// <summary>Somebody is in the middle of this remark, and no story waits for its end.</summary>
    public static bool IsRemarking(long speaker_id, string txt) =>
        all.TryGetValue(speaker_id, out var line) && line is { _disappearing: false, on_disappeared: null } && line._text == txt;

    public void SetColor(Color c)
    {
        back_spr.Color = c;
        foreach (var corner in corners) if (corner.GetBelow<Picture>(true) is { } tail) tail.Color = c;
    }

    public void ForceHide(bool without_anims = false)
    {
        StopRevealing();
        if (_disappearing) return;
        _disappearing = true;
        if (without_anims) alpha_anim_time = 0;
        StartDisappear();
    }

    /// <summary>Ends what somebody is saying.</summary>
    public static void Silence(long speaker_id)
    {
        if (all.TryGetValue(speaker_id, out var line)) line.ForceHide();
    }

    /// <summary>A stopping game takes its lines along, and nobody hears of their ends.</summary>
    public static void DestroyAll()
    {
        foreach (var bubble in all.Values) bubble.Node.Destroy();
        all.Clear();
    }

    public override void DestroyBubble()
    {
        base.DestroyBubble();
        if (all.TryGetValue(_speaker_id, out var current) && ReferenceEquals(current, this)) all.Remove(_speaker_id);
    }

    /// <summary>On a phone, those who speak at once have a lane each.</summary>
    protected override Rect AndroidSafeArea
    {
        get
        {
            var area = base.AndroidSafeArea;
            if (!HostProfile.IsPhone) return area;
            if (MultiAnswerGUI.HasVisibleChoices) area = AndroidBubbleLayout.ConversationArea(area, false);
            var (index, count) = (0, 1);
            foreach (var (id, other) in all)
            {
                if (ReferenceEquals(other, this) || other.SpeakerOutsideView()) continue;
                count++;
                if (id < _speaker_id) index++;
            }
            return AndroidBubbleLayout.SpeechLane(area, index, count);
        }
    }

    /// <summary>Whether something that somebody says lies there.</summary>
    public static bool Cover(Rect place)
    {
        foreach (var line in all.Values) if (place.Overlaps(line.Bounds)) return true;
        return false;
    }

    /// <summary>Whoever listens is still seen.</summary>
    protected override Rect KeepClear(Rect area)
    {
        if (!_use_world_cam) return area;
        var free = BelowNotice(BesidePanels(area));
        return MainGame.me.player.Alive() is { } player && player.unique_id != _speaker_id ? BesideFigure(free, player) : free;
    }

    /// <summary>Whoever speaks out of sight is not seen either, but the line takes its time.</summary>
    protected override void OnLateUpdate()
    {
        if (linked_tf == null) return;
        var outside = IsCovered || SpeakerOutsideView();
        if (outside != _parked_outside) widget.Node.LocalScale = new(outside ? 0 : 1);
        _parked_outside = outside;
        if (outside) return;
        UpdateBubble(linked_tf!.Position, _use_world_cam, BelowFeet());
        if (_use_world_cam) ShowNeighbours();
    }

    /// <summary>Six at one table: a line moves up a little for those beside the speaker, but not so far that it seems to be theirs. It doesn't hop for who only walks by.</summary>
    private void ShowNeighbours()
    {
        if (StandsAtSide()) return;
        var highest = Node.LocalPosition.Y + LITTLE;
        foreach (var other in WorldMap.npcs) if (IsNeighbour(other)) StandOver(other.FigureOnScreen(), highest - Node.LocalPosition.Y);
    }

    private bool IsNeighbour(WorldGameObject? other) =>
        other != null && other.unique_id != _speaker_id && HasVoice(other) && other.components.character.anim_state != CharAnimState.Walking;

    /// <summary>Over the head of somebody right behind the speaker a line would seem to be his: it stands at the speaker's side, or finds another place, if there is any.</summary>
    private bool StandsAtSide()
    {
        if (!up || _speaker_visibility.Alive() is not { } speaker) return false;
        var (own, before, head) = (Bounds, Node.LocalPosition, ToScreen(linked_tf!.Position));
        foreach (var other in WorldMap.npcs)
        {
            if (!IsNeighbour(other) || other.FigureOnScreen() is var behind && (!own.Overlaps(behind) || head.X < behind.X || head.X > behind.Right)) continue;
            var place = new Vector2(rigth ? behind.Right : behind.X - own.Width, (head.Y + ToScreen(speaker.Position).Y) / 2);
            var step = ((place - own.Min) / InterfaceRoot.UnitPixels).Round(1);
            Node.LocalPosition += step;
            if (IsFree()) PointAtAnchor(-step.X);
            else Node.LocalPosition = before;
            return Node.LocalPosition != before || !_may_pass;
        }
        return false;
    }

    private bool IsFree()
    {
        var (own, area) = (Bounds, KeepClear(AndroidSafeArea));
        if (own.X < area.X || own.Right > area.Right) return false;
        foreach (var other in WorldMap.npcs) if (IsNeighbour(other) && own.Overlaps(other.FigureOnScreen())) return false;
        return true;
    }

    /// <summary>Where there is no room over the speaker's head.</summary>
    private Vector2? BelowFeet() =>
        _use_world_cam && _speaker_visibility.Alive() is { } speaker && speaker != linked_tf ? speaker.Position - UnderFeet : null;

    private void ShowMessage(string msg, bool show_to_left, Color color, int voice)
    {
        Node.SetActive(true);
        (try_show_to_left, _voice) = (show_to_left, voice);
        Dress();
        SetColor(color);
        Begin(SpeechText(msg));
        OnContentChanged();
        StartAppear();
        OnLateUpdate();
        if (!_parked_outside && BelowFeet() != null) HideNobody(_speaker_id);
    }

    private void Dress()
    {
        var tail = _type switch { SpeechBubbleType.Talk => spr_corner_talk, SpeechBubbleType.Think => spr_corner_think, _ => null };
        foreach (var corner in corners) if (corner.GetBelow<Picture>(true) is { } picture) picture.Sprite = tail;
        back_spr.Sprite = _type == SpeechBubbleType.InfoBox ? spr_back_square : spr_back_say;
    }

    /// <summary>The speaker goes on with another line.</summary>
    private void GiveWay()
    {
        back_spr.Node.SetActive(false);
        label.Node.SetActive(false);
        ForceHide();
    }

    /// <summary>A window lies over what is said. A line that a story goes on from waits for the player; others are lost.</summary>
    private static bool IsCovered => BaseGUI.active_gui is { covers_speech: true };

    private static void HideAll(BaseGUI window)
    {
        if (!window.covers_speech) return;
        foreach (var bubble in all.Values.ToArray()) if (bubble.on_disappeared == null) bubble.ForceHide(true);
    }
}

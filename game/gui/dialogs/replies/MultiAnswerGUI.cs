using Hollowmere.Engine;
using Kestrune.Port;

namespace Hollowmere;

/// <summary>
/// The replies to choose from, beside whom they are for. There is one set at a time. Choosing works by pointer, keyboard
/// and gamepad (MultiAnswerGUI.Choosing.cs).
/// </summary>
public sealed partial class MultiAnswerGUI : BaseBubbleGUI
{
    public delegate void MultiAnswerResult(string answer);

    public const char LOCKABLE_PHRASE_FIRST_CHAR = '@';

    private const string NO_ANSWER = "error";
    private const int WIDEST = 220;
    private const int GAP = 12;

    /// <summary>So far the frames of the replies stand out.</summary>
    private const int FRAME = 5;

    /// <summary>Who hears the answer.</summary>
    public static WorldGameObject? talker_wgo;

    private static MultiAnswerGUI? _me;
    private static MultiAnswerGUI? _current;

    public float anim_time = 0.3f;
    public float anim_delay = 0.1f;
    public SimpleUITable table = null!;

    private readonly List<MultiAnswerOptionGUI> _answers = [];
    private List<AnswerVisualData> _asked = [];
    private bool _to_left;
    private MultiAnswerResult? _on_chosen;
    private bool _closing;

    /// <summary>What can be chosen from now.</summary>
    public static IReadOnlyList<MultiAnswerOptionGUI> offered => HasVisibleChoices ? _current!._answers : [];

    public static bool HasVisibleChoices => _current.Alive() is { Node.Active: true, _closing: false };

    /// <summary>Where they are on the screen.</summary>
    public static Rect? FindReplies() => HasVisibleChoices ? _current!.Bounds : null;

    /// <summary>On a phone they have the right half. The speaker's panel has the number that a locked reply asks for, so the half moves aside for it.</summary>
    protected override Rect AndroidSafeArea
    {
        get
        {
            var safe = base.AndroidSafeArea;
            if (!HostProfile.IsPhone) return safe;
            var half = AndroidBubbleLayout.ConversationArea(safe, true);
            if (SpeakersPanelBegins is not { } panel) return half;
            half = (half with { X = panel - half.Width }).Intersect(safe);
            return SnorvInput.phone?.BesideButtons(half, half) ?? half;
        }
    }

    /// <summary>Whom the replies are for is still seen.</summary>
    protected override Rect KeepClear(Rect area)
    {
        var free = BesidePanels(area).Grow(-FRAME * InterfaceRoot.UnitPixels);
        return talker_wgo.Alive() is { } talker ? BesideFigure(free, talker) : free;
    }

    /// <summary>
    /// Where there is no room beside him, they stand over his head; where there is none either, under the player's feet; and
    /// a list too long for all of that stands aside from both.
    /// </summary>
    protected override void OnLateUpdate()
    {
        if (linked_tf == null) return;
        Place(linked_tf);
        if (!try_show_down && HidesTalker())
        {
            try_show_down = true;
            Place(linked_tf);
        }
        if (talker_wgo.Alive() is { } talker && MainGame.me.player.Alive() is { } player && talker.FigureOnScreen() is var figure && Bounds.Overlaps(figure))
            StandBeside(figure.Union(player.FigureOnScreen()).Grow(FRAME * InterfaceRoot.UnitPixels));
    }

    public override void Init()
    {
        _me = this;
        GetTemplate().Node.SetActive(false);
        base.Init();
    }

    /// <summary>The answer is the chosen reply's id, or "error" when none may be shown.</summary>
    public static void ShowAnswers(List<AnswerVisualData> answers, Node link, MultiAnswerResult on_chosen, bool show_to_left = false,
        NQCommons.VoidDelegate? on_disappeared = null, WorldGameObject? talker = null)
    {
        if (_me == null)
        {
            Log.Error("MultiAnswer.ShowAnswers error: _me is null");
            return;
        }
        var former = _current.Alive();
        former?.DestroyBubble();
        talker_wgo = talker;
        _current = _me!.Node.Copy(_me.Node.Parent).Get<MultiAnswerGUI>()!;
        (_current.linked_tf, _current._on_chosen, _current.on_disappeared) = (link, on_chosen, on_disappeared);
        _current.Show(answers, show_to_left);
        former?.FinishReplacedChoice();
    }

    /// <summary>A stopping game takes the question back.</summary>
    public static void HideAnyctive() => _current.Alive()?.DestroyBubble();

    /// <summary>The open question in the language that has just been chosen. Whoever has asked hears nothing of it.</summary>
    public static void AskAnew()
    {
        if (!HasVisibleChoices || _current!.linked_tf.Alive() is not { } link) return;
        (var asked, var on_disappeared, _current.on_disappeared) = (_current, _current.on_disappeared, null);
        ShowAnswers(asked._asked, link, asked._on_chosen!, asked._to_left, on_disappeared, talker_wgo);
    }

    public void FinishReplacedChoice() => TellDisappeared();

    public override void DestroyBubble()
    {
        if (ReferenceEquals(this, _me))
        {
            Log.Error("Error: trying to destroy _me MultiAnswerGUI");
            return;
        }
        Node.SetActive(false);
        base.DestroyBubble();
        if (ReferenceEquals(_current, this)) _current = null;
    }

    private void Place(Node link)
    {
        UpdateBubble(link.Position, true, MainGame.me.player.Alive() is { } player ? player.pos - UnderFeet : null);
        if ((up || !try_show_down) && talker_wgo.Alive() is { } talker) StandOver(talker.FigureOnScreen());
    }

    /// <summary>Whom the replies would also hide from below counts as seen.</summary>
    private bool HidesTalker() =>
        talker_wgo.Alive() is { } talker && MainGame.me.player.Alive() is { } player && talker.pos.Y > player.pos.Y && Bounds.Overlaps(talker.FigureOnScreen());

    private MultiAnswerOptionGUI GetTemplate() => Node.GetBelow<MultiAnswerOptionGUI>(true)!;

    private void Show(List<AnswerVisualData> answers, bool show_to_left)
    {
        if (BaseGUI.all_guis_closed) BaseGUI.for_gamepad = SnorvInput.gamepad_active;
        SnorvInput.ClearAllKeysDown();
        SnorvInput.WaitForReleaseNavigationKeys();
        var kept = answers.FindAll(IsOffered);
        if (kept.Count == 0)
        {
            Log.Error("No answers");
            DestroyBubble();
            _on_chosen!(NO_ANSWER);
            return;
        }
        Log.Info($"Showing multi-answer dialog with options count = {kept.Count}");
        Node.SetActive(true);
        (_asked, _to_left, try_show_to_left) = (kept, show_to_left, show_to_left);
        Draw(kept);
        OnContentChanged();
        OnLateUpdate();
        if (Borrowed.is_control_taken) HideNobody(MainGame.me.player.unique_id);
        BeginToChoose(kept.Count);
    }

    /// <summary>Phrases with an "@" must have been unlocked, and none may have been struck out.</summary>
    private static bool IsOffered(AnswerVisualData answer)
    {
        var save = MainGame.me.save;
        if (answer.id == "" || (answer.id[0] == LOCKABLE_PHRASE_FIRST_CHAR && !save.unlocked_phrases.Contains(answer.id)) || save.black_list_of_phrases.Contains(answer.id)) return false;
        answer.translation = SpeechBubbleGUI.SpeechText(answer.id);
        if (!answer.can_be_picked && answer.link_to_answer_data is { } data && data.IsMetWithChests()) answer.translation += $" {NQL.L("reply_in_chest")}";
        Log.Info($"Draw answer {answer.id}, {answer.translation}");
        return true;
    }

    private void Draw(List<AnswerVisualData> kept)
    {
        var template = GetTemplate();
        NQL.EnsureChildLabelsHasCorrectFont(template.Node, true);
        var detailed = kept.Exists(static answer => answer.IsDetailed());
        var widest = kept.Max(answer => (int)MathF.Round(template.label.Measure(answer.translation).X));
        var width = Math.Min((widest + 1) / 2 * 2, WIDEST);
        for (var i = 0; i < kept.Count; i++)
        {
            var option = template.Node.Copy(table.Node).Get<MultiAnswerOptionGUI>()!;
            option.Node.Name = $"#{i}: {kept[i].id}";
            option.Node.SetActive(true);
            option.Show(kept[i], width, detailed, this, anim_time, anim_delay * (kept.Count - 1 - i));
            _answers.Add(option);
        }
        table.offset = GAP;
        table.Reposition();
        widget.Resize(_answers.Max(static a => a.Get<Widget>()!.Width), _answers.Sum(static a => a.Get<Widget>()!.Height + GAP) - GAP);
    }
}

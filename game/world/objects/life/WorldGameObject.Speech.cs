using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// What the object says, and how it stands with the player.
public partial class WorldGameObject
{
    private const int PLAYERS_VOICE = (int)SmartSpeechEngine.VoiceID.Player;
    private const int BEST_RELATION = 100;
    private const float RELATION_TIME = 1;

    // In tiles. What is higher than a man has its bubbles where he can read them.
    private const float LOWEST_BUBBLE = 0.4f;
    private const float HIGHEST_BUBBLE = 1.25f;
    private const float OVER_THE_HEAD = 0.1f;

    /// <summary>The player just came to stand better or worse with somebody.</summary>
    public static event Action<WorldGameObject>? relation_changed;

    private Node? _bubble_point;

    /// <summary>Where the object's bubbles hang: at a mark of its picture, or over its head.</summary>
    public Node bubble_pos_tf => _bubble_point.Alive() ?? (_bubble_point = FindBubblePoint());

    public Vector3 bubble_pos => bubble_pos_tf.Position3;

    /// <summary>The story that goes on from his last line. None if that was a mere remark.</summary>
    public CustomFlowScript? told_for { get; private set; }

    public void Say(string text, NQCommons.VoidDelegate? on_disappeared = null, bool? to_left = null,
        SpeechBubbleGUI.SpeechBubbleType type = SpeechBubbleGUI.SpeechBubbleType.Talk, int force_voice = 0, bool say_as_player = false, Node? overrode_pos = null, CustomFlowScript? story = null)
    {
        told_for = story;
        Log.Info($"Say \"{text}\", {Node.Name}, {obj_id}");
        var as_player = is_player || say_as_player;
        var voice = force_voice != 0 ? force_voice : as_player ? PLAYERS_VOICE : obj_def?.voice_id ?? 0;
        IWindows.me?.ShowMessage(this, text, overrode_pos ?? bubble_pos_tf, on_disappeared, ShowBubbleToLeft(to_left), type, as_player, voice);
    }

    /// <summary>A character speaks towards where it looks; a thing, away from the player.</summary>
    public bool ShowBubbleToLeft(bool? to_left) =>
        components.character.enabled ? components.character.ShowBubbleToLeft(to_left) : to_left ?? MainGame.me.player.Node.Position.X > Node.Position.X;

    private bool _question_took_control;

    /// <summary>While the player chooses, nothing else can be done; nor afterwards, if his answer has begun a scene.</summary>
    public void ShowMultianswer(List<AnswerVisualData> answers, MultiAnswerGUI.MultiAnswerResult on_chosen, bool? to_left = null,
        NQCommons.VoidDelegate? on_disappeared = null, WorldGameObject? talker = null)
    {
        // A question that takes another's place also owes what that one took.
        _question_took_control = is_player && (components.character.control_enabled || (_question_took_control && IWindows.me is { has_answers: true }));
        if (is_player) components.character.control_enabled = false;
        Log.Info($"ShowMultianswer, talker = {talker?.Node.Name ?? "null"}, answers = {answers.Count}");
        var show_to_left = components.character.enabled && components.character.ShowBubbleToLeft(to_left);
        IWindows.me?.ShowAnswers(answers, bubble_pos_tf, Choose, show_to_left, on_disappeared, talker);

        void Choose(string answer)
        {
            var owes_control = _question_took_control;
            try
            {
                on_chosen(answer);
            }
            finally
            {
                if (owes_control && !Borrowed.is_control_taken)
                {
                    if (IWindows.me is { has_answers: true }) _question_took_control = true;        // the answer has led to the next question
                    else components.character.control_enabled = true;
                }
            }
        }
    }

    /// <summary>Nobody waits for the answer any more.</summary>
    public void WithdrawMultianswer()
    {
        if (IWindows.me is not { has_answers: true } windows) return;
        windows.HideAnswers();
        if (_question_took_control) components.character.control_enabled = true;
        _question_took_control = false;
    }

    public void ShowRelationChangeBubble(int delta)
    {
        Log.Info($"ShowRelationChangeBubble {delta} of obj {obj_id}");
        var text = $"{(delta < 0 ? "(negative)-" : "(positive)+")}{Math.Abs(delta)}";
        EffectBubblesManager.ShowImmediately(bubble_pos, text, EffectBubblesManager.BubbleColor.Relation, true, RELATION_TIME);
        relation_changed?.Invoke(this);
    }

    /// <summary>The number of the player's for each character: a panel asks for it in every frame.</summary>
    private static readonly Dictionary<string, string> _relation_params = [];

    /// <summary>How well the player stands with a character, from 0 to 100.</summary>
    public static int GetRelation(string obj_id)
    {
        if (GameBalance.me.GetDataOrNull<ObjectDefinition>(obj_id)?.npc_alias is { Length: > 0 } alias) obj_id = alias;
        var player = MainGame.me.player;
        if (!_relation_params.TryGetValue(obj_id, out var param)) _relation_params[obj_id] = param = $"_rel_{obj_id}";
        var stored = player.GetParamInt(param);
        var relation = Math.Clamp(stored, 0, BEST_RELATION);
        if (relation != stored) player.SetParam(param, relation);
        return relation;
    }

    /// <summary>The next time the player uses the object, its script hears this instead of the ordinary interaction.</summary>
    public void AddInteractionEvent(string event_id)
    {
        if (custom_interaction_events.Contains(event_id)) Log.Warning($"AddInteractionEvent: Trying to add existing event {event_id} to WGO {Node.Name}");
        else custom_interaction_events.Add(event_id);
        RedrawBubble();
    }

    private Node FindBubblePoint()
    {
        var marks = Node.GetAllBelow<BubbleCornerPoint>(true);
        if ((marks.Find(static mark => mark.Node.Active) ?? marks.FirstOrDefault()) is { } mark) return mark.Node;
        var made = Node.Create("auto bubble pos", wop.Alive()?.Node ?? Node);         // goes with the look that it was made for
        made.LocalPosition = new(0, Math.Clamp(MeasureHeight() + OVER_THE_HEAD, LOWEST_BUBBLE, HIGHEST_BUBBLE));
        made.Add<BubbleCornerPoint>();
        return made;
    }

    /// <summary>From the feet to the top of what is seen now, in tiles.</summary>
    internal float MeasureHeight()
    {
        var top = Node.Position.Y;
        foreach (var picture in Node.GetAllBelow<SpriteView>()) top = Math.Max(top, picture.Bounds.Top);
        return (top - Node.Position.Y) / SnorvConsts.GRID_SIZE;
    }
}

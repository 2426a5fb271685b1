/*
 * Nodes that let somebody speak and let the player reply. Flow_Talk finds the speaker, fits an
 * optional gesture before, beside or after the line, waits until Conversation lets this story have
 * him, and only then speaks. Flow_MultiAnswer shows the replies and fires the exit of the one
 * chosen, or ends the story if no answer can come and nothing else leads on. The last three nodes
 * build the AnswerData it takes: price, lock and reward for one reply, or several bundled
 * together.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>Somebody says a line. The story goes on when it has been read.</summary>
public sealed class Flow_Talk : MyFlowNode
{
    /// <summary>
    /// Passed along with a gesture that the line or the end waits for. A gesture played together
    /// with the line goes without it.
    /// </summary>
    private const float ANIMATION_TIMEOUT = 1;

    public bool say_as_player;
    public bool override_pos;
    public SmartSpeechEngine.VoiceID force_voice_id;

    private WorldGameObject? _talker;
    /// <summary>
    /// Fields and not locals, because SayNow reads them when the line is really spoken, which can
    /// be long after the flow came in.
    /// </summary>
    private ValueInput<string> _text = null!;
    private ValueInput<SpeechBubbleGUI.SpeechBubbleType> _type = null!;
    private ValueInput<SpeechBubbleForceOrientation> _orientation = null!;
    private ValueInput<Node> _place = null!;

    public enum AnimPlayOrder
    {
        Before = 0,
        Together = 1,
        After = 2,
    }

    public enum SpeechBubbleForceOrientation
    {
        Auto = 0,
        Left = 1,
        Right = 2,
    }

    protected override void RegisterPorts()
    {
        var talker = In<WorldGameObject>("WGO");
        _text = In<string>("Text");
        var (anim, order) = (In<string>("Anim id", "Anim"), In<AnimPlayOrder>("Anim play"));
        _type = In<SpeechBubbleGUI.SpeechBubbleType>("Bubble", "Type");
        var is_player = In<bool>("Player?", "Player talk");
        _orientation = In<SpeechBubbleForceOrientation>("Orientation", "OrientationType");
        var (finished, next) = (Exit("On Finished"), Exit("Immediate", "Out"));
        Out("WGO", () => _talker);
        _place = In<Node>("OverrodePosition");
        Enter(() =>
        {
            // "Player?" wins over the WGO port. Otherwise it is the given object, or the story's
            // own.
            if ((is_player ? MainGame.me.player.Alive() : WGOParamOrSelf(talker)) is { } speaker)
            {
                // Whoever is about to speak becomes known to the player, even if the line has to
                // wait. The player is kept under a fixed name instead of his obj_id.
                MainGame.me.save.known_npcs.GetOrCreateNPC(speaker.is_player ? KnownNPC.PLAYER : speaker.obj_id);
                _talker = speaker;
                Talk(speaker, anim, order, next.Fire, finished.Fire);
                return;
            }
            Log.Error($"Trying to talk with a null WGO: {_text.Value}");
            // Both exits fire, so the story goes on past a speaker who isn't there.
            next.Fire();
            finished.Fire();
        });
    }

    /// <summary>
    /// Before: the gesture, then the line. After: "On Finished" waits for the line and then the
    /// gesture. In both, the line still has to pass through Say, where it may wait for its turn.
    /// Together, or without a gesture, the line is asked for at once.
    /// </summary>
    private void Talk(WorldGameObject speaker, string anim, AnimPlayOrder order, Action next, Action finished)
    {
        var animated = !string.IsNullOrEmpty(anim);
        if (animated) Log.Info($"Triggering animation {anim} and waiting. WGO = {speaker.Node.Name}, {order}");
        if (animated && order == AnimPlayOrder.Before) speaker.TriggerSmartAnimation(anim, () => Say(speaker, next, finished), ANIMATION_TIMEOUT);
        else if (animated && order == AnimPlayOrder.After) Say(speaker, next, () => speaker.TriggerSmartAnimation(anim, () => finished(), ANIMATION_TIMEOUT));
        else
        {
            if (animated) speaker.TriggerSmartAnimation(anim);
            Say(speaker, next, finished);
        }
    }

    /// <summary>
    /// Nobody speaks in two stories at once. Whom the player talks with says first what belongs there, and then what others want
    /// to hear, one after the other.
    /// </summary>
    private void Say(WorldGameObject speaker, Action next, Action after) =>
        Unless(() => (Conversation.IsWith(speaker) && Conversation.KeepsFrom(cfs)) || Conversation.IsTellingElse(speaker, cfs), ASK_AGAIN, () => SayNow(speaker, next, after));

    private void SayNow(WorldGameObject speaker, Action next, Action after)
    {
        if (!Owner.IsRunning) return;               // it has ended during his gesture
        if (speaker == null)                        // he has gone meanwhile
        {
            next();
            after();
            return;
        }
        // Three answers in one value: null leaves the side open, Left is true and Right is false.
        bool? to_left = _orientation.Value == SpeechBubbleForceOrientation.Auto ? null : _orientation.Value == SpeechBubbleForceOrientation.Left;
        speaker.Say(_text, () =>
        {
            // Set once more when the line has been read, as this node may have been entered for
            // another speaker in between.
            _talker = speaker;
            after();
        }, to_left, _type, (int)force_voice_id, say_as_player, override_pos ? _place.Value : null, cfs);
        next();
    }
}

/// <summary>The player chooses a reply. Each entry is a text and has its own way on.</summary>
public sealed class Flow_MultiAnswer : MyFlowNode
{
    /// <summary>
    /// The order counts: entry k gets the exit out_k and the data port #k. The ports are made in
    /// RegisterPorts, so a later change of the list needs it to run again.
    /// </summary>
    public List<string> answers = [];

    /// <summary>A reply that has a formula here is offered only while it holds.</summary>
    public Dictionary<string, string> conditions = [];

    protected override void RegisterPorts()
    {
        var next = Exit();
        var ways = new FlowOutput[answers.Count];
        var datas = new ValueInput<AnswerData>[answers.Count];
        for (var k = 0; k < answers.Count; k++) (ways[k], datas[k]) = (Exit(answers[k], $"out_{k}"), In<AnswerData>($"<color=#A08030>#{k}</color>"));
        var talker = In<WorldGameObject>("Talker");
        var is_chosen = false;
        Enter(() =>
        {
            // Checked before anything is shown: a story whose asker has been left ends here,
            // without firing an exit.
            if (cfs is { } story && wgo is { } asker && Conversation.HasLeft(story, asker))
            {
                story.TerminateMe();
                return;
            }
            var player = MainGame.me.player;
            // The node can be entered again, and the choice of last time must not hide that this
            // one went unanswered.
            is_chosen = false;
            cfs?.borrowed.asks = true;
            // A reply that isn't offered goes in as a blank entry and isn't left out of the list.
            player.ShowMultianswer([.. answers.Select((id, k) => IsOffered(id) ? Draw(Owner.FillIn(id), datas[k].Value) : new AnswerVisualData())], Choose, on_disappeared: EndUnanswered, talker: talker.HasValue() ? talker.Value : player);
            next.Fire();
        });

        // Somebody else has asked meanwhile, and no answer will ever come.
        void EndUnanswered()
        {
            if (!is_chosen) cfs?.borrowed.asks = false;
            // With "next" connected the story has another way on and may live without an answer.
            if (!is_chosen && !next.Connected) cfs?.TerminateMe();
        }

        void Choose(string answer)
        {
            // Comes first, so that the disappearing of the window isn't taken for a missing
            // answer.
            is_chosen = true;
            cfs?.borrowed.asks = false;
            // The window knows the text as Draw filled it in, so the entries are filled in again
            // to compare. Two that come out alike both lead to the first one's exit.
            var k = answers.FindIndex(id => Owner.FillIn(id) == answer);
            if (k >= 0) ways[k].Fire();
            else if (!next.Connected) cfs?.TerminateMe();       // nothing was left to choose, so nothing would ever come
        }
    }

    /// <summary>
    /// Looked up by the raw entry, before anything is filled in, so the key must match the text in
    /// answers exactly. Without a formula a reply is offered.
    /// </summary>
    private bool IsOffered(string id) =>
        !conditions.TryGetValue(id, out var formula) || SmartExpression.Of(Owner.FillIn(formula))!.EvaluateBoolean(wgo);

    private AnswerVisualData Draw(string id, AnswerData? data)
    {
        // Bundled data needs the visual kind that can hold several. Without data the reply has
        // only its text.
        var shown = data is MultipleAnswerData ? new MultipleAnswerVisualData { id = id } : new AnswerVisualData { id = id };
        data?.FillVisualData(shown, wgo);
        return shown;
    }
}

public sealed class Flow_AnswersArray : MyFlowNode
{
    public int count;

    protected override void RegisterPorts()
    {
        var datas = new ValueInput<AnswerData>[count];
        // Reads the ports only when somebody asks, by which time the loop below has filled the
        // array. The list is new each time and in the order of the ports.
        Out<List<AnswerData>>("Datas", () => [.. datas.Select(static data => data.Value)]);
        for (var k = 0; k < count; k++) datas[k] = In<AnswerData>($"<color=#A08030>#{k}</color>");
    }
}

public sealed class Flow_Answer : FunctionNode<AnswerData>
{
    protected override void RegisterPorts()
    {
        var (price, needed, reward) = (In<SmartRes>("price"), In<SmartRes>("lock"), In<SmartRes>("reward"));
        Give(() => new AnswerData { d_price = price, d_lock = needed, d_reward = reward });
    }
}

public sealed class Flow_MultipleAnswer : FunctionNode<MultipleAnswerData>
{
    protected override void RegisterPorts()
    {
        var (datas, reward) = (In<List<AnswerData>>("datas"), In<SmartRes>("reward"));
        Give(() => new MultipleAnswerData(reward, datas));
    }
}

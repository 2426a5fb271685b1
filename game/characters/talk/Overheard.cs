using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// What people say to each other when the keeper stands by with nothing to do. Each text's id tells its place:
/// "chat.pie.2.widow" is the second line of a talk named pie, and Agnes says it. All who speak must be near. "chat.before_gate.1.tib"
/// is said on an occasion, here before the story has been told.
/// </summary>
public sealed class Overheard : Behaviour
{
    private const string CHAT = "chat.";
    private const string ALWAYS = "any";
    private const string PERSON = "npc_";

    /// <summary>Tiles.</summary>
    private const float EARSHOT = 5.5f;
    private const float LOOK_EVERY = 1;

    /// <summary>Nobody talks of pies right after a confession.</summary>
    private const float HUSH = 30, SHORT_HUSH = 6;

    /// <summary>Seconds until two people who always meet have forgotten what they said.</summary>
    private const float FORGOTTEN = 400;

    private sealed record Line(string Text, string Who);
    private sealed record Chat(string Occasion, List<Line> Lines)
    {
        public double begun = double.NegativeInfinity;
    }

    /// <summary>Seconds between two talks, and as much again at most.</summary>
    public float pause = 14;

    private readonly List<Chat> _chats = [];
    private readonly List<WorldGameObject> _near = [];
    private readonly List<WorldGameObject> _speakers = [];
    private NQL? _language;
    private float _wait = 6;
    private bool _talking;
    private WorldGameObject? _speaker;

    protected override void OnUpdate()
    {
        _talking &= MainGame.game_started;              // nobody ends a talk whose game was left
        if (_talking && (Borrowed.is_control_taken || Conversation.is_going_on)) Hush();
        if (_talking || !MainGame.game_started) return;
        if (Borrowed.is_control_taken) _wait = Math.Max(_wait, SeventhDay.is_on ? SHORT_HUSH : HUSH);
        _wait -= Time.Delta;
        if (_wait > 0) return;
        _wait = LOOK_EVERY;
        if (!IsQuiet()) return;
        ReadChats();
        LookAround();
        for (var i = 0; i < _chats.Count; i++)
        {
            var chat = _chats[i];
            if (Time.Now - chat.begun < FORGOTTEN || !Occasions.Holds(chat.Occasion, MainGame.me.player) || !FindSpeakers(chat.Lines)) continue;
            chat.begun = Time.Now;
            _chats.RemoveAt(i);
            _chats.Add(chat);               // all others first, before it is heard again
            Say(chat.Lines, [.. _speakers], 0);
            return;
        }
    }

    /// <summary>What was said in passing doesn't hang over a scene or a talk that begins.</summary>
    private void Hush()
    {
        if (_speaker.Alive() is { } speaker && !Conversation.IsWith(speaker)) IWindows.me?.Silence(speaker.unique_id);
        _speaker = null;                                // his next line belongs to what begins
    }

    private static bool IsQuiet() =>
        OpenWindows.none && !Conversation.is_going_on && !Borrowed.is_control_taken && IWindows.me is not { is_anybody_speaking: true }
        && MainGame.me.player_char is { control_enabled: true, anim_state: CharAnimState.Idle };

    private void Say(List<Line> chat, List<WorldGameObject> speakers, int number)
    {
        _talking = number < chat.Count && speakers[number] != null && !Borrowed.is_control_taken && !Conversation.is_going_on;
        if (!_talking)
        {
            _wait = pause * Chance.Range(1f, 2f);
            return;
        }
        var (speaker, other) = (speakers[number], speakers[number == 0 ? Math.Min(1, speakers.Count - 1) : number - 1]);
        if (speaker.components.character is { enabled: true, idle_animation: 0, anim_state: CharAnimState.Idle } character && other != null && other != speaker) character.LookAt(other);
        _speaker = speaker;
        speaker.Say(chat[number].Text, () => Say(chat, speakers, number + 1));
    }

    private bool FindSpeakers(List<Line> chat)
    {
        _speakers.Clear();
        foreach (var line in chat)
        {
            if (Find(line.Who) is not { } speaker) return false;
            _speakers.Add(speaker);
        }
        return true;
    }

    /// <summary>Once for all talks: the world has many things, and few of them are near.</summary>
    private void LookAround()
    {
        _near.Clear();
        var player = MainGame.me.player;
        foreach (var wgo in CustomUpdateManager.wgos)
            if (wgo != null && wgo.IsInRange(player, EARSHOT) && wgo.components.character is { anim_state: CharAnimState.Idle }) _near.Add(wgo);
    }

    private WorldGameObject? Find(string who)
    {
        foreach (var wgo in _near) if (IsCalled(wgo.obj_id, who)) return wgo;
        return null;
    }

    private static bool IsCalled(string id, string who) =>
        id == who || (id.Length == who.Length + PERSON.Length && id.StartsWith(PERSON, StringComparison.Ordinal) && id.AsSpan(PERSON.Length).SequenceEqual(who));

    private void ReadChats()
    {
        if (ReferenceEquals(_language, NQL.cur_lng)) return;
        _language = NQL.cur_lng;
        _chats.Clear();
        foreach (var chat in _language!.dict.Keys.Where(static text => text.StartsWith(CHAT, StringComparison.Ordinal)).Order(StringComparer.Ordinal).GroupBy(static text => text.Split('.')[1]))
        {
            var occasion = chat.Key.LastIndexOf('_') is > 0 and var end ? chat.Key[..end] : ALWAYS;
            if (Occasions.Exists(occasion)) _chats.Add(new(occasion, [.. chat.Select(static text => new Line(text, text.Split('.')[^1]))]));
            else Log.Error($"Nobody will ever talk of \"{chat.Key}\": there is no occasion \"{occasion}\"");
        }
    }
}

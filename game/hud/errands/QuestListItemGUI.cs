using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A line of the quest list.</summary>
public sealed class QuestListItemGUI : Behaviour
{
    private const float EFFECT_TIME = 7;
    private const string SIGN = "(quest)";

    /// <summary>They outlast the redraws that replace their lines.</summary>
    private static readonly Dictionary<string, Node> _effects = [];

    public Label txt = null!;
    public Widget? fx_point;

    /// <summary>The story's own lines stand out.</summary>
    public Color story_color = Color.White;

    private string _id = "";

    /// <summary>So long that one can read it.</summary>
    public bool is_new => _effects.ContainsKey(_id);

    public bool can_wait { get; private set; }
    public bool is_story { get; private set; }

    /// <summary>Now, with what he has: the folded list names nothing else.</summary>
    public bool can_be_done { get; set; }

    /// <summary>Only counted, also while the list is open.</summary>
    public bool has_no_room { get; set; }

    public static void ForgetEffects()
    {
        foreach (var effect in _effects.Values) if (effect != null) effect.Destroy();
        _effects.Clear();
    }

    /// <param name="new_quest_fx">Only for a quest that was never listed before.</param>
    public void Draw(QuestState qs, Node? new_quest_fx)
    {
        _id = qs.definition.id;
        can_wait = qs.definition.can_wait;
        txt.Text = qs.GetTask() + SIGN;
        is_story = qs.definition.is_story;
        if (is_story) txt.Color = story_color;
        NQL.EnsureLabelHasCorrectFont(txt, true);
        if (new_quest_fx is not null) ShowNewQuestEffect(new_quest_fx);
        else if (_effects.TryGetValue(_id, out var running) && running != null) running.SetParent(fx_point!.Node, keepWorld: false);
    }

    /// <summary>The arrow out there in the world leads to it.</summary>
    public void ShowFollowed() => txt.Text = txt.Text.Replace(SIGN, "(arrow)");

    /// <summary>What the list has no room for.</summary>
    public void DrawWaiting(int count) => txt.Text = NQL.L("errands_waiting", $"{count}", GameKeyTip.GetIcon(GameKey.KnownNPCs));

    private void ShowNewQuestEffect(Node template)
    {
        var effect = template.Copy(fx_point!.Node, active: true);
        _effects[_id] = effect;
        NQTimer.AddTimer(EFFECT_TIME, () =>
        {
            if (_effects.GetValueOrDefault(_id) == effect) _effects.Remove(_id);
            if (effect != null) effect.Destroy();
        });
    }
}

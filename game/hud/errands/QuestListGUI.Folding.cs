using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// A long list would hide a quarter of the country. So it is read when something has changed, and then folds to what the
// arrow leads to, what can be done only today, a guest who waits, the errand of the place or else the latest that can be
// done now, and a count of the rest. Whoever stops to think sees all of it again.
public sealed partial class QuestListGUI
{
    private const float READING_TIME = 9;

    /// <summary>Standing idle for so long looks like a question.</summary>
    private const float THINKING_TIME = 3.5f;

    /// <summary>A step aside doesn't fold what was just opened.</summary>
    private const float LINGER = 1.2f;

    private const float GLIDE = 0.18f;

    /// <summary>So few errands don't fold: there would be no room to win.</summary>
    private const int SHORT = 2;

    private readonly HashSet<QuestListItemGUI> _kept = [];
    private QuestListItemGUI? _others;
    private float _open_for = READING_TIME;
    private float _idle_for;
    private bool _is_folded;
    private int _told;

    /// <summary>What the plate measured before it began to glide.</summary>
    private Vector2 _former_size;

    /// <summary>A new errand, another step, one less: all are news, except of what comes with every cart.</summary>
    private void NoticeNews(int told)
    {
        if (told == _told) return;
        _told = told;
        _open_for = READING_TIME;
        _is_folded = false;
    }

    private void FoldWhenRead()
    {
        _idle_for = IsIdle() ? _idle_for + Time.Delta : 0;
        _open_for = _idle_for >= THINKING_TIME ? Math.Max(_open_for, LINGER) : _open_for - Time.Delta;
        if (_open_for <= 0 == _is_folded) return;
        _is_folded = !_is_folded;
        _former_size = new(table.Get<Widget>()!.Width, table.Get<Widget>()!.Height);
        ShowLines();
        Tween.Value(this, 0f, 1f, GLIDE, static (list, part) => list.Glide(part)).Ease(Ease.OutCubic);
    }

    /// <summary>Who stands before something looks at that.</summary>
    private static bool IsIdle() =>
        MainGame.me.player_char is { control_enabled: true, anim_state: CharAnimState.Idle } && SnorvInput.GetDirection() == Vector2.Zero
        && MainGame.me.player.components.interaction.nearest is null;

    private bool IsKept(QuestListItemGUI line) => _kept.Contains(line);

    private void ChooseKept(QuestListItemGUI? followed)
    {
        _kept.Clear();
        Keep(followed);
        Keep(_leads.Find(static lead => lead.Urgency == QuestGoals.TODAY_ONLY)?.Line);
        Keep(_leads.Find(static lead => QuestGoals.IsAboutGuest(lead.Quest.definition))?.Line);
        Keep(_leads.Where(static lead => lead.IsOfThisPlace).MinBy(lead => DistanceTo(lead.Goal))?.Line);
        foreach (var line in _quests.Where(static line => line.can_be_done).Reverse()) if (_kept.Count < SHORT) Keep(line);
        if (_kept.Count == 0) Keep(_quests.LastOrDefault());

        void Keep(QuestListItemGUI? line)
        {
            if (line is not null && _kept.Count < _most_quests) _kept.Add(line);
        }
    }

    /// <summary>The last one names a key, as the device in hand has it.</summary>
    public void ShowLines()
    {
        var folds = _is_folded && _quests.Count > SHORT;
        var hidden = 0;
        foreach (var line in _quests)
        {
            var is_shown = _is_below ? line.is_new : folds ? IsKept(line) : !line.has_no_room;
            line.Node.SetActive(is_shown);
            if (!is_shown) hidden++;
        }
        if (_others.Alive() is { } others)
        {
            others.Node.SetActive(hidden > 0 && !_is_below);
            if (hidden > 0) others.DrawWaiting(hidden);
        }
        table.Reposition();
    }

    /// <summary>The plate follows its lines; those that come back appear on the way.</summary>
    private void Glide(float part)
    {
        var size = Vector2.Lerp(_former_size, table.Size, part).Round(1);
        table.Get<Widget>()!.Resize((int)size.X, (int)size.Y);
        if (_is_folded) return;
        foreach (var line in _quests) if (!IsKept(line)) line.txt.Alpha = part * part;
        if (_others.Alive() is { } others) others.txt.Alpha = part * part;
    }
}

using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Where errands lead: to somebody, to something, to a guest who lies about, or to a place.</summary>
public static class QuestGoals
{
    /// <summary>What he carries comes before everything else.</summary>
    public const int BURDEN = 6;

    /// <summary>It isn't the day for it, or he lacks what it takes.</summary>
    public const int NOT_NOW = 0;

    /// <summary>Who lets the day pass waits a week for the next.</summary>
    public const int TODAY_ONLY = 5;

    private const int GUEST = 4, STORY = 3, SOON = 2, AT_LEISURE = 1;

    private const string LIFTED = "overhead_";

    /// <summary>Nothing when there is nothing to be shown yet, or whoever is meant sleeps.</summary>
    public static Node? Find(QuestState state)
    {
        var quest = state.definition;
        if (FindStep(state) is { } step) return Find(step.arrow_guest, step.arrow_wgo_obj_id, step.arrow_wgo_custom_tag, step.arrow_place);
        if (quest.is_story && FindPutDown(quest) is { } bones) return bones;
        if (quest.makes.Count > 0 && FindMade(quest) is { } made) return made;
        if (quest.arrow_when_carrying is not "" and var place)
        {
            if (IsAboutBurden(quest) && !BeganWithBurden(quest)) return FindNearest(place)?.Node;
            if (WorldMap.GetWorldGameObjectsByObjId(place).Find(static wgo => Unburied.IsGuest(wgo.GetBodyFromInventory())) is { } begun) return begun.Node;
        }
        if (quest.arrow_when.has_expression && !quest.arrow_when.EvaluateBoolean()) return null;
        return Find(quest.arrow_guest, quest.arrow_wgo_obj_id, quest.arrow_wgo_custom_tag, quest.arrow_place);
    }

    /// <summary>The arrow leads to the most urgent errand.</summary>
    public static int FindUrgency(QuestState state, Node goal) => state.definition switch
    {
        var quest when IsAboutBurden(quest) => BURDEN,
        _ when !CanBeDoneNow(state) => NOT_NOW,
        _ when TakesBurden(goal) => BURDEN,
        _ when IsOnlyForToday(state) => TODAY_ONLY,
        var quest when IsAboutGuest(quest) || goal.Get<DropResGameObject>() is { res.definition.type: ItemDefinition.ItemType.Body } => GUEST,         // who lies in the open, also of the Seventh Row
        { is_story: true } => STORY,
        var quest when !quest.can_wait || state.is_last_day => SOON,
        _ => AT_LEISURE,
    };

    /// <summary>How many errands could be gone about at once. What has to be made or built may take weeks of gathering, and keeps nobody from his daily work.</summary>
    public static int CountAtHand() =>
        MainGame.me.save.quests.GetCurrentQuests().Count(static quest =>
            quest.definition.quest_visible && CanBeDoneNow(quest) && Find(quest) is { } goal && (quest.definition.is_routine || IsAboutGuest(quest.definition) || !(quest.definition.makes.Count > 0 || IsDesk(goal))));

    /// <summary>It is the day for it, and what it takes is at hand.</summary>
    public static bool CanBeDoneNow(QuestState state) => IsForToday(state.definition) && state.is_ready;

    /// <summary>Somebody is still above the ground, and doesn't grow fresher.</summary>
    public static bool IsAboutGuest(QuestDefinition quest) => quest.arrow_when_carrying != "" && Unburied.CountAll() > 0;

    /// <summary>What is dug, built or taken away becomes something else, and no goal any more.</summary>
    public static string KindOf(Node? goal) => goal == null ? "" : goal.Get<WorldGameObject>() is { } wgo ? wgo.obj_id : goal.Name;

    private static bool IsDesk(Node goal) => goal.Get<WorldGameObject>()?.obj_def is { interaction_type: ObjectDefinition.InteractionType.Builder };

    /// <summary>An older game may have come further than today's errand has steps, until it looks again.</summary>
    private static QuestStep? FindStep(QuestState state) => state.definition.steps.ElementAtOrDefault(state.step - 1);

    private static bool IsOnlyForToday(QuestState state) => state.definition.arrow_weekday >= 0 || FindStep(state) is { weekday: >= 0 };

    private static bool IsForToday(QuestDefinition quest) => quest.arrow_weekday < 0 || quest.arrow_weekday == MainGame.me.save.day_of_week;

    private static bool IsAboutBurden(QuestDefinition quest) =>
        (quest.arrow_when_carrying != "" && Unburied.IsGuest(MainGame.me.player_char?.GetOverheadItem())) || BeganWithBurden(quest);

    /// <summary>A log, a stone or a crate can be put there. The dead have their own errands.</summary>
    private static bool TakesBurden(Node goal) =>
        MainGame.me.player_char?.GetOverheadItem() is { definition.type: not ItemDefinition.ItemType.Body } && goal.Get<WorldGameObject>() is { } taker && taker.TakesLoad();

    private static bool BeganWithBurden(QuestDefinition quest) => BeganWith(quest, MainGame.me.player_char?.GetOverheadItem());

    private static bool BeganWith(QuestDefinition quest, Item? burden) => burden is not null && quest.start_key.Contains(LIFTED + burden.id);

    /// <summary>Whom he was carrying to a grave, and has left on the ground, on a table or on a shelf.</summary>
    private static Node? FindPutDown(QuestDefinition quest)
    {
        if (BeganWithBurden(quest) || !quest.start_key.Exists(static key => key.StartsWith(LIFTED, StringComparison.Ordinal))) return null;
        return FindLying(drop => BeganWith(quest, drop.res))
            ?? WorldMap.objs.FirstOrDefault(wgo => wgo != null && wgo.data.inventory.Exists(held => held.definition is { type: ItemDefinition.ItemType.Body } && BeganWith(quest, held)))?.Node;
    }

    /// <summary>A straw barman or a crate that he has made for it, and put down.</summary>
    private static Node? FindMade(QuestDefinition quest) => FindLying(drop => drop.res.definition is { is_big: true } && quest.makes.Contains(drop.res.id));

    private static Node? FindLying(Predicate<DropResGameObject> fits) => DropsList.me.drops.Find(drop => drop != null && !drop.is_collected && fits(drop))?.Node;

    private static Node? Find(bool guest, string obj_id, string custom_tag, string place)
    {
        if (guest && !Unburied.IsGuest(MainGame.me.player_char?.GetOverheadItem()) && Unburied.FindNearest() is { } waiting) return waiting;
        var found = obj_id == "" ? null : FindNearest(obj_id);
        if (found is null && custom_tag != "") found = WorldMap.GetWorldGameObjectByCustomTag(custom_tag, true);
        if (found is not null && !WorldMap.IsInStock(found)) return found.Node;
        return place == "" ? null : WorldMap.GetGDPointByGDTag(place)?.Node;
    }

    private static WorldGameObject? FindNearest(string obj_id) => obj_id switch
    {
        Churchyard.OPEN_GRAVE => Churchyard.FindNearestOpen(),
        Churchyard.GRAVE => Churchyard.FindNearestBare(),
        _ => WorldMap.GetWorldGameObjectsByObjId(obj_id).MinBy(static wgo => Vector2.DistanceSquared(wgo.pos, MainGame.me.player.pos)),
    };
}

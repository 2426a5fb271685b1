/*
 * Fills one row of the people list from a KnownNPC. Draw sets the name, description and pictures,
 * shows the relation, and then makes one line for each open task by copying quest_prefab under
 * table. The player's own row also gets his visible current quests. The row takes its height from
 * table at the end, so it must be drawn before the list around it is laid out.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One of the people in the list: face, name, day of the watch, how well one gets on, and what there is to do for them.</summary>
public sealed class NPCItemGUI : Behaviour
{
    private const int LEAST_HEIGHT = 64;
    private const int MARGIN = 12;
    private const float FULL = 100;

    public NPCListQuestText quest_prefab = null!;
    public Picture char_spr = null!;
    public Picture day_sign = null!;
    public ProgressBar relation_pb = null!;
    public Label relation_txt = null!;
    public Label npc_name = null!;
    public Label npc_descr = null!;
    public Node go_relation = null!;
    public SimpleUITable table = null!;

    /// <summary>
    /// The lines made by AddLine, kept so that the next Draw can clear them before it adds its own.
    /// </summary>
    private readonly List<NPCListQuestText> _tasks = [];

    public void Draw(KnownNPC? npc)
    {
        // The template is hidden before the null check, so it stays out of sight even when there
        // is nobody to draw. AddLine asks for active copies.
        quest_prefab.Node.SetActive(false);
        if (npc is null)
        {
            Log.Error("Trying to draw a null npc");
            return;
        }
        var definition = GameBalance.me.GetDataOrNull<ObjectDefinition>(npc.npc_id);
        npc_name.Text = NQL.L(npc.npc_id);
        npc_descr.Text = NQL.L("desc_" + npc.npc_id);
        // Without a definition, or with an empty day_icon, the sign gets no sprite, so that none
        // is left from an earlier Draw.
        day_sign.Sprite = definition is { day_icon: { Length: > 0 } day } ? Sprites.Get(day) : null;
        char_spr.Sprite = WorldGameObject.FaceOf(definition is { npc_alias: { Length: > 0 } alias } ? alias : npc.npc_id);
        char_spr.FitSprite();
        ShowRelation(npc.npc_id);
        _tasks.RemoveAndClear();
        foreach (var task in npc.open_tasks) AddLine().Draw(task);
        if (npc.npc_id == KnownNPC.PLAYER) foreach (var quest in ListErrands()) AddLine().Draw(quest);
        NQL.EnsureChildLabelsHasCorrectFont(Node, true);
        // The table is laid out before its height is read. A table 40 high would need 52, so the
        // row keeps 64; one 100 high gives 112.
        table.Reposition();
        Get<Widget>()!.Height = Math.Max(LEAST_HEIGHT, table.widget!.Height + MARGIN);
    }

    /// <summary>First what he can go about now, and there the story.</summary>
    private static IEnumerable<QuestState> ListErrands() => MainGame.me.save.quests.GetCurrentQuests()
        .Where(static quest => quest.definition.quest_visible)
        .OrderByDescending(QuestGoals.CanBeDoneNow).ThenByDescending(static quest => quest.definition.is_story).ThenBy(static quest => quest.definition.can_wait);

    private void ShowRelation(string npc_id)
    {
        go_relation.SetActive(npc_id != KnownNPC.PLAYER);
        var relation = WorldGameObject.GetRelation(npc_id);
        relation_txt.Text = $"(positive){relation}";
        // The bar takes a fraction: a relation of 50 gives 0.5.
        relation_pb.Value = relation / FULL;
    }

    private NPCListQuestText AddLine()
    {
        var line = quest_prefab.Node.Copy(table.Node, active: true).Get<NPCListQuestText>()!;
        _tasks.Add(line);
        return line;
    }
}

using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Who the player stands before: the face, the name, how well they get on, and what there is to do for them. A second panel
/// comes for somebody else whose errands have changed.
/// </summary>
public sealed class RelationGUI : Behaviour, IGUIElement
{
    private const float FADE_TIME = 0.2f;
    private const float FULL = 100;
    private const int NOT_DRAWN = int.MaxValue;

    public Picture face = null!;
    public Label label_name = null!;
    public Label label_relation = null!;
    public Label label_description = null!;
    public ProgressBar progress_bar = null!;
    public HUDTasksGUI npc_tasks = null!;

    /// <summary>Where the panel is while the HUD shows, and while it doesn't.</summary>
    public Node anchor_zone_info = null!;
    public Node anchor_no_zone = null!;

    private WorldGameObject? _npc;
    private ObjectDefinition? _npc_obj_def;
    private int _current_relation = NOT_DRAWN;

    public string npc_id { get; private set; } = "";

    /// <summary>The character's own definition, also when he comes in another shape.</summary>
    public static ObjectDefinition? GetOwnDefinition(WorldGameObject npc) =>
        npc.obj_def is { npc_alias: { Length: > 0 } alias } ? GameBalance.me.GetDataOrNull<ObjectDefinition>(alias) : npc.obj_def;

    public void Init()
    {
        npc_tasks.Init();
        Hide();
    }

    public void Open(WorldGameObject npc, bool animated = false)
    {
        if (GetOwnDefinition(npc) is not { } definition || !(npc.IsWorker() || definition.IsNPC())) return;
        (_npc, _npc_obj_def, npc_id, _current_relation) = (npc, definition, definition.id, NOT_DRAWN);
        if (!npc.IsWorker() && definition.npc_in_list) MainGame.me.save.OnMetNPC(npc_id);
        face.Sprite = (npc.worker is { } labourer ? LabourerLook.FaceOf(labourer) : WorldGameObject.FaceOf(npc_id)) ?? npc.GetHeadSprite();
        IconFit.portrait(face);
        label_name.Text = npc.IsWorker() ? DescribeWorker(npc) : NQL.L(npc_id);
        progress_bar.Node.SetActive(!npc.IsWorker());
        label_relation.Node.SetActive(!npc.IsWorker());
        label_description.Text = npc.worker?.Describe() ?? "";
        Node.SetActive(true);
        NQL.EnsureChildLabelsHasCorrectFont(Node, true);
        Refresh();
        npc_tasks.Draw(npc_id);
        if (animated) WidgetExtensions.ChangeAlpha(Get<Box>()!, 0, 1, FADE_TIME);
        else Get<Box>()!.Alpha = 1;
    }

    /// <summary>The language may have changed.</summary>
    public void Redraw()
    {
        if (_npc.Alive() is { } npc) Open(npc);
    }

    public void Hide()
    {
        Node.SetActive(false);
        (_npc, _npc_obj_def, npc_id) = (null, null, "");
        npc_tasks.Draw("");
    }

    public void FadeAway() => WidgetExtensions.ChangeAlpha(Get<Box>()!, 1, 0, FADE_TIME, Hide);

    public ObjectDefinition? GetCurrentInteractiveNPC() => _npc is null ? null : _npc_obj_def;

    /// <summary>The change has had its own text over the head already.</summary>
    public void OnShownRelationBubble(WorldGameObject npc)
    {
        if (!Node.ActiveSelf || GetOwnDefinition(npc)?.id != npc_id) return;
        _current_relation = NOT_DRAWN;
        RedrawRelation();
    }

    protected override void OnUpdate()
    {
        if (_npc == null) Hide();
        else Refresh();
    }

    private static string DescribeWorker(WorldGameObject worker)
    {
        worker.data.GetBodySkulls(out _, out var skulls, out _, dont_count_self: true);
        return string.Concat(Enumerable.Repeat("(skull)", skulls));
    }

    private void Refresh()
    {
        var place = GUIElements.me.relation is { Node.ActiveSelf: true } ? this : GUIElements.me.relation;       // alone, the second one takes the first one's place
        var anchor = GUIElements.me.hud is { Node.Active: true } hud && hud.Get<Panel>() is { Alpha: > 0 } ? place.anchor_zone_info : place.anchor_no_zone;
        Node.Position = anchor.Position;
        Node.LocalScale = new(Borrowed.is_control_taken || IsBesideTheTalk() ? 0 : 1);       // a scene has faces enough
        RedrawRelation();
    }

    /// <summary>It shows somebody who only happens to stand nearer than whom the player talks with.</summary>
    private bool IsBesideTheTalk() => ReferenceEquals(this, GUIElements.me.relation) && Conversation.is_going_on && !Conversation.IsWith(_npc!);

    private void RedrawRelation()
    {
        var relation = WorldGameObject.GetRelation(npc_id);
        if (relation == _current_relation) return;
        var before = _current_relation;
        _current_relation = relation;
        label_relation.Text = $"(positive){relation}";
        progress_bar.Value = relation / FULL;
        if (before != NOT_DRAWN && _npc!.GetParamInt("it_is_a_copy") != 1) _npc.ShowRelationChangeBubble(relation - before);
    }
}

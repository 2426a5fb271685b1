using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// Holding the work key: the player goes to the nearest place from which the thing before him can be worked at, turns to
// it, and uses his tool until the key is let go or the work is done.
public partial class BaseCharacterComponent
{
    private const float AUTO_DOCK_DIST = 144;
    private const float PLAYER_RADIUS = 15.36f;
    private const float FACING_OFFSET = 19.2f;
    private const float WRONG_SIDE_PENALTY = 3500;
    private const float DOCK_TOLERANCE = 0.002f;
    private const float A_TAP = 0.6f;
    private static readonly Vector3 _above_signs = new(0, 50, 0);

    private readonly List<Collider> _things_about = [];
    private readonly List<DockPoint> _dock_candidates = [];

    /// <summary>The object whose bubble offers work just now.</summary>
    public WorldGameObject? wgo_hilighted_for_work;

    /// <summary>The object offers no work any more.</summary>
    public void ForgetWorkAt(WorldGameObject wgo)
    {
        if (ReferenceEquals(wgo_hilighted_for_work, wgo)) wgo_hilighted_for_work = null;
    }

    /// <summary>The work has ended for good: the key has to be let go before it begins again.</summary>
    public bool dont_work_anymore;

    private DockPoint? _current_dp;
    private DockPoint? _nearest_dock_point;
    private bool _needed_tool_bubble_shown;
    private float _held_for;
    private bool _knows_to_hold;

    /// <summary>He has already said in this attempt what he lacks.</summary>
    public bool has_told_need => _needed_tool_bubble_shown;

    /// <summary>What he goes to, or stands at, with the work key held.</summary>
    public WorldGameObject? work_gone_to => _current_dp.Alive()?.parent_wgo;

    /// <summary>He holds the work key before something, or finishes his last swing.</summary>
    public bool is_at_work => control_enabled && ((work_gone_to is not null && SnorvInput.GetKey(GameKey.Work)) || playing_work_animation);

    private WorldGameObject? interaction_target => components.interaction.nearest;

    /// <summary>Whether a work button would do anything now.</summary>
    public bool HasContextualWorkTarget
    {
        get
        {
            if (IsNoWorkForPlayer(interaction_target)) return false;
            var dock = _current_dp.Alive() ?? _nearest_dock_point.Alive();
            return dock?.parent_wgo is { Node.Active: true, is_removed: false } target && !IsNoWorkForPlayer(target) && target.CanProcessWork();
        }
    }

    private bool ProcessWork()
    {
        if (IsNoWorkForPlayer(interaction_target)) return false;
        var do_work = SnorvInput.GetKey(GameKey.Work) || wgo.temp_do_work;
        NoteHolding(do_work);
        if (do_work && !dont_work_anymore)
        {
            var was_docked = _docked_obj != null;
            if (!DoDockCheck() && !CanWorkFromHere())
            {
                if (has_overhead) DropOverheadItem(false);
                else if (SnorvInput.GetKeyDown(GameKey.Work)) components.interaction.ThinkOfWhatWaits();         // not who has just ended a work
                return false;
            }
            // Who arrives looks up first: what he saw on the way is not what he came for.
            if (_current_dp != null && (!was_docked || _docked_obj == null))
            {
                if (has_overhead) DropOverheadItem(true);
                return true;
            }
        }
        else if (!EndWork(do_work)) return false;
        if (!components.tool.UseTool(DockIsOk())) return _current_dp != null;
        CheckPossibleStopWalking();
        if (has_overhead) DropOverheadItem(false);
        return true;
    }

    /// <summary>Whoever only taps the key for work does nothing, and is told so until he has held it once.</summary>
    private void NoteHolding(bool do_work)
    {
        if (do_work) _held_for += Time.Delta;
        if (_held_for > A_TAP) _knows_to_hold = true;
        if (do_work || _held_for == 0) return;
        if (!_knows_to_hold && work_gone_to is { is_removed: false }) EffectBubblesManager.ShowImmediately(wgo.bubble_pos + _above_signs, GameKeyTip.Get(GameKey.Work, "hold_to_work"));
        _held_for = 0;
    }

    /// <summary>True while a last swing has to be finished.</summary>
    private bool EndWork(bool do_work)
    {
        if (!do_work) dont_work_anymore = false;
        _needed_tool_bubble_shown = false;
        components.tool.TryStop();
        ResetDockPoints();
        if (movement_state is MovementState.Following or MovementState.GoTo) StopMovement();
        if (playing_animation) return true;
        components.tool.ResetLastActionTime();
        return false;
    }

    private bool DoDockCheck()
    {
        if (playing_animation) return true;
        if (_current_dp == null) FindDockPoint();
        if (_current_dp == null) return false;
        var dock = _current_dp;
        if (dock.parent_wgo is not { } owner || !owner.CanProcessWork())
        {
            ResetDockPoints();
            _nearest_dock_point = null;
            return false;
        }
        dock.CheckIfReached();
        if (dock.just_rotate) LookAt(dock.reach_dir);
        if (dock.reached || dock.just_rotate)
        {
            StopMovement();
            _docked_obj = owner;
            tf.Position = dock.Node.Position;
        }
        else
        {
            PushPast(dock.Node.Position - tf.Position);
            if (movement_state != MovementState.GoTo) GoTo(dock.Node.Position);
        }
        return true;
    }

    /// <summary>What has no place to stand at, or none that is free, is worked at from wherever he is.</summary>
    private bool CanWorkFromHere()
    {
        if (interaction_target is not { } target || !(components.interaction.nearest_has_action || target.is_removing) || !target.CanProcessWork()) return false;
        FaceSideOf(target);
        return true;
    }

    /// <summary>Before a house one looks at the wall, not along it at its door.</summary>
    internal void FaceSideOf(WorldGameObject target)
    {
        var way = target.NearestPointTo(tf.Position) - tf.Position;
        if (way == Vector2.Zero) LookAt(target);
        else LookAt(way);
    }

    /// <summary>He stands where he should and looks at his work. What lies at his feet waits for another key.</summary>
    private bool DockIsOk() =>
        _current_dp != null && interaction_target is not null
        && ReferenceEquals(_current_dp.parent_wgo, _docked_obj) && _current_dp.GetActionDir() == anim_direction
        && Vector2.Distance(_current_dp.Node.Position, tf.Position) / SnorvConsts.GRID_SIZE < DOCK_TOLERANCE;

    public void ResetDockPoints()
    {
        _current_dp.Alive()?.SetTarget(null);
        _current_dp = null;
    }

    public void RefindDocks() => _nearest_dock_point = GetNearestDockPoint();

    public void FindDockPoint()
    {
        _current_dp = _nearest_dock_point.Alive() ?? GetNearestDockPoint();
        _current_dp?.SetTarget(this);
    }

    public DockPoint? GetNearestDockPoint()
    {
        CollectDockPoints();
        DockPoint? best = null;
        var best_score = float.MaxValue;
        var hands = tf.Position + anim_direction.ToVec() * FACING_OFFSET;
        foreach (var dock in _dock_candidates)
        {
            var score = Vector2.DistanceSquared(hands, dock.Node.Position) + (dock.GetActionDir() == anim_direction ? 0 : WRONG_SIDE_PENALTY);
            if (score >= best_score) continue;
            best_score = score;
            best = dock;
        }
        return best;
    }

    private void CollectDockPoints()
    {
        _dock_candidates.Clear();
        if (wgo_hilighted_for_work != null)
        {
            wgo_hilighted_for_work.Node.GetAllBelow(_dock_candidates);
            _dock_candidates.RemoveAll(static dock => dock.shouldnt_be_used || dock.IsUnreachable(PLAYER_RADIUS));
            return;
        }
        Physics.OverlapCircle(tf.Position, AUTO_DOCK_DIST, _things_about, SnorvConsts.OBJ_MASK);
        foreach (var thing in _things_about)
        {
            if (thing.Node.GetAbove<WorldGameObject>() is not { is_player: false } owner || !IsWorkForPlayer(owner)) continue;
            foreach (var dock in owner.dock_points) if (IsDockForPlayer(dock)) _dock_candidates.Add(dock);
        }
    }

    /// <summary>What lies before him and can be worked at is meant, and nothing else.</summary>
    private bool IsWorkForPlayer(WorldGameObject owner)
    {
        if (owner.obj_def is not { } definition || (definition.tool_actions.no_actions && !owner.is_removing)) return false;
        if (interaction_target is { } meant && !ReferenceEquals(owner, meant) && components.interaction.nearest_has_action && meant.CanProcessWork()) return false;
        return !IsNoWorkForPlayer(owner) && HasWorkForPlayer(owner.components.craft);
    }

    private bool IsDockForPlayer(DockPoint dock) =>
        dock is { Node.Active: true, shouldnt_be_used: false } && !_dock_candidates.Contains(dock) && !dock.IsUnreachable(PLAYER_RADIUS);

    private static bool IsNoWorkForPlayer(WorldGameObject? target) => target is not null && (target.has_linked_worker || target.player_cant_work);

    private static bool HasWorkForPlayer(CraftComponent craft)
    {
        if (!craft.enabled) return true;
        return craft.is_crafting ? craft.current_craft is not { is_auto: true, hidden: false } : !craft.IsCraftQueueEmpty();
    }

    public void ShowNeededToolBubble(bool show_tech_lock)
    {
        if (interaction_target?.obj_def is not { tool_actions: { no_actions: false } actions }) return;
        ShowCustomNeedBubble(show_tech_lock ? "no_tech_bubble" : $"no_{actions.action_tools[0].ToString().ToLowerInvariant()}_bubble");
    }

    /// <summary>Once in each attempt.</summary>
    public void ShowCustomNeedBubble(string text)
    {
        if (_needed_tool_bubble_shown) return;
        _needed_tool_bubble_shown = true;
        wgo.Say(text);
    }
}

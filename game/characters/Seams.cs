using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: moves an object about.</summary>
public partial class MovementComponent : WorldGameObjectComponent
{
    /// <summary>How far it goes at a time, in tiles.</summary>
    public float step;

    public SerializableWGO.SerializebleMovementComponent SerializeMovement() => default;

    public void DeserializeMovement(in SerializableWGO.SerializebleMovementComponent saved)
    {
    }
}

/// <summary>Seam: what makes an object a character.</summary>
public partial class BaseCharacterComponent : MovementComponent
{
    public bool can_be_locally_controlled;
    public bool control_enabled = true;

    /// <summary>Where it looks.</summary>
    public Vector2 direction = new(0, -1);

    public override void UpdateEnableState(ObjectDefinition.ObjType obj_type) =>
        enabled = wgo.is_player || obj_type is ObjectDefinition.ObjType.Mob or ObjectDefinition.ObjType.NPC;

    public bool IsMoving() => false;

    /// <summary>Looks for its attack and idle parts again.</summary>
    public void Recache()
    {
    }

    public void SetAnimationState(CharAnimState state)
    {
    }

    public void SetIdleAnimation(int idle_animation)
    {
    }

    public void LookAt(Direction dir) => direction = dir.ToVec();

    /// <summary>Gives up the dock that it has chosen.</summary>
    public void ResetDockPoints()
    {
    }

    /// <summary>Ends its attack and its way.</summary>
    public void InterruptActions()
    {
    }

    /// <summary>The spawner no longer counts it.</summary>
    public void LeaveSpawner()
    {
    }

    public void SetOverheadItem(Item item)
    {
    }

    public BaseCharacterIdle.SerializableCharacterIdle? SerializeIdle() => null;

    public void DeserializeIdle(BaseCharacterIdle.SerializableCharacterIdle? saved)
    {
    }
}

/// <summary>Seam: fights.</summary>
public partial class CombatComponent : WorldGameObjectComponent
{
    public override void UpdateEnableState(ObjectDefinition.ObjType obj_type) => enabled = wgo.is_player || obj_type == ObjectDefinition.ObjType.Mob;
}

/// <summary>Seam: works with the tool in hand.</summary>
public partial class ToolComponent : WorldGameObjectComponent
{
    public override void UpdateEnableState(ObjectDefinition.ObjType obj_type) => enabled = wgo.is_player;

    public void AnimationEventAction()
    {
    }

    public void FailAnimationEventAction()
    {
    }
}

/// <summary>Seam: what a mob sees.</summary>
public partial class VisibilitySector : Behaviour
{
    public void Init(BaseCharacterComponent character)
    {
    }
}

/// <summary>How a character with some look moves its picture.</summary>
[Shared]
public sealed class MovementCurve
{
    public Curve? curve;
}

/// <summary>Seam: a place that mobs come from.</summary>
public partial class MobSpawner : WorldSimpleObject
{
    public string custom_tag = "";

    public void DelayedDeserialize()
    {
    }

    public SerializableSpawner ToSerializable() => new() { unique_id = unique_id, custom_tag = custom_tag, coords = new IntVector2(Node.Position) };

    public void FromSerializable(in SerializableSpawner saved) => unique_id = saved.unique_id;
}

public partial class Worker
{
    // Seam: what the worker does.
    public enum WorkerActivity
    {
        None = 0,
        Worker = 1,
        Porter = 2,
    }

    // Seam: dresses the worker for what it does.
    public void UpdateWorkerSkin(WorkerActivity activity)
    {
    }

    // Seam: its contents follow the item that it was carried as.
    public void UpdateWorkerInventory(Item item)
    {
    }
}

/// <summary>What a character is doing, as its animation knows it.</summary>
public enum CharAnimState
{
    Walking = -1,
    Idle = 0,
    Tool = 1,
    Attack = 2,
    Jump = 3,
    Fishing = 4,
    Dying = 5,
    ThrowBody = 6,
    Disabled = 999,
}

/// <summary>Seam: what makes a character the player.</summary>
public partial class PlayerComponent : Behaviour
{
    public WorldGameObject wgo => Node.GetAbove<WorldGameObject>()!;

    public static void SpawnPlayer(bool is_local_player, Item player_item)
    {
        var figure = ((Node)Resources.Load("characters/player")!).Copy(MainGame.me.world_root, active: false);
        var wgo = figure.Add<WorldGameObject>();
        (wgo.is_player, wgo.obj_id, wgo.data) = (true, "player", player_item);
        wgo.obj_def = GameBalance.me.GetData<ObjectDefinition>(wgo.obj_id);
        var player = figure.Add<PlayerComponent>();
        figure.SetActive(true);
        MainGame.me.SetMainPlayer(player);
    }
}

/// <summary>Seam: passing effects on the player.</summary>
public static partial class BuffsLogics
{
    public static void CheckBuffsGiveConditions()
    {
    }

    public static void AddBuff(string buff_id)
    {
    }

    public static void RecalculateBuffs()
    {
    }

    public static void UpdateEveryFrame()
    {
    }
}

/// <summary>Seam: the ways of all walkers.</summary>
public static partial class PathFinding
{
    public static void Scan()
    {
    }
}

/// <summary>Seam: what flies at somebody.</summary>
public partial class ProjectileObject : Behaviour
{
    public void OnOutOfScreen() => Node.Destroy();
}

/// <summary>Seam: the list of the player's buffs.</summary>
public static partial class BuffsGUI
{
    public static void Redraw()
    {
    }
}

/// <summary>Seam: the graphs of all ways.</summary>
public static partial class AStarTools
{
    public static void InitialAstarScan() => GDPointGraph.me.Scan();

    /// <summary>Something was built or switched on there.</summary>
    public static void UpdateAstarBounds(Rect bounds)
    {
    }

    public static void FlushGraphUpdates()
    {
    }
}

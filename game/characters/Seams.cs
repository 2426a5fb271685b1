using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: strikes at somebody.</summary>
public abstract partial class BaseCharacterAttack : WorldObjectPartComponent
{
    public bool performing;
}

// Seam: ends its attack without a word.
public partial class BaseCharacterComponent
{
    public void InterruptAttack()
    {
    }

    public void ResetDockPoints()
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

    public bool playing_animation => false;

    public void TryStop()
    {
    }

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

    public bool IsTouching(Vector3 target, bool ignore_obstacles) => false;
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

/// <summary>Seam: what makes a character the player.</summary>
public partial class PlayerComponent : Behaviour
{
    public SpriteView? spr_overhead_obj, spr_tool, spr_tool_2;
    public Node? light_go;

    public WorldGameObject wgo => Node.GetAbove<WorldGameObject>()!;

    public void OnThrowBodyAnimationFinished()
    {
    }

    public static void SpawnPlayer(bool is_local_player, Item player_item)
    {
        var figure = ((Node)Resources.Load("characters/player")!).Copy(MainGame.me.world_root, active: false);
        var wgo = figure.Add<WorldGameObject>();
        (wgo.is_player, wgo.obj_id, wgo.data) = (true, "player", player_item);
        wgo.obj_def = GameBalance.me.GetData<ObjectDefinition>(wgo.obj_id);
        var player = figure.Add<PlayerComponent>();
        figure.SetActive(true);
        MainGame.me.SetMainPlayer(player);
        wgo.components.character.control_enabled = true;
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

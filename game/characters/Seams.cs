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
}

/// <summary>Seam: fights.</summary>
public partial class CombatComponent : WorldGameObjectComponent
{
    public override void UpdateEnableState(ObjectDefinition.ObjType obj_type) => enabled = wgo.is_player || obj_type == ObjectDefinition.ObjType.Mob;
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

/// <summary>Seam: what flies at somebody.</summary>
public partial class ProjectileObject : Behaviour
{
    public void OnOutOfScreen() => Node.Destroy();
}

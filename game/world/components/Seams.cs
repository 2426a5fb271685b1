using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: what work does to the object.</summary>
public partial class HPActionComponent : WorldGameObjectComponent;

/// <summary>Seam: what can be pushed about.</summary>
public partial class KickComponent : WorldGameObjectComponent
{
    public static void ResetAtGameStart()
    {
    }

    public override void UpdateEnableState(ObjectDefinition.ObjType obj_type) => enabled = components.character.enabled;
}

/// <summary>Seam: actions that take their time.</summary>
public partial class TimerComponent : WorldGameObjectComponent
{
    public void SetCallbacks(Action<float> update, Action loop)
    {
    }

    public void RemoveCallbacks(Action<float> update, Action loop)
    {
    }
}

/// <summary>Seam: finds what the player can use.</summary>
public partial class InteractionComponent : WorldGameObjectComponent
{
    public WorldGameObject? nearest;

    public override void UpdateEnableState(ObjectDefinition.ObjType obj_type) => enabled = wgo.is_player;

    public void UpdateNearestHint()
    {
    }
}

/// <summary>Seam: another hint than the object's kind would give.</summary>
public partial class CustomInteractionHint : Behaviour
{
    public string hint = "";
}

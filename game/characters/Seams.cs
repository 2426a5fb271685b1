using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: what makes an object a character.</summary>
public partial class BaseCharacterComponent
{
    public void RedrawCurrentInteractiveHint()
    {
    }

    public bool can_be_locally_controlled;
    public bool control_enabled = true;

    public void SetAnimationState(CharAnimState state)
    {
    }

    public void LookAt(Direction dir)
    {
    }
}

/// <summary>Seam: what a character is doing.</summary>
public enum CharAnimState
{
    Idle = 0,
}

/// <summary>Seam: what makes a character the player.</summary>
public partial class PlayerComponent : Behaviour
{
    public WorldGameObject wgo => Node.GetAbove<WorldGameObject>()!;

    public static void SpawnPlayer(bool is_local_player, Item player_item)
    {
        var figure = ((Node)Resources.Load("characters/player")!).Copy(MainGame.me.world_root);
        figure.Add<WorldGameObject>().data = player_item;
        MainGame.me.SetMainPlayer(figure.Add<PlayerComponent>());
    }
}

/// <summary>Seam: passing effects on the player.</summary>
public static partial class BuffsLogics
{
    public static void CheckBuffsGiveConditions()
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
public partial class ProjectileObject : Behaviour;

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

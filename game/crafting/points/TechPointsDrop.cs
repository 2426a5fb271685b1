using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The sign of a point on its way to the counter. Only when it arrives does the player have it.</summary>
public sealed partial class TechPointsDrop : Behaviour
{
    private static readonly List<TechPointsDrop> _drops = [];

    public Label label = null!;

    private string _tech_branch_letter = "";
    private Tween _tweener;
    private Vector2 _start, _target;
    private Action? _on_reached_destination;

    /// <summary>Bursts out of a place of the world.</summary>
    public static void Drop(Vector3 position, int r, int g, int b)
    {
        if (Resources.Load<TechPointsSpawner>("tech points spawner")?.Copy(MainGame.me.world_root) is not { } spawner) return;
        spawner.Node.Position3 = position;
        spawner.Spawn(r, g, b);
    }

    public static void Drop(Vector3 position, Item item)
    {
        switch (item.id)
        {
            case "r": Drop(position, item.value, 0, 0); break;
            case "g": Drop(position, 0, item.value, 0); break;
            case "b": Drop(position, 0, 0, item.value); break;
            default: Log.Error($"Wrong techpoint letter = {item.id}"); break;
        }
    }

    /// <summary>Those on their way, for the save: they lie before the player when it is loaded.</summary>
    public static IEnumerable<SerializedTechPointDrop> GetFlying() =>
        _drops.Select(static drop => new SerializedTechPointDrop { pos = MainGame.me.player.pos, type = (TechPointsSpawner.Type)TechDefinition.TECH_POINTS.IndexOf(drop._tech_branch_letter) });

    internal static void Give(string tech_branch_letter)
    {
        if (MainGame.me.player.Alive() is not { } player) return;
        player.AddToParams(tech_branch_letter, 1);
        MainGame.me.save.quests.CheckKeyQuests("tech_collect_" + tech_branch_letter);
    }
}

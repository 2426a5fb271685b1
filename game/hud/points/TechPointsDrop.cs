/*
 * Shows tech points flying to their counters and credits each one when it lands. A burst goes
 * through a TechPointsSpawner; a single sign is a copy of the prefab that passes through Draw, Fly
 * and OnReachedDestination. The static _drops list holds the signs in flight, and GetFlying turns
 * it into save entries, so a sign must leave the list before its point is given, or a save could
 * count that point twice.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The sign of a point on its way to the counter. Only when it arrives does the player have it.</summary>
public sealed class TechPointsDrop : Behaviour
{
    private const float FLY_TIME = 1;
    /// <summary>
    /// Lengthens the flight rather than holding back its start: a flight takes between 1 and 1.2,
    /// so signs sent together can land apart.
    /// </summary>
    private const float MOST_DELAY = 0.2f;
    private const float ABOVE_HEAD = 40;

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

    /// <summary>
    /// The id picks which of the three counts is filled and the value fills it: id g with value 3
    /// spawns (0, 3, 0). Another id is logged and spawns nothing.
    /// </summary>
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

    /// <summary>Sends one sign from a place of the world to its counter.</summary>
    public static TechPointsDrop? Drop(Vector3 position, string tech_branch_letter, Action? on_reached_destinaion)
    {
        if (GUIElements.me.Alive()?.screen_size_widget is not { } screen || Prefabs.tech_points_drop is not { } prefab)
        {
            Give(tech_branch_letter);
            on_reached_destinaion?.Invoke();
            return null;
        }
        var drop = prefab.Node.Copy(screen.Node, active: true).Get<TechPointsDrop>()!;
        _drops.Add(drop);
        drop._on_reached_destination = on_reached_destinaion;
        drop.Draw(tech_branch_letter);
        drop.Fly(new(position.X, position.Y));
        return drop;
    }

    /// <summary>Those on their way, for the save: they lie before the player when it is loaded.</summary>
    public static IEnumerable<SerializedTechPointDrop> GetFlying() =>
        _drops.Select(static drop => new SerializedTechPointDrop { pos = MainGame.me.player.pos, type = (TechPointsSpawner.Type)TechDefinition.TECH_POINTS.IndexOf(drop._tech_branch_letter) });

    /// <summary>
    /// Points still in flight are not given; once the list is empty, a tween that ends later stops
    /// at the first check of OnReachedDestination.
    /// </summary>
    public static void DestroyAllTechspointsBeforeGameExit()
    {
        TechPointsSpawner.DestroyAll();
        foreach (var drop in _drops) if (drop != null) drop.Node.Destroy();
        _drops.Clear();
    }

    public void Draw(string tech_branch_letter)
    {
        _tech_branch_letter = tech_branch_letter;
        label.Text = $"({tech_branch_letter})";
    }

    private void Fly(Vector2 from)
    {
        Node.PlaceOverWorld(from, new(0, ABOVE_HEAD));
        _start = Node.Position;
        // Read once, at launch: the flight does not follow a counter that moves afterwards.
        _target = GUIElements.me.hud.tech_points_bar.GetTechPointsCounterPosition(_tech_branch_letter);
        // The way runs from 0 to 1 and slows towards the end: at half the time a cubic ease-out
        // has covered 1 - 0.5 * 0.5 * 0.5 = 0.875 of the path.
        _tweener = Tween.Value(this, 0f, 1f, FLY_TIME + Chance.Range(0, MOST_DELAY), static (drop, way) => drop.Node.Position = Vector2.Lerp(drop._start, drop._target, way))
            .Ease(Ease.OutCubic).OnEnd(OnReachedDestination);
    }

    private void OnReachedDestination()
    {
        if (!_drops.Remove(this)) return;
        _tweener.Kill();
        Node.Destroy();
        Give(_tech_branch_letter);
        GUIElements.me.Alive()?.hud.tech_points_bar.RedrawPoints();
        _on_reached_destination?.Invoke();
    }

    protected override void OnDestroy() => _drops.Remove(this);

    private static void Give(string tech_branch_letter)
    {
        // With no living player, both the point and the quest check are passed over.
        if (MainGame.me.player.Alive() is not { } player) return;
        // Added before the quest check, so that a check which reads the count finds this point in
        // it.
        player.AddToParams(tech_branch_letter, 1);
        MainGame.me.save.quests.CheckKeyQuests("tech_collect_" + tech_branch_letter);
    }
}

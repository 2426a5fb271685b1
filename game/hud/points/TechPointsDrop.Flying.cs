/*
 * Carries a tech point from a spot in the world to its counter and pays it out on arrival. Drop
 * copies the prefab, enters the copy in the shared _drops list, then calls Draw and Fly; the end
 * of the tween calls OnReachedDestination, which gives the point. Draw must come before Fly, since
 * the counter to aim at is looked up by the letter.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// The way from the world to the counter.
public sealed partial class TechPointsDrop
{
    private const float FLY_TIME = 1;
    private const float MOST_DELAY = 0.2f;
    private const float ABOVE_HEAD = 40;

    /// <summary>Sends one sign from a place of the world to its counter.</summary>
    public static TechPointsDrop? Drop(Vector3 position, string tech_branch_letter, Action? on_reached_destinaion)
    {
        if (GUIElements.me.Alive()?.screen_size_widget is not { } screen || Prefabs.tech_points_drop is not { } prefab)
        {
            // Without the interface or the prefab nothing can fly, so the point is given at once
            // and the caller gets null, its callback already run.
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
        _target = GUIElements.me.hud.tech_points_bar.GetTechPointsCounterPosition(_tech_branch_letter);
        _tweener = Tween.Value(this, 0f, 1f, FLY_TIME + Chance.Range(0, MOST_DELAY), static (drop, way) => drop.Node.Position = Vector2.Lerp(drop._start, drop._target, way))
            .Ease(Ease.OutCubic).OnEnd(OnReachedDestination);
    }

    private void OnReachedDestination()
    {
        // Leaving the list is the guard: a drop that is no longer in it gives nothing, so no point
        // is paid twice.
        if (!_drops.Remove(this)) return;
        _tweener.Kill();
        Node.Destroy();
        Give(_tech_branch_letter);
        GUIElements.me.Alive()?.hud.tech_points_bar.RedrawPoints();
        _on_reached_destination?.Invoke();
    }

    protected override void OnDestroy() => _drops.Remove(this);
}

namespace Hollowmere;

/// <summary>
/// What a room does when a game starts, stops and is forgotten. Deriving from this class is all it takes:
/// <see cref="RunningGame"/> finds every part, and calls them in the order of their names.
/// </summary>
public abstract class GamePart
{
    /// <summary>The save is in memory; its world does not live yet.</summary>
    public virtual void Prepare(GameSave save) { }

    /// <summary>World, player, quests and workers are in place; the picture is still dark.</summary>
    public virtual void Begin(GameSave save) { }

    /// <summary>The player leaves for the menu. The world is still there, and nothing is saved.</summary>
    public virtual void Stop() { }

    /// <summary>Empties whatever outlives the scenes: lists, caches, things held in the hand.</summary>
    public virtual void Forget() { }
}

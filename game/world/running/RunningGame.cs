using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// The one owner of starting (RunningGame.Starting.cs), stopping (RunningGame.Stopping.cs) and forgetting a game.
/// The steps whose order counts stand there; everything else is a <see cref="GamePart"/> of its room.
/// </summary>
public static partial class RunningGame
{
    private static readonly List<GamePart> _parts =
        [.. typeof(GamePart).Assembly.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(GamePart)) && !type.IsAbstract)
            .OrderBy(static type => type.Name, StringComparer.Ordinal)
            .Select(static type => (GamePart)Activator.CreateInstance(type)!)];

    private static readonly Queue<string> _news = new();

    /// <summary>Called before the world of a game is cleared. Nothing of the last game may reach the next.</summary>
    public static void Forget()
    {
        Log.Info("Forgetting the last game");
        MainGame.game_started = false;
        ForEachPart(static part => part.Forget());
    }

    /// <summary>Shown once the player stands in the world and can read.</summary>
    public static void TellPlayer(string text)
    {
        Log.Info($"The player will read: {text}");
        _news.Enqueue(text);
    }

    /// <summary>The game that they were about was never played.</summary>
    public static void ForgetNews() => _news.Clear();

    private static void ShowNews()
    {
        if (_news.Count == 0) return;
        IWindows.me?.Tell(string.Join("\n\n", _news));
        _news.Clear();
    }

    /// <summary>One room's failure leaves no other half started or half stopped.</summary>
    private static void ForEachPart(Action<GamePart> step)
    {
        foreach (var part in _parts)
        {
            try
            {
                step(part);
            }
            catch (Exception error)
            {
                Log.Exception(error, part);
            }
        }
    }
}

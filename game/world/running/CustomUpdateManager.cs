using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Moves everything in the world from one place, while a game runs and is not paused. Members enter and leave the lists
/// themselves; who comes during a pass is still visited in it, and who fails stops nobody else.
/// </summary>
public sealed class CustomUpdateManager : Behaviour
{
    public static readonly List<WorldGameObject> wgos = [];
    public static readonly List<ICustomUpdateBehaviour> updates = [];

    private static readonly Action[] _engines =
    [
        static () => CraftComponent.UpdateAllCrafts(Time.Delta),
        static () => ItemsDurabilityManager.EveryFrameUpdate(Time.Delta),
        BuffsLogics.UpdateEveryFrame,
    ];

    public static CustomUpdateManager? me { get; private set; }

    private static bool moving => MainGame.game_started && !MainGame.paused;

    public static void Init() => me = SingletonGameObjects.FindOrCreate<CustomUpdateManager>();

    protected override void OnUpdate()
    {
        if (!moving)
        {
            IWindows.me?.SwitchTabsByKey();
            return;
        }
        Visit(wgos, static wgo => wgo.CustomUpdate());
        Visit(updates, static member => member.CustomUpdate());
        foreach (var update in _engines) Try(update);
    }

    protected override void OnFixedUpdate()
    {
        if (moving) Visit(wgos, static wgo => wgo.CustomFixedUpdate());
    }

    /// <summary>Also while paused: the objects themselves know what then still has to be done.</summary>
    protected override void OnLateUpdate()
    {
        if (MainGame.game_started) Visit(wgos, static wgo => wgo.CustomLateUpdate());
    }

    /// <summary>What fails in one step of a frame stops no other.</summary>
    public static void Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Log.Exception(error, step.Method.Name);
        }
    }

    private static void Visit<T>(List<T> members, Action<T> update)
    {
        for (var i = 0; i < members.Count; i++)
        {
            var member = members[i];
            try
            {
                update(member);
            }
            catch (Exception error)
            {
                Log.Exception(error, member);
            }
        }
    }
}

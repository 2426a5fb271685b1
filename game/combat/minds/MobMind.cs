using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>
/// Stands on a look and decides what its owner does. It rests with the game, after death, and while the keeper can't act:
/// nobody is bitten in the middle of a talk or a letter.
/// </summary>
public sealed class MobMind : Behaviour
{
    public BehaviourTree tree = new();

    private WorldGameObject? _wgo;

    public WorldGameObject? wgo => _wgo.Alive() ?? (_wgo = Node.GetAbove<WorldGameObject>());

    public void Rest() => tree.Stop();

    protected override void OnUpdate()
    {
        if (MainGame.paused || !MainGame.game_started || wgo is not { } self || !self.components.character.started) return;
        tree.Owner = Node;
        if (self.is_dead || self.dont_update || !OpenWindows.none || MainGame.me.player_char is not { control_enabled: true }) Rest();
        else tree.Tick();
    }

    protected override void OnDisable() => Rest();
}

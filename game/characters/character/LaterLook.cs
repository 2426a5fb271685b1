using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Somebody who looks different since something has happened: the keeper remembers it as <see cref="since"/>.</summary>
public sealed class LaterLook : Behaviour
{
    private const float LOOK_EVERY = 1;

    public string since = "";
    public StateMachine? look;

    private float _wait;

    public bool has_come => MainGame.me.player.Alive()?.GetParamInt(since) > 0;

    protected override void OnUpdate()
    {
        if ((_wait -= Time.Delta) > 0) return;
        _wait = LOOK_EVERY;
        if (has_come) Get<Animator>()!.Machine = look;
    }
}

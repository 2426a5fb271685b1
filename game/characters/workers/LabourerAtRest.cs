using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The one whom the keeper has just carried to his grave, as he is known: in this moment of his.</summary>
public sealed class LabourerAtRest : Behaviour
{
    public const string LOOK = "resting_look";

    public string moment = "idle_0";

    private static readonly string[] _names = LabourerLook.Name("worker");

    protected override void OnWake() => Get<SpriteView>()!.Sprite = Sprites.Get($"{_names[MainGame.me.player.GetParamInt(LOOK)]}_left_{moment}");
}

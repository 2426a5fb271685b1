namespace Hollowmere;

/// <summary>Puts up the turnips and straw men of All Souls, which stand ready in places/autumn.yaml.</summary>
public sealed class Scene1100_To_SceneHelloween : IHasExecute
{
    public void Execute() => AutumnDress.Show(true);
}

/// <summary>And takes them down.</summary>
public sealed class SceneHelloween_To_Scene1100 : IHasExecute
{
    public void Execute() => AutumnDress.Show(false);
}

namespace Hollowmere;

/// <summary>Puts up the turnips and straw men of All Souls: what stands ready in places/autumn.yaml, and things of their own.</summary>
public sealed class Scene1100_To_SceneHelloween : IHasExecute
{
    public void Execute()
    {
        AutumnDress.Show(true);
        ScenePatch.Apply("all_souls");
    }
}

/// <summary>And takes them down.</summary>
public sealed class SceneHelloween_To_Scene1100 : IHasExecute
{
    public void Execute()
    {
        AutumnDress.Show(false);
        ScenePatch.Apply("all_souls_over");
    }
}

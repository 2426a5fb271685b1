namespace Hollowmere;

/// <summary>What the world has gained and lost between these two releases.</summary>
public sealed class Scene1037_To_Scene1100 : IHasExecute
{
    public void Execute() => ScenePatch.Apply("first_world");
}

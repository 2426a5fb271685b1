namespace Hollowmere;

/// <summary>Seam: puts the lanterns and straw men up.</summary>
public partial class Scene1100_To_SceneHelloween : IHasExecute
{
    public void Execute()
    {
    }
}

/// <summary>Seam: and takes them down.</summary>
public partial class SceneHelloween_To_Scene1100 : IHasExecute
{
    public void Execute()
    {
    }
}

using Hollowmere.Engine;

namespace Hollowmere;

public partial class WorldGameObject
{
    private static readonly List<MobMind> _minds = [];

    /// <summary>Comes before the object is switched off far from the camera: a mob thinks of nothing while it sleeps.</summary>
    public void PreDisable()
    {
        if (obj_def?.IsMob() != true) return;
        Node.GetAllBelow(_minds);
        foreach (var mind in _minds) mind.Rest();
        _minds.Clear();
        foreach (var graph in Node.GetAllBelow<GraphOwner>()) graph.StopBehaviour();
    }
}

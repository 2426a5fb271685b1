using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Dresses the figure of a labourer: each looks like himself, wherever he is met again.</summary>
public sealed class LabourerLook : Behaviour
{
    private static readonly string[] _looks = ["people/labourer", "people/labourer_2", "people/labourer_3"];

    /// <summary>He has no record yet in the moment in which he gets up.</summary>
    protected override void OnUpdate()
    {
        if (Node.GetAbove<WorldGameObject>()?.worker is not { } worker) return;
        Dress(Get<Animator>()!, worker);
        Enabled = false;
    }

    /// <summary>What he is doing goes on.</summary>
    public static void Dress(Animator figure, Worker worker)
    {
        var look = Resources.Load<StateMachine>(_looks[(worker.worker_unique_id - 1) % _looks.Length]);
        if (ReferenceEquals(look, figure.Machine)) return;
        var values = figure.Parameters.Select(parameter => (parameter.Name, Value: figure.GetFloat(parameter.Name))).ToList();
        figure.Machine = look;
        foreach (var (name, value) in values) figure.SetFloat(name, value);
    }
}

using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A row of seats for those whom the keeper has raised. Whoever raised fewer sees fewer.</summary>
public sealed class RestingLabourers : Behaviour
{
    private const int SITS = 1;

    protected override void OnWake()
    {
        using var workers = MainGame.me.save.workers.Labourers.GetEnumerator();
        foreach (var seat in Node.Children)
        {
            var taken = workers.MoveNext();
            seat.SetActive(taken);
            if (!taken || seat.GetBelow<Animator>() is not { } figure) continue;
            LabourerLook.Dress(figure, workers.Current);
            figure.SetInt("pose", SITS);
        }
    }
}

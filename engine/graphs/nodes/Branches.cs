namespace Hollowmere.Engine.Graphs;

/// <summary>Several things that happen at once.</summary>
public abstract class Branches : FlowNode
{
    public int Count;

    private bool[] ended = [];
    private bool isOver;

    protected override void RegisterPorts()
    {
        var ways = new FlowOutput[Count];
        for (int i = 0; i < Count; i++) ways[i] = Exit($"branch {i}");
        var next = Exit();
        Enter(() =>
        {
            (ended, isOver) = (new bool[Count], false);
            foreach (var way in ways) if (!isOver) way.Fire();
        });
        for (int i = 0; i < Count; i++)
        {
            int branch = i;
            Enter(() =>
            {
                ended[branch] = true;
                if (isOver || !IsOver(ended)) return;
                isOver = true;
                for (int other = 0; other < Count; other++) if (!ended[other]) Owner.Drop(BeginningOf(other), BeginningOf(other + 1));
                next.Fire();
            }, $"end {i}");
        }
    }

    /// <summary>Steps are numbered as they are written, so a branch reaches to the next one.</summary>
    private int BeginningOf(int branch) => branch < Count && Plan.Flows.TryGetValue($"branch {branch}", out var ties) ? ties[0].To.Index : Plan.End;

    protected abstract bool IsOver(bool[] ended);
}

/// <summary>Goes on when every branch is done.</summary>
public sealed class AllBranches : Branches
{
    protected override bool IsOver(bool[] ended) => !ended.Contains(false);
}

/// <summary>Goes on with the first branch that is done, and drops the others.</summary>
public sealed class FirstBranch : Branches
{
    protected override bool IsOver(bool[] ended) => ended.Contains(true);
}

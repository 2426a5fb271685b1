/*
 * Names a porter's steps; his window lets the worker be taken only in Waiting.
 */
namespace Hollowmere;

public partial class PorterStation
{
    public enum PorterState
    {
        None = 0,
        Waiting = 1,
        GoingToDestination = 2,
        GoingToSource = 3,
    }
}

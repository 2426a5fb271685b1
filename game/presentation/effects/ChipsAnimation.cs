using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Chips, crumbs or leaves fly from what is struck.</summary>
public sealed class ChipsAnimation : InteractionAnimation
{
    /// <summary>An emitter that throws its burst whenever it is switched on.</summary>
    public Node? chips;

    public override void DoAction()
    {
        chips.Deactivate();
        chips.Activate();
    }
}

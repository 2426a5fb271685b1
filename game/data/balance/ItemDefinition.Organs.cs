namespace Hollowmere;

public sealed partial class ItemDefinition
{
    /// <summary>Each lies by itself, so that it keeps its own condition. No shop has it in stock.</summary>
    internal ItemDefinition AsOrgan(string organ_id, int red, int white)
    {
        var organ = (ItemDefinition)MemberwiseClone();
        (organ.icon, organ.id) = (GetIcon(), organ_id);
        (organ.q_minus, organ.q_plus, organ.stack_count, organ.base_count) = (red, white, 1, 0);
        organ.is_static_cost = true;            // nobody stocks it, which would make it worth nothing
        return organ;
    }
}

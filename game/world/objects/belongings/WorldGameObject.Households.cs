namespace Hollowmere;

// The people from Ferring lie in their own row, Tobit under his tree, and nobody else does.
public partial class WorldGameObject
{
    private const string BONES = "bones_", ROW = "row_";

    /// <summary>Another grave wouldn't take them in.</summary>
    public bool is_kept_for_somebody => custom_tag.StartsWith(ROW, StringComparison.Ordinal);

    private bool IsPlaceFor(Item item) => obj_id switch
    {
        Churchyard.OPEN_GRAVE => is_kept_for_somebody
            ? item.id.AsSpan().EndsWith(custom_tag.AsSpan(ROW.Length - 1))          // "bones_fenn" into "row_fenn"
            : !item.id.StartsWith(BONES, StringComparison.Ordinal),
        Churchyard.PYRE => item.definition is { player_cant_throw_out: false },
        _ => true,
    };
}

namespace Hollowmere;

// The people from Ferring lie in their own row, and nobody else does.
public partial class WorldGameObject
{
    private const string BONES = "bones_", ROW = "row_", GRAVE = "grave_empty", PYRE = "mf_crematorium";

    private bool IsPlaceFor(Item item) => obj_id switch
    {
        GRAVE => item.id.StartsWith(BONES, StringComparison.Ordinal)
            ? custom_tag.StartsWith(ROW, StringComparison.Ordinal) && custom_tag.AsSpan(ROW.Length).SequenceEqual(item.id.AsSpan(BONES.Length))
            : !custom_tag.StartsWith(ROW, StringComparison.Ordinal),
        PYRE => item.definition is { player_cant_throw_out: false },
        _ => true,
    };
}

namespace Hollowmere;

/// <summary>The characters that the player has met.</summary>
public partial class KnownNPCList
{
    public List<KnownNPC> npcs = [];
}

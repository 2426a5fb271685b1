using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A list of craft ids, in order; one may stand there twice.</summary>
public partial class CraftsInventory
{
    [Content] private List<string> _craft_ids = [];

    public void AddCraft(string id) => _craft_ids.Add(id);
    public void RemoveCraft(string id) => _craft_ids.Remove(id);
}

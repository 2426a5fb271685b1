using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A technology: its price, its parents and what it unlocks.</summary>
public sealed partial class TechDefinition : BalanceBaseObject
{
    /// <summary>The kinds of technology points.</summary>
    public static readonly List<string> TECH_POINTS = ["r", "g", "b", "v", "gratitude_points"];

    public int branch_type;
    public GameRes price = new();

    // Ids that begin with "@" unlock without being shown.
    public List<string> crafts = [];
    public List<string> works = [];
    public List<string> phrases = [];
    public List<string> perks = [];

    [Content] private string[] _parents = [];
    public float x;
    public float y;
    public string icon = "";
    public string flowscript = "";
    public bool hidden;
    public bool invisible;
}

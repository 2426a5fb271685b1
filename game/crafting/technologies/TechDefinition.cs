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
    [Names(Target.Craft)] public List<string> crafts = [];
    [Names(Target.Group)] public List<string> works = [];
    public List<string> phrases = [];
    [Names(Target.Perk)] public List<string> perks = [];

    [Names(Target.Technology)] [Content] private string[] _parents = [];
    public float x;
    public float y;
    [Names(Target.Sprite)] public string icon = "";
    public string flowscript = "";
    public bool hidden;
    public bool invisible;
}

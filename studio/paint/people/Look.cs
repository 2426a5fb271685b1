namespace Hollowmere.Studio.Paint;

public enum Hat { None, Felt, Kerchief, Hood, Cap, Helmet, Straw, Mitre, Pointed }
public enum Hair { Short, Long, Bun, Bald, Wild }
public enum Mood { Calm, Merry, Stern, Tired, Sly, Hollow }

/// <summary>What only one person in the parish has: by these they are known from afar. Two are enough, three are noise.</summary>
public enum Mark { Plait, Spectacles, Shawl, Satchel, Sash, KeyOnRibbon, Freckles, FlouryBrows, Pencil, Buttons, OddButtons, Moustache, Wrinkles, Sling, Chewing, Straw }

/// <summary>
/// What a person wears and how they look at you. Everyone is composed from the same legs, coat, arms, head, hair and hat,
/// so a new villager is one line in <see cref="Parish"/>.
/// </summary>
public sealed record Look(Ramp Coat, Ramp Legs, Ramp Hair, Ramp Trim)
{
    public Hat Hat { get; init; }
    public Ramp? HatCloth { get; init; }
    public Hair Cut { get; init; }
    public Mood Mood { get; init; }
    public bool Beard { get; init; }
    public bool Skirt { get; init; }             // also a habit or a robe
    public Ramp? Apron { get; init; }
    public Ramp Skin { get; init; } = Palette.Skin;
    public float Girth { get; init; } = 1;
    public float Size { get; init; } = 1;
    public Ramp Boots { get; init; } = Palette.Wood;
    public Ramp? Darn { get; init; }             // an elbow in another colour
    public Mark[] Marks { get; init; } = [];

    public bool Has(Mark mark) => Array.IndexOf(Marks, mark) >= 0;
}

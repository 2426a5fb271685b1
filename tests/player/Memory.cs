namespace Hollowmere.Tests;

/// <summary>What he keeps in mind from one day to the next. Another life begins without it.</summary>
internal sealed class Memory
{
    public static Memory Own { get; private set; } = new();

    /// <summary>What he has tried to lift in vain.</summary>
    public HashSet<DropResGameObject> OutOfReach { get; } = [];

    /// <summary>From which day on he looks for room for a building again.</summary>
    public Dictionary<string, int> LooksForRoomAgain { get; } = [];

    /// <summary>What he needed when the shops were shut, and how many of it.</summary>
    public Dictionary<string, int> BuysTomorrow { get; } = [];

    /// <summary>What belongs to one day of the week, with the day on which he has seen to it.</summary>
    public HashSet<string> DoneOn { get; } = [];

    /// <summary>The day on which he last went to buy arms.</summary>
    public int LastArmed { get; set; }

    public static void Begin() => Own = new();
}

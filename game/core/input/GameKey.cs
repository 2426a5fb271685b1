namespace Hollowmere;

/// <summary>What a player means by a press, whatever the device. Settings store the numbers, and texts the names.</summary>
public enum GameKey
{
    None = 0,
    LeftClick = 1,
    RightClick = 2,
    DoubleClick = 3,
    Attack = 4,
    Dash = 5,
    Dash2 = 6,
    Interaction = 7,
    Work = 8,
    Action = 9,
    GameGUI = 10,
    IngameMenu = 11,
    Toolbar1 = 12,
    Toolbar2 = 13,
    Toolbar3 = 14,
    Toolbar4 = 15,
    Left = 16,
    Right = 17,
    Up = 18,
    Down = 19,
    Select = 20,
    Back = 21,
    Option1 = 22,
    Option2 = 23,
    SliderDec = 24,
    SliderInc = 25,
    PrevTab = 26,
    NextTab = 27,
    PrevSubTab = 28,
    NextSubTub = 29,
    RotateLeft = 30,
    RotateRight = 31,

    /// <summary>A mouse click with Left Shift.</summary>
    MoveAllStack = 32,
    ShowWGOQualities = 33,
    MiniGameAction = 34,
    Map = 35,

    /// <summary>Only for hints, like the next one and <see cref="MapCursor"/>.</summary>
    Move = 36,
    AnyQuickslot = 37,
    Inventory = 38,
    Techs = 39,
    KnownNPCs = 40,
    MapCursor = 41,
}

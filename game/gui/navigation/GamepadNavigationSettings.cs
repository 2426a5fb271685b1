namespace Hollowmere;

/// <summary>How far the focus may go along one axis.</summary>
public sealed class GamepadNavigationSettings
{
    public bool stay_in_group;
    public bool stay_in_sub_group;

    /// <summary>Items of the same group come first, whatever lies nearer.</summary>
    public bool try_stay_in_sub_group = true;
}

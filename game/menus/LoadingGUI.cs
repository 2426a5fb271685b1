namespace Hollowmere;

/// <summary>Seam: the loading screen.</summary>
public partial class LoadingGUI
{
    /// <summary>From the moment it is shown until it has faded out.</summary>
    public static bool is_shown { get; private set; }
}

using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: the loading screen.</summary>
public partial class LoadingGUI
{
    /// <summary>From the moment it is shown until it has faded out.</summary>
    public static bool is_shown { get; private set; }

    public static void ShowWithProgressBar()
    {
    }

    public static void LinkAsyncProcess(SceneLoad? async)
    {
    }

    public static void Hide()
    {
    }

    public static void HideImmediate()
    {
    }

    public static void ShowBlackBackground(bool visible, bool animated)
    {
    }
}

/// <summary>Seam: the main menu.</summary>
public partial class MainMenuGUI
{
    public void Open(bool switch_music)
    {
    }
}

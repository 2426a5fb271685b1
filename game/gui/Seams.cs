using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: the registry of all windows.</summary>
public partial class GUIElements : Behaviour
{
    private static GUIElements? _instance;

    public static GUIElements? me => _instance != null ? _instance : _instance = Scenes.Find<GUIElements>(inactiveToo: true);

    [Runtime] public Widget? screen_size_widget;
    [Runtime] public DialogGUI? dialog;
    [Runtime] public MainMenuGUI? main_menu;

    public static void UpdateLanguageChangeForAllBaseGUI()
    {
    }

    public void Init()
    {
    }

    public void InitAtGameStart()
    {
    }

    public void RecalcScreenResolution(int w, int h)
    {
    }

    public void ShowSavingStatus(bool show)
    {
    }
}

/// <summary>Seam: the global message.</summary>
public partial class DialogGUI
{
    public void OpenOK(string text, Action? on_hide = null) => on_hide?.Invoke();
}

/// <summary>Seam: measures texts before they are shown.</summary>
public static class LabelSizeCalculator
{
    public static void ApplyLanguageChange()
    {
    }
}

/// <summary>Seam: the base of all windows.</summary>
public abstract partial class BaseGUI : Behaviour
{
    public static bool all_guis_closed => true;
    public static bool opened_for_gamepad => false;
}

/// <summary>Seam: stacks widgets.</summary>
public partial class SimpleUITable : Behaviour
{
    public int offset;
}

/*
 * Remembers the instance that woke last in a static field, so that the static Show and Hide can
 * switch its node without the caller holding a reference.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The scene behind the main menu.</summary>
public sealed class TitleScreen : Behaviour
{
    public static TitleScreen? me;

    public TitleScreenCamera? camera;

    protected override void OnWake() => me = this;

    public static void Show()
    {
        Log.Info("TitleScreen.Show");
        me.Alive()?.Node.SetActive(true);
    }

    public static void Hide()
    {
        Log.Info("TitleScreen.Hide");
        me.Alive()?.Node.SetActive(false);
    }
}

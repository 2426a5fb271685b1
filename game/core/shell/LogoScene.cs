using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The program's first scene: the logos, then on to the preloader.</summary>
public sealed class LogoScene : Behaviour
{
    private const float PORT_LOGO_TIME = 1.5f;
    private const float PORT_LOGO_WIDTH = 0.78f;
    private const float PORT_LOGO_HEIGHT = 0.45f;

    public TQPreloader preloader = null!;

    /// <summary>One more logo for phones.</summary>
    public Sprite? androidPortLogo;

    protected override void OnWake()
    {
        if (HostProfile.IsPhone && androidPortLogo is { } logo && Get<Camera>() is { } camera) AddPortLogo(logo, camera);
        preloader.SetOnFinishedDelegate(() => Scenes.Load("preloader"));
        preloader.StartAnimations();
        PrepareWhatFollows();
    }

    /// <summary>The logos leave time to read what the menu and the world are made of.</summary>
    private static void PrepareWhatFollows()
    {
        // What lies deeper is part of the others: so the portions stay small, and the logo moves on.
        foreach (var name in Resources.Names("windows/").Concat(Resources.Names("places/")).OrderByDescending(name => name.Count('/'))) Resources.LoadAsync(name);
    }

    /// <summary>As large as fits into what a phone's notch leaves free.</summary>
    private void AddPortLogo(Sprite logo, Camera camera)
    {
        var height = 2 * camera.HalfHeight * Screen.SafeArea.Height / Screen.Height;
        var width = 2 * camera.HalfWidth * Screen.SafeArea.Width / Screen.Width;
        preloader.logos.Add(new()
        {
            obj = logo.Name,
            time = PORT_LOGO_TIME,
            scale = Math.Min(width * PORT_LOGO_WIDTH / logo.Width, height * PORT_LOGO_HEIGHT / logo.Height),
        });
    }
}

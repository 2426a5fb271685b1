using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The game's logo with those of its expansions below.</summary>
public sealed class MainMenuLogoController : Behaviour
{
    private const float WIDE = 1.5f;
    private const int SMALL_WIDTH = 1440;

    public GameLogo? game_logo;
    public DLCLogoController? dlc_logo_controller;

    public void ShowLogos()
    {
        game_logo.Alive()?.Show(GameLogo.GameLogoType.DLC);
        dlc_logo_controller.Alive()?.Show();
    }

    /// <summary>A small wide screen has no room for the expansions' logos, so their names stand in the game's.</summary>
    public void ShowGameLogo()
    {
        var texted = Screen.Width > WIDE * Screen.Height && Screen.Width <= SMALL_WIDTH;
        game_logo.Alive()?.Show(texted ? GameLogo.GameLogoType.DLC_Texted : GameLogo.GameLogoType.DLC);
    }
}

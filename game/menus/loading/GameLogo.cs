/*
 * Compares the requested type with the one belonging to each logo node, so a single call turns one
 * on and the others off; a missing node is skipped.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The title's logo in its variants, of which one is shown.</summary>
public sealed class GameLogo : Behaviour
{
    public enum GameLogoType
    {
        Vanilla = 0,
        DLC = 1,
        DLC_Texted = 2,
    }

    public Node? logo_vanilla;
    public Node? logo_dlc;
    public Node? logo_dlc_texted;

    public void Show(GameLogoType game_logo_type)
    {
        logo_vanilla.Alive()?.SetActive(game_logo_type == GameLogoType.Vanilla);
        logo_dlc.Alive()?.SetActive(game_logo_type == GameLogoType.DLC);
        logo_dlc_texted.Alive()?.SetActive(game_logo_type == GameLogoType.DLC_Texted);
    }
}

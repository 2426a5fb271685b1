/*
 * Polls the player's sanity on each update, so nobody has to report a change.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Warns a player who is beside himself.</summary>
public sealed class BuffsBarGUI : Behaviour, IGUIElement
{
    private const int SHAKEN = 50;

    public Label label = null!;

    public void Init()
    {
    }

    protected override void OnUpdate()
    {
        // Exactly 50 still warns, 51 doesn't; before the game starts no player is read.
        var is_shaken = MainGame.game_started && MainGame.me.player is { IsDestroyed: false } player && player.GetParam("sanity") <= SHAKEN;
        label.Text = is_shaken ? NQL.L("sanity_is_low") : "";
    }
}

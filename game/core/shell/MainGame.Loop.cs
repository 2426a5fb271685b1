/*
 * Runs the game's own logic in each frame once game_started is set, and the developer keys at all
 * times.
 */
using Hollowmere.Engine;

namespace Hollowmere;

// What happens in each frame besides what moves by itself.
public partial class MainGame
{
    protected override void OnUpdate()
    {
        if (game_started) InGameUpdate();
        if (GamePadController.cheat_combination_pressed) Window.ShowsFrameRate = !Window.ShowsFrameRate;
        CustomDebugInfoPanel.Check();
    }

    private static void UpdateLogics() => me.save.game_logics.Update();

    public void InGameUpdate()
    {
        // Runs during a pause as well; only the buffs below stand still.
        CustomUpdateManager.Try(UpdateLogics);
        if (!paused) CustomUpdateManager.Try(BuffsLogics.RecalculateBuffs);
        if (game_mode == GameMode.Building) build_mode_logics.Update();
    }
}

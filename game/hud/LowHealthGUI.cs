using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Lies round the whole picture: while the keeper has little health left, it closes in and beats like a heart.</summary>
public sealed class LowHealthGUI : Behaviour
{
    private const float BEGINS = 0.35f;
    private const float WEAKEST = 0.45f;
    private const float BEAT = 1.1f;
    private const float SWELLS = 0.25f;

    private Widget? _edge;

    protected override void OnUpdate()
    {
        if (!MainGame.game_started || MainGame.me.player.Alive() is null) return;
        var lacks = Math.Clamp(1 - MainGame.me.save.GetHPPercentage() / BEGINS, 0, 1);
        var beat = MathF.Exp(-4 * (float)(Time.Now / BEAT % 1));
        (_edge ??= Get<Widget>())!.Alpha = lacks == 0 ? 0 : (WEAKEST + (1 - WEAKEST) * lacks) * (1 - SWELLS + SWELLS * beat);
    }
}

/*
 * Starts the keeper's sermon and later sends its blessing flying to the buff display.
 * StartPrayAnimation must run first, because it stores the sermon and buff that
 * CreatePrayBuffFlyingObject uses when the pulpit calls it.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

// The keeper in the pulpit.
public sealed partial class PlayerComponent
{
    private const string START_BUFF = "start_buff";

    private CraftDefinition? _pray_craft;
    private BuffDefinition? _pray_buff;

    public void StartPrayAnimation(CraftDefinition pray_craft, bool success)
    {
        _pray_craft = pray_craft;
        _pray_buff = pray_craft.buff == "" ? null : GameBalance.me.GetDataOrNull<BuffDefinition>(pray_craft.buff);
        wgo.components.character.TryDropOverheadItem();
        wgo.components.character.StartPrayAnimation(success);
        // The sermon's own icon wins over its buff's; with neither, the pulpit's sign is cleared.
        var icon = pray_craft.icon != "" ? pray_craft.icon : _pray_buff?.GetIconName() ?? "";
        Log.Info($"StartPrayAnimation, icon = {icon}, pray_craft.id = {pray_craft.id}");
        if (WorldMap.GetChurchPulpit()?.buff_spr is { } sign) sign.Sprite = icon == "" ? null : EasySpritesCollection.GetSprite(icon);
        DoSpawnPrayBuff();
    }

    public static void DoSpawnPrayBuff() => WorldMap.GetChurchPulpit()?.animator.Alive()?.SetTrigger(START_BUFF);

    public void CreatePrayBuffFlyingObject(Vector2 position)
    {
        // A sermon without a buff sends nothing; past this point _pray_craft is set, as both are
        // stored together.
        if (_pray_buff is not { } buff) return;
        var duration = _pray_craft!.dur_parameter;
        // A zero duration is passed as null, not as a length of zero.
        var flying = FlyingObject.CreateBuffFlyingObject(buff, position, duration.EqualsTo(0) ? null : duration);
        flying?.StartSmoothFly(GUIElements.me.buffs.Node);
    }
}

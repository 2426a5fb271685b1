/*
 * Shows or hides a map node by asking the subclass, at each Check, whether its thing exists now;
 * no answer is kept between calls.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Something on the map that hasn't always been there.</summary>
public abstract class MapObject : Behaviour
{
    public Node _content = null!;

    protected abstract bool exists { get; }

    public void Check() => _content.SetActive(exists);
}

public sealed class MapObjectRefugeeCamp : MapObject
{
    protected override bool exists => MainGame.me.player.GetParam("camp_is_live") != 0;
}

public sealed class MapObjectTavern : MapObject
{
    [Names(Target.Zone)] private const string PLAYERS_TAVERN_CUSTOM_TAG = "players_tavern";

    /// <summary>
    /// Finding nothing is an ordinary answer here and just hides the sign.
    /// </summary>
    protected override bool exists => WorldMap.GetWorldGameObjectByCustomTag(PLAYERS_TAVERN_CUSTOM_TAG, ignore_not_found_error: true) != null;
}

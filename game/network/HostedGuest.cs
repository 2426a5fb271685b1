using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>The host's side: one guest at a time, as a world is announced to all of them at once.</summary>
public sealed class HostedGuest(GlobalNetworkObject gno, int port) : IDisposable
{
    /// <summary>Seconds for a caller to say what he wants: meanwhile nobody else can come in.</summary>
    private const float PATIENCE = 10;

    /// <summary>Where his figure may stand, in tiles from the keeper: the first that no wall is in the way of.</summary>
    private static readonly Vector2[] _beside = [new(1, 0), new(-1, 0), new(0, -1), new(0, 1)];

    private readonly WireListener _door = new(port);
    private Wire? _guest;
    private WorldGameObject? _figure;
    private double _came_at;

    public required Action on_connect { get; init; }

    public int door_port => _door.Port;

    public void Update()
    {
        if (_door.Accept() is { } caller) Receive(caller);
        if (_guest is null) return;
        for (var left = _guest.Unread; left > 0 && _guest.End is null && _guest.TryRead(out var message); left--) Receive(message);
        if (_figure is null && Time.Real - _came_at > PATIENCE) _guest.Dispose();
        if (_guest.End is { } reason) SayGoodbye(reason);
    }

    public void Dispose()
    {
        _guest?.Dispose();
        _door.Dispose();
    }

    /// <summary>Without a running game there is no world to visit.</summary>
    private void Receive(Wire caller)
    {
        if (_guest is not null || !MainGame.game_started)
        {
            Log.Info("A guest was refused");
            caller.Send(GlobalNetworkObject.Write(RemoteCall.Refuse));
            NQTimer.AddTimer(1, caller.Dispose);
            return;
        }
        (_guest, _came_at) = (caller, Time.Real);
        gno.send = caller.Send;
        on_connect();
    }

    private void Receive(byte[] message)
    {
        try
        {
            using var arguments = new BinaryReader(new MemoryStream(message));
            var call = (RemoteCall)arguments.ReadUInt32();
            if (call == RemoteCall.AddPlayer) OnServerAddPlayer(arguments.Read7BitEncodedInt());
            else gno.Receive(call, arguments);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or FormatException or ArgumentException)
        {
            Log.Warning($"The guest sent nonsense: {error.Message}");
            _guest!.Dispose();
        }
    }

    private void OnServerAddPlayer(int controller_id)
    {
        Log.Info($"OnServerAddPlayer (2) id = {controller_id}, host = 1, addr = localhost");
        if (_figure != null || !MainGame.game_started) return;
        _figure = PlayerComponent.SpawnPlayer(false, null).wgo;
        _figure.Node.Position = FindPlaceBeside(MainGame.me.player.pos);
        WorldMap.objs.Remove(_figure);                      // stories look for the keeper there
        gno.SendMapFromServerToClients(MainGame.me.save.QuickSave());
    }

    private static Vector2 FindPlaceBeside(Vector2 keeper)
    {
        var places = Array.ConvertAll(_beside, way => keeper + (way * SnorvConsts.GRID_SIZE));
        return places.FirstOrDefault(place => AStarTools.IsFreeBetween(keeper, place), places[0]);
    }

    private void SayGoodbye(string reason)
    {
        Log.Info($"The guest has gone: {reason}");
        gno.ForgetTransmissions();
        gno.send = null;
        _guest!.Dispose();
        _figure.Alive()?.Node.Destroy();
        (_guest, _figure) = (null, null);
    }
}

using System.Text;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Stands in both games and speaks for them: the host announces his world and sends it, the guest moves in.</summary>
public sealed class GlobalNetworkObject : NetworkTransmitter
{
    private const int MAP = 1;

    private bool _is_server;

    /// <summary>Carries the calls to the other side.</summary>
    public Action<byte[]>? send;

    /// <summary>The host's world has come, as text.</summary>
    public event Action<string>? on_map;

    /// <summary>How much of it has come, from 0 to 1.</summary>
    public event Action<float>? on_progress;

    protected override bool is_host => _is_server;

    public void Init(bool is_server)
    {
        Log.Info($"GlobalNetworkObject init, is_server = {is_server}");
        _is_server = is_server;
    }

    /// <summary>The host's own world goes on as it is.</summary>
    public void SendMapFromServerToClients(string map)
    {
        Call(RemoteCall.RpcPrepareToReceiveGameMap);
        SendBytesToClients(MAP, Encoding.UTF8.GetBytes(map));
    }

    public void CmdOnClientReceivedMap() => Call(RemoteCall.CmdOnClientReceivedMap);

    /// <summary>A call from the other side. Whatever is wrong with it raises an error, and the connection ends.</summary>
    public void Receive(RemoteCall call, BinaryReader arguments)
    {
        if (_is_server != call is RemoteCall.CmdOnClientReceivedMap)
        {
            Log.Error($"{call} was called on the wrong side");
            return;
        }
        switch (call)
        {
            case RemoteCall.RpcPrepareToReceiveBytes: RpcPrepareToReceiveBytes(arguments.Read7BitEncodedInt(), arguments.Read7BitEncodedInt()); break;
            case RemoteCall.RpcReceiveBytes: RpcReceiveBytes(arguments.Read7BitEncodedInt(), ReadFragment(arguments)); break;
            case RemoteCall.RpcPrepareToReceiveGameMap: RpcPrepareToReceiveGameMap(); break;
            case RemoteCall.CmdOnClientReceivedMap: Log.Info(nameof(CmdOnClientReceivedMap)); break;
            default: throw new InvalidDataException($"nobody knows the call {(uint)call}");
        }
    }

    /// <summary>The reader makes room for as many bytes as the other side names, so it may not name any number.</summary>
    private static byte[] ReadFragment(BinaryReader arguments)
    {
        var length = arguments.Read7BitEncodedInt();
        return length <= Wire.LongestMessage ? arguments.ReadBytes(length) : throw new InvalidDataException($"a fragment of {length} bytes");
    }

    protected override void Call(RemoteCall call, Action<BinaryWriter>? write = null) => send?.Invoke(Write(call, write));

    public static byte[] Write(RemoteCall call, Action<BinaryWriter>? write = null)
    {
        using var bytes = new MemoryStream();
        using var message = new BinaryWriter(bytes);
        message.Write((uint)call);
        write?.Invoke(message);
        return bytes.ToArray();
    }

    private void RpcPrepareToReceiveGameMap()
    {
        Log.Info($"RpcPrepareToReceiveGameMap, is_server = {_is_server}");
        StopListening();
        OnDataFragmentReceived += ClientOnMapProgress;
        OnDataCompletelyReceived += ClientOnMapReceived;
        SerializableGameMap.ClearSceneMap();
    }

    private void StopListening()
    {
        OnDataFragmentReceived -= ClientOnMapProgress;
        OnDataCompletelyReceived -= ClientOnMapReceived;
    }

    private void ClientOnMapProgress(int transmission_id, byte[] fragment)
    {
        Log.Info($"ClientOnMapProgress, data len = {fragment.Length}");
        on_progress?.Invoke(GetProgress(transmission_id));
    }

    private void ClientOnMapReceived(int transmission_id, byte[] map)
    {
        Log.Info("ClientOnMapReceived");
        StopListening();
        on_map?.Invoke(Encoding.UTF8.GetString(map));
    }
}

namespace Hollowmere;

/// <summary>What one game can ask of the other, by the number that stands before its arguments.</summary>
public enum RemoteCall : uint
{
    /// <summary>A guest asks for his figure in the host's world.</summary>
    AddPlayer = 1,

    /// <summary>The host has no place for him now.</summary>
    Refuse = 2,

    RpcPrepareToReceiveBytes = 1749299505,
    RpcReceiveBytes = 1006209153,
    RpcPrepareToReceiveGameMap = 1049007849,
    CmdOnClientReceivedMap = 4284806951,
}

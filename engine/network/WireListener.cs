using System.Net;
using System.Net.Sockets;

namespace Hollowmere.Engine;

/// <summary>Waits for other processes of this machine; nobody else can reach it.</summary>
public sealed class WireListener : IDisposable
{
    private readonly TcpListener listener;

    /// <param name="port">0: any that is free.</param>
    public WireListener(int port)
    {
        listener = new(IPAddress.Loopback, port);
        listener.Start();
    }

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    /// <summary>Somebody who has called since, if anybody.</summary>
    public Wire? Accept() => listener.Pending() ? new(listener.AcceptTcpClient()) : null;

    public void Dispose() => listener.Dispose();
}

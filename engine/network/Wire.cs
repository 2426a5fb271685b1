using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Hollowmere.Engine;

/// <summary>
/// Messages to and from another process of this machine. Threads of its own read and write them, so that no frame ever
/// waits, and whatever the other side sends, only so much of it is kept.
/// </summary>
public sealed class Wire : IDisposable
{
    /// <summary>In bytes; nobody has a reason to send more at once.</summary>
    public const int LongestMessage = 4096;

    private const int MostUnread = 256, Patience = 10_000;

    private readonly TcpClient client;
    private readonly BlockingCollection<byte[]> read = new(MostUnread), unsent = [];
    private readonly CancellationTokenSource end = new();

    /// <summary>Why it ended; nothing while it holds.</summary>
    public string? End { get; private set; }

    /// <summary>How many messages have come. Whoever reads until there are none may read forever.</summary>
    public int Unread => read.Count;

    internal Wire(TcpClient accepted) : this(accepted, null)
    {
    }

    /// <summary>Calls a process that listens. Whether it answers is known later.</summary>
    public Wire(int port) : this(new TcpClient(), port)
    {
    }

    private Wire(TcpClient client, int? port)
    {
        this.client = client;
        (client.NoDelay, client.SendTimeout) = (true, Patience);
        Run(() =>
        {
            if (port is { } other) client.Connect(IPAddress.Loopback, other);
            Run(Write);
            Read();
        });
    }

    public void Send(byte[] message) => unsent.TryAdd(message);

    /// <summary>The next message that has come, if any.</summary>
    public bool TryRead(out byte[] message) => read.TryTake(out message!);

    public void Dispose() => Close("it was closed");

    private void Read()
    {
        var stream = client.GetStream();
        byte[] head = new byte[sizeof(int)];
        while (!end.IsCancellationRequested)
        {
            stream.ReadExactly(head);
            int length = BitConverter.ToInt32(head);
            if (length is < 1 or > LongestMessage) throw new InvalidDataException($"a message of {length} bytes");
            byte[] message = new byte[length];
            stream.ReadExactly(message);
            read.Add(message, end.Token);
        }
    }

    private void Write()
    {
        var stream = client.GetStream();
        foreach (byte[] message in unsent.GetConsumingEnumerable(end.Token))
        {
            stream.Write(BitConverter.GetBytes(message.Length));
            stream.Write(message);
        }
    }

    private void Run(Action work) => new Thread(() => Try(work)) { IsBackground = true, Name = "wire" }.Start();

    private void Try(Action work)
    {
        try
        {
            work();
        }
        catch (Exception error) when (error is IOException or SocketException or InvalidDataException or OperationCanceledException or InvalidOperationException)
        {
            Close(error.Message);
        }
    }

    private void Close(string reason)
    {
        lock (end)
        {
            if (End is not null) return;
            End = reason;
        }
        end.Cancel();
        client.Dispose();
    }
}

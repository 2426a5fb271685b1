/*
 * Connects real sockets on this machine and checks that messages arrive whole, that nonsense
 * lengths end a connection and that both sides notice an end. The wires work in the background, so
 * the tests poll for results up to Limit instead of expecting them at once.
 */
using System.Net;
using System.Net.Sockets;

namespace Hollowmere.Engine.Tests;

public sealed class WireTests
{
    private static readonly TimeSpan Limit = TimeSpan.FromMinutes(1);

    [Fact]
    public void Messages_arrive_whole_and_in_order_and_both_sides_learn_of_the_end()
    {
        // Port 0 lets the system choose a free port, which listener.Port then tells.
        using var listener = new WireListener(0);
        using var caller = new Wire(listener.Port);
        using var called = Await(listener.Accept);
        // Message i is its own number followed by i * 10 zeros, so message 3 has 31 bytes. A lost,
        // split or swapped message shows in the number or the length.
        for (byte i = 1; i < 100; i++) caller.Send([i, .. new byte[i * 10]]);
        for (byte i = 1; i < 100; i++)
        {
            byte[] message = [];
            Assert.True(SpinWait.SpinUntil(() => called.TryRead(out message), Limit));
            Assert.Equal((i, 1 + (i * 10)), (message[0], message.Length));
        }
        called.Dispose();
        Assert.True(SpinWait.SpinUntil(() => caller.End is not null, Limit));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-5)]
    [InlineData(Wire.LongestMessage + 1)]
    [InlineData(int.MaxValue)]
    public void Whoever_announces_nonsense_is_cut_off(int length)
    {
        using var listener = new WireListener(0);
        using var stranger = new TcpClient();
        stranger.Connect(IPAddress.Loopback, listener.Port);
        using var called = Await(listener.Accept);
        // A message begins with its length in four bytes. The stranger sends nothing more, so the
        // length alone must cause the end.
        stranger.GetStream().Write(BitConverter.GetBytes(length));
        Assert.True(SpinWait.SpinUntil(() => called.End is not null, Limit));
    }

    [Fact]
    public void Nobody_answers_a_call_into_nowhere()
    {
        int free;
        // Taking a port and giving it back yields a number where nobody listens.
        using (var listener = new WireListener(0)) free = listener.Port;
        using var caller = new Wire(free);
        Assert.True(SpinWait.SpinUntil(() => caller.End is not null, Limit));
    }

    /// <summary>
    /// Accept gives null until a caller has arrived, so it is asked again and again. The caller of
    /// Await must dispose the wire.
    /// </summary>
    private static Wire Await(Func<Wire?> accept)
    {
        Wire? found = null;
        Assert.True(SpinWait.SpinUntil(() => (found = accept()) is not null, Limit));
        return found!;
    }
}

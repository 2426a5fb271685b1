/*
 * Checks how large data is cut up, sent and put together again between two GlobalNetworkObjects in
 * one process. Pass hands a finished message straight to the receiver, so no connection is
 * involved. Announce and Fragment build the guest's messages by hand, which lets the tests choose
 * order, numbers and sizes. What the guest reports is collected in fragments and received.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The host's and the guest's end of the line, without a line between them.</summary>
public sealed class TwoGamesTests : IDisposable
{
    private readonly GlobalNetworkObject host, guest;
    private readonly List<int> fragments = [];
    private byte[]? received;

    public TwoGamesTests()
    {
        FreshGame.Begin();
        (host, guest) = (Make(true), Make(false));
        host.send = message => Pass(message, guest);
        guest.OnDataFragmentReceived += (_, fragment) => fragments.Add(fragment.Length);
        guest.OnDataCompletelyReceived += (_, data) => received = data;
    }

    public void Dispose() => FrameLoop.Reset();

    /// <summary>
    /// 2049 bytes need two full fragments of 1024 and one of a single byte, while 1024 bytes fit
    /// exactly into one and no empty fragment may follow.
    /// </summary>
    [Theory]
    [InlineData(2049, new[] { 1024, 1024, 1 })]
    [InlineData(1024, new[] { 1024 })]
    public void Bytes_go_out_in_fragments_one_a_frame_and_arrive_whole(int length, int[] expected)
    {
        var (data, sent) = (new byte[length], 0);
        new Random(1).NextBytes(data);
        host.OnDataComepletelySent += (_, _) => sent++;
        host.SendBytesToClients(7, data);
        Headless.Frames(1);
        // After one frame at most one fragment may have arrived. The eight further frames leave
        // time for the rest.
        Assert.True(fragments.Count <= 1);
        Headless.Frames(8);
        Assert.Equal(expected, fragments);
        Assert.Equal(data, received);
        Assert.Equal(1, sent);
    }

    [Fact]
    public void A_second_announcement_changes_nothing_and_a_broken_transmission_can_be_repeated()
    {
        Announce(7, 10);
        Pass(Fragment(7, 4), guest);
        // The same number is announced again after 4 of 10 bytes. If this started the transmission
        // anew, the 6 bytes that follow would not complete it.
        Announce(7, 10);
        Pass(Fragment(7, 6), guest);
        Assert.Equal(10, received!.Length);

        Announce(7, 10);
        // Without forgetting, the announcement of 3 bytes would be ignored like the repeated one
        // above, and 10 would still be awaited.
        guest.ForgetTransmissions();
        Announce(7, 3);
        Pass(Fragment(7, 3), guest);
        Assert.Equal(3, received.Length);
    }

    [Fact]
    public void Two_transmissions_can_come_at_once()
    {
        Announce(7, 5);
        Announce(8, 2);
        // Fragments of two transmissions are mixed: number 8 is complete with its 2 bytes while
        // number 7 still lacks its last one.
        Pass(Fragment(7, 4), guest);
        Pass(Fragment(8, 2), guest);
        Assert.Equal(2, received!.Length);
        Pass(Fragment(7, 1), guest);
        Assert.Equal(5, received.Length);
    }

    [Fact]
    public void Sizes_from_outside_are_not_believed()
    {
        foreach (var size in (int[])[0, -1, int.MaxValue]) Assert.Throws<InvalidDataException>(() => Announce(7, size));
        Announce(7, 5);
        // One byte more than was announced must be refused.
        Assert.Throws<InvalidDataException>(() => Pass(Fragment(7, 6), guest));
        Assert.Throws<InvalidDataException>(() => Announce(8, 64 << 20));           // as much is allowed, but not beside the other
        // This fragment claims a huge length and ends there, so the length has to be checked
        // before anything is made or read by it.
        Assert.Throws<InvalidDataException>(() => Pass(GlobalNetworkObject.Write(RemoteCall.RpcReceiveBytes, static message =>
        {
            message.Write7BitEncodedInt(7);
            message.Write7BitEncodedInt(int.MaxValue);
        }), guest));
    }

    [Fact]
    public void Ten_thousand_random_messages_do_no_harm()
    {
        // The fixed seed gives the same messages in each run, so a failure can be repeated.
        var random = new Random(2);
        var calls = Enum.GetValues<RemoteCall>();
        for (var i = 0; i < 10_000; i++)
        {
            var rubbish = new byte[random.Next(40)];
            random.NextBytes(rubbish);
            var call = calls[random.Next(calls.Length)];
            if (call == RemoteCall.RpcPrepareToReceiveGameMap) continue;           // this one may well empty the world
            // These kinds of exception count as a proper refusal; another kind escapes and fails
            // the test.
            try { Pass(GlobalNetworkObject.Write(call, message => message.Write(rubbish)), random.Next(2) == 0 ? host : guest); }
            catch (Exception error) when (error is IOException or InvalidDataException or FormatException or ArgumentException) { }
        }
        // The shift binds before the comparison, so the limit is 1 GiB, measured after a forced
        // collection.
        Assert.True(GC.GetTotalMemory(true) < 1 << 30);
    }

    private static GlobalNetworkObject Make(bool is_server)
    {
        var made = Node.Create("gno").Add<GlobalNetworkObject>();
        made.Init(is_server);
        return made;
    }

    private void Announce(int id, int size) => Pass(GlobalNetworkObject.Write(RemoteCall.RpcPrepareToReceiveBytes, message =>
    {
        message.Write7BitEncodedInt(id);
        message.Write7BitEncodedInt(size);
    }), guest);

    private static byte[] Fragment(int id, int length) => GlobalNetworkObject.Write(RemoteCall.RpcReceiveBytes, message =>
    {
        message.Write7BitEncodedInt(id);
        message.Write7BitEncodedInt(length);
        message.Write(new byte[length]);
    });

    /// <summary>
    /// The first four bytes name the call, and the reader is handed on standing at its arguments.
    /// </summary>
    private static void Pass(byte[] message, GlobalNetworkObject to)
    {
        using var arguments = new BinaryReader(new MemoryStream(message));
        to.Receive((RemoteCall)arguments.ReadUInt32(), arguments);
    }
}

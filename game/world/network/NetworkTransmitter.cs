/*
 * Cuts a byte array into fragments on the host and joins them again on the guest. Send announces
 * the id and the size, then passes one fragment per frame through Call, which the subclass carries
 * to the other side. There RpcPrepareToReceiveBytes reserves a buffer and RpcReceiveBytes fills it
 * in order of arrival, until it is full and OnDataCompletelyReceived is raised. Fragments carry no
 * position, so they must arrive complete and in the order sent.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Sends a lot of bytes from the host to his guest, a fragment a frame, and puts them together there.</summary>
public abstract class NetworkTransmitter : CustomNetworkComponent
{
    /// <summary>Sizes come from outside. This is for all transmissions together.</summary>
    private const int MOST_BYTES = 64 << 20, MOST_AT_ONCE = 16;

    protected static readonly string LOG_PREFIX = $"[{nameof(NetworkTransmitter)}]: ";
    /// <summary>
    /// Payload bytes in one fragment. An array of 2500 bytes goes out as 1024, 1024 and 452.
    /// </summary>
    private static readonly int _default_buffer_size = 1024;

    /// <summary>
    /// Ids whose fragments are going out now; Send enters an id after its announcement and removes
    /// it at the end.
    /// </summary>
    public readonly List<int> serverTransmissionIds = [];
    private readonly Dictionary<int, TransmissionData> _client_transmission_data = [];

    public event Action<int, byte[]>? OnDataComepletelySent, OnDataFragmentSent, OnDataFragmentReceived, OnDataCompletelyReceived;

    /// <summary>Whether this game gives the world; only it may send, and only others receive.</summary>
    protected abstract bool is_host { get; }

    protected abstract void Call(RemoteCall call, Action<BinaryWriter>? write = null);

    public void SendBytesToClients(int transmission_id, byte[] data)
    {
        // The array is read over many frames without being copied first, so the caller must not
        // change it until OnDataComepletelySent. It must not be empty either, because the receiver
        // refuses a size below 1.
        if (is_host) StartRoutine(Send(transmission_id, data));
        else Log.Warning($"{nameof(SendBytesToClients)} was called by a guest");
    }

    /// <summary>Whoever comes next begins anew, also with a number that was never finished.</summary>
    public void ForgetTransmissions()
    {
        // The routines stop first, so none goes on sending. A stopped routine never reaches its
        // own removal of the id, which is why the list is cleared here.
        StopRoutines();
        serverTransmissionIds.Clear();
        _client_transmission_data.Clear();
    }

    /// <summary>How much of a transmission has come, from 0 to 1.</summary>
    protected float GetProgress(int transmission_id) =>
        _client_transmission_data.TryGetValue(transmission_id, out var coming) ? coming.cur_data_index / (float)coming.data.Length : 1;

    protected void RpcPrepareToReceiveBytes(int transmission_id, int expected_size)
    {
        // A second announcement of a running id is ignored, and what has arrived so far is kept.
        if (_client_transmission_data.ContainsKey(transmission_id)) return;
        // Buffers count with their full announced size, however little has come. With one of 60
        // MiB pending, at most 4 MiB more can be announced. The check stands before the
        // allocation, so a refused size takes no memory.
        var room = MOST_BYTES - _client_transmission_data.Values.Sum(static coming => coming.data.Length);
        if (expected_size < 1 || expected_size > room || _client_transmission_data.Count == MOST_AT_ONCE) throw new InvalidDataException($"{expected_size} bytes were announced");
        _client_transmission_data.Add(transmission_id, new(new byte[expected_size]));
    }

    protected void RpcReceiveBytes(int transmission_id, byte[] fragment)
    {
        // Fragments without an announcement, or after completion, are dropped silently.
        if (!_client_transmission_data.TryGetValue(transmission_id, out var coming)) return;
        if (fragment.Length > coming.data.Length - coming.cur_data_index) throw new InvalidDataException("more bytes came than were announced");
        fragment.CopyTo(coming.data, coming.cur_data_index);
        // The index moves before the event, so a listener that asks GetProgress finds this
        // fragment included, and gets 1 at the last one.
        coming.cur_data_index += fragment.Length;
        OnDataFragmentReceived?.Invoke(transmission_id, fragment);
        if (!coming.is_complete) return;
        Log.Info($"{LOG_PREFIX}Completely Received Data at transmission_id={transmission_id}");
        // Removed before the event, so that a listener can already accept a new transmission under
        // the same id.
        _client_transmission_data.Remove(transmission_id);
        OnDataCompletelyReceived?.Invoke(transmission_id, coming.data);
    }

    private IEnumerator<Wait> Send(int transmission_id, byte[] data)
    {
        Log.Info($"{LOG_PREFIX}SendBytesToClients transmission_id={transmission_id} | datasize={data.Length}");
        Call(RemoteCall.RpcPrepareToReceiveBytes, message =>
        {
            message.Write7BitEncodedInt(transmission_id);
            message.Write7BitEncodedInt(data.Length);
        });
        // The announcement has a frame to itself; fragments follow from the next one.
        yield return Wait.NextFrame;
        serverTransmissionIds.Add(transmission_id);
        for (var going = new TransmissionData(data); !going.is_complete;)
        {
            // The last fragment is only as long as what remains. ToArray makes a separate copy for
            // the message and for the listeners.
            var fragment = data.AsSpan(going.cur_data_index, Math.Min(_default_buffer_size, data.Length - going.cur_data_index)).ToArray();
            Call(RemoteCall.RpcReceiveBytes, message =>
            {
                message.Write7BitEncodedInt(transmission_id);
                message.Write7BitEncodedInt(fragment.Length);
                message.Write(fragment);
            });
            going.cur_data_index += fragment.Length;
            yield return Wait.NextFrame;
            // Raised a frame after the fragment was handed to Call.
            OnDataFragmentSent?.Invoke(transmission_id, fragment);
        }
        serverTransmissionIds.Remove(transmission_id);
        OnDataComepletelySent?.Invoke(transmission_id, data);
    }
}

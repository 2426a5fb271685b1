namespace Hollowmere;

/// <summary>Bytes on their way, and how many of them have been passed on.</summary>
public sealed class TransmissionData(byte[] data)
{
    public int cur_data_index;
    public readonly byte[] data = data;

    public bool is_complete => cur_data_index >= data.Length;
}

namespace Hollowmere;

public partial struct SerializableWGO
{
    /// <summary>A station that sends porters, and what they must not carry.</summary>
    public struct SerializeblePorterStation
    {
        public PorterStation.PorterState state;
        public List<string>? items_black_list;
    }
}

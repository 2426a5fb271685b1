namespace Hollowmere;

public partial class WorldGameObject
{
    /// <summary>Events that wait for their time, each delay beside its event.</summary>
    public class SerializableEvents : ISmartCustomSerialize
    {
        public List<float> event_delays = [];
        public List<string> event_ids = [];

        void ISmartCustomSerialize.OnSmartPostDeserialize() => SaveReader.CheckPair(event_delays, event_ids, "an object's events");
    }
}

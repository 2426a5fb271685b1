using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: the short voices of those who speak.</summary>
public partial class SmartSpeechEngine : Behaviour
{
    public enum VoiceID
    {
        None = 0,
        Skull = 1,
    }

    public static SmartSpeechEngine? me => Scenes.Find<SmartSpeechEngine>();

    public void PlayVoiceSound(VoiceID voice_id, float volume = 1)
    {
    }
}

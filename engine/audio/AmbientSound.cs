namespace Hollowmere.Engine;

/// <summary>A fire, a stream: sounds from its place as long as it is switched on.</summary>
public class AmbientSound : Behaviour
{
    private const float FadeSeconds = 0.6f;

    /// <summary>A group, best one that loops.</summary>
    public string Sound = "";
    public float Volume = 1;

    /// <summary>Heard at full volume wherever the listener is.</summary>
    public bool Everywhere;

    private Playing playing;

    protected internal override void OnEnable()
    {
        playing = Audio.Play(Sound, volume: 0, place: Everywhere ? null : Node.Position);
        playing.FadeTo(Volume, FadeSeconds);
    }

    protected internal override void OnMoved()
    {
        if (!Everywhere) playing.Place = Node.Position;
    }

    protected internal override void OnDisable() => playing.Stop(FadeSeconds);
}

using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>What a creature sounds like. All share one animation, whose events call these methods.</summary>
public sealed class CreatureVoice : Behaviour
{
    [Names(Target.Sound)] public string ready = "";
    [Names(Target.Sound)] public string bite = "slime";
    [Names(Target.Sound)] public string die = "slime";

    public void SoundReady() => Say(ready);
    public void SoundBite() => Say(bite);
    public void SoundDie() => Say(die);

    private void Say(string sound)
    {
        if (sound != "") Audio.Play(sound, place: Node.Position);
    }
}

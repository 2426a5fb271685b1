namespace Hollowmere;

/// <summary>Nobody's last words are heard in the next game.</summary>
public sealed class TalkPart : GamePart
{
    public override void Forget() => SpeechBubbleGUI.DestroyAll();
}

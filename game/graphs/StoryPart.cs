namespace Hollowmere;

/// <summary>No story looks into the next game.</summary>
public sealed class StoryPart : GamePart
{
    public override void Stop() => CameraTools.RemoveFilters();

    public override void Forget()
    {
        CameraTools.RemoveFilters();
        Conversation.End();
        Conversation.ForgetHurry();
        Borrowed.ForgetAll();
    }
}

using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Lets an animation play sounds and switch things on and off: its events call these methods by name.</summary>
public sealed class AnimEvents : Behaviour
{
    public List<Node> game_objects = [];

    public void PlayMusic(string sound) => Audio.Playlist("music").Play(sound);

    /// <summary>One or several, with commas between.</summary>
    public void PlaySound(string sound)
    {
        if (!sound.Contains(',')) Audio.Play(sound, place: Node.Position);
        else foreach (var name in sound.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)) Audio.Play(name, place: Node.Position);
    }

    public void EnableGameObject(int i) => Switch(i, true);

    public void DisableGameObject(int i) => Switch(i, false);

    private void Switch(int i, bool on)
    {
        if (i >= 0 && i < game_objects.Count) game_objects[i].TrySetActive(on);
    }
}

using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Stands once in each of the two main scenes and says which it is.</summary>
public sealed class SceneDescription : Behaviour
{
    public enum SceneType
    {
        WorldMap = 0,
        MainScene = 1,
    }

    public SceneType scene_type;
    public MainGame? main_camera;
    public InterfaceRoot? ui_root;
    public SmartAudioEngine? smart_audio_engine;
}

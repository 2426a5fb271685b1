using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A switch for letting viewers of a live stream take part. No streaming service is available, so it stays off.</summary>
public sealed class LiveStreamingGUI : BaseMenuGUI
{
    public MenuItemGUI? btn_mixer;

    private bool _mixer;

    public override void Open()
    {
        base.Open();
        Redraw();
    }

    public void Redraw() => btn_mixer.Alive()?.additional_go.Alive()?.SetActive(_mixer);

    public void OnPressedMixer()
    {
        if (!MixerLightIntegration.IsAvailable()) return;
        _mixer = !_mixer;
        MixerLightIntegration.ApplyEnableMode(_mixer);
        Redraw();
    }

    public void OnBackBtnClicked() => OnClosePressed();

    public override void OnClosePressed()
    {
        base.OnClosePressed();
        GUIElements.me.main_menu.Open(switch_music: false);
    }
}

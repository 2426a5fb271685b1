using Hollowmere.Engine;

namespace Hollowmere;

public partial class MainGame
{
    private const string ENTER_SOUND = "dungeon_enter";
    private const string EXIT_SOUND = "door";
    private const string AMBIENT = "ambient";
    private const float LEVEL_SWAP_DELAY = 0.01f;

    private string _dungeon_music = "";

    public DungeonPreset? TeleportToDungeonLevel(int level) => TeleportToDungeonLevelCustom(level, is_without_sound: false);

    /// <summary>Brings the player into a level of the dungeon, from outside or from another level.</summary>
    public DungeonPreset? TeleportToDungeonLevelCustom(int level, bool is_without_sound)
    {
        if (player.is_dead) return null;               // on the way home already
        if (Resources.Load<DungeonPreset>($"Dungeon/DungeonPresets/{level}") is not { } preset)
        {
            Log.Error($"Dungeon preset, level = {level} not found.");
            player.Say("No more levels in alpha.");
            return null;
        }
        Stats.DesignEvent($"Dungeon:{preset.dungeon_level}:Load");
        if (dungeon_root!.dungeon_is_loaded_now)
        {
            NQTimer.AddTimer(LEVEL_SWAP_DELAY, () =>
            {
                if (!player.is_dead) EnterLevel(preset);           // whoever died meanwhile is on the way home
            });
            return preset;
        }
        if (!EnterLevel(preset)) return null;
        if (!is_without_sound) Sounds.PlaySound(ENTER_SOUND);
        return preset;
    }

    public void OnExitDungeon()
    {
        Sounds.PlaySound(EXIT_SOUND);
        StopDungeonSounds();
        EnvironmentEngine.me?.SetEngineGlobalState(EnvironmentEngine.State.Inside);
        Log.Info("ApplyCurrentEnvironmentPreset, id = mortuary");
        EnvironmentEngine.me?.ApplyEnvironmentPreset(EnvironmentPreset.Load("mortuary"));
    }

    /// <summary>Whoever leaves the game on a floor doesn't find it in the next one.</summary>
    public void ForgetLevel()
    {
        if (dungeon_root.Alive() is not { dungeon_is_loaded_now: true } below) return;
        below.DestroyTiles();
        StopDungeonSounds();
    }

    private void LeaveLevel()
    {
        if (dungeon_root!.TrySaveDungeon()) Log.Info("Successfully saved dungeon.");
        dungeon_root.DestroyTiles();
    }

    /// <summary>A level that can't be built leaves the player where they are.</summary>
    private bool EnterLevel(DungeonPreset preset)
    {
        if (!dungeon_root!.DrawTexture(preset))
        {
            player.Say("dungeon_way_blocked");
            return false;
        }
        EnvironmentEngine.me?.SetEngineGlobalState(EnvironmentEngine.State.Inside);
        if (preset.environment_preset is { } environment) EnvironmentEngine.me?.ApplyEnvironmentPreset(environment);
        player.Node.Position = dungeon_root.enter_to_dunge.Position;
        CameraTools.MoveToPos(player.Node.Position);
        PlayerComponent.EnterFloor(dungeon_root.GetTitle()!);
        PlayDungeonSounds(dungeon_root.tileset!);
        save.quests.CheckKeyQuests("dungeon_enter");
        return true;
    }

    /// <summary>Each kind of floor has its own; on the way to one of the same kind the music plays on.</summary>
    private void PlayDungeonSounds(Tileset kind)
    {
        SmartAudioEngine.StartPlaylistClip(AMBIENT, kind.ambient);
        if (_dungeon_music != "" && _dungeon_music != kind.music) SmartAudioEngine.me?.StopOvrMusic(_dungeon_music, force_immediate: true);
        _dungeon_music = kind.music;
        SmartAudioEngine.me?.PlayOvrMusic(_dungeon_music);
    }

    private void StopDungeonSounds()
    {
        SmartAudioEngine.StopPlaylist(AMBIENT);
        if (_dungeon_music != "") SmartAudioEngine.me?.StopOvrMusic(_dungeon_music, force_immediate: true);
        _dungeon_music = "";
    }
}

/*
 * Checks which music, loops, footsteps and calls are playing as the keeper is put in different
 * places and conversations begin and end. The tests drive the running game directly: they set his
 * position, call the audio engine's conversation hooks or change quest state. They then let game
 * time pass and compare what is audible. Music reduces the two playlists to one word, and GoTo and
 * StepAt do the moving. Order matters within a test, because music left over from one step is what
 * the next step examines.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>The music and the sounds of places and people come with them, and go with them.</summary>
public sealed class WhatIsHeardTests : KeeperFixture
{
    private const float LINGERS = 21;

    private static SmartAudioEngine audio => SmartAudioEngine.me!;

    /// <summary>
    /// The ordinary playlist is asked first, so while it has any volume left the answer is "usual",
    /// even if an override is already sounding. An override's name therefore appears only once the
    /// ordinary music is fully silent.
    /// </summary>
    private static string Music =>
        Audio.Playlist("music").CurrentVolume > 0 ? "usual" : Audio.Playlist("ovr_music") is { CurrentVolume: > 0 } over ? over.Current! : "none";

    private static ObjectDefinition Person(string id) => GameBalance.me.GetData<ObjectDefinition>(id)!;

    /// <summary>
    /// Sets him down in the zone without walking. The seconds afterwards give the game time to
    /// notice the zone and finish its fades, so a test that expects an exact volume passes a longer
    /// time.
    /// </summary>
    private static void GoTo(string zone, float seconds = 1)
    {
        Keeper.Node.Position = WorldZone.GetZoneByID(zone)!.Node.Position;
        CameraTools.MoveToPos(Keeper.Node.Position);
        Headless.Seconds(seconds);
    }

    [Fact]
    public void Steps_sound_like_what_is_underfoot()
    {
        Assert.Equal("step_wood", StepAt(30, -6));              // the old pier
        Assert.Equal("step_grass", StepAt(212, -4));            // before the inn down the road
        Assert.Equal("step_stone", StepAt(-4, 33));             // the quarry
        Assert.Equal("step_rug", StepAt(29.5f, -66.6f));        // at home
        MainGame.me.TeleportToDungeonLevel(5);
        Assert.Equal("step_dirt", Step());
    }

    private static string StepAt(float x, float y)
    {
        Keeper.Node.Position = new Vector2(x, y) * SnorvConsts.GRID_SIZE;
        return Step();
    }

    /// <summary>
    /// Walks right and then left for equal times, so that on open ground he ends about where he
    /// began, and reads the sound that his steps last chose.
    /// </summary>
    private static string Step()
    {
        Hold(Key.D, 0.3f);
        Hold(Key.A, 0.3f);
        return Keeper.Get<Footsteps>()!.step_sound;
    }

    [Theory]
    [InlineData("home", "clock_loop")]
    [InlineData("morgue", "drip_loop")]
    public void A_quiet_room_has_only_its_own_sound_and_keeps_it_behind_the_door(string room, string loop)
    {
        GoTo(room, 5);
        // Both values are compared together: the loop must have reached full volume while neither
        // playlist is heard.
        Assert.Equal(("none", 1), (Music, Audio.VolumeOf(loop)));
        GoTo("garden", 3);
        Assert.Equal(("usual", 0), (Music, Audio.VolumeOf(loop)));
    }

    [Fact]
    public void Music_that_lingers_after_a_talk_does_not_come_back_behind_another()
    {
        audio.OnStartNPCInteraction(Person("npc_smith"));
        // No time is run between this end and the next check, so the smith's tune must outlast the
        // talk itself.
        audio.OnEndNPCInteraction(null);
        Assert.Equal("smithy", Music);
        GoTo("church");
        Assert.Equal("church", Music);
        GoTo("garden");
        Assert.Equal("usual", Music);

        audio.OnStartNPCInteraction(Person("npc_smith"));
        // The second talk starts without the first having been ended. After 21 seconds the usual
        // music must be back, not the smith's tune.
        audio.OnStartNPCInteraction(Person("npc_priest"));
        Headless.Seconds(LINGERS);
        Assert.Equal("usual", Music);
    }

    [Fact]
    public void The_inn_keeps_its_tune_after_a_talk_with_its_host()
    {
        GoTo("drowned_bell");
        audio.OnStartNPCInteraction(Person("npc_innkeeper"));
        audio.OnEndNPCInteraction(null);
        Headless.Seconds(LINGERS);
        Assert.Equal("tavern", Music);
    }

    [Fact]
    public void The_tent_has_its_tune_once_the_first_household_is_named()
    {
        FlowScriptEngine.SetEnabled(true);
        var tent = WorldZone.GetRegisteredZoneForSetup("alarich_tent_inside")!;
        Assert.Equal("", tent.ovr_music);
        // The parameter is set before the quests are checked, so that the check already sees it.
        // The tune is then waited for, up to five seconds.
        Keeper.SetParam("named_osier", 1);
        MainGame.me.save.quests.CheckKeyQuests("wake_up");
        Assert.True(Headless.Until(() => tent.ovr_music == "master_alarich_music", 5));
    }

    [Fact]
    public void A_crow_that_is_driven_away_complains()
    {
        var crow = Scenes.FindAll<SmartCondition_PlayerNear>(inactiveToo: true).First(static near => near.Node.Parent!.Name == "crow");
        Keeper.Node.Position = crow.Node.Position;
        CameraTools.MoveToPos(Keeper.Node.Position);
        // Asks repeatedly instead of looking once after a fixed wait, which could miss a short
        // cry.
        Assert.True(Headless.Until(static () => Audio.IsPlaying("crow"), 5));
    }
}

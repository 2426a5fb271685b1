/*
 * Runs the clock, sleep, weather, music and light of a game in simulated time and checks how they
 * act on each other. Tests set an hour or a state, let frames or seconds pass, and then read the
 * result, since most changes are made by the running game and not by the call itself. Where the
 * hour matters the clock is switched on first, and several weather tests switch it off. TimeK is
 * the part of the day that has gone by, from 0 to 1, while game_time counts in days.
 */
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Hours, sleep and weather of a running game.</summary>
public sealed class DaysAndNightsTests : KeeperFixture
{
    private static GameSave save => MainGame.me.save;
    private static EnvironmentEngine sky => EnvironmentEngine.me!;

    /// <summary>
    /// The strength in force at this moment, which is 0 inside even while it rains outside.
    /// </summary>
    private static float Amount(SmartWeatherState.WeatherType type) => sky.FindStateByType(type)!.value;

    [Fact]
    public void A_day_ends_once_and_the_clock_stands_while_somebody_holds_it()
    {
        sky.EnableTime(true);
        var day = save.day;
        TimeOfDay.SetTimeK(0.9995f);
        // Setting the hour doesn't end a day. It takes the running clock to carry 0.9995 over
        // midnight, and that must count one day and no more.
        Assert.Equal(day, save.day);
        Headless.Seconds(1);
        Assert.Equal(day + 1, save.day);
        Assert.InRange(TimeOfDay.GetTimeK(), 0, 0.01f);
        // The weather plan has moved on as well: nothing that began before the new day is left in
        // it.
        Assert.All(sky.data!.nature_weather_line, entry => Assert.True(entry.t_start >= day + 1));

        var time = TimeOfDay.time_of_day;
        // Taking control from the player stops the clock altogether, so the two times can be
        // compared for equality.
        MainGame.me.player_char!.control_enabled = false;
        Headless.Seconds(1);
        Assert.Equal(time, TimeOfDay.time_of_day);
        MainGame.me.player_char.control_enabled = true;
        TimeOfDay.SetTimeK(0.1f);                   // back over midnight
        Headless.Seconds(0.2f);
        Assert.Equal(day + 1, save.day);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Sleep_is_fast_restores_and_what_waking_sets_off_is_in_the_save()
    {
        sky.EnableTime(true);
        TimeOfDay.SetTimeK(0.5f);
        (Keeper.energy, Keeper.hp) = (40, 60);
        var (woke, saved, time) = (false, false, MainGame.game_time);
        GUIElements.me.sleep_gui.Open(null, () => woke = true, null, () => saved = true);
        Headless.Seconds(2);
        Assert.Equal(10, Time.Scale);
        Assert.Contains(GUIElements.me.effect_bubbles.Node.GetAllBelow<EffectBubbleGUI>(), static gain => gain.label.FinalAlpha > 0);
        // The panel with the greater depth is drawn on top, so the gains must lie above the sleep
        // window.
        Assert.True(GUIElements.me.effect_bubbles.Get<Panel>()!.Depth > GUIElements.me.sleep_gui._panel.Depth, "the dark would hide it");
        Assert.True(Headless.Until(() => woke, 20));
        Assert.True(saved);
        Assert.Equal(1, Time.Scale);
        Assert.Equal((save.max_energy, save.max_hp), ((int)Keeper.energy, (int)Keeper.hp));
        // The difference in days is turned into seconds. 60 points in 80 to 100 seconds means
        // between 0.6 and 0.75 points a second.
        Assert.InRange((MainGame.game_time - time) * TimeOfDay.SECONDS_IN_DAY, 80, 100);     // 60 points of strength

        Keeper.energy = 50;
        Directory.Delete(UserData.Folder, true);
        // A file now bears the name of the folder, so nothing can be written into it. He must wake
        // all the same, but the callback for a finished save stays silent and a dialog speaks up.
        // The file is deleted at the end, or later saves would fail too.
        File.WriteAllText(UserData.Folder, "no folder any more");
        (woke, saved) = (false, false);
        GUIElements.me.sleep_gui.Open(null, () => woke = true, null, () => saved = true);
        Headless.Seconds(2);
        GUIElements.me.sleep_gui.WakeUp();
        Assert.True(Headless.Until(() => woke, 5));
        Assert.False(saved);
        Assert.True(GUIElements.me.dialog.is_shown);
        File.Delete(UserData.Folder);
    }

    [Fact]
    public void A_key_pressed_at_the_question_whether_to_quit_wakes_nobody()
    {
        // With so little strength he sleeps on for long, so that nothing but the key can be what
        // wakes him.
        Keeper.energy = 5;
        GUIElements.me.sleep_gui.Open(null, null, null, null);
        Assert.True(Headless.Until(static () => GUIElements.me.sleep_gui.is_resting, 5));
        GUIElements.me.dialog.OpenYesNo("exit_menu_confirm", null);
        Headless.Seconds(0.5f);
        Tap(Key.E);
        Assert.True(GUIElements.me.sleep_gui.is_resting);
        GUIElements.me.dialog.Hide();
        Headless.Seconds(0.5f);
        // The same key, now without a dialog in front, does wake him. Without this half, a key
        // that never worked would pass as well.
        Tap(Key.E);
        Assert.False(GUIElements.me.sleep_gui.is_resting);
    }

    [Fact]
    public void It_grows_dark_behind_the_window_while_he_sleeps()
    {
        sky.EnableTime(true);
        TimeOfDay.SetTimeK(0.73f);
        Keeper.energy = 10;
        var window = GUIElements.me.sleep_gui;
        window.Open(null, null, null, null);
        Headless.Frames(2);
        // He lies down at 0.73, still by day. The picture has to change while the window stays
        // open, not just when it is opened.
        Assert.Equal("bedtime_corner_day", window.corner!.Sprite!.Name);
        Assert.True(Headless.Until(static () => TimeOfDay.is_night, 10));
        Headless.Frames(2);
        Assert.Equal("bedtime_corner", window.corner.Sprite!.Name);
        window.WakeUp();
    }

    [Theory]
    [InlineData(10)]
    [InlineData(100)]
    public void Whoever_lies_down_before_an_errand_has_its_hour_gets_up_for_it_once(float energy)
    {
        sky.EnableTime(true);
        TimeOfDay.SetTimeK(0.66f);
        Keeper.energy = energy;
        save.quests.StartQuest(GameBalance.me.GetData<QuestDefinition>("q_gate_meeting")!);
        // LieDown is called once and opens the window; what Until asks again and again is the
        // function it returns.
        Assert.True(Headless.Until(LieDown(), 30));
        Assert.InRange(TimeOfDay.GetTimeK(), 0.7f, 0.74f);
        Assert.True(Headless.Until(static () => SpeechBubbleGUI.all.ContainsKey(Keeper.unique_id), 3));
        LieDown();
        Headless.Seconds(6);
        // The second rest has to run past the hour that ended the first one, 0.7 to 0.74, so the
        // same errand must not wake him again.
        Assert.True(TimeOfDay.GetTimeK() > 0.78f);

        Func<bool> LieDown()
        {
            // Made anew for each call, so the second rest doesn't begin with the flag that the
            // first one set.
            var is_up = false;
            // With 10 he is tired and sleeps, with 100 he has nothing to regain and waits instead.
            // Both windows have to get him up for the errand.
            if (energy < save.max_energy) GUIElements.me.sleep_gui.Open(null, () => is_up = true, null, null);
            else GUIElements.me.waiting_gui.Open(null, () => is_up = true);
            return () => is_up;
        }
    }

    [Fact]
    public void Who_is_not_tired_lies_awake_until_he_gets_up()
    {
        sky.EnableTime(true);
        TimeOfDay.SetTimeK(0.9f);
        Keeper.energy = save.max_energy;
        var (sleepless, begun, ended, day) = (false, false, false, save.day);
        GUIElements.me.sleep_gui.Open(null, null, () => sleepless = true, null);
        // Checked without letting a frame pass: at full strength Open refuses at once, through its
        // third callback.
        Assert.True(sleepless);
        Keeper.hp = 90;
        GUIElements.me.waiting_gui.Open(() => begun = true, () => ended = true);
        Headless.Seconds(12);
        // Waiting has no end of its own: it runs on at tenfold speed past midnight, from 0.9 into
        // the next day, even after his health is full.
        Assert.Equal((true, false, 10, day + 1), (begun, ended, Time.Scale, save.day));
        Assert.Equal(save.max_hp, Keeper.hp);
        GUIElements.me.waiting_gui.OnPressedBack();
        // The speed is back to normal at once, but the callback for the end may come up to five
        // seconds later.
        Assert.Equal(1, Time.Scale);
        Assert.True(Headless.Until(() => ended, 5));
    }

    /// <summary>Who sleeps has his eyes shut, and is told of all.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_waits_sees_his_last_points_in_the_full_bar_alone(bool sleeps)
    {
        Keeper.SetParam("sleep_k_add", 20);
        (Keeper.energy, Keeper.hp) = (sleeps ? 1 : save.max_energy, save.max_hp - 1.5f);
        if (sleeps) GUIElements.me.sleep_gui.Open(null, null, null, null);
        else GUIElements.me.waiting_gui.Open(null, null);
        Assert.True(Headless.Until(() => Keeper.hp == save.max_hp, 5));
        Headless.Frames(5);
        // Both ways fill the last 1.5 points of health. The sleeper gets a bubble for it, while
        // for the one who waits there must be none at all.
        Assert.Equal(sleeps, GUIElements.me.effect_bubbles.Node.GetBelow<EffectBubbleGUI>() is not null);
    }

    [Fact]
    public void One_rain_is_heard_however_often_the_keeper_goes_in_and_out()
    {
        sky.EnableTime(false);
        // Dated one day back, so that the rain is already under way when it is added.
        foreach (var entry in SwitchableWeatherState.GetStatesFromPreset(MainGame.game_time - 1, WeatherPreset.GetPreset("drizzle")!)) sky.AddLocalWeatherState(entry);
        Headless.Seconds(2);
        Assert.Equal(1, Audio.CountPlaying("rain_environment"));
        for (var i = 0; i < 10; i++)
        {
            sky.SetEngineGlobalState(EnvironmentEngine.State.Inside);
            SmartAudioEngine.me!.PlayOvrMusic("church");
            Headless.Seconds(0.4f);
            Assert.Equal(0, Amount(SmartWeatherState.WeatherType.Rain));
            Assert.Equal("inside", EnvironmentEngine.cur_preset!.name);
            sky.SetEngineGlobalState(EnvironmentEngine.State.RealTime);
            SmartAudioEngine.me.StopOvrMusic("church");
            Headless.Seconds(0.4f);
            // One again after each of ten rounds: coming out must neither start a second sound
            // beside one still fading nor leave the rain silent.
            Assert.Equal(1, Audio.CountPlaying("rain_environment"));
        }
        Assert.Equal(1, Audio.Playlist("ovr_music").CurrentVolume);         // it stays a while after the door has closed
        Headless.Seconds(25);
        Assert.Equal((0, 1), (Audio.Playlist("ovr_music").CurrentVolume, Audio.Playlist("music").CurrentVolume));

        sky.SetEngineGlobalState(EnvironmentEngine.State.Inside);
        Headless.Seconds(6);
        Assert.Equal(0, Audio.CountPlaying("rain_environment"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Music_that_lingers_gives_way_to_the_one_below_when_that_is_asked_for_again()
    {
        var (audio, playlist) = (SmartAudioEngine.me!, Audio.Playlist("ovr_music"));
        var (of_place, of_person) = (playlist.Clips[0], playlist.Clips[1]);
        audio.PlayOvrMusic(of_place);
        audio.PlayOvrMusic(of_person);
        audio.StopOvrMusic(of_person);
        audio.PlayOvrMusic(of_place);
        // Long enough for music to fade out after its stop, as the rain test above waits too. Had
        // the second request for of_place been passed over, of_person or silence would be left by
        // now.
        Headless.Seconds(25);
        Assert.Equal(of_place, playlist.Current);
    }

    [Fact]
    public void No_story_rains_through_a_roof()
    {
        sky.EnableTime(false);
        foreach (var state in sky.states) state.forced_value = state.type == SmartWeatherState.WeatherType.Rain ? 4 : 0;
        sky.weather_is_forced = true;
        Headless.Frames(3);
        var outside = sky.FindStateByType(SmartWeatherState.WeatherType.Rain)!.value;
        sky.SetEngineGlobalState(EnvironmentEngine.State.Inside);
        Headless.Frames(3);
        var inside = sky.FindStateByType(SmartWeatherState.WeatherType.Rain)!.value;
        sky.SetEngineGlobalState(EnvironmentEngine.State.RealTime);
        Headless.Frames(3);
        // Inside, the forced 4 is held down to 0 but not forgotten: it is back outside without
        // being set again.
        Assert.Equal((4, 0, 4), (outside, inside, sky.FindStateByType(SmartWeatherState.WeatherType.Rain)!.value));
    }

    [Fact]
    public void A_cloudburst_waits_outside()
    {
        sky.EnableTime(false);
        sky.Node.GetBelow<RainWeatherState>(true)!.Set(WeatherState.SetMethod.ImmidiateOn);
        foreach (var (place, rains) in ((EnvironmentEngine.State, bool)[])[(EnvironmentEngine.State.RealTime, true), (EnvironmentEngine.State.Inside, false), (EnvironmentEngine.State.RealTime, true)])
        {
            sky.SetEngineGlobalState(place);
            Headless.Frames(3);
            Assert.Equal(rains, MainGame.me.Node.Get<RainFx>() is { Enabled: true, amount: > 0 });
        }
    }

    /// <summary>Else the grain that comes with the colours would lie on the fog.</summary>
    [Fact]
    public void Rain_and_fog_lie_over_the_colours_of_the_hour()
    {
        var effects = MainGame.me.Node.Behaviours.OfType<ImageEffect>().ToList();
        // The effects work in the order of this list, so a later one lies over an earlier one. A
        // missing rain or fog gives -1, which can't be greater than the other index, so the test
        // fails then too.
        Assert.All([effects.FindIndex(static fx => fx is RainFx), effects.FindIndex(static fx => fx is FogFx)], weather => Assert.True(weather > effects.FindLastIndex(static fx => fx is ColorGrading)));
    }

    [Fact]
    public void Weather_goes_from_the_strength_it_had_and_comes_back_from_there()
    {
        sky.EnableTime(false);
        sky.data!.ClearWeather();
        var now = MainGame.game_time;
        var rain = new SwitchableWeatherState { preset_name = "shower", type = SmartWeatherState.WeatherType.Rain, value = 3, t_start = now - 0.04f, t_atk = 0.1f };
        sky.AddLocalWeatherState(rain);
        sky.UpdateWeather();
        // 0.04 of a rise that takes 0.1 have passed, so four tenths of 3 are reached: 1.2.
        Assert.Equal(1.2f, Amount(SmartWeatherState.WeatherType.Rain), 2);

        Assert.True(sky.TryRemoveLocalWeatherState("shower", now, 0.1f));
        Assert.False(sky.TryRemoveLocalWeatherState("shower", now + 1, 0.1f));      // who goes is not kept
        sky.UpdateWeather();
        // The fall begins at the 1.2 that was reached and not at the full 3, so there is no jump
        // at the moment of removal.
        Assert.Equal(1.2f, Amount(SmartWeatherState.WeatherType.Rain), 2);

        sky.AddLocalWeatherState(new() { preset_name = "shower", type = SmartWeatherState.WeatherType.Rain, value = 3, t_start = now, t_atk = 0.1f });
        sky.UpdateWeather();
        // The returning shower takes the place of the one that was going. Two entries side by side
        // would add up or outlast each other, and starting from 0 would make the rain jump.
        Assert.Single(sky.data.local_weather_line);
        Assert.Equal(1.2f, Amount(SmartWeatherState.WeatherType.Rain), 2);
    }

    [Fact]
    public void A_cloudburst_comes_stays_and_goes_and_a_second_one_keeps_it()
    {
        var (seen, burst) = (new List<float>(), Node.Create("sky").Add<SmartControllerWeatherState>());
        burst.controller = burst.Node.Add<SmartController>();
        burst.controller.parameters.Add(new() { action = SmartControllerParameter.Action.Action, action_delegate = seen.Add });
        // Feeds the time in by hand, in steps of half a second: Wait(5, …) makes ten updates. The
        // amount must be right in the state itself and in what last reached the controller's
        // delegate.
        void Wait(float seconds, float amount)
        {
            for (var left = seconds; left > 0.01f; left -= 0.5f) burst.StateUpdate(0.5f);
            Assert.Equal(amount, burst.amount, 0.001f);
            Assert.Equal(amount, seen[^1], 0.001f);
        }
        // Ten seconds to rise, ten to stay, ten to fall, so 0.1 a second: 5 seconds give 0.5.
        burst.Set(WeatherState.SetMethod.Fade);
        Wait(5, 0.5f);
        burst.Set(WeatherState.SetMethod.Fade);             // already on its way
        Wait(5, 1);
        Wait(8, 1);
        // Asked for again after 8 seconds at the top, it stays ten from now. It is still full
        // after 9; of the next 5 seconds one belongs to the stay and four to the fall, which
        // leaves 0.6.
        burst.Set(WeatherState.SetMethod.Fade);
        Wait(9, 1);
        Wait(5, 0.6f);
        burst.Set(WeatherState.SetMethod.Fade);             // it comes back from where it was
        Wait(1, 0.7f);
        Wait(3, 1);
        // Ten seconds of staying and ten of falling end exactly at 0, and it must not start again
        // by itself in the 30 that follow.
        Wait(20, 0);
        Wait(30, 0);
    }

    [Fact]
    public void A_flame_stays_as_long_as_its_step_says_and_blends_into_the_next()
    {
        var flame = Node.Create("flame");
        var light = flame.Add<PointLight>();
        var flicker = flame.Add<LightFlicker>();
        flicker.trans_time = 0.1f;
        flicker.steps = [new() { len = 3, c = Color.White }, new() { len = 3, c = Color.Black }];
        // The colour is looked at 0.1, 0.27, 0.37 and 0.57 seconds after the start: white,
        // something between, black, and white again, since the last step leads back to the first.
        Headless.Seconds(0.1f);
        Assert.Equal(Color.White, light.Color);
        Headless.Seconds(0.17f);                    // three ticks and the time of the blending have passed
        Assert.InRange(light.Color.R, 0.01f, 0.99f);
        Headless.Seconds(0.1f);
        Assert.Equal(Color.Black, light.Color);
        Headless.Seconds(0.2f);
        Assert.Equal(Color.White, light.Color);
        flame.Destroy();
    }

    [Fact]
    public void The_camp_sounds_as_the_story_wants_it()
    {
        RefugeesCampEngine.SetCampMusic(RefugeeCampMusic.Happy);
        RefugeesCampEngine.SetCampMusicAlarich(RefugeeCampMusicAlarich.AlarichsTheme);
        Assert.Equal("dlc_refugee_theme_happy", WorldZone.GetRegisteredZoneForSetup("refugees_camp")!.ovr_music);
        Assert.Equal("master_alarich_music", WorldZone.GetRegisteredZoneForSetup("alarich_tent_inside")!.ovr_music);
        RefugeesCampEngine.SetCampMusicAlarich(RefugeeCampMusicAlarich.None);
        Assert.Equal("", WorldZone.GetRegisteredZoneForSetup("alarich_tent_inside")!.ovr_music);
        // Ending Alarich's music leaves the camp's own choice alone; each has its own zone, and
        // the save still holds Happy.
        Assert.Equal(RefugeeCampMusic.Happy, save.refugees_camp_data.camp_music);
        Assert.Empty(Errors);
    }
}

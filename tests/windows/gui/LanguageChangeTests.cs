/*
 * Changes the language while a game is running and looks at the labels that are already on the
 * screen. Each test sets GameSettings.me.language and then calls ApplyLanguageChange, since the
 * second call is what carries the choice to the labels, and lets some frames pass before it reads
 * them. Shown collects the visible texts, and the two patterns find Latin words left over in them.
 */
using System.Text.RegularExpressions;
using Hollowmere.Engine;

namespace Hollowmere.Tests;

/// <summary>Another language is chosen in the middle of a game.</summary>
public sealed partial class LanguageChangeTests : NewGameFixture
{
    /// <summary>Whatever is on the screen then speaks it at once: errands, the day, names, hints.</summary>
    [Fact]
    public void Everything_that_is_seen_changes_its_language()
    {
        MainGame.me.player.SetParam("in_tutorial", 0);
        MainGame.me.player.SetParam("tut_shown_tut_1", 1);
        foreach (var quest in (string[])["q_mark_grave", "q_dig_grave"]) MainGame.me.save.quests.StartQuest(GameBalance.me.GetData<QuestDefinition>(quest)!);
        Headless.Seconds(3);
        SpeechBubbleGUI.DestroyAll();           // what is being said is said in the language that it began in
        var before = Shown().Count;
        // German is written in Latin letters, so it is left out of the check below. Russian comes
        // again after it to show that German words are replaced too.
        foreach (var language in (string[])["ru", "ja", "de", "ru"])
        {
            GameSettings.me.language = language;
            GameSettings.me.ApplyLanguageChange();
            Headless.Seconds(2);
            // An emptied screen would pass the search for Latin words, so at least half of the
            // labels must still be there. The division drops the remainder: 9 labels before ask
            // for 4.
            Assert.True(Shown().Count >= before / 2);
            if (language != "de") Assert.DoesNotContain(Shown(), static text => Latin().IsMatch(Marks().Replace(text, "")));
        }
        // The settings are reached through a static member, so English is put back for whatever
        // runs next.
        GameSettings.me.language = "en";
        GameSettings.me.ApplyLanguageChange();
    }

    [Fact]
    public void The_places_name_and_an_open_question_change_behind_the_menu()
    {
        var (chosen, gone) = ("", 0);
        Keeper.TeleportToGDPoint("gd_cart");
        Headless.Seconds(1);
        MultiAnswerGUI.ShowAnswers([new() { id = "sleep_lie_awake", can_be_picked = true }], Keeper.Node, answer => chosen = answer, on_disappeared: () => gone++);
        Headless.Seconds(1);
        Tap(Key.Escape);
        GameSettings.me.language = "ru";
        GameSettings.me.ApplyLanguageChange();
        Headless.Frames(2);
        // The expected texts are looked up after the change and so are Russian already. The zero
        // shows that the open question was relabelled in place and did not disappear on the way.
        Assert.Equal((NQL.L("zone_mf_wood"), NQL.L("sleep_lie_awake"), 0), (GUIElements.me.hud.zone_name.Text, Assert.Single(MultiAnswerGUI.offered).label.Text, gone));
        Tap(Key.Escape);
        Headless.Seconds(2);
        Tap(Key.Return);
        Headless.Seconds(1);
        // The answer comes back as its id, whatever the language, and the question disappears
        // exactly once.
        Assert.Equal(("sleep_lie_awake", 1), (chosen, gone));
    }

    /// <summary>Eastern lines stand further apart, and still one sees where the next errand begins.</summary>
    [Theory, InlineData("en"), InlineData("ja"), InlineData("zh_cn"), InlineData("ko")]
    public void Errands_stand_apart_more_than_their_lines(string language)
    {
        foreach (var quest in (string[])["q_mark_grave", "q_dig_grave"]) MainGame.me.save.quests.StartQuest(GameBalance.me.GetData<QuestDefinition>(quest)!);
        GameSettings.me.language = language;
        GameSettings.me.ApplyLanguageChange();
        Headless.Seconds(1);
        var errands = GUIElements.me.quest_list.table.Node.GetAllBelow<QuestListItemGUI>().ConvertAll(static line => line.txt);
        // Y grows upwards, so this is the lower edge of the first errand less the top of the
        // second. With tops at 0 and -50 and a height of 40 the gap is 10; a line spacing of 4
        // would leave 6, which is within the range.
        var between_errands = errands[0].Node.LocalPosition.Y - errands[0].Height - errands[1].Node.LocalPosition.Y;
        var between_lines = errands[0].SpacingY;
        // English returns before the assertion, so a failure does not leave the other language
        // behind.
        GameSettings.me.language = "en";
        GameSettings.me.ApplyLanguageChange();
        Assert.InRange(between_errands - between_lines, 3, 10);
    }

    private static List<string> Shown() => [.. GUIElements.me.Node.GetAllBelow<Label>().Where(static label => label.Text != "" && label.PrintedSize.X > 0).Select(static label => label.Text)];

    /// <summary>
    /// Three letters in a row make a word here; shorter runs are let through.
    /// </summary>
    [GeneratedRegex("[A-Za-z]{3}")]
    private static partial Regex Latin();

    /// <summary>
    /// Takes out square brackets with their content and a single word in round ones: "[c]Да[/c]
    /// (wood)" becomes "Да ". Round brackets with a space inside stay.
    /// </summary>
    [GeneratedRegex(@"\[[^\]]*\]|\(\w+\)")]
    private static partial Regex Marks();
}

/*
 * Checks ContentCheck.Run, which reads the game's content and returns its findings as lines of
 * text. One test runs it on the content as it is and wants no finding; the others set up a small
 * content of their own with Balance, in many cases write more files into it, and look for the
 * findings that a planted slip must give. Run is given no path, so the Balance has to be in place
 * before the call and stay until the findings are in; the using declarations then dispose of it at
 * the end of the test.
 */
using Hollowmere.Studio.Check;

namespace Hollowmere.Tests;

public class ContentCheckTests
{
    [Fact]
    public void The_games_content_is_in_order()
    {
        var findings = ContentCheck.Run();
        // The findings themselves are the message, one to a line, so a failure tells at once what
        // is wrong and where.
        Assert.True(findings.Count == 0, string.Join('\n', findings));
    }

    [Fact]
    public void Findings_name_file_line_and_field()
    {
        // Lines are counted from the first one of this text: objs_data is 1, bench 2, well 3 and
        // so on, down to colour at 9 and rope at 10. A line put in between moves the numbers
        // expected below.
        using var balance = new Balance("""
            objs_data:
              bench: { interaction_1: { hint: look, condition: "Ppar('x') >" } }
              well: { interaction_1: { script: ":Drink()" }, hp: 'Ifn(AddBuff("wet"))' }
            craft_data:
              nails:
                craft_in: [bench, table]
                needs: [iron 2]
                energy: "ppar(1)"
                colour: red
              rope: { like: nails, energy: 'If3(1, Ppar("x"), Ppar())', sanity: "1 / 0", craft_time: 'Ppar("x", 0)' }
            """);
        const string file = "data/game_data/records.yaml";
        Assert.Equal(
        [
            $"{file}:9: CraftDefinition has no field \"colour\"",
            $"{file}:2: ObjectDefinition \"bench\".interaction_1.hint: there is no text \"look\"",
            $"{file}:2: ObjectDefinition \"bench\".interaction_1.condition: The right hand side of the operation is missing.",
            $"{file}:3: ObjectDefinition \"well\": there is no text \"well\"",
            $"{file}:3: ObjectDefinition \"well\".interaction_1.script: Unrecognised token 'Drink'",
            $"{file}:3: ObjectDefinition \"well\".hp: there is no buff \"wet\"",
            $"{file}:6: CraftDefinition \"nails\".craft_in[1]: there is no object \"table\"",
            $"{file}:7: CraftDefinition \"nails\".needs[0]: there is no item \"iron\"",
            $"{file}:8: CraftDefinition \"nails\".energy: Unrecognised token 'ppar'",
            $"{file}:10: CraftDefinition \"rope\".energy: Ppar takes 1 argument(s), not 0",
            $"{file}:10: CraftDefinition \"rope\".sanity: the result is no finite number",
            $"{file}:10: CraftDefinition \"rope\".craft_time: Ppar takes 1 argument(s), not 2",
        ], ContentCheck.Run().Where(finding => finding.StartsWith(file)));
    }

    [Fact]
    public void A_window_that_only_a_recipe_could_open_is_found_without_one()
    {
        // The bench takes the window over from the board and has a recipe to open it with, while
        // no recipe names the board. Assert.Single allows one such finding, and it has to be the
        // board's, so the bench must pass.
        using var balance = new Balance("""
            objs_data:
              board: { interaction_type: Craft, has_craft: true, window: CampBoardGUI }
              bench: { like: board }
            craft_data:
              nails: { craft_in: [bench] }
            """);
        Assert.Contains("\"board\"", Assert.Single(ContentCheck.Run(), static finding => finding.Contains("never opens")));
    }

    [Fact]
    public void A_translation_keeps_what_is_more_than_words_and_whoever_lacks_a_text_is_named()
    {
        // The second argument holds the English texts, against which the two languages are
        // measured. The price carries a value, an icon and a tag besides its words.
        using var balance = new Balance("objs_data: {}", "!NQL { texts: { price: '%1 (gld) for <two>', bell: Ring the bell at dusk, gone: Gone } }");
        // German puts the parts in another order and translates the word inside the tag, and
        // neither may be reported. Only the text it lacks is a finding.
        balance.Files.Write("texts/Locales/lng_de.yaml", "!NQL { texts: { price: '<Zwei> für (gld) %1', bell: Zur Dämmerung läuten } }");
        // French loses the icon and the tag, leaves one text in English and has one that English
        // does not know.
        balance.Files.Write("texts/Locales/lng_fr.yaml", "!NQL { texts: { price: '%1 pour deux', bell: Ring the bell at dusk, cloche: Cloche } }");
        // This makes gld a known icon; the brackets in the price are then more than words, and a
        // translation has to keep them.
        balance.Files.Write("data/interface/inline_icons.yaml", "!InlineIcons { Icons: { gld: gold } }");
        // Run fills this list beside the findings it returns. The gap in German is a finding while
        // the same gap in French is only a notice, so the two lists have to be compared
        // separately.
        var notices = new List<string>();
        Assert.Equal(
        [
            "language \"de\": there is no text \"gone\"",
            "language \"fr\": \"price\" has other values, tags, icons or keys than in English",
            "language \"fr\": the text \"cloche\" is not in English",
        ], ContentCheck.Run(notices: notices).Where(static finding => finding.StartsWith("language")));
        Assert.Equal(["language \"fr\": \"gone\" is missing", "language \"fr\": \"bell\" is English"], notices);
    }

    [Theory]
    [InlineData("H\tscreen\u00a6atic", "screen\u00a6atic")]
    [InlineData("M\tscreen\tPicture\twidth=5", "screen Picture")]
    [InlineData("M\tscreen\tWidget\tanchor.left=screan#0#5", "screan")]
    [InlineData("N\tscreen\nB\thoverSprite2D=bemch", "bemch")]
    [InlineData("N\tscreen\nB\tonClick=screen#Widget#Fly", "screen#Widget#Fly")]
    [InlineData("N\tscreen\nS\tTooltip\ttxet=s:a", "txet")]
    public void What_a_phone_changes_is_there(string lines, string missing)
    {
        using var balance = new Balance("objs_data: {}");
        // There is just a screen with a Widget on it, so a Picture, a screan or a field called
        // txet has nothing to point at.
        balance.Files.Write("templates/windows/all.yaml", "children: { screen: { behaviours: { Widget: {} } } }");
        balance.Files.Write("texts/Kestrune/MobileUiElements.txt", $"# first\n{lines}");
        Assert.Contains($"texts/Kestrune/MobileUiElements.txt:{lines.Split('\n').Length + 1}: there is no \"{missing}\"", ContentCheck.Run());
    }

    /// <summary>Templates, animations, records and scenes are only read when the player gets there; the check reads them all.</summary>
    [Theory]
    [InlineData("templates/objects/bench.yaml", "behaviours:\n  SpriteView: { sprite: bemch }", "bench.yaml:2: there is no sprite \"bemch\"")]
    [InlineData("templates/objects/bench.yaml", "behaviours:\n  BoxCollider: { sizze: [1, 1] }", "bench.yaml:2: BoxCollider has no field \"sizze\"")]
    [InlineData("templates/objects/bench.yaml", "children:\n  leg: { use: objects/legg }", "bench.yaml:2: there is no template \"objects/legg\"")]
    [InlineData("scenes/yard.yaml", "bench: { use: objects/bemch }", "yard.yaml:1: there is no template \"objects/bemch\"")]
    [InlineData("templates/places/people.yaml", "days:\n  behaviours:\n    DailyLife:\n      people:\n        hub: {}", "people.yaml:5: there is no person \"hub\"")]
    [InlineData("templates/places/people.yaml", "behaviours:\n  DailyLife: { people: { hob: { hours: [{ from: 0, at: mil }] } } }", "people.yaml:2: there is no place \"mil\"")]
    [InlineData("templates/places/people.yaml", "behaviours:\n  DailyLife: { people: { hob: { on: { 2: [{ door: mil_door }] } } } }", "people.yaml:2: there is no place \"mil_door\"")]
    [InlineData("templates/places/road.yaml", "behaviours:\n  GDPoint: { gd_tag: road_1, next_tags: [road_1, raod_2] }", "road.yaml:2: there is no place \"raod_2\"")]
    [InlineData("scenes/yard.yaml", "yard:\n  behaviours: { AmbientSound: { sound: crikets } }", "yard.yaml:2: there is no sound \"crikets\"")]
    public void A_writers_slip_is_found_with_file_and_line(string file, string text, string finding)
    {
        // Hob is the one person there is. The plan for hub fails at the name, while the plans for
        // hob get past it and fail at the place they lead to.
        using var balance = new Balance("objs_data: { hob: { type: NPC } }");
        balance.Files.Write(file, text);
        // A part of the line is enough, so the folder need not be repeated, and other findings
        // about so small a content do no harm.
        Assert.Contains(ContentCheck.Run(), found => found.Contains(finding));
    }

    [Theory]
    [InlineData("start:\n- !Flow_FindWGO { obj_id: hub }\n- end", ":2", "there is no object \"hub\"")]
    [InlineData("start:\n- hob: how_d_you_do\n- end", ":2", "\"how_d_you_do\" has no text")]
    [InlineData("start:\n- walk: { hob: gd_mill }\n- end", ":2", "there is no place \"gd_mill\"")]
    [InlineData("start:\n- !Flow_StartQuest { Quest ID: q_none }\n- end", ":2", "there is no quest \"q_none\"")]
    [InlineData("start:\n- lesson: tut_none\n- end", ":2", "there is no lesson \"tut_none\"")]
    [InlineData("start:\n- !Flow_UnlockTech { tech id: tech_none }\n- end", ":2", "there is no technology \"tech_none\"")]
    [InlineData("start:\n- !Flow_CreateItem { item_id: braed }\n- end", ":2", "there is no item \"braed\"")]
    [InlineData("start:\n- hob: hello\n- task: none\n- end", ":3", "there is no errand \"none\"")]
    [InlineData("start:\n- task: cow\n- task_done: goat\n- end", ":2", "nothing ever ends the task \"cow\"")]
    [InlineData("start:\n- hob: hello\n- stop", ":2", "a talk that stops never ends")]
    [InlineData("start:\n- !Flow_PlayerParamCompare { param: n, value: 2, '!=': [hob: hello], '>': [hob: hello] }\n- end", ":2", "use one or the other")]
    [InlineData("start:\n- !Flow_GoTo { WGO: =hob, Out: next, Came to dest: next }\n- end", ":2", "write \"Out: stop\"")]
    [InlineData("start:\n- scene:\n  - hob: hello\n  - stop\n- end", ":2", "keeps the player's hands")]
    [InlineData("start:\n- when: { '$never_set == 1': next }\n- end", ":2", "nobody ever sets \"never_set\"")]
    [InlineData("start:\n- do: '$never_read = 1'\n- end", ":2", "nobody ever asks for \"never_read\"")]
    [InlineData("start:\n- ask: { hello: { reward: bread, then: [hob: hello] } }\n- remember: met\n- end", ":2", "rewarded again: met comes too late")]
    [InlineData("start:\n- ask: { hello: { price: [bread, bread], then: [wait: 1] } }\n- errand_done: q\n- end", ":2", "rewarded again: q comes too late")]
    [InlineData("start:\n- !Flow_ChangeWGO { WGO: !Flow_FindWGO { custom_tag: row_fen }, obj_id: hob }\n- end", ":2", "there is no tag \"row_fen\"")]
    [InlineData("start:\n- ask: { hello: { price: bred 2, then: [end] } }", ":2", "there is no item and no number \"bred\"")]
    [InlineData("start:\n- ask: { hello: { reward: bred, then: [end] } }", ":2", "there is no item and no number \"bred\"")]
    [InlineData("start:\n- ask: { hello: { lock: bred, then: [end] } }", ":2", "there is no item and no number \"bred\"")]
    [InlineData("start:\n- when: { 'HasErrand(\"q_none\")': next }\n- end", ":2", "there is no quest \"q_none\"")]
    [InlineData("start:\n- when: { 'Drink() > 1': next }\n- end", ":2", "Unrecognised token 'Drink'")]
    [InlineData("start:\n- do: 'Drink()'\n- end", ":2", "Unrecognised token 'Drink'")]
    [InlineData("start:\n- ask: { hello: { when: 'Drink()', then: [end] } }", ":2", "Unrecognised token 'Drink'")]
    [InlineData("start:\n- scene:\n  - music: tune_of_nobody\n- end", ":3", "there is no music \"tune_of_nobody\"")]
    [InlineData("start:\n- scene:\n  - gesture: { hob: juggle }\n- end", ":3", "there is no gesture \"juggle\"")]
    [InlineData("start:\n- scene:\n  - set_out: { six_candels: hob }\n- end", ":3", "there is no stage \"six_candels\"")]
    [InlineData("start:\n- tell_quests: belll\n- end", ":2", "there is no key \"belll\"")]
    [InlineData("start:\n- !Flow_ShowIllustration { text: road_inn }\n- end", ":2", "there is no text \"road_inn\"")]
    [InlineData("start:\n- hob: hello\n- remember: met\n- hob: hello\n- relation: 5\n- end", ":5", "never comes to it again")]
    [InlineData("start:\n- scene: [hob: hello, remember: met]\n- lesson: tut_1\n- end", ":3", "never comes to it again")]
    [InlineData("start:\n- hob: hello\n- again\nagain:\n- wait: 1\n- again", ":5", "only waits here, and never ends")]
    public void A_slip_in_a_story_is_found_with_its_line(string story, string line, string finding)
    {
        // Hob and hello are the names and texts that a story may use here; a case goes wrong by
        // asking for something else.
        using var balance = new Balance("objs_data: { hob: { type: NPC } }", "!NQL { texts: { hob: Hob, hello: Hello } }");
        // The cast gives the stories their short name for him, without which a step such as "hob:
        // hello" would have no speaker.
        balance.Files.Write("graphs/cast.yaml", "hob: !Flow_FindWGO { obj_id: hob }");
        balance.Files.Write("graphs/Flowloom/talk_hob.yaml", story);
        var found = string.Join('\n', ContentCheck.Run());
        // The line number is followed by a colon, so :2 cannot be taken for :25. The dot does not
        // match a line break, so number and text must come from the same finding. The text is
        // escaped because it may hold characters that mean something in a pattern.
        Assert.Matches($"talk_hob(.yaml)?{line}:.*{System.Text.RegularExpressions.Regex.Escape(finding)}", found);
    }

    /// <summary>A thing asks nobody who has left it, and an errand goes on in the next game as if nothing had been said.</summary>
    [Theory]
    [InlineData("bench", "- if_known: { met: done }\n- remember: met\n- ask: { hello: ~ }\n- relation: 5\n- done\ndone: [end]", true)]
    [InlineData("bench", "- if_known: { met: done }\n- remember: met\n- page: hello\n- relation: 5\n- done\ndone: [end]", false)]
    [InlineData("errand", "- if_known: { met: done }\n- hob: hello\n- remember: met\n- hob: hello\n- relation: 5\n- done\ndone: [end]", true)]
    [InlineData("errand", "- hob: hello\n- remember: met\n- hob: hello\n- relation: 5\n- end", false)]
    public void A_gift_behind_the_place_where_a_story_can_be_cut_off_is_found(string whose, string steps, bool is_lost)
    {
        // The seat runs the bench story when it is used, and the quest runs the errand story as
        // its start script, which is how the check can tell the two kinds apart. The relation
        // after remember is the gift. It is lost at the bench if he can walk away from a question,
        // but not from a page; in the errand it is lost only where if_known leads past it the next
        // time.
        using var balance = new Balance("""
            objs_data: { hob: { type: NPC }, seat: { interaction_1: { script: bench } } }
            quests_data: { q: { start_script: errand } }
            """, "!NQL { texts: { hob: Hob, hello: Hello } }");
        balance.Files.Write("graphs/cast.yaml", "hob: !Flow_FindWGO { obj_id: hob }");
        balance.Files.Write($"graphs/Flowloom/{whose}.yaml", "start:\n" + steps);
        // Both answers are tested: where nothing is lost, this finding must not appear for the
        // story at all.
        Assert.Equal(is_lost, ContentCheck.Run().Any(found => found.StartsWith($"Flowloom/{whose}:") && found.Contains("never comes to it again")));
    }

    /// <summary>
    /// Two maids stand in the place, so one plan would have to lead them both. Host is the tag that
    /// hob wears, so a plan under each name would lead the same man twice.
    /// </summary>
    [Theory]
    [InlineData("maid: {}", "people.yaml:8: the plan of \"maid\" fits 2 people")]
    [InlineData("hob: {}\n      host: {}", "people.yaml:9: \"host\" has a plan already, as \"hob\"")]
    public void A_plan_leads_one_person_and_a_person_has_one_plan(string plans, string finding)
    {
        using var balance = new Balance("objs_data: { hob: { type: NPC }, maid: { type: NPC } }");
        balance.Files.Write("templates/places/people.yaml", $$"""
            children:
              - hob: { use: wgo/hob, behaviours: { WorldGameObject: { custom_tag: host } } }
              - maid: { use: wgo/maid }
              - maid: { use: wgo/maid }
            behaviours:
              DailyLife:
                people:
                  {{plans}}
            """);
        Assert.Contains(ContentCheck.Run(), found => found.Contains(finding));
    }

    [Fact]
    public void Who_is_somebody_else_is_at_last_somebody()
    {
        // From a the alias leads to b and from there back to a. The check has to notice this and
        // say so, since simply following the names would never end.
        using var balance = new Balance("objs_data: { a: { type: NPC, npc_alias: b }, b: { type: NPC, npc_alias: a } }");
        Assert.Contains(ContentCheck.Run(), static found => found.Contains("aliases of a go in a circle"));
    }

    [Fact]
    public void What_nobody_can_ever_make_or_make_again_is_found()
    {
        // Sticks never run out: a heap gives one by hand and turns into heap_gone, where a craft
        // that runs by itself makes it a heap again. A rock stays a rock but yields only to a
        // pickaxe, and the pick needs a stone, so neither can come first. A wreck gives its nail
        // once and leaves nothing behind, while each box uses one up.
        using var balance = new Balance("""
            objs_data:
              bench: {}
              heap: { hp: 1, tool_actions: { Hand: 1 }, drop_items: [stick], after_hp_0: heap_gone }
              heap_gone: {}
              wreck: { hp: 1, drop_items: [nail] }
              rock: { hp: 1, tool_actions: { Pickaxe: 1 }, drop_items: [stone], after_hp_0: rock }
            items_data:
              stick: {}
              nail: {}
              stone: {}
              pick: { type: Pickaxe }
              box: {}
            craft_data:
              pick: { craft_in: [bench], needs: [stick, stone], output: [pick] }
              box: { craft_in: [bench], needs: [stick, nail], output: [box] }
              heap: { craft_in: [heap_gone], is_auto: true, change_wgo: heap }
            """);
        // What can be reached starts from what stands in a place. Heap_gone is left out on purpose
        // of this list: it comes about only when the heap is used up.
        balance.Files.Write("templates/places/yard.yaml", "children: { a: { use: wgo/bench }, b: { use: wgo/heap }, c: { use: wgo/wreck }, d: { use: wgo/rock } }");
        // The whole list is compared, so a stick or a box named as out of reach or running out
        // would fail the test as well. The pick's finding names the item it lacks, here the stone.
        Assert.Equal(["craft \"pick\" is out of reach: item stone", "item nail is needed by recipes but runs out"],
            ContentCheck.Run().Where(finding => finding.Contains("out of reach") || finding.Contains("runs out")));
    }
}

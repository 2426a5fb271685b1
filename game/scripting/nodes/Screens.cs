using Hollowmere;
using Hollowmere.Engine;

namespace Flowloom.Nodes;

/// <summary>A text that slides away into the distance.</summary>
public sealed class Flow_PerspectiveTextGUI : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (next, finished) = (Exit(), Exit("On finished"));
        Enter(() =>
        {
            if (GUIElements.me.Find<PerspectiveTextGUI>() is { } tale) tale.OpenSlidingText(finished.Fire);
            else finished.Fire();
            next.Fire();
        });
    }
}

public sealed class Flow_ShowIntro : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var no_words = In<bool>("no words");
        var (next, finished) = (Exit(), Exit("On finished"));
        Enter(() =>
        {
            Intro.ShowIntro(Finish, no_words, stop_all_playlist: false);
            next.Fire();
        });

        void Finish()
        {
            if (Intro.need_show_first_intro) LoadingGUI.ShowBlackBackground(false, true);          // it ends in the dark
            Intro.need_show_first_intro = false;
            finished.Fire();
        }
    }
}

/// <summary>The end of the story, and of the running game. Whose last day could not be saved can make room for it first.</summary>
public sealed class Flow_ShowEndingTitles : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var (unsaved, next) = (In<bool>("Unsaved"), Exit());
        Enter(() =>
        {
            if (unsaved) Ask();
            else End();
        });

        void Ask() => RunningGame.AskToLeave(End, static () => { }, stay: SaveAgain);

        void SaveAgain() => PlatformSpecific.SaveGame(MainGame.me.save_slot, MainGame.me.save, slot =>
        {
            if (slot is null) Ask();
            else End();
        });

        void End()
        {
            GUIElements.me.saves.StopPlayingGame();
            GUIElements.me.credits.OpenScrolling();
            next.Fire();
        }
    }
}

public sealed class Flow_HideRelationGUI : MyFlowNode
{
    protected override void RegisterPorts() => Do(static () => GUIElements.me.relation.Hide());
}

/// <summary>A trader shows his goods. The story goes on at once, and hears when the window is closed.</summary>
public sealed class Flow_Vendor : MyFlowNode
{
    protected override void RegisterPorts()
    {
        var vendor = In<WorldGameObject>("WGO");
        var (next, hidden) = (Exit(), Exit("On Hide"));
        Enter(() =>
        {
            if (WGOParamOrSelf(vendor) is not { } trader)
            {
                next.Fire();
                hidden.Fire();
                return;
            }
            if (MainGame.me.player_char is { control_enabled: false }) GS.SetPlayerEnable(true, false);
            GUIElements.me.vendor.Open(trader, hidden.Fire);
            next.Fire();
        });
    }
}

/// <summary>A page of the lessons. Nobody is torn from his work or from a talk for it. The story goes on when it is closed.</summary>
public sealed class Flow_TutorialWindow : MyFlowNode
{
    /// <summary>A page that he has seen is passed over, also when another story was quicker with it.</summary>
    public bool once;

    private bool is_keeper_busy => is_screen_taken || Conversation.IsForeignTo(cfs)
        || MainGame.me.player_char is { anim_state: CharAnimState.Tool or CharAnimState.Attack or CharAnimState.Fishing };

    protected override void RegisterPorts()
    {
        var id = In<string>("id").Naming(Target.Lesson);
        var closed = Exit("   On Closed", "On Closed");
        Enter(() =>
        {
            if (IsKnown()) closed.Fire();
            else Unless(() => is_keeper_busy, ASK_AGAIN, Teach);
        });

        bool IsKnown() => once && TutorialGUI.WasShown(id);

        void Teach()
        {
            if (IsKnown()) closed.Fire();           // another story was quicker
            else GUIElements.me.tutorial.Open(id, closed.Fire);
        }
    }
}

public sealed class Flow_BodyArrivedNotify : MyFlowNode
{
    protected override void RegisterPorts() => Do(static () => GUIElements.me.body_arrived_gui.Alive()?.Display());
}

/// <summary>A mark beside the player at which one talk takes place.</summary>
public sealed class Flow_GetGarryWashTalkPos : MyPureFunctionNode<Node?>
{
    protected override Node? Invoke() => MainGame.me.player_char?.player?.garry_wash_talk_pos;
}

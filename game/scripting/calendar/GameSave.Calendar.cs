/*
 * Puts up or takes down the All Souls things, by today's date and the player's "halloween" number.
 */
namespace Hollowmere;

// What the real calendar brings into the parish.
public partial class GameSave
{
    /// <summary>
    /// The year is replaced by the current one; with 14 days added, the time ends as 12 November
    /// begins.
    /// </summary>
    private static readonly DateTime _all_souls = new(2018, 10, 29);

    public void GlobalEventsCheck()
    {
        new GlobalEventBase("halloween", _all_souls, TimeSpan.FromDays(14), 1, GlobalEventBase.GlobalEventPeriodType.Years)
        {
            on_start_script = new Scene1100_To_SceneHelloween(),
            on_finish_script = new SceneHelloween_To_Scene1100(),
        }.Process();
    }
}

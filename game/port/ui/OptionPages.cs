/*
 * Runs a phone's options as a small set of pages inside one window. Show switches pages: it hides
 * or brings back the main page's rows, lets Write fill the shared rows from the top, shows as many
 * as were used, and then brings columns, title and navigation up to date. The field page says
 * where the player is, used how many rows the page took, and hidden which rows to bring back.
 * GoBack climbs one page at a time.
 */
using Hollowmere;
using Hollowmere.Engine;

namespace Kestrune.Port;

/// <summary>
/// A phone's options: a main page, and further ones within the same window that are all written into the same eight rows.
/// What stands on them is in OptionPages.Controls.cs, OptionPages.Device.cs and OptionPages.Support.cs.
/// </summary>
public sealed partial class OptionPages : IPhoneOptions
{
    private enum Page { Main, Controls, Keyboard, KeyboardMovement, Mouse, Gamepad, Touch, Joystick, Support, Performance }

    /// <summary>More rows than these lie in two columns.</summary>
    private const int OneColumn = 4;

    private readonly OptionsMenuGUI menu;
    private readonly MenuItemGUI performanceRow, reportRow;
    /// <summary>
    /// They hang under the same parent as the main page's rows, which HideMainPage relies on.
    /// </summary>
    private readonly MenuItemGUI[] rows;
    /// <summary>
    /// Rows that were active when the main page was left; empty while it is shown.
    /// </summary>
    private readonly List<Node> hidden = [];
    private Page page;
    private int used;

    public OptionPages(OptionsMenuGUI menu, MenuItemGUI performance, MenuItemGUI report, MenuItemGUI[] rows)
    {
        (this.menu, performanceRow, reportRow, this.rows) = (menu, performance, report, rows);
        menu.cursor_mode_switcher.Node.SetActive(false);
        menu.Node.Find("buttons/controls")?.SetActive(false);         // the row of that name leads there
    }

    public void ShowMainPage()
    {
        Translate();
        Show(Page.Main);
    }

    public void ShowControls() => Show(Page.Controls);

    /// <summary>
    /// True means the step back was handled here. From Mouse it leads to Keyboard, Controls and
    /// Main, and there the answer is false, which leaves it to the caller.
    /// </summary>
    public bool GoBack()
    {
        if (AndroidControlLayout.Editing) AndroidControlLayout.EndEditing();
        else if (page == Page.Main) return false;
        else Show(Above(page));
        return true;
    }

    /// <summary>
    /// Controls, Support and Performance fall through to Main.
    /// </summary>
    private static Page Above(Page page) => page switch
    {
        Page.KeyboardMovement or Page.Mouse => Page.Keyboard,
        Page.Joystick => Page.Touch,
        Page.Keyboard or Page.Gamepad or Page.Touch => Page.Controls,
        _ => Page.Main,
    };

    private static string Title(Page page) => page switch
    {
        Page.Controls => Text("Controles", "Controls"),
        Page.Keyboard => Text("Teclado e mouse", "Keyboard and mouse"),
        Page.KeyboardMovement => Text("Movimento e atalhos", "Movement and shortcuts"),
        Page.Mouse => Text("Mouse", "Mouse"),
        Page.Gamepad => Text("Controle externo", "Gamepad"),
        Page.Touch => Text("Controles na tela", "Touch controls"),
        Page.Joystick => Text("Joystick", "Joystick"),
        Page.Support => Text("Suporte", "Support"),
        Page.Performance => Text("Desempenho", "Performance"),
        _ => Text("Opções", "Options"),
    };

    private void Show(Page next)
    {
        // Both conditions need the page being left, so they stand before page is set. Between two
        // further pages neither runs, and hidden keeps the main page's rows.
        if (next == Page.Main) BringBackMainPage();
        else if (page == Page.Main) HideMainPage();
        page = next;
        if (page != Page.Main) Write();
        // After Write, which sets used. On the main page each of these rows is turned off,
        // whatever used still holds.
        for (int i = 0; i < rows.Length; i++) rows[i].Node.SetActive(page != Page.Main && i < used);
        // Four rows, as on the performance page, lie in one column; five take two.
        if (menu.ui_table is { } table) table.Columns = page == Page.Main || used > OneColumn ? 2 : 1;
        ShowTitle();
        menu.RefreshMenuNavigation();
        menu.RestFromChoices();
        menu.Get<AndroidResponsiveMenus>()?.InvalidateContent();
    }

    private void HideMainPage()
    {
        foreach (var row in rows[0].Node.Parent!.Children)
        {
            // A row already off is not remembered, or coming back would show rows that had been
            // hidden for other reasons.
            if (!row.ActiveSelf) continue;
            row.SetActive(false);
            hidden.Add(row);
        }
    }

    private void BringBackMainPage()
    {
        foreach (var row in hidden) row.SetActive(true);
        hidden.Clear();
    }

    private void ShowTitle()
    {
        if (menu.Node.Find("frame/plaque/title")?.Get<LocalizedLabel>() is not { label: { } label } title) return;
        // The title's own localization is off on further pages, so that it cannot put the main
        // title back over the one set here. On the main page it is on again and fetches its text
        // anew.
        title.Enabled = page == Page.Main;
        if (title.Enabled) title.Localize();
        else label.Text = Title(page);
    }

    /// <summary>Also anew, when a row has changed others.</summary>
    private void Write()
    {
        // Filling starts again at the first row. Called without Show, this leaves the rows'
        // visibility as it is, so a page rewritten in place must come out with as many rows as
        // before.
        used = 0;
        switch (page)
        {
            case Page.Controls: WriteControls(); break;
            case Page.Keyboard: WriteKeyboard(); break;
            case Page.KeyboardMovement: WriteMovement(); break;
            case Page.Mouse: WriteMouse(); break;
            case Page.Gamepad: WriteGamepad(); break;
            case Page.Touch: WriteTouch(); break;
            case Page.Joystick: WriteJoystick(); break;
            case Page.Support: WriteSupport(); break;
            case Page.Performance: WritePerformance(); break;
        }
    }

    /// <summary>
    /// Throws once the rows run out. The fullest pages, Keyboard, KeyboardMovement and Gamepad,
    /// take seven.
    /// </summary>
    private MenuItemGUI NextRow() => rows[used++];

    private void AddAction(string title, string value, Action action) => NextRow().ConfigureAction(title, value, action);

    private void AddPage(Page to) => AddAction(Title(to), Text("Abrir", "Open"), () => Show(to));

    private void AddChoice(string title, string[] names, Func<int> current, Action<int> change) => NextRow().ConfigureChoice(title, names, current, change);

    private void AddToggle(string title, Func<bool> enabled, Action<bool> change) => NextRow().ConfigureToggle(title, enabled, change);

    /// <summary>
    /// Writes the page again after the reset, as the values in the other rows were read before it.
    /// </summary>
    private void AddReset(string title, Action reset) => AddAction(title, Text("Restaurar", "Reset"), () =>
    {
        reset();
        Write();
    });

    /// <summary>
    /// Portuguese comes first; swapped arguments would still compile.
    /// </summary>
    private static string Text(string portuguese, string english) => AndroidPortText.Get(portuguese, english);
}

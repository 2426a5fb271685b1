/*
 * Writes the option pages for touch, joystick, keyboard, mouse and gamepad. Each Write method
 * fills rows in order through the Add helpers, and Write calls it anew whenever the page is shown
 * or its bindings change. A row for a key or button opens a prompt, stores what was pressed and
 * rewrites the page, because its value is plain text fixed at writing. Choices and toggles read
 * their setting back by themselves.
 */
using Hollowmere;

namespace Kestrune.Port;

// What lies under the thumbs, and what keys, buttons and mouse do.
public sealed partial class OptionPages
{
    private static DialogGUI Dialog => GUIElements.me.dialog;

    private void WriteControls()
    {
        AddPage(Page.Keyboard);
        AddPage(Page.Gamepad);
        AddPage(Page.Touch);
    }

    /// <summary>
    /// Five rows, or six while a game runs. Both are more than OneColumn, so this page lies in two
    /// columns.
    /// </summary>
    private void WriteTouch()
    {
        AddToggle(Text("Zoom por pinça", "Pinch to zoom"), static () => AndroidCameraZoom.PinchEnabled, AndroidCameraZoom.SetPinchEnabled);
        AddToggle(Text("Botões de zoom", "Zoom buttons"), static () => AndroidCameraZoom.ButtonsEnabled, AndroidCameraZoom.SetButtonsEnabled);
        AddToggle(Text("Vibração", "Vibration"), static () => AndroidHaptics.Enabled, AndroidHaptics.SetEnabled);
        // The position in the names is the value: 0 is the bar and 1 the wheel, in both
        // directions.
        AddChoice(Text("Consumíveis", "Consumables"), [Text("Barra", "Bar"), Text("Roleta", "Wheel")],
            static () => AndroidConsumablesWheel.Enabled ? 1 : 0, static index => AndroidConsumablesWheel.SetEnabled(index == 1));
        AddPage(Page.Joystick);
        AddPlacement();
    }

    private void WriteJoystick()
    {
        // JoystickStyle and SetJoystickStyle work with the position in these names, 0 for floating
        // and 1 for fixed, so their order must not change alone.
        AddChoice(Text("Modo", "Mode"), [Text("Móvel", "Floating"), Text("Fixo", "Fixed")], static () => AndroidControlLayout.JoystickStyle, AndroidControlLayout.SetJoystickStyle);
        AddChoice(Text("Tamanho", "Size"), Percents(AndroidControlLayout.JoystickSizes), static () => AndroidControlLayout.JoystickSize, AndroidControlLayout.SetJoystickSize);
        AddChoice(Text("Proporção", "Proportion"), Percents(AndroidControlLayout.JoystickProportions), static () => AndroidControlLayout.JoystickProportion, AndroidControlLayout.SetJoystickProportion);
        AddPlacement();
    }

    /// <summary>Only beside the game can one see where a button is in the way.</summary>
    private void AddPlacement()
    {
        // While the editing lasts, GoBack ends it first and stays on the page.
        if (MainGame.game_started) AddAction(Text("Posição e tamanho", "Placement and size"), Text("Editar", "Edit"), () => AndroidControlLayout.BeginEditing(menu));
    }

    /// <summary>
    /// Four keys, two pages and the reset make seven rows, one short of the eight there are.
    /// </summary>
    private void WriteKeyboard()
    {
        AddKeyboard(GameKey.Interaction, GameKey.Work, GameKey.Attack, GameKey.Inventory);
        AddPage(Page.KeyboardMovement);
        AddPage(Page.Mouse);
        // The restored bindings are saved at once; AddReset then writes the page again, so the key
        // names shown are the restored ones.
        AddReset(Text("Restaurar teclas", "Reset keys"), static () =>
        {
            KeyBindings.Reset();
            GameSettings.Save();
        });
    }

    private void WriteMovement() => AddKeyboard(GameKey.Up, GameKey.Down, GameKey.Left, GameKey.Right, GameKey.Map, GameKey.Techs, GameKey.KnownNPCs);

    private void WriteMouse()
    {
        if (AndroidDeviceProfile.HasPhysicalPointer) AddMouse(GameKey.LeftClick, Text("Clique esquerdo", "Left click"));        // else it is the finger
        AddMouse(GameKey.RightClick, Text("Clique direito", "Right click"));
        // GameKey.None does not mean "no key" here: it is the value under which the middle click
        // is read and set.
        AddMouse(GameKey.None, Text("Clique do meio", "Middle click"));
        AddReset(Text("Restaurar mouse", "Reset mouse"), AndroidPhysicalControls.ResetMouse);
    }

    private void WriteGamepad()
    {
        AddGamepad(GameKey.Interaction, GameKey.Work, GameKey.Attack, GameKey.Dash, GameKey.GameGUI, GameKey.IngameMenu);
        AddReset(Text("Restaurar controle", "Reset gamepad"), AndroidPhysicalControls.ResetGamepad);
    }

    /// <summary>
    /// One row for each key, with its first binding as the value. The prompt's answer comes later,
    /// through the callback, which still holds the key of its own row.
    /// </summary>
    private void AddKeyboard(params ReadOnlySpan<GameKey> keys)
    {
        foreach (var key in keys)
        {
            // Further bindings of the key are not shown. A key that is missing from the bindings,
            // or has an empty list, shows "-".
            string title = NameOf(key), bound = KeyBindings.keyboard_bindings.TryGetValue(key, out var all) && all is [var first, ..] ? GameKeyTip.NameOf(first) : "-";
            AddAction(title, bound, () => AndroidPhysicalControls.PromptForKey(Dialog, Format(Text("Pressione uma tecla para {0}.", "Press a key for {0}."), title), Text("Cancelar", "Cancel"), pressed =>
            {
                // A refused key changes nothing, so the page is not rewritten and the player is
                // told why.
                if (AndroidPhysicalControls.TrySetKeyboardAction(key, pressed)) Write();
                else Dialog.OpenOK(Text("Essa tecla já está em uso.", "That key is already assigned."));
            }));
        }
    }

    /// <summary>
    /// Unlike AddKeyboard it has no "-" to fall back on: each key given here is looked up directly
    /// and needs an entry in gamepad_bindings. Nor is there a refusal, so the page is rewritten
    /// after each answer.
    /// </summary>
    private void AddGamepad(params ReadOnlySpan<GameKey> keys)
    {
        foreach (var key in keys)
        {
            string title = NameOf(key);
            AddAction(title, NameOf(KeyBindings.gamepad_bindings[key]), () => AndroidPhysicalControls.PromptForButton(Dialog, Format(Text("Pressione um botão para {0}.", "Press a button for {0}."), title), Text("Cancelar", "Cancel"), button =>
            {
                AndroidPhysicalControls.SetGamepadAction(key, button);
                Write();
            }));
        }
    }

    /// <summary>
    /// The order of the five names is the numbering MouseIndex and SetMouseAction use: 0 pointer
    /// only, 1 interact, 2 work, 3 attack, 4 minigame. MouseIndex must stay within 0 to 4, since
    /// the row takes its text from the names by that index.
    /// </summary>
    private void AddMouse(GameKey click, string title) =>
        AddChoice(title, [Text("Só cursor", "Pointer only"), NameOf(GameKey.Interaction), NameOf(GameKey.Work), NameOf(GameKey.Attack), Text("Minijogo", "Minigame")],
            () => AndroidPhysicalControls.MouseIndex(click), index => AndroidPhysicalControls.SetMouseAction(click, index));

    /// <summary>
    /// A key without a case here shows its name from the enum, untranslated, so a key newly put on
    /// a page wants a case too.
    /// </summary>
    private static string NameOf(GameKey key) => key switch
    {
        GameKey.Interaction => Text("Interagir", "Interact"),
        GameKey.Work => Text("Trabalhar", "Work"),
        GameKey.Attack => Text("Atacar", "Attack"),
        GameKey.Inventory => Text("Inventário", "Inventory"),
        GameKey.Up => Text("Mover para cima", "Move up"),
        GameKey.Down => Text("Mover para baixo", "Move down"),
        GameKey.Left => Text("Mover à esquerda", "Move left"),
        GameKey.Right => Text("Mover à direita", "Move right"),
        GameKey.Map => Text("Mapa", "Map"),
        GameKey.Techs => Text("Tecnologias", "Technologies"),
        GameKey.KnownNPCs => Text("Personagens", "Characters"),
        GameKey.Dash => Text("Esquivar", "Dash"),
        GameKey.GameGUI => Text("Abrir personagem", "Open character"),
        GameKey.IngameMenu => Text("Pausar", "Pause"),
        _ => key.ToString(),
    };

    /// <summary>
    /// The four face buttons are named by their place as well as their letter; others show their
    /// enum name.
    /// </summary>
    private static string NameOf(GamePadButton button) => button switch
    {
        GamePadButton.A => Text("Sul / A", "South / A"),
        GamePadButton.B => Text("Leste / B", "East / B"),
        GamePadButton.X => Text("Oeste / X", "West / X"),
        GamePadButton.Y => Text("Norte / Y", "North / Y"),
        _ => button.ToString(),
    };

    /// <summary>
    /// Keeps the order, so a choice's index is also the index into the values: [80, 100] gives
    /// "80%" at 0 and "100%" at 1.
    /// </summary>
    private static string[] Percents(int[] values) => [.. values.Select(static value => $"{value}%")];
}

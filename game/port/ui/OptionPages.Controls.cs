using Hollowmere;
using Hollowmere.Engine;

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

    private void WriteTouch()
    {
        AddToggle(Text("Zoom por pinça", "Pinch to zoom"), static () => AndroidCameraZoom.PinchEnabled, AndroidCameraZoom.SetPinchEnabled);
        AddToggle(Text("Botões de zoom", "Zoom buttons"), static () => AndroidCameraZoom.ButtonsEnabled, AndroidCameraZoom.SetButtonsEnabled);
        AddToggle(Text("Vibração", "Vibration"), static () => AndroidHaptics.Enabled, AndroidHaptics.SetEnabled);
        AddChoice(Text("Consumíveis", "Consumables"), [Text("Barra", "Bar"), Text("Roleta", "Wheel")],
            static () => AndroidConsumablesWheel.Enabled ? 1 : 0, static index => AndroidConsumablesWheel.SetEnabled(index == 1));
        AddPage(Page.Joystick);
        AddPlacement();
    }

    private void WriteJoystick()
    {
        AddChoice(Text("Modo", "Mode"), [Text("Móvel", "Floating"), Text("Fixo", "Fixed")], static () => AndroidControlLayout.JoystickStyle, AndroidControlLayout.SetJoystickStyle);
        AddChoice(Text("Tamanho", "Size"), Percents(AndroidControlLayout.JoystickSizes), static () => AndroidControlLayout.JoystickSize, AndroidControlLayout.SetJoystickSize);
        AddChoice(Text("Proporção", "Proportion"), Percents(AndroidControlLayout.JoystickProportions), static () => AndroidControlLayout.JoystickProportion, AndroidControlLayout.SetJoystickProportion);
        AddPlacement();
    }

    /// <summary>Only beside the game can one see where a button is in the way.</summary>
    private void AddPlacement()
    {
        if (MainGame.game_started) AddAction(Text("Posição e tamanho", "Placement and size"), Text("Editar", "Edit"), () => AndroidControlLayout.BeginEditing(menu));
    }

    private void WriteKeyboard()
    {
        AddKeyboard(GameKey.Interaction, Text("Interagir", "Interact"));
        AddKeyboard(GameKey.Work, Text("Trabalhar", "Work"));
        AddKeyboard(GameKey.Attack, Text("Atacar", "Attack"));
        AddKeyboard(GameKey.Inventory, Text("Inventário", "Inventory"));
        AddPage(Page.KeyboardMovement);
        AddPage(Page.Mouse);
        AddReset(Text("Restaurar teclas", "Reset keys"), static () =>
        {
            KeyBindings.Reset();
            GameSettings.Save();
        });
    }

    private void WriteMovement()
    {
        AddKeyboard(GameKey.Up, Text("Mover para cima", "Move up"));
        AddKeyboard(GameKey.Down, Text("Mover para baixo", "Move down"));
        AddKeyboard(GameKey.Left, Text("Mover à esquerda", "Move left"));
        AddKeyboard(GameKey.Right, Text("Mover à direita", "Move right"));
        AddKeyboard(GameKey.Map, Text("Mapa", "Map"));
        AddKeyboard(GameKey.Techs, Text("Tecnologias", "Technologies"));
        AddKeyboard(GameKey.KnownNPCs, Text("Personagens", "Characters"));
    }

    private void WriteMouse()
    {
        AddMouse(GameKey.LeftClick, Text("Clique esquerdo", "Left click"));
        AddMouse(GameKey.RightClick, Text("Clique direito", "Right click"));
        AddMouse(GameKey.None, Text("Clique do meio", "Middle click"));
        AddReset(Text("Restaurar mouse", "Reset mouse"), AndroidPhysicalControls.ResetMouse);
    }

    private void WriteGamepad()
    {
        AddGamepad(GameKey.Interaction, Text("Interagir", "Interact"));
        AddGamepad(GameKey.Work, Text("Trabalhar", "Work"));
        AddGamepad(GameKey.Attack, Text("Atacar", "Attack"));
        AddGamepad(GameKey.Dash, Text("Esquivar", "Dash"));
        AddGamepad(GameKey.GameGUI, Text("Abrir personagem", "Open character"));
        AddGamepad(GameKey.IngameMenu, Text("Pausar", "Pause"));
        AddReset(Text("Restaurar controle", "Reset gamepad"), AndroidPhysicalControls.ResetGamepad);
    }

    private void AddKeyboard(GameKey key, string title)
    {
        string bound = KeyBindings.keyboard_bindings.TryGetValue(key, out var keys) && keys is [var first, ..] ? first.ToString() : "-";
        AddAction(title, bound, () => AndroidPhysicalControls.PromptForKey(Dialog, Format(Text("Pressione uma tecla para {0}.", "Press a key for {0}."), title), Text("Cancelar", "Cancel"), pressed =>
        {
            if (AndroidPhysicalControls.TrySetKeyboardAction(key, pressed)) Write();
            else Dialog.OpenOK(Text("Essa tecla já está em uso.", "That key is already assigned."));
        }));
    }

    private void AddGamepad(GameKey key, string title) =>
        AddAction(title, NameOf(KeyBindings.gamepad_bindings[key]), () => AndroidPhysicalControls.PromptForButton(Dialog, Format(Text("Pressione um botão para {0}.", "Press a button for {0}."), title), Text("Cancelar", "Cancel"), button =>
        {
            AndroidPhysicalControls.SetGamepadAction(key, button);
            Write();
        }));

    private void AddMouse(GameKey click, string title) =>
        AddChoice(title, [Text("Só cursor", "Pointer only"), Text("Interagir", "Interact"), Text("Trabalhar", "Work"), Text("Atacar", "Attack"), Text("Minijogo", "Minigame")],
            () => AndroidPhysicalControls.MouseIndex(click), index => AndroidPhysicalControls.SetMouseAction(click, index));

    private static string NameOf(GamePadButton button) => button switch
    {
        GamePadButton.A => Text("Sul / A", "South / A"),
        GamePadButton.B => Text("Leste / B", "East / B"),
        GamePadButton.X => Text("Oeste / X", "West / X"),
        GamePadButton.Y => Text("Norte / Y", "North / Y"),
        _ => button.ToString(),
    };

    private static string[] Percents(int[] values) => [.. values.Select(static value => $"{value}%")];
}

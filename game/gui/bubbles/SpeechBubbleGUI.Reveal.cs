using System.Text;
using Hollowmere.Engine;

namespace Hollowmere;

// Letter by letter, at the pace of a voice.
public sealed partial class SpeechBubbleGUI
{
    private const float LETTER_ANIM_APPEAR_TIME = 0.02f;
    private const float TOTAL_TIME = 1.5f;
    private const float ONE_SYMBOL_TIME = 0.08449999f;
    private const float EASTERN_SYMBOL_K = 4;
    private static readonly (int X, int Y) MARGIN = (14, 10);

    private const float CLEAR_ENOUGH = 5;
    private const string RANDOM_CHARACTERS = "─│┌┐└┘├┤┬┴┼═║╔╗╚╝╠╣╦╩╬";
    private const string NON_CHANGABLE_CHARS = " \r\n0123456789[])";

    private string _txt = "";
    private bool _animating;
    private int _revealed;
    /// <summary>
    /// Seconds since Begin, plus one letter's time for each free letter, so it runs ahead of the
    /// clock in a text with markup.
    /// </summary>
    private float _elapsed;
    private float _hold_time;
    private int _voice;
    private bool _in_bracket;
    private bool _in_parenthesis;

    /// <summary>How long a line stays to be read.</summary>
    public static float CalculateWaitTime(int message_len) =>
        (message_len * ONE_SYMBOL_TIME * (NQL.IsEastern() ? EASTERN_SYMBOL_K : 1)) + TOTAL_TIME;

    protected override void OnUpdate()
    {
        if (MainGame.paused || IsCovered) return;
        var outside = SpeakerOutsideView();
        if (linked_tf == null || (outside && on_disappeared == null))           // who is gone for good says no more, and his story goes on
        {
            ForceHide(true);
            return;
        }
        // While the speaker is outside, WantsToGoOn isn't asked and the press isn't used up. It is
        // asked before the clock moves, because it knows the first frame by _elapsed still being
        // 0.
        var skip = !outside && WantsToGoOn();
        _elapsed += Time.UnscaledDelta;
        if (_animating) Reveal(skip, outside);
        else Hold(skip);
    }

    /// <summary>The press that began the talk must not hurry its first line. While there are replies to choose, keys belong to them.</summary>
    private bool WantsToGoOn()
    {
        if (_disappearing || MultiAnswerGUI.HasVisibleChoices) return false;
        if (!SnorvInput.GetKeyDown(GameKey.Select) && !SnorvInput.GetKeyDown(GameKey.Interaction) && !SnorvInput.GetKeyDown(GameKey.Back) && !SnorvInput.WasClicked) return false;
        SnorvInput.ClearAllKeysDown();
        Conversation.NoteHurry();
        return _elapsed > 0;
    }

    private void Begin(string txt)
    {
        _txt = txt;
        label.Text = txt;
        widget.Resize(label.Width + MARGIN.X, label.Height + MARGIN.Y);
        (_animating, _revealed, _elapsed) = (true, 0, 0);
        // Markup counts too: 20 characters give 20 * 0.0845 + 1.5, about 3.2 seconds, or about 8.3
        // in an Eastern language.
        _hold_time = CalculateWaitTime(txt.Length);
        label.Revealed = 0;
    }

    private void Reveal(bool skip, bool outside)
    {
        var before = _revealed;
        // A free letter moves the goal on by one. With "[c]Hi" and 0.05 seconds the goal is 2; '['
        // and 'c' raise it to 4, so "[c]H" is out in this frame.
        while (_revealed < _txt.Length && (skip || _revealed < (int)(_elapsed / LETTER_ANIM_APPEAR_TIME)))
            if (IsFree(_revealed++)) _elapsed += LETTER_ANIM_APPEAR_TIME;
        if (_revealed == before) return;
        label.Revealed = _revealed;
        if (_revealed == _txt.Length) StopAt(int.MaxValue);
        // Once for a frame that brought letters, however many they were.
        if (!outside && !skip) SmartSpeechEngine.me?.PlayVoiceSound(_voice, _use_world_cam ? Sounds.CalcSoundVolume(linked_tf!.Position) : 1);
    }

    private void Hold(bool skip)
    {
        if (_hold_time > 0) _hold_time -= Time.UnscaledDelta;
        if (skip || _hold_time <= 0) ForceHide();
    }

    private void StopAt(int revealed)
    {
        _animating = false;
        label.Revealed = revealed;
    }

    private void StopRevealing()
    {
        _animating = false;
        _hold_time = -1;
    }

    /// <summary>Colours and icons come at once, whatever their names are.</summary>
    private bool IsFree(int at)
    {
        var next_opens = at + 1 < _txt.Length && _txt[at + 1] == '[';
        switch (_txt[at])
        {
            case '[': _in_bracket = true; break;
            case '(': _in_parenthesis = true; break;
            // The closing mark itself costs a letter's time, unless another '[' follows at once:
            // then it is free as well.
            case ']': _in_bracket = next_opens; break;
            case ')': (_in_parenthesis, _in_bracket) = (false, _in_bracket || next_opens); break;
        }
        return _in_bracket || _in_parenthesis;
    }

    /// <summary>Who hears badly reads badly.</summary>
    private static string Obfuscate(string text)
    {
        var chance = PlayerComponent.GetTextObfuscationChance() * 100;
        // A chance of 0.04 becomes 4 and leaves the text whole; 0.3 becomes 30 and is rolled for
        // one letter after another. Each swap is one for one, so the length stays.
        if (chance < CLEAR_ENOUGH) return text;
        var changed = new StringBuilder(text);
        var inside = false;
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '(') inside = true;
            else if (text[i] == ')') inside = false;
            else if (!inside && !NON_CHANGABLE_CHARS.Contains(text[i]) && Chance.Range(0, 100) <= chance)
                changed[i] = RANDOM_CHARACTERS[Chance.Range(0, RANDOM_CHARACTERS.Length)];
        }
        return changed.ToString();
    }
}

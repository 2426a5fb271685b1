namespace Hollowmere.Engine;

/// <summary>On or off, changed by a click. Of those with the same group below one parent only one is on.</summary>
public sealed class Toggle : Control
{
    private bool isOn;

    /// <summary>Switched on and off with the toggle.</summary>
    public Node? Mark;
    public int Group;
    public List<Call> Changed = [];

    [Content]
    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            isOn = value;
            if (!Running) return;
            Show();
            if (value && Group != 0) SwitchOthersOff();
            Changed.Run(Node);
        }
    }

    protected internal override void OnEnable() => Show();

    protected internal override void OnClick() => IsOn = Group != 0 || !IsOn;

    private void Show() => Mark.Alive()?.SetActive(isOn);

    private void SwitchOthersOff()
    {
        if (Node.Parent is not { } parent) return;
        for (int i = 0; i < parent.ChildCount; i++)
            if (parent.Child(i).Get<Toggle>() is { } other && other != this && other.Group == Group) other.IsOn = false;
    }
}

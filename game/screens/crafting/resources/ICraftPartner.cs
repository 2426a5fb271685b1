namespace Hollowmere;

/// <summary>Stands beside the window on the same node and makes something else of what is chosen there: the pulpit a sermon.</summary>
public interface ICraftPartner
{
    CraftDefinition? pray_craft { get; }

    bool CanClose();
    void OnPrayButtonPressed();
    void OnResourcePickerClosed(Item? item);
}

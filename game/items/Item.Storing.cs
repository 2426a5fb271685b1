namespace Hollowmere;

// An item comes out of a save.
public partial class Item : ISmartCustomSerialize
{
    void ISmartCustomSerialize.OnSmartPostDeserialize()
    {
        if (!is_multiquality) id = RenamedIds.FindItem(id);
    }
}

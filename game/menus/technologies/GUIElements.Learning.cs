namespace Hollowmere;

public partial class GUIElements
{
    /// <summary>Announces a recipe that somebody or something has taught.</summary>
    public void ShowLearntRecipe(CraftDefinition craft) =>
        tech_dialog.Open(new TechDefinition { id = craft.GetNameNonLocalized(), crafts = [craft.id] }, forced_unlock: true, pseudotech: true);
}

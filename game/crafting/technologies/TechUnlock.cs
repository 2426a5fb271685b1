/*
 * Holds one thing a technology unlocks, as a kind and an id, and works out how to show it.
 * TechDefinition.GetUnlocksList builds these from its id lists and keeps them, and
 * GetVisibleUnlocksList filters them by the visible flag. Name, description and icons are looked
 * up on the first GetData and kept until ResetLanguageCache, so that has to be called when the
 * language changes.
 */
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>One thing that a technology brings.</summary>
public sealed partial class TechUnlock
{
    private TechUnlockData? _data;

    public TechUnlock()
    {
    }

    public TechUnlock(string id, TechUnlockType type)
    {
        this.type = type;
        // An empty id is logged and leaves an entry with id "" that still counts as visible.
        if (string.IsNullOrEmpty(id))
        {
            Log.Error("Can't create a TechUnlock with an empty id");
            return;
        }
        this.id = GameSave.WithoutMark(id);
        visible = this.id == id;
    }

    public enum TechUnlockType
    {
        Craft,
        Work,
        Phrase,
        Perk,
    }

    public TechUnlockType type;
    public string id = "";

    /// <summary>False for what comes without a word.</summary>
    public bool visible = true;

    public TechUnlockData GetData() => _data ??= Describe();

    public void ResetLanguageCache() => _data = null;

    /// <summary>A recipe, or what a build desk puts up.</summary>
    internal CraftDefinition? FindCraft() =>
        GameBalance.me.GetDataOrNull<CraftDefinition>(id) ?? (id.Contains(':') ? GameBalance.me.GetDataOrNull<ObjectCraftDefinition>(id) : null);

    private TechUnlockData Describe()
    {
        // A perk or work without a definition fails its guard and falls to the last arm, where
        // phrases end up too: the title is that of "unknown", with no label and no sprite.
        var (kind, name, icon) = type switch
        {
            TechUnlockType.Perk when GameBalance.me.GetDataOrNull<PerkDefinition>(id) is { } perk => (perk.show ? "perk" : "gathering", id, perk.GetIcon()),
            TechUnlockType.Work when GameBalance.me.GetDataOrNull<ObjectGroupDefinition>(id) is { } group => ("gathering", id, group.tech_icon),
            TechUnlockType.Craft => DescribeCraft(),
            _ => ("", "unknown", ""),
        };
        var title = NQL.L(name);
        return new()
        {
            sprite = icon == "" ? null : EasySpritesCollection.GetSprite(icon),
            quality_icon = type == TechUnlockType.Craft && FindCraft() is { hide_quality_icon: false } craft ? craft.GetFirstRealOutput()?.definition?.TryGetQualitySprite() : null,
            name = kind == "" ? title : NQL.Labelled(NQL.L(kind), title),
            description = NQL.Describe(name),
        };
    }

    private (string Kind, string Name, string Icon) DescribeCraft()
    {
        if (FindCraft() is not { } craft)
        {
            Log.Error($"Craft {id} not found!");
            return (id.Contains(':') ? "blueprint" : "recipe", "unknown", "");
        }
        var kind = craft.IsBodyPartExtractionCraft() ? "extract" : craft is ObjectCraftDefinition ? "blueprint" : "recipe";
        return (kind, craft.GetNameNonLocalized(), craft.GetCraftIcon());
    }

    /// <summary>How an unlock looks in the current language.</summary>
    public sealed class TechUnlockData
    {
        public Sprite? sprite;

        /// <summary>The stars of a thing that always has the same.</summary>
        public Sprite? quality_icon;
        public string name = "";
        public string description = "";
    }
}

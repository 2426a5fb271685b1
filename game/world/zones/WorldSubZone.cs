using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>A part of a zone to which some things keep: while one of them is placed, only its cells are free.</summary>
public sealed class WorldSubZone : Behaviour
{
    public string sub_zone_id = "";
    public BuildingSubZoneConfiguration? buildingSubZoneConfiguration;

    public static WorldSubZone? Find(string id) => id == "" ? null : Scenes.FindAll<WorldSubZone>().Find(part => part.sub_zone_id == id);

    public bool Contains(Vector2 place) => Get<Collider>()?.Contains(place) == true;
}

namespace Hollowmere;

/// <summary>A porter's way: from which zone to which, and with what.</summary>
public sealed class TransportPathsDefinition : BalanceBaseObject
{
    public string source_zone_id = "";
    public string station_wgo_id = "";
    public string destination_zone_id = "";
    public List<string> transport_items = [];
}

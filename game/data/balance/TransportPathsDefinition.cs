namespace Hollowmere;

/// <summary>A porter's way: from which zone to which, and with what.</summary>
public sealed class TransportPathsDefinition : BalanceBaseObject
{
    [Names(Target.Zone)] public string source_zone_id = "";
    [Names(Target.Object)] public string station_wgo_id = "";
    [Names(Target.Zone)] public string destination_zone_id = "";
    [Names(Target.Item)] public List<string> transport_items = [];

    /// <summary>Until this holds nobody is sent: the keeper couldn't get at his goods there.</summary>
    public SmartExpression condition = new();
}

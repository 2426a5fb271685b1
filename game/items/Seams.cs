/*
 * Ties one vendor's inventory, definition and item data together: the three references are set at
 * construction and cannot be replaced afterwards.
 */
using System.Numerics;
using Hollowmere.Engine;

namespace Hollowmere;

/// <summary>Seam: who buys and sells.</summary>
public partial class Vendor(MultiInventory inventory, VendorDefinition definition, Item data)
{
    public readonly MultiInventory inventory = inventory;
    public readonly VendorDefinition definition = definition;
    public readonly Item data = data;

    public void OnEndOfDay()
    {
    }
}

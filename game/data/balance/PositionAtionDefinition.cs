/*
 * Adds nothing to BalanceBaseObject but a distinct type for its entries.
 */
namespace Hollowmere;

public sealed class PositionAtionDefinition : BalanceBaseObject;

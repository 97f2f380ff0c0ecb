namespace ContentBuilder.Tables;

/// <summary>A page of a store.</summary>
/// <param name="Drawer">The decorate bar's drawer that holds its items.</param>
/// <param name="IsEvent">Shown only while its live event runs; its items are never in a sale.</param>
internal sealed record Page(string Drawer, bool IsEvent);

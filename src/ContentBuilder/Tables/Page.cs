namespace ContentBuilder.Tables;

/// <summary>A page of a store.</summary>
/// <param name="Drawer">Where its things lie in the decorate bar.</param>
/// <param name="IsEvent">Shown only while its live event runs; its things are never in a sale.</param>
internal sealed record Page(string Drawer, bool IsEvent);

using Screens;

namespace UI.Store;

/// <summary>Asks once more before the whole family moves out.</summary>
public partial class EvictPopup : AbstractScreen;

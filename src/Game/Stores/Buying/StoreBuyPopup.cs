using Screens;

namespace UI.Store;

/// <summary>Asks once more before something is bought.</summary>
public partial class StoreBuyPopup : AbstractScreen;

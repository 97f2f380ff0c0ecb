using Screens;

namespace UI.Store;

/// <summary>Says why something can't be bought yet.</summary>
public partial class InvalidGenerationPopup : AbstractScreen;

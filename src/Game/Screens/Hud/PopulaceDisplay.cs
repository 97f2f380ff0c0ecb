using Engine;
using Engine.Interface;

/// <summary>Shows the household's size and capacity.</summary>
public sealed class PopulaceDisplay : Component
{
    public Label m_text { get; set; } = null!;

    protected override void OnEnabled()
    {
        Write();
        EventManager.Game.VillagersUpdated += Write;
        EventManager.Game.VillagersReady += Write;
        EventManager.Game.NewPregnancy += Write;
        EventManager.Game.VillagersMaxUpdated += Write;
        EventManager.Game.VillageNewChapter += HandleNewChapter;
    }

    protected override void OnDisabled()
    {
        EventManager.Game.VillagersUpdated -= Write;
        EventManager.Game.VillagersReady -= Write;
        EventManager.Game.NewPregnancy -= Write;
        EventManager.Game.VillagersMaxUpdated -= Write;
        EventManager.Game.VillageNewChapter -= HandleNewChapter;
    }

    private void HandleNewChapter(int newChapter, int oldChapter) => Write();

    private void Write()
    {
        if (VillagerManager.IsNotNull())
            m_text.Text = Utils.Localize(
                "Village_Populace",
                [$"{VillagerManager.Instance.VillagersCount(adult: false)}", $"{GameSettings.villagerSize}"]);
    }
}

using Engine;
using Screens;

/// <summary>The step before the first matchmaking, in which a person says whom they would like to meet.</summary>
internal static class DatingProfile
{
    public static void Open(Villager adult)
    {
        VillagerSave status = adult.status!;
        Villager preview = VillagerManager.Instance.CreatePreviewVillager(status, isGhost: false)!;
        MarriageProfileScreen screen = ScreenManager.Instance.GetScreenInstance<MarriageProfileScreen>();
        screen.SetData(preview, Search);
        screen.OnClosed += () => EngineObject.Destroy(preview.Owner);
        screen.OpenAbout(adult);

        void Search()
        {
            screen.Close();

            // Life goes on behind the window.
            if (adult == null || !adult.IsHere())
                return;

            AnalyticSystem.ReportEvent("MARRIAGE.ProfileSet", new()
            {
                ["PeepInformation"] = new PeepInformationPackage(status).ToJson(),
                ["Orientation"] = screen.orientation.ToString(),
            });
            status.hasProfile = true;
            status.orientation = screen.orientation;
            VillagerManager.ShowDatingScene(adult, screen.orientation);
        }
    }
}

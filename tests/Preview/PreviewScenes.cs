namespace BrakmorTolvin.Preview;

/// <summary>What can be looked at beside the game's own scenes.</summary>
internal static class PreviewScenes
{
    public static void Register()
    {
        Scenes.Register("Visuals", VisualsScene.Compose);
        Scenes.Register("Text", TextScene.Compose);
        Scenes.Register("Gallery", GalleryScene.Compose);
        Scenes.Register("Widgets", WidgetsScene.Compose);
        Scenes.Register("Grids", GridsScene.Compose);
        PopupsScene.Register();
        ScreensScene.Register();
        OddballScenes.Register();
        TutorialsScene.Register();
        ConsentScene.Register();
        BrakmorScene.Register();
#if DEBUG
        DebugMenuScene.Register();
#endif
        FilmsScene.Register();
        LifeScene.Register();
        MomentsScene.Register();
    }
}

namespace BrakmorTolvin.Game;

/// <summary>Finds what has to be painted before a part of a scene can be seen whole.</summary>
public static class ScenePictures
{
    /// <summary>
    /// All pictures of an object and what hangs below it, with those of looks that are off, such as that of a pressed button.
    /// </summary>
    public static IEnumerable<Picture> PicturesBelow(this SceneObject item) =>
        item.GetAllBelow<IVisual>(true).Select(static visual => visual switch
        {
            Sprite sprite => sprite.Picture,
            NineSlice slice => slice.Picture,
            CroppedSprite sprite => sprite.Picture,
            _ => null,
        }).OfType<Picture>().Distinct();
}

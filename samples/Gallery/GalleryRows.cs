/*
 * Makes one ranking row from plain values, filling in the name and portrait itself because the row
 * is initialised without a user.
 */
using Game.Events;

namespace Game.Gallery;

/// <summary>Rows of a ranking, with people who have no account.</summary>
internal static class GalleryRows
{
    public static SceneObject Make(int place, string name, string portrait, int score, bool isMine = false)
    {
        var row = RankingRowParts.Make(702, Colours.Surface);
        row.Initialise(place, score, isMine, isFilled: true, displayUser: null, reward: null);
        row.Parts.Name.Content = name;
        row.Parts.Avatar.SetImageFromTexture(Portrait.AsPicture(portrait));
        return row.Object;
    }
}

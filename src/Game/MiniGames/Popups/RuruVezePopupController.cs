/*
 * Passes calls on to the level's popups, which need Init before they are shown because it gives
 * them their game.
 */
namespace RuruVeze;

public enum RuruVezePopupType
{
    Confirmation = 0,
    GameOver = 1,
    LevelFinished = 2,
    Options = 3,
    MiniShopLevelRetry = 4,
    MiniShopBoosters = 5,
    MiniShopGemButton = 6,
}

/// <summary>Opens the level's popups by their kind.</summary>
public sealed class RuruVezePopupController : SceneComponent
{
    public required IReadOnlyDictionary<RuruVezePopupType, RuruVezePopup> Popups { get; init; }

    public void Init() => Popups.Values.ToList().ForEach(popup => popup.Init());

    /// <summary>
    /// A kind without a popup is passed over silently.
    /// </summary>
    public void ShowPopup(RuruVezePopupType type) => Popups.GetValueOrDefault(type)?.Show();

    public void HideAll() => Popups.Values.ToList().ForEach(popup => popup.Hide());
}

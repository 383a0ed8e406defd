using Engine;
using Game.Rewards;
using Global;

namespace Journeys;

/// <summary>A prize that a screen has told the player of.</summary>
internal sealed record Announcement(string Screen, EventCurrencies Currency, int Amount, string ItemId);

/// <summary>Looks over the player's shoulder, and notes each popup and every prize that is announced.</summary>
internal sealed class Witness : SceneComponent
{
    private readonly HashSet<PrizePicture> noted = [];
    private SceneObject? inFront;

    public List<PopupTypes> Popups { get; } = [];

    public List<Announcement> Announced { get; } = [];

    /// <summary>The prizes in that part of the screen are the player's now.</summary>
    public void Note(string screen, SceneObject place)
    {
        foreach (var picture in place.FindAll<PrizePicture>())
        {
            if (picture.Reward is { } reward && noted.Add(picture))
            {
                Announced.Add(new(screen, reward.Currency, reward.Amount, reward.ItemId));
            }
        }
    }

    /// <summary>What a win adds stands beside the usual amount.</summary>
    public void NoteResult() => Announced.AddRange(
        from icon in Find.First<OutroScreenRewardStrip>()?.Icons ?? []
        let reward = icon.GetReward()!
        group int.TryParse(icon.Amount.Content, out var amount) ? amount : 1 by (reward.Currency, reward.ItemId) into shown
        select new Announcement("Result", shown.Key.Currency, shown.Sum(), shown.Key.ItemId));

    /// <summary>For those that the player has asked for.</summary>
    public void OverlookPopups() => Popups.Clear();

    protected override void LateFrame()
    {
        if (!PopupManager.IsPopupOpen)
        {
            inFront = null;
            noted.Clear();
            return;
        }

        var (popup, kind) = (PopupManager.Instance!.CurrentPopup!, PopupManager.Instance.CurrentPopupType);
        if (popup != inFront)
        {
            inFront = popup;

            // A chain of offers comes back by itself after each step.
            if (popup.Get<CampaignRollingOfferPopup>() == null || !Popups.Contains(kind))
            {
                Popups.Add(kind);
            }
        }

        if (kind is PopupTypes.UnclaimedRewardPopup or PopupTypes.CurrencyChestPopup or PopupTypes.LeaderboardRewardPopup
            or PopupTypes.CollectionRewardPopup or PopupTypes.SeasonalRewards)
        {
            Note($"{kind}", popup);
        }
    }
}

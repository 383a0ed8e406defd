/// <summary>Says how the day's chests fill, which are won, and when new ones come.</summary>
public sealed class PvPChestExplanationPopup : PopUp
{
    public required Button YesButton { get; init; }

    public required Text Description { get; init; }

    public required Countdown Reset { get; init; }

    /// <summary>Below each chest.</summary>
    public required IReadOnlyList<Text> Scores { get; init; }

    /// <summary>On each chest that is won.</summary>
    public required IReadOnlyList<SceneObject> Ticks { get; init; }

    public void Init()
    {
        var data = UserStateUtil.Data;
        var chests = GameData.Instance.RewardTable.PvPChests;
        var isDone = data.PvPChestLevel < 0;
        for (var i = 0; i < Math.Min(Scores.Count, chests.Count); i++)
        {
            Scores[i].Translate("daily_chest_popup_score", Texts.Number(chests[i].Threshold));
            Ticks[i].Active = isDone || data.PvPChestLevel > i;
        }

        Description.Key = isDone ? "daily_chest_popup_description_complete_new" : "daily_chest_popup_description_new";
        Reset.End = data.PvPChestResetDate?.Date ?? DateTime.MinValue;
        YesButton.Clicked += DismissPopup;
    }

    public override void EscapeClicked() => DismissPopup();
}

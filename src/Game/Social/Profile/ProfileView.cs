/*
 * Shows the local player's name and portrait and leads to their statistics and tiles. Wake
 * connects the buttons, subscribes Refresh to updates of the player's data and calls it once
 * itself, so the name is there before the first update. Both ways also report to the tutorial that
 * they were taken.
 */
using BrastelApi;

/// <summary>The player's name, and the ways to their statistics and their tiles.</summary>
public sealed class ProfileView : SceneComponent
{
    public required Text PlayerNameText { get; init; }

    public required Button StatsButton { get; init; }

    public required Button CollectionsButton { get; init; }

    public required Avatar MyAvatar { get; init; }

    public void Refresh()
    {
        var me = LocalProfileManager.Instance.GetLocalDisplayUser();
        // Only the name passes through AsTyped. The colour tag is added afterwards, so it still
        // works as markup.
        var name = Text.AsTyped(me.NameBeforeTag);
        PlayerNameText.Content = me.Tag == null ? name : $"{name} <color={Colours.TextSoft}>#{me.Tag}</color>";
        MyAvatar.Refresh();
    }

    protected override void Wake()
    {
        StatsButton.Clicked += ShowStats;
        CollectionsButton.Clicked += ShowCollections;
        // Without a Brastel instance nothing is subscribed, and the Refresh below is the only one
        // made here.
        Brastel.Instance?.Get<UserMethods>()?.CorePlayerData.OnUpdated += WhileAlive<CorePlayerData?>(_ => Refresh());
        Refresh();
    }

    private static void ShowStats()
    {
        SlidesScript.getInstance().ShowStats(LocalProfileManager.Instance.GetLocalDisplayUser(), "Profile");
        TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_STATS_CLICKED);
        TutorialManager.Instance.UpdateHandyHint(TutorialTerms.HINT_VIEW_STATS, 0, true, false, UserStateUtil.Data);
    }

    private static void ShowCollections()
    {
        // The tutorial's condition is met only when there is a connection and the tiles can be
        // asked for.
        if (ConnectionManager.HasConnectionElsePopup())
        {
            HomeScreen.getInstance()?.ShowTilesHub();
            TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_COLLECTIONS_CLICKED);
        }
    }
}

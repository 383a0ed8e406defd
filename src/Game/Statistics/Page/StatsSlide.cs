/*
 * Loads one player's statistics and shows the page as spinner, failure sheet or content, one at a
 * time. Init stores the user, fills the head and buttons, and calls Load, which requests the
 * regular statistics and, for another player, the rivalry too. Each usable answer fills its panels
 * and sets a flag; TryFinishLoading opens the content once both flags stand. Errors and a timer
 * lead to GiveUp, and the retry button calls Load again for the same user.
 */
using BrastelApi;
using Game.Statistics;

/// <summary>One player's statistics; of somebody else also the history with them, and what can be done with them.</summary>
public sealed class StatsSlide : SlideBase
{
    private const float PatienceSeconds = 8;

    private DisplayUser user = new();
    private bool hasRegularStats;
    private bool hasRivalStats;
    /// <summary>
    /// Numbers the calls of Load, so that answers to an earlier one can be told apart.
    /// </summary>
    private int attempt;

    public required SceneObject Loading { get; init; }

    public required SceneObject Failure { get; init; }

    public required Button RetryButton { get; init; }

    /// <summary>All panels.</summary>
    public required SceneObject Content { get; init; }

    public required PlayerHead Head { get; init; }

    public required PlayerFigures Figures { get; init; }

    /// <summary>In their place, for a player who hasn't finished a match yet.</summary>
    public required SceneObject FiguresToCome { get; init; }

    public required RivalryPanels Rivalry { get; init; }

    public required StatsActions Actions { get; init; }

    private static long MyId => MatchController.getInstance().MyUserId;

    private bool IsOwnPage => user.ID == MyId;

    private bool HasRivalry => !IsOwnPage && SaveDataManager.Instance.UserVersusInfos.ContainsKey(user.ID);

    public void Init(DisplayUser displayUser, string fromLocation)
    {
        // Comes first, because IsOwnPage, HasRivalry and Load all read this field.
        user = displayUser;
        SaveDataManager.Instance.CheckValidateUserVersusEntry(user);
        Head.Show(user, IsOwnPage);
        Actions.Show(user, IsOwnPage);
        Load();
        AnalyticsInterface.Instance.OnStatsPageOpened(IsOwnPage ? 0 : user.ID, IsOwnPage ? null : fromLocation, HasRivalry);
        TutorialManager.Instance.UpdateHandyHint(
            TutorialTerms.HINT_RIVALRIES_PROFILE_CONTINUED, 0, modifierSetsValueDirectly: true, checkShow: false, UserStateUtil.Data);
    }

    protected override void Added() => RetryButton.Clicked += Load;

    private void Load()
    {
        // Each callback of this call keeps its own number. After a retry attempt is 2, so a late
        // answer or timer of call 1 compares 2 with 1 and is dropped.
        var mine = ++attempt;
        (Loading.Active, Failure.Active, Content.Active) = (true, false, false);
        (hasRegularStats, hasRivalStats) = (false, IsOwnPage);
        // On the player's own page there is no rivalry to fetch, so hasRivalStats already stands
        // and this answer alone opens the page.
        StatsManager.Instance.GetRegularStatsBundle(
            user.ID, StatisticAggregationPeriod.Daily, IfAwaited<RegularStatsBundle>(InitializeRegularStats))
            .Catch(IfAwaited<Exception>(GiveUp));
        if (!IsOwnPage)
        {
            StatsManager.Instance.GetRivalStatsBundle(
                MyId, user.ID, StatisticAggregationPeriod.Weekly, IfAwaited<RivalStatsBundle>(InitializeRivalStats))
                .Catch(IfAwaited<Exception>(GiveUp));
        }

        // The timer isn't stopped when answers arrive; the guard makes it do nothing once the
        // content shows. It also ends the wait when an answer comes but lacks the needed entries.
        After(PatienceSeconds, () => IfAwaited<Exception?>(GiveUp)(null));

        Action<T> IfAwaited<T>(Action<T> take) => answer =>
        {
            // Failure isn't checked here, which is what lets a late answer still replace the
            // failure sheet.
            if (this.Alive() && attempt == mine && !Content.Active)
            {
                take(answer);
            }
        };
    }

    /// <summary>An answer that comes after all is still taken.</summary>
    private void GiveUp(Exception? why) => (Loading.Active, Failure.Active) = (false, true);

    private void InitializeRegularStats(RegularStatsBundle bundle)
    {
        // The first entry is the one for all time. A bundle without it, or without any period,
        // sets no flag, so the page stays closed.
        if (bundle is { RegularStats: [var all, ..], RegularStatsOverTime.Count: > 0 })
        {
            Head.Take(all);
            Figures.Show(bundle, IsOwnPage ? UserStateUtil.PublicData : user.PublicWriteData, IsOwnPage);

            // A round of a journey is neither won nor lost, but each match that counts brings points, if only 0.
            var isNew = all.PointsScored.Null;
            (FiguresToCome.Active, Figures.Object.Active) = (isNew && IsOwnPage, !isNew);
            hasRegularStats = true;
            TryFinishLoading();
        }
    }

    private void InitializeRivalStats(RivalStatsBundle bundle)
    {
        if (bundle is { YourRivalStats: [var yours, ..], TheirRivalStats: [var theirs, ..] }
            and { YourRivalStatsOverTime.Count: > 0, TheirRivalStatsOverTime.Count: > 0 })
        {
            // Without a record the panels aren't filled, but the answer still counts, or the page
            // would wait in vain.
            if (HeadToHead.Reconcile(user, Actions.IsFriend, yours, theirs) is { } record)
            {
                Rivalry.Show(user, record, bundle);
            }

            hasRivalStats = true;
            TryFinishLoading();
        }
    }

    private void TryFinishLoading()
    {
        // The two answers may come in either order; the first one ends here and the second goes
        // on.
        if (!hasRegularStats || !hasRivalStats)
        {
            return;
        }

        // In a match the two stand against each other anyway.
        var showsBoth = HasRivalry && Stage.Scenes.Active != SceneNames.Match;
        (Rivalry.Object.Active, Rivalry.Header.Active) = (HasRivalry, showsBoth);
        // Set in both cases, because an earlier Init may have left the head in the other place.
        // With both shown the rivalry moves above the head and takes the buttons along in its
        // header.
        Head.Object.Place = showsBoth ? 1 : 0;
        Actions.Object.MoveTo(showsBoth ? Rivalry.Header : Head.Object, keepPlace: false);
        (Loading.Active, Failure.Active, Content.Active) = (false, false, true);
    }
}

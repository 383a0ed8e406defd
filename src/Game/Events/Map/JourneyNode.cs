/*
 * Fills and changes the look of one round according to the player's progress. Init sets the first
 * state: a won round gets its tint and tick, the current one is lit, a coming one shows its task,
 * and the goal has just its prize. When a walk is due, the slide's sequence does the rest in
 * order: PlayCheckpointAnim on the won node, ConfigureCurrentRound on the next, then
 * OpenRewardClick on the won one half way over the bridge. ShowGameTypeTooltip and
 * DisplayPlayButton follow once the player stands.
 */
using Game.Maps;
using RuruVeze;

/// <summary>The face of a round: won, on or still ahead, who waits there and what it gives.</summary>
public sealed class JourneyNode : SceneComponent
{
    private const float WonTint = 0.22f;
    private const float TickSeconds = 0.4f;
    private const float SecondsForAnAnswer = 1;

    private MapVisit visit = null!;
    private int round;
    private EventReward? reward;
    private JourneysTooltip? tooltip;

    public required NodeLook Look { get; init; }

    /// <summary>Something is shown that has still to be handed out.</summary>
    public bool HasReward => reward != null;

    private JourneysConfig Config => visit.Config.RoundConfigurations[round];

    /// <summary>
    /// The "or" belongs to the pattern, so the mini-game check covers both types.
    /// </summary>
    private bool HasOpponent => !visit.IsMiniGame && Config.GamePlayType is GamePlayType.Bot or GamePlayType.Instant;

    public void Init(MapVisit opened, int myRoundNumber)
    {
        (visit, round) = (opened, myRoundNumber);
        reward = visit.PrizeLeftIn(round);
        Look.Prize.Show(reward);
        Look.Bush.Active = reward == null;
        if (round == visit.Plan.GoalIndex)
        {
            return;
        }

        Look.NumberText.Content = $"{visit.Progress.GetRoundDisplayNumber(round, visit.Current) + 1}";
        Look.Number.Active = true;
        ShowOpponent();
        if (round < visit.Current)
        {
            ConfigurePreviousRound();
            return;
        }

        ShowTask();
        // With a walk due, the round stays unlit until the player is about to cross the bridge.
        if (round == visit.Current && !visit.HasWalk)
        {
            ConfigureCurrentRound();
        }
    }

    /// <summary>On the map, y down.</summary>
    public Vector2 GetAvatarPosition() => new Vector2(MapPlan.XOf(Config.NodeLocation), visit.Plan.YOf(round)) + Look.PlayerFoot;

    /// <summary>The tick of a round that has just been won.</summary>
    public void PlayCheckpointAnim()
    {
        (Look.Tick.Active, Look.Tick.Box.Scale) = (true, Vector2.Zero);
        Look.Tick.ScaleTo(1, TickSeconds).With(Ease.OutBack);
    }

    /// <summary>Lights the round up.</summary>
    public void ConfigureCurrentRound()
    {
        if (round == visit.Plan.GoalIndex)
        {
            return;
        }

        (Look.NumberBlossom.Colour, Look.NumberText.Colour) = (Colours.Purple, SKColors.White);
        var rim = NodeLook.Rim();
        Object.Add(rim);
        // For a walk the rim fades in before the player's eyes; on a plain opening it is there at
        // once.
        if (visit.HasWalk)
        {
            rim.Opacity = 0;
            rim.FadeTo(1, TickSeconds);
        }

        // Just prepared here. Once the tooltip was seen the field stays null, which makes
        // ShowGameTypeTooltip do nothing.
        if (!visit.IsMiniGame && !visit.Progress.SeenTooltip)
        {
            Object.Add((tooltip = Look.Tooltip()).Object);
        }
    }

    public void DisplayPlayButton()
    {
        var button = MapPlayButton.Make();
        Object.Add(button.Object);
        button.InitPlayButton(visit);
        button.Object.PopIn();
        if (HasOpponent)
        {
            Look.Versus.Active = true;
            Look.Versus.PopIn();
        }
    }

    /// <summary>Once in a journey.</summary>
    public void ShowGameTypeTooltip()
    {
        if (tooltip != null)
        {
            // The key is lowered as a whole: ScoreTarget gives journeys_scoretarget_tooltip.
            tooltip.ShowToolTip(Texts.Get($"journeys_{Config.GamePlayType}_tooltip".ToLowerInvariant()));
            visit.Progress.SeenTooltip = true;
            UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        }
    }

    /// <summary>The prize hops and is given. Whoever leaves before that finds it again.</summary>
    public IEnumerable<Wait?> OpenRewardClick()
    {
        Look.Prize.Collecting.Play(MapClips.Collect);
        yield return Wait.Seconds(MapClips.Collect.Length);
        // A round already listed as rewarded isn't paid again, though its prize still leaves the
        // map.
        if (reward is { } prize && !visit.Progress.EventRoundsRewarded.Contains(round))
        {
            // The walk shouldn't go on behind the prize's popup.
            var (claim, end) = (visit.GivePrize(round, prize), Clock.Current.GameTime + SecondsForAnAnswer);
            // Waits for the claim for about a second of game time at most, then goes on whatever
            // became of it.
            yield return Wait.While(() => claim.IsPending && Clock.Current.GameTime < end);
        }

        // Clearing reward turns HasReward false, which lets the walk go on past the middle of the
        // bridge.
        Look.Prize.Show(reward = null);
        Look.Bush.Active = true;
    }

    private void ShowOpponent()
    {
        Look.Opponent.Active = HasOpponent;
        // A bot's face is shown in any round. An instant opponent's is shown once the round is
        // past and their name recorded; until then the unknown mark isn't taken away.
        if (HasOpponent && Config.GamePlayType == GamePlayType.Bot)
        {
            var bot = LocalProfileManager.Instance.GetDisplayUserForRevealedBot(
                visit.Config.GetOpponentAvatarIndex(visit.Happening, round));
            Look.OpponentAvatar.TrySetProfileImageFromDisplayUser(bot);
            Look.Unknown.Active = false;
        }
        else if (HasOpponent && round < visit.Current && visit.Progress.EventOpponents.TryGetValue(round, out var name))
        {
            Look.OpponentAvatar.SetProfileImageFromUsername(name);
            Look.Unknown.Active = false;
        }
    }

    private void ShowTask()
    {
        Look.Target.Active = !visit.IsMiniGame && Config.GamePlayType == GamePlayType.ScoreTarget;
        Look.TargetText.Content = $"{Config.ScoreTarget}";
        if (visit.IsMiniGame && round >= visit.Current)
        {
            Look.Pad.Add(MotifTile.Trio(round, Box.Sized(124, 122, 0, 52)));
        }
    }

    private void ConfigurePreviousRound()
    {
        foreach (var picture in new[] { Look.Island, Look.Bush }.Select(shape => shape.Get<Picture>()!))
        {
            (picture.Tint, picture.TintStrength) = (visit.Scenery.Theme["skyBottom"], WonTint);
        }

        // The round just won gets its tick from PlayCheckpointAnim: with a walk due and round 5
        // current, 0 to 3 are ticked and 4 waits.
        Look.Tick.Active = !visit.HasWalk || round != visit.Current - 1;
        if (!HasOpponent)
        {
            return;
        }

        Look.Number.Active = false;
        Look.Tick.Box.CopyFrom(Look.Number.Box);
        // Matches exactly two scores; a missing list or any other length leaves the tick in the
        // number's place.
        if (visit.Progress.RoundScores.GetValueOrDefault(round) is [var own, var other])
        {
            Look.Tick.Box.CopyFrom(Look.TickBesideScore);
            Look.Score.Active = true;
            Look.ScoreText.Content = $"<b>{own}</b> - {other}";
        }
    }
}

using Game.Match.Overlays;
using MatchMain;

/// <summary>Opens a match: who plays, or which event. It plays on over the match's scene and goes when it has ended.</summary>
public class IntroScreen : PassingMessage
{
    private const int LongestName = 16;

    /// <summary>The player's face and name; null where the event alone is shown.</summary>
    public IntroSide? Player { get; init; }

    public IntroSide? Opponent { get; init; }

    public Text? EventTitle { get; init; }

    protected static MatchReport? Report => CurrentMatch.Report;

    protected static EventConfigurationBase? Configuration => GameModel.getInstance().CurrentEventConfig;

    protected override void Start()
    {
        if (!CurrentMatch.IsDailyChallenge)
        {
            AudioManager.instance?.PlaySound("MatchIntro");
        }

        var me = LocalProfileManager.Instance.GetLocalDisplayUser();
        Player?.Show(me, Shorten(me.DisplayName), UserStateUtil.Data.CurrentLevel);
        if (Opponent != null)
        {
            ShowOpponent(Opponent, LocalProfileManager.Instance.GetDisplayUserForCurrentMatch());
        }

        EventTitle?.Content = TitleOf(Report);
        Clips.Play();
    }

    /// <summary>Called by the animation: from here on the faces are the intro's.</summary>
    public void HideAvatars() => MainCanvasScript.getInstance()?.HideAvatars();

    /// <summary>Called by the animation: the faces fly to their places in the match's header.</summary>
    public void FlyAvatars()
    {
        if (MainCanvasScript.getInstance() is { } header)
        {
            Player?.Face.FlyTo(header.PlayerAvatar);
            Opponent?.Face.FlyTo(header.OpponentAvatar);
        }
    }

    /// <summary>Called by the animation.</summary>
    public void AvatarPlaced() => MainCanvasScript.getInstance()?.OnAvatarsPlaced();

    /// <summary>Called by the animation: the match may begin.</summary>
    public void AnimationComplete() => MatchScreen.getInstance()?.IntroAnimComplete();

    internal static string Shorten(string name) => name.Length > LongestName ? name[..13] + "..." : name;

    private void ShowOpponent(IntroSide side, DisplayUser opponent)
    {
        side.Show(opponent, Shorten(opponent.DisplayName), opponent.PublicWriteData?.PublicLevel ?? 0);
        if (Report is not { Opponent: OpponentType.Human })
        {
            return;
        }

        var save = SaveDataManager.Instance;
        save.CheckValidateUserVersusEntry(opponent);
        if (save.UserVersusInfos.TryGetValue(opponent.ID, out var record))
        {
            Player?.ShowWins(record.YourWins);
            side.ShowWins(record.TheirWins);
        }
    }

    private static string TitleOf(MatchReport? report) =>
        Texts.Current.Find(report?.EventName ?? "") is { Length: > 0 } title ? title : $"{report?.EventGameType}";
}

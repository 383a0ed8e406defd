/*
 * Brings a match straight to its result screen: Report prepares a match and its rules, and End
 * settles the winner, books it and spawns the outro. A test that needs another completion or
 * rounds must change the report between the two calls, because End books at once.
 */
using Engine;
using Global;
using MatchMain;

namespace Game.Tests.Match.Overlays;

/// <summary>Ends matches without playing them.</summary>
internal sealed class OutroTable : IDisposable
{
    private readonly TestGame game = new();

    public OutroTable()
    {
        game.GoTo("Default");

        // Goals count from a certain level on. So do events, but the home screen has not heard of it.
        UserStateUtil.Data.CurrentLevel = 20;
        // Zeroed so that tests can expect exactly 1 after one booked match.
        UserStateUtil.Data.TotalGamesPlayed = 0;
    }

    public static QvPrivateUserStateData Data => UserStateUtil.Data;

    public static SceneObject Outro => MatchOverlayController.Instance!.Outro!;

    public TestGame Game => game;

    public static MatchReport Report(
        EventConfigurationBase rules, OpponentType opponent, MatchType kind = MatchType.standAloneOffline)
    {
        rules.SetUpForUseInGame();
        return new MatchReport(DictionaryCode.en, kind, 1, 0, opponent, rules, default) { CompletionType = CompletionType.pointsVictory };
    }

    public static T End<T>(MatchReport report, EventConfigurationBase rules, bool won = true) where T : NewOutroScreenBase
    {
        // A defeat names -1, which stands for no user of this program.
        report.WinnerId = won ? MatchController.getInstance().MyUserId : -1;
        GameModel.getInstance().InPlay = new(report, rules);
        // Booking comes before the outro, so the screen returned belongs to a match already
        // counted.
        new MatchBooking(MatchModel.getInstance(), report, room: null).Book();
        MatchOverlayController.Instance!.SpawnOutro();
        return Outro.Get<T>()!;
    }

    public void Dispose() => game.Dispose();
}

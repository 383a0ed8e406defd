using System.Globalization;
using System.Text.Json;
using Backend;
using MorlenMultiplayer;

namespace Global;

/// <summary>Makes a match's report say what its room says, so that both players get the same board and letters.</summary>
internal static class RoomReports
{
    /// <summary>The board that this game would choose; a room keeps its maker's.</summary>
    public static BoardRecipe RecipeFor(EventConfigurationBase configuration) =>
        BoardRecipe.Of(configuration, GameModel.getInstance().SwapSettings.UseMultipleLetterSequences);

    public static DictionaryCode LanguageOf(QvRoom room) => LocaleUtil.GetDictionaryCodeForString(
        room.GetClientParameter(RoomParameter.Language) ?? room.GetClientParameter(RoomParameter.Namespace));

    /// <summary>False when the room, which another game may have made, has no seed or no board to play on.</summary>
    public static bool TakeOver(MatchReport report, QvRoom room)
    {
        if (!int.TryParse(room.GetClientParameter(RoomParameter.Seed), CultureInfo.InvariantCulture, out var seed)
            || !TryReadRecipe(room, out var recipe))
        {
            return false;
        }

        (report.RoomId, report.MasterSeed, report.BoardRecipe) = (room.Id, seed, recipe);
        if (long.TryParse(room.GetClientParameter(RoomParameter.ChallengerUserId), CultureInfo.InvariantCulture, out var challenger))
        {
            report.ChallengerUserId = challenger;
        }

        if (room.IsRecordedGame() && GameModel.getInstance().PlayerOrderSetting.OpponentPlaysFirstInstants)
        {
            (report.AlternateSeed, report.UseAlternateSeed) = (MatchReportUtil.GetSimpleSeed(room.GetCreatedTime()), true);
        }

        if (room.IsClientBotRoom())
        {
            report.Opponent = OpponentType.Bot;
            if (!report.IsMatchTypeEvent)
            {
                (report.AIDifficulty, report.BotAim) = OpponentStrength.NextBot();
            }
        }

        return true;
    }

    /// <summary>
    /// The report may be ahead by rounds that haven't reached the room yet: they were played, and stand. Of a person it
    /// knows nothing but what the room has told.
    /// </summary>
    public static bool Agree(MatchReport report, QvRoom room)
    {
        var (mine, theirs) = (room.MyRounds(), room.TheirRounds());
        return MatchReportUtil.ValidateLocalMatchReport(report, [.. mine, .. report.RoundData1.Skip(mine.Count)], theirs)
            && (room.IsClientBotRoom() || report.RoundData2.Count <= theirs.Count)
            && (report.RoundData1.Count == mine.Count || !room.IsFinished());
    }

    private static bool TryReadRecipe(QvRoom room, out BoardRecipe? recipe)
    {
        try
        {
            recipe = room.GetBoardRecipe();
            return recipe?.IsPlayable != false;
        }
        catch (JsonException)
        {
            recipe = null;
            return false;
        }
    }
}

namespace Global;

/// <summary>The opponents of the last week with whom nothing is going on.</summary>
public sealed class RematchSuggestionTileHolder : BaseTileHolder
{
    protected override void Draw() => CompileRematchSuggestions();

    private void CompileRematchSuggestions()
    {
        var records = RematchUtil.GetRematchList(SaveDataManager.Instance.UserVersusInfos, Duels.Rooms, Duels.Invites);
        records.ForEach(record => KeepFriendTile(People.GetDisplayUserFromUserVersusInfo(record)));
        Finish(records.Select(record => $"{record.UserID}"));
    }
}

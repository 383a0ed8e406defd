/*
 * Reads the ids of the blocked players from the player's own data, asks the service for the users
 * behind them and shows a row for each user in the answer. Start chooses between the two states of
 * the page by the number of ids; the request ends in DisplayBlockedUsers or RequestReadUsersCatch,
 * and both take the spinner away.
 */
using BrastelApi;
using Game.SettingsPage;
using MorlenConnector;

/// <summary>Lists whom the player has blocked.</summary>
public sealed class UnblockPlayersSlide : SlideBase
{
    public required ScrollList List { get; init; }

    public required SceneObject LoadingPanel { get; init; }

    /// <summary>Around the list.</summary>
    public required SceneObject Somebody { get; init; }

    public required SceneObject Nobody { get; init; }

    protected override void Start()
    {
        var user = Brastel.Instance!.Get<UserMethods>()!;
        var blocked = user.CorePlayerData.GetBlockedUsers().ConvertAll(id => $"{id}");
        (Somebody.Active, Nobody.Active) = (blocked.Count > 0, blocked.Count == 0);
        // The spinner's state also decides about the request: with no ids, Nobody is shown and
        // nothing is asked.
        LoadingPanel.Active = blocked.Count > 0;
        if (LoadingPanel.Active)
        {
            ConnectionManager.HasConnectionElsePopup();
            user.RequestReadUsers(blocked).Then(WhileAlive<UserList>(DisplayBlockedUsers), WhileAlive<Exception>(RequestReadUsersCatch));
        }
    }

    private void DisplayBlockedUsers(UserList answer)
    {
        // An answer without users counts as an empty list. Setup runs before the row is handed
        // over.
        List.Show(answer.user ?? [], user =>
        {
            var row = UnblockPlayersLook.Row();
            row.Get<UnblockPlayerListItem>()!.Setup(user);
            return row;
        });
        LoadingPanel.Active = false;
    }

    private void RequestReadUsersCatch(Exception error)
    {
        Log.Error($"[{nameof(UnblockPlayersSlide)}] {error.Message}");
        LoadingPanel.Active = false;
    }
}

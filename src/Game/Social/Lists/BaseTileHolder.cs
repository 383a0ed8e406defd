/*
 * Maintains a keyed set of cards in a container and redraws it when rooms, friends or the language
 * change. A derived holder's Draw calls a Keep method for each card it wants and then Finish,
 * which removes the cards whose keys were not passed, sorts the container and asks for online
 * statuses and records. Changes that arrive while the holder is off draw nothing; Enable makes up
 * for that with a fresh drawing. Online statuses and records arrive later through events and
 * update the cards in place.
 */
using Backend;
using Game.Social;

namespace Global;

/// <summary>Keeps the cards of one kind in a list, which it may share with other holders. It draws only while it is shown.</summary>
public abstract class BaseTileHolder : SceneComponent
{
    /// <summary>
    /// Holds just this holder's own cards, while Container may also have those of others. Removal
    /// must therefore go by this dictionary and not by the container's children.
    /// </summary>
    private readonly Dictionary<string, DynamicItem> spawnedTiles = [];
    /// <summary>
    /// Set by Enable and cleared by the first online statuses that arrive while the holder is on.
    /// Later answers redraw the status without sorting, so cards don't jump under the player's
    /// finger.
    /// </summary>
    private bool isOpening;

    public required SceneObject Container { get; init; }

    public required StartLocation StartLocation { get; init; }

    public ScrollView? ScrollView { get; init; }

    /// <summary>Is hidden while this holder has no card.</summary>
    public SceneObject? Section { get; init; }

    protected static FriendsListController Friends => FriendsListController.Instance;

    protected static LocalProfileManager People => LocalProfileManager.Instance;

    protected abstract void Draw();

    /// <summary>Subscribes to what makes it draw again: by default the rooms and the friends.</summary>
    protected virtual void Listen(Action redraw)
    {
        QvBackend.getInstance()?.OnRefresh += redraw;
        ListenToFriends(redraw);
    }

    protected void ListenToFriends(Action redraw) => Friends.friendsRefreshed += WhileAlive<bool>(_ => redraw());

    protected override void Wake()
    {
        var redraw = WhileAlive(() =>
        {
            if (IsOn)
            {
                Draw();
            }
        });
        Listen(redraw);
        Texts.Current.LanguageChanged += redraw;
        Friends.onlineStatusesRefreshed += WhileAlive(OnlineStatusesArrived);
        CheckedRecords.Current.Changed += WhileAlive(DrawRecords);
    }

    protected override void Enable()
    {
        isOpening = true;
        // Cards left from the last showing get their rank from the statuses known now, before
        // Finish sorts by it.
        RankByOnlineStatus();
        Draw();
    }

    protected FriendTileItem KeepFriendTile(DisplayUser user, bool allowActions = true) =>
        Keep<FriendTileItem>(CardLook.Friend, $"{user.ID}", user, null, allowActions);

    protected void KeepChallengeTile(string key, DisplayUser user, QvRoom room) =>
        Keep<ChallengeTileItem>(CardLook.Challenge, key, user, room);

    protected void KeepActiveGameTile(string key, DisplayUser user, QvRoom room) =>
        Keep<ActiveGameTileItem>(CardLook.ActiveGame, key, user, room);

    protected JustForYouTileItem KeepJustForYouTile(string key, DisplayUser user) =>
        Keep<JustForYouTileItem>(CardLook.JustForYou, key, user, null);

    protected void Remove(string key)
    {
        // The key is free at once, even while the card is still seen shrinking, so the same key
        // can get a new card straight away.
        if (spawnedTiles.Remove(key, out var tile))
        {
            CardFlow.Remove(tile.Object);
        }
    }

    /// <summary>Ends a drawing: only the cards of these keys stay.</summary>
    protected void Finish(IEnumerable<string> keys)
    {
        // This comes first because the section's visibility and both queries below are taken from
        // the cards that are left.
        ClearUnusedTiles(keys);
        TellNamesakesApart();
        Section?.Active = spawnedTiles.Count > 0;
        TileSorterUtil.SortItems(Container, ScrollView, StartLocation);
        UpdateOnlineStatuses();
        // Asking at each drawing is cheap: Check skips people it has already asked about, and its
        // Changed event leads to DrawRecords.
        CheckedRecords.Current.Check(spawnedTiles.Values.Where(tile => tile.ShowsWins).Select(tile => tile.Opponent));
    }

    /// <summary>Brings the card of that key up to date, or makes one where there is none of that kind.</summary>
    private T Keep<T>(string template, string key, DisplayUser user, QvRoom? room, bool allowActions = true) where T : DynamicItem
    {
        // A key can change its kind. When friend 42 goes from a plain card to a challenge, the key
        // stays "42" but T differs; a card that is no T is removed below and made anew.
        if (spawnedTiles.GetValueOrDefault(key) is T known)
        {
            known.ShowOpponent(user);
            known.UpdateTileItem(allowActions, awaitingResponseFriend: false, room);
            return known;
        }

        Remove(key);
        var tile = Templates.Make(template, Container)!.Get<T>()!;
        spawnedTiles[key] = tile;
        var isOnline = Friends.GetOnlineStatus(user.ID, requestIfMissing: false);
        tile.SetupTileItem(this, user, isOnline, allowActions, awaitingResponseFriend: false, StartLocation, room);
        return tile;
    }

    /// <summary>
    /// ToList completes the comparison first, as Remove changes the dictionary whose keys are being
    /// read.
    /// </summary>
    private void ClearUnusedTiles(IEnumerable<string> used) => spawnedTiles.Keys.Except(used).ToList().ForEach(Remove);

    /// <summary>Other holders may have cards in the same list.</summary>
    private void TellNamesakesApart()
    {
        // Goes through the whole container, because two people of the same name may stand on cards
        // of different holders. Each name is then written again.
        var people = TileSorterUtil.GetTileItemsAsList(Container).OfType<DynamicItem>().Where(card => card.Opponent.Tag != null).ToList();
        Namesakes.TellApart(people.ConvertAll(card => card.Opponent));
        people.ForEach(card => card.Card.Name.Content = card.DisplayName);
    }

    private void UpdateOnlineStatuses() =>
        Friends.NewOnlineStatusCheckList(spawnedTiles.Values.Select(tile => tile.UserId).Where(id => id >= 1));

    private void DrawRecords()
    {
        foreach (var tile in spawnedTiles.Values.Where(tile => tile.ShowsWins))
        {
            tile.SetVersusStats();
        }
    }

    /// <summary>The first answer after the list was opened still puts it in order.</summary>
    private void OnlineStatusesArrived()
    {
        // Cards are put in order by the first answer after opening only, and only if the holder is
        // on; otherwise just the status is drawn.
        if (!isOpening || !IsOn)
        {
            DrawOnlineStatuses();
            return;
        }

        isOpening = false;
        RankByOnlineStatus();
        TileSorterUtil.SortItems(Container, ScrollView, StartLocation);
    }

    private void RankByOnlineStatus()
    {
        DrawOnlineStatuses();
        foreach (var tile in spawnedTiles.Values)
        {
            tile.RankByOnlineStatus();
        }
    }

    private void DrawOnlineStatuses()
    {
        foreach (var tile in spawnedTiles.Values)
        {
            tile.SetOnlineStatus(Friends.GetOnlineStatus(tile.UserId, requestIfMissing: false));
        }
    }
}

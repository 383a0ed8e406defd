/*
 * Picks invitations out of the links that arrive, and follows their senders. OnDynamicLink notes
 * an invitation as open before HandleInvite begins to wait for the game to be ready, and Close
 * strikes it off once it is settled. Join hands the ones still open on again when the game starts,
 * so an invitation survives the game being closed in between.
 */
using System.Globalization;
using BrastelApi;
using Game.Social;
using Kov.Core.Utils;
using ServiceWrappers;

/// <summary>Makes whoever sent an invitation the player's friend.</summary>
public static class DynamicLinkReceiver
{
    private const string AddMethod = "DynamicLink";

    public static void OnDynamicLink(ReceivedLink link)
    {
        Log.Info($"Received dynamic link: {link.MatchStrength} {link.Url}");
        // The last piece of the path is split at "=": "Invite=4321" gives the task "Invite" and
        // the data "4321". Links matched less surely than StrongMatch are only logged.
        if (link.MatchStrength >= LinkMatchStrength.StrongMatch
            && link.Url.AbsolutePath.Split('/')[^1].Split('=') is [var task, var data, ..]
            && IncomingLinks.Named<DynamicLinkTypes>(task, StringComparison.Ordinal) == DynamicLinkTypes.Invite)
        {
            SaveDataManager.Instance.OpenInvite(link.Url.AbsoluteUri);
            CoroutineRunner.Run(HandleInvite(link.Url.AbsoluteUri, Uri.UnescapeDataString(data)));
        }
    }

    internal static void Join(GameEvents game) => game.Started += () =>
    {
        new DesktopLinks().Received += OnDynamicLink;
        // The list is copied because handling an invitation opens and closes entries while this
        // runs. The listener has to be in place before.
        SaveDataManager.Instance.OpenInvites.ToList().ForEach(DynamicLinksWrapper.Receive);
    };

    /// <param name="data">The sender's name with its tag, or their id in digits.</param>
    private static IEnumerable<Wait?> HandleInvite(string link, string data)
    {
        // Only then is it known how far the player has come, who their friends are, and whom they have blocked elsewhere.
        yield return Wait.Until(() => GameShell.getInstance().Initialized
            && UserStateUtil.AreUserStatesMergedAndValidated && FriendsListController.Instance.ReceivedFriendsList);
        var me = LocalProfileManager.Instance.GetLocalDisplayUser();
        // NumberStyles.None takes bare digits, without sign or spaces. "4321" is an id, while
        // "Anna_Berg-4321" is turned back into "Anna Berg#4321".
        var isId = long.TryParse(data, NumberStyles.None, CultureInfo.InvariantCulture, out var id);
        var sender = isId ? data : data.Replace('-', '#').Replace('_', ' ');
        if (!MatchController.IsUnlocked())
        {
            // Unlike the other ways out, this one doesn't close the invitation, so it is taken up
            // again at a later start.
            Log.Info("I don't have access to pvp, so don't add as a friend");
        }
        else if (isId ? id == me.ID : sender.Equals(me.Username, StringComparison.OrdinalIgnoreCase))
        {
            Log.Info("I created this link, don't add me as a friend");
            Close();
        }
        else
        {
            AnalyticsInterface.Instance.OnOpenFromDeeplink(sender, DynamicLinkTypes.Invite);
            yield return Wait.Until(() => UserStateUtil.Data.CompletedGameTutorial);
            if (isId)
            {
                Follow(id);
            }
            else
            {
                // A name has to be turned into an id first; if nobody is found, the invitation is
                // closed.
                Brastel.Instance!.Get<FriendMethods>()!.FindFriend(sender).Then(found => Follow(found.UserId), _ => Close());
            }
        }

        // Closes whatever the outcome, so a follow that failed isn't tried again at the next
        // start.
        void Follow(long userId) => FriendsListController.Instance.SendFavouriteRequestDynamicLink(userId, AddMethod, _ => Close());

        void Close() => SaveDataManager.Instance.CloseInvite(link);
    }
}

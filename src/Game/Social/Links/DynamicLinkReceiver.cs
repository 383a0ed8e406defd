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
        if (link.MatchStrength >= LinkMatchStrength.StrongMatch
            && link.Url.AbsolutePath.Split('/')[^1].Split('=') is [var task, var data, ..]
            && IncomingLinks.Named<DynamicLinkTypes>(task, StringComparison.Ordinal) is { } type)
        {
            HandleDynamicLinkTask(type, Uri.UnescapeDataString(data));
        }
    }

    internal static void Join(GameEvents game) => game.Started += () =>
    {
        new DesktopLinks().Received += OnDynamicLink;
        if (SaveDataManager.Instance.WaitingInvite is { } invite)
        {
            HandleDynamicLinkTask(DynamicLinkTypes.Invite, invite);
        }
    };

    private static void HandleDynamicLinkTask(DynamicLinkTypes type, string data)
    {
        if (type == DynamicLinkTypes.Invite)
        {
            SaveDataManager.Instance.SaveWaitingInvite(UserStateUtil.Data.CompletedGameTutorial ? null : data);
            CoroutineRunner.Run(long.TryParse(data, NumberStyles.None, CultureInfo.InvariantCulture, out var id)
                ? HandleInvite(id, data)
                : HandleInvite(null, data.Replace('-', '#').Replace('_', ' ')));
        }
    }

    /// <param name="sender">Their name with its tag, or their id in digits.</param>
    private static IEnumerable<Wait?> HandleInvite(long? id, string sender)
    {
        // Only then is it known how far the player has come, and who their friends are.
        yield return Wait.Until(() => GameShell.getInstance().Initialized && FriendsListController.Instance.ReceivedFriendsList);
        var me = LocalProfileManager.Instance.GetLocalDisplayUser();
        if (!MatchController.IsUnlocked())
        {
            Log.Info("I don't have access to pvp, so don't add as a friend");
        }
        else if (id == me.ID || sender.Equals(me.Username, StringComparison.OrdinalIgnoreCase))
        {
            Log.Info("I created this link, don't add me as a friend");
        }
        else
        {
            AnalyticsInterface.Instance.OnOpenFromDeeplink(sender, DynamicLinkTypes.Invite);
            yield return Wait.Until(() => UserStateUtil.Data.CompletedGameTutorial);
            SaveDataManager.Instance.SaveWaitingInvite(null);
            AddFromDynamicLink(id, sender);
        }
    }

    /// <summary>Each sender once: some start the game with the same link every day, and have parted from that friend since.</summary>
    private static void AddFromDynamicLink(long? id, string sender)
    {
        var saves = SaveDataManager.Instance;
        if (saves.FollowedInvites.Contains(sender))
        {
            Log.Info("That invitation has been followed before");
        }
        else if (id is { } userId)
        {
            FriendsListController.Instance.SendFavouriteRequestDynamicLink(userId, AddMethod, Note);
        }
        else
        {
            FriendsListController.Instance.SendFavouriteRequest(sender, AddMethod, silent: true, Note);
        }

        void Note(bool isFriend)
        {
            if (isFriend)
            {
                saves.SaveFollowedInvite(sender);
            }
        }
    }
}

/*
 * Plays scenes between two players at one table: Robin, who is handed in, and Maya, who joins.
 * Meet sets up the match between them, and Talk adds one chat message from each side. Larger
 * samples call smaller ones and go on from where they stop: ThreadDetails leads to Threads, and
 * Options to Report, ReportInWords, Reported or Blocked. A change to an early step therefore
 * shifts those that build on it. Checklist and Explanation only open a popup.
 */
namespace Game.Match;

/// <summary>Robin against Maya, who sits at the same table.</summary>
internal static class PeopleSamples
{
    [Sample("MatchWaiting", Level = 3, Ready = 2)]
    public static void Waiting(Player robin)
    {
        var (me, _) = Meet(robin);
        me.PlayRound();
        robin.Until("Maya is awaited", () => me.IsWaiting);
    }

    [Sample("MatchLineLost", Level = 3, Ready = 1)]
    public static void LineLost(Player robin)
    {
        Waiting(robin);
        // Waiting has left Robin's round played and Maya's open, so the service stops in the
        // middle of the wait for her.
        robin.Table.StopService();
        robin.Until("the line is lost", () => robin.Sees("LineNotePill") != null, 60);
    }

    [Sample("MatchRivalry", Level = 3, Ready = 4)]
    public static void Rivalry(Player robin)
    {
        var (me, maya) = Meet(robin);
        me.PlayRound();
        maya.PlayRound(longest: 3);
        // Both have played a round by now; Maya gives up only once her next turn has come, and
        // then Robin waits for the result.
        maya.AwaitTurn();
        maya.GiveUp();
        me.AwaitResult();
    }

    [Sample("ChatPreview", Level = 3)]
    public static void Preview(Player robin)
    {
        Say(Meet(robin).Maya.Player, "See you at the beach tomorrow?");
        robin.Until("it pops up", () => robin.Sees("ChatPreview") != null);
    }

    [Sample("ChatOwnPreview", Level = 3)]
    public static void OwnPreview(Player robin)
    {
        Meet(robin);
        var previews = ChatController.Instance!.PreviewBubbles;
        previews.Run(previews.DisplayPlayerChat("Good luck!"));
    }

    [Sample("ChatWelcome", Level = 3, Ready = 2)]
    public static void Welcome(Player robin)
    {
        Meet(robin);
        robin.Tap("ChatButton");
    }

    [Sample("Chat", Level = 3)]
    public static void Chat(Player robin) => Talk(robin, "Hello!", "Good luck!");

    [Sample("ChatLong", Level = 3)]
    public static void LongChat(Player robin)
    {
        Talk(robin, "Where do you find all those words? I have never even heard of half of them.", ":cool:");
        robin.Tap("Say thanks");
        robin.Tap("ChatField");
        robin.Type("My grandmother had a dictionary on the kitchen table, and I read it at breakfast");
    }

    [Sample("ChatOptions", Level = 3)]
    public static void Options(Player robin)
    {
        Talk(robin, "Hello!", "Good luck!");
        robin.Tap("ChatOptions");
    }

    [Sample("TestersChatThread", Level = 3)]
    public static void ThreadDetails(Player robin)
    {
        // Robin is made a tester before the chat opens, and ChatDebugButton is tapped only after
        // that.
        Tester.Appoint(robin);
        Talk(robin, "Hello!", "Good luck!");
        robin.Tap("ChatDebugButton");
    }

    [Sample("TestersChatThreads", Level = 3)]
    public static void Threads(Player robin)
    {
        ThreadDetails(robin);
        robin.Tap("ChatDebugPopup/Swap");
    }

    [Sample("ChatReport", Level = 3)]
    public static void Report(Player robin)
    {
        Options(robin);
        robin.Tap("Report");
    }

    [Sample("ChatReportInWords", Level = 3)]
    public static void ReportInWords(Player robin)
    {
        Report(robin);
        // The choice is set directly on the drop-down, without taps; the field Reason is tapped
        // half a second later.
        robin.Sees("Reasons")!.Get<DropDown>()!.Chosen = 3;
        robin.Wait(0.5f);
        robin.Tap("Reason");
        robin.Type("Keeps sending me links to other sites, even after I said no");
    }

    [Sample("ChatReported", Level = 3)]
    public static void Reported(Player robin)
    {
        Report(robin);
        robin.Wait(0.5f);
        robin.Tap("Submit");
    }

    [Sample("ChatBlocked", Level = 3)]
    public static void Blocked(Player robin)
    {
        Options(robin);
        robin.Tap("Block");
    }

    [Sample("ChatChecklist")]
    public static void Checklist() =>
        PopupManager.Instance!.ShowChatChecklistPopup(true, 3, 3, 2, 3, new DisplayUser { DisplayName = "Maya", ImageSprite = "panda" });

    [Sample("ChatExplanation")]
    public static void Explanation() => PopupManager.Instance!.ShowChatExplanationPopup(3);

    private static (Duellist Me, Duellist Maya) Meet(Player robin)
    {
        var (me, maya) = (new Duellist(robin), Duellist.Join(robin.Table, "Maya"));
        robin.TakePortrait("fox");
        maya.Player.TakePortrait("panda");
        // The order matters: the challenge needs the id of Maya, who has joined, and she can
        // accept only once it is made. Both then wait for their turn, so callers get a match in
        // which either can play.
        me.Challenge(maya.Id);
        maya.Accept();
        maya.AwaitTurn();
        me.AwaitTurn();
        return (me, maya);
    }

    private static void Talk(Player robin, string mine, string hers)
    {
        var maya = Meet(robin).Maya.Player;
        Say(robin, mine);
        // Each message is awaited on the other side before the scene goes on. The count must be
        // exactly 1, so this relies on a new match in which nothing else is unread.
        maya.Until("it has come", () => ChatController.Instance!.Thread.UnreadCount == 1);
        Say(maya, hers);
        robin.Until("the answer has come", () => ChatController.Instance!.Thread.UnreadCount == 1);
        robin.Tap("ChatButton");
        robin.Wait(0.5f);
    }

    private static void Say(Player player, string words)
    {
        // Entering comes first, because the chat controller is then read from a static property
        // that doesn't name the player.
        player.Enter();
        ChatController.Instance!.SendChat(words);
    }
}

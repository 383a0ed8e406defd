using System.Numerics;
using Engine;
using Global;

namespace Journeys;

/// <summary>Does what the guide shows, and nothing else but guess the pictures, play where it is silent and close popups.</summary>
public sealed class Pupil(Player player)
{
    private const int Patience = 3000;

    // In a wide window that is beside the canvas.
    private static readonly Vector2 Anywhere = new(-600, 300);

    private readonly Hand hand = new(player);
    private readonly CommonSense sense = new(player);

    /// <summary>Gives up every match that can be given up.</summary>
    public bool IsInAHurry { get; init; }

    /// <summary>What the guide asks for now, the same in every visit; empty while it asks for nothing.</summary>
    public string Step => !ScreenBlockerManager.HasInstance || !NpcGuideManager.HasInstance || PopupManager.IsPopupOpen ? ""
        : Screen.OpenArea is { } open ? $"{open.Owner!.Tag} {Bubble?.Bubble.Words.Content}".Trim()
        : Screen.IsBlocking && Bubble is { TapContinueText.Active: true } ? Bubble.Bubble.Words.Content
        : "";

    /// <summary>All chapters are over, and the home screen takes clicks.</summary>
    public bool IsFree => UserStateUtil.Data is { CompletedMenuMatchTutorial: true, CompletedProgressionRoadTutorial: true }
        && HomeScreen.getInstance() is { IsReadyForPopups: true }
        && !TutorialManager.Instance.IsGuiding
        && player.Sees("Play") is { } start && player.IsOpen(start);

    private static ScreenBlockerManager Screen => ScreenBlockerManager.getInstance();

    private static NpcChatItem? Bubble => NpcGuideManager.getInstance().LastNpcChatItem;

    public void FollowUntil(string what, Func<bool> isSo)
    {
        player.Enter();
        for (var moves = 0; !isSo(); moves++)
        {
            player.Expect(what, moves < Patience);
            Follow();
            player.Wait(0.15f);
        }
    }

    /// <summary>One step, if there is one to take.</summary>
    public void Follow()
    {
        if (player.Stage.Scenes.Active == SceneNames.FirstLanguageSelect)
        {
            TapIfOpen(player.Sees("FirstLanguageSelect/Done"));
        }
        else if (player.Sees("PuzzleFinished") is { } onwards)
        {
            TapIfOpen(onwards);
        }
        else if (PopupManager.IsPopupOpen)
        {
            sense.GoOn();
        }
        else if (player.Stage.Scenes.Active == SceneNames.GuessTheWord)
        {
            TapIfOpen(player.NextInPuzzle());
        }
        else if (!ScreenBlockerManager.HasInstance || !Screen.IsBlocking)
        {
            GoOnAlone();
        }
        else if (Screen.OpenArea is { Owner.Tag: TutorialTerms.TAG_AREA_RACK_AND_TRAY })
        {
            SpellOn(Bubble!.Bubble.Word);
        }
        else if (Step != "")
        {
            player.Tap(Screen.OpenArea?.CanvasMiddle ?? Anywhere);
        }
    }

    private void SpellOn(string word)
    {
        var isRightSoFar = word.StartsWith(Hand.Word, StringComparison.Ordinal);
        if (Hand.IsMyTurn && word != Hand.Word)
        {
            TapIfOpen((isRightSoFar ? hand.InTray(word[Hand.Word.Length]) : hand.InRack(Hand.Word.Length - 1)).Object);
        }
    }

    private void GoOnAlone()
    {
        if (player.Stage.Scenes.Active != SceneNames.Match)
        {
            TapIfOpen(SlidesScript.IsSlideOpen ? player.Sees("Road/Close") ?? player.Sees("areaBackButton") : null);
        }
        else if (player.Sees("Outro") != null)
        {
            TapIfOpen(player.Sees("OutroHome") ?? player.Sees("OutroNewGame"));
        }
        else if (IsInAHurry && UserStateUtil.Data.CompletedGameTutorial)
        {
            TapIfOpen(player.Sees("Resign") ?? (Hand.IsMyTurn ? player.Sees("MenuButton") : null));
        }
        else
        {
            sense.GoOn();
        }
    }

    private void TapIfOpen(SceneObject? target)
    {
        if (target != null && player.IsOpen(target))
        {
            player.Tap(target.Box.CanvasMiddle);
        }
    }
}

/*
 * Brings a player into moments of the mini game through a Gardener, which enters levels and makes
 * moves. Level samples without a lesson go through Play, which gives boosters, enters the level
 * and makes some moves, after which the sample may win, lose or tap on; the lessons enter their
 * level directly. Samples that need the running event get it from Happening, which waits for it
 * first. Shelf goes on from Full, and Leave from Menu.
 */
using RuruVeze;

namespace Game.MiniGames;

internal static class TrioSamples
{
    private const int Open = Gardener.OpenAtLevel;

    [Sample("Trio", Level = Open)]
    public static void Level(Player robin) => Play(robin, 66, moves: 4);

    [Sample("TrioLarge", Level = Open)]
    public static void Large(Player robin) => Play(robin, 90, moves: 0);

    [Sample("TrioFull", Level = Open)]
    public static void Full(Player robin) => Play(robin, 66, moves: 0).Lose();

    [Sample("TrioShelf", Level = Open)]
    public static void Shelf(Player robin)
    {
        Full(robin);
        robin.Tap("PlayOn");
    }

    [Sample("TrioVanish", Level = Open, Ready = 0.52f)]
    public static void Vanish(Player robin)
    {
        var gardener = Play(robin, 1, moves: 1);
        // The one move in Play has put a first motif in the rack, and now every free piece of that
        // motif is clicked. FindAll makes its own list, so clicks that change Free don't disturb
        // the walk.
        gardener.Free.FindAll(move => move.Motif == gardener.Rack[0]).ForEach(gardener.Click);
    }

    [Sample("TrioWon", Level = Open)]
    public static void Won(Player robin) => Play(robin, 5, moves: 0).Win();

    [Sample("TrioMenu", Level = Open)]
    public static void Menu(Player robin)
    {
        Play(robin, 12, moves: 0);
        robin.Tap("Menu");
    }

    [Sample("TrioLeave", Level = Open)]
    public static void Leave(Player robin)
    {
        Menu(robin);
        robin.Tap("Resign");
    }

    [Sample("TrioLesson", Level = Open)]
    public static void Lesson(Player robin)
    {
        var gardener = new Gardener(robin).Enter(1, withLesson: true);
        gardener.Click(gardener.Free.FindLast(move => move.Motif == 1));
    }

    [Sample("TrioLessonCovered", Level = Open)]
    public static void Covered(Player robin) => new Gardener(robin).Enter(2, withLesson: true);

    [Sample("TrioLessonStacks", Level = Open)]
    public static void Stacks(Player robin) => new Gardener(robin).Enter(3, withLesson: true);

    [Sample("TrioLessonBooster", Level = Open)]
    public static void Booster(Player robin) => new Gardener(robin).Enter(4, withLesson: true);

    [Sample("TrioIntro", Level = Open, Scene = SceneNames.Home)]
    public static void Intro(Player robin) => PopupManager.Instance!.ShowMiniGamesIntroPopup(Happening(robin));

    [Sample("TrioTickets", Level = Open, Scene = SceneNames.Home)]
    public static void Tickets(Player robin) => PopupManager.Instance!.ShowMiniGamesExplanationPopup(Happening(robin));

    [Sample("TrioNoTickets", Level = Open)]
    public static void NoTickets(Player robin)
    {
        robin.Wait(3);
        PopupManager.Instance!.ShowMiniGamesOutOfTicketsPopup();
    }

    /// <summary>
    /// Arguments are evaluated from left to right, so Happening has waited for the event before its
    /// content is asked for; swapped, the content could still be null.
    /// </summary>
    [Sample("TrioChapterDone", Level = Open, Ready = 3)]
    public static void ChapterDone(Player robin) => PopupManager.Instance!.ShowChallengeCompletePopup(
        Happening(robin), MiniGameEventMethods.Get().GetActiveEventContent<MapEventConfiguration>()!);

    [Sample("TrioToast", Level = Open, Scene = SceneNames.Home)]
    public static void Toast(Player robin)
    {
        var happening = Happening(robin);
        new Gardener(robin).Progress.RoundsCompleted = 12;
        MiniGameEventMethods.Get().CreateToastForMiniGameEvent(happening);
    }

    private static BrastelApi.Happenings.HappeningData Happening(Player robin)
    {
        // After this wait an active event is expected, which is why the result is returned as not
        // null.
        new Gardener(robin).AwaitEvent();
        return MiniGameEventMethods.Get().GetActiveHappening()!;
    }

    private static Gardener Play(Player robin, int level, int moves)
    {
        var gardener = new Gardener(robin);
        gardener.Own(BoosterType.Undo, 2);
        gardener.Own(BoosterType.Shuffle, 1);
        gardener.Enter(level);
        // Free is read anew for each move, since a click can change which pieces are free. The
        // first is taken whatever its motif, and with 0 moves the level stays as entered.
        for (; moves > 0; moves--)
        {
            gardener.Click(gardener.Free[0]);
        }

        return gardener;
    }
}

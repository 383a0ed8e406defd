/*
 * Keeps finished lessons in the mini games' progress; while there is no progress, no level counts
 * as complete and SetLevelComplete does nothing.
 */
namespace RuruVeze;

/// <summary>Remembers the levels whose lesson is over: those that were won.</summary>
public sealed class TutorialProgressManager
{
    private static List<int>? Completed => MiniGamesController.Instance?.Progress?.CompleteTutorialLevels;

    public bool IsLevelComplete(int levelIndex) => Completed?.Contains(levelIndex) == true;

    public void SetLevelComplete(int levelIndex)
    {
        // A level won again is neither added twice nor written to disk.
        if (Completed is { } completed && !completed.Contains(levelIndex))
        {
            completed.Add(levelIndex);
            UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        }
    }
}

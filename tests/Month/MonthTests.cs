/*
 * Lets AMonth run for the planned seed and number of days while it writes its diary line by line.
 * If it breaks off, the recent log is added before the error goes on.
 */
using Base;
using Journeys;

namespace Month.Tests;

/// <summary>Leaves diary.txt beside the test's program. MONTH=SEED,DAYS plays another month, or only its beginning.</summary>
public class MonthTests
{
    [Fact]
    public void Three_players_live_through_a_month()
    {
        int[] plan = [.. (Environment.GetEnvironmentVariable("MONTH") ?? $"1,{AMonth.Days}").Split(',').Select(int.Parse)];
        // Another seed gets a diary of its own and leaves that of seed 1 alone.
        var file = Path.Combine(AppContext.BaseDirectory, plan[0] == 1 ? "diary.txt" : $"diary{plan[0]}.txt");
        using var diary = new StreamWriter(file) { AutoFlush = true };
        using var month = new AMonth(seed: plan[0], diary);
        try
        {
            month.Live(days: plan[1]);
        }
        catch when (World.HasCurrent)
        {
            // The log belongs to the current world, so without one the error passes untouched.
            diary.WriteLine($"\nThe log ended:\n{string.Join('\n', World.Current.Get<Log>().Recent.Select(line => line.Text))}");
            throw;
        }
    }
}

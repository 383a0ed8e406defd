/*
 * Runs each journey and paints each sample as a test case of its own. The base class deals the
 * names out and holds the two procedures; the nested classes only say which share they take. Play
 * looks a journey up by name and plays it, while Draw shows a sample in English and German, paints
 * it and gathers the texts that are cut.
 */
using Global;
using Samples;

namespace Journeys.Tests;

/// <summary>The cases of one class run one after another, so journeys and samples are dealt to a few lanes.</summary>
public abstract class JourneyTests
{
    /// <summary>
    /// Must equal the number of nested classes: with 4 here and no fourth class, the names at 3, 7,
    /// 11 and so on would not be run.
    /// </summary>
    private const int Lanes = 3;

    public static TheoryData<string> JourneysOf(int lane) => Deal(Journey.All.Select(journey => journey.Name), lane);

    public static TheoryData<string> SamplesOf(int lane) => Deal(Viewer.Samples, lane);

    protected static void Play(string name)
    {
        using var table = Open(name);
        // A case carries only the name, and the first match is played, so two journeys must not
        // share one.
        Journey.All.First(journey => journey.Name == name).Play(table);
    }

    /// <summary>German has the longest words. Small is enough to see that everything can be painted.</summary>
    protected static void Draw(string name)
    {
        foreach (var language in new[] { LocaleUtil.LOCALE.en_GB, LocaleUtil.LOCALE.de })
        {
            using var table = Open(name);
            var player = Viewer.Show(table, name, language);
            Viewer.Draw(player, new Engine.Screen(45, 80)).Dispose();
            player.Wait(0.01f);
            var cut = Viewer.CutTexts(player).ToList();
            if (language == LocaleUtil.LOCALE.en_GB)
            {
                // AddRange runs the iterator to its end, and with it the changes of language,
                // before the result is judged.
                cut.AddRange(CutInOtherLanguages(player));
            }

            player.Expect($"all texts fit, but {string.Join(", ", cut)}", cut.Count == 0);
        }
    }

    /// <summary>Labels that show a term follow the language, which is far quicker than a new game for each.</summary>
    private static IEnumerable<string> CutInOtherLanguages(Player player)
    {
        foreach (var language in Engine.TextTables.Languages.Skip(1))
        {
            player.Enter().Game.World.Get<Engine.Texts>().Language = language;
            player.Wait(0.05f);
            foreach (var text in Viewer.CutTexts(player))
            {
                yield return $"{text} ({language})";
            }
        }
    }

    private static QuickTable Open(string name) => new() { PictureFolder = Path.Combine(AppContext.BaseDirectory, "pictures", name) };

    /// <summary>
    /// With three lanes, lane 0 gets the names at 0, 3 and 6, lane 1 those at 1, 4 and 7.
    /// </summary>
    private static TheoryData<string> Deal(IEnumerable<string> names, int lane) => new(names.Where((_, i) => i % Lanes == lane));

    public sealed class Lane1 : JourneyTests
    {
        [Theory, MemberData(nameof(JourneysOf), 0)]
        public void A_player_can(string name) => Play(name);

        [Theory, MemberData(nameof(SamplesOf), 0)]
        public void A_sample_is_whole(string name) => Draw(name);
    }

    public sealed class Lane2 : JourneyTests
    {
        [Theory, MemberData(nameof(JourneysOf), 1)]
        public void A_player_can(string name) => Play(name);

        [Theory, MemberData(nameof(SamplesOf), 1)]
        public void A_sample_is_whole(string name) => Draw(name);
    }

    public sealed class Lane3 : JourneyTests
    {
        [Theory, MemberData(nameof(JourneysOf), 2)]
        public void A_player_can(string name) => Play(name);

        [Theory, MemberData(nameof(SamplesOf), 2)]
        public void A_sample_is_whole(string name) => Draw(name);
    }
}

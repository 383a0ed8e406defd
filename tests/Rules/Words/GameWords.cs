/*
 * Sets up a world with its own data folder and a fixed random source, so that tests can load and
 * question a DictionaryManager without touching each other's files. Load starts the work and
 * Finish runs frames until a condition holds, failing the test after 30 seconds. The caller must
 * dispose of the object, which leaves the world and deletes the folder.
 */
using Base;
using Global;

namespace Rules.Tests.Words;

/// <summary>A game of its own whose words can be asked about.</summary>
internal sealed class GameWords : IDisposable
{
    private readonly World world = new World().Enter();

    public GameWords()
    {
        world.Get<App>().DataFolder = Directory.CreateTempSubdirectory("words-").FullName;
        world.Get<Luck>().Random = new Random(1);
    }

    public DictionaryManager Dictionary => world.Get<DictionaryManager>();

    public IEnumerable<string> Logged => world.Get<Log>().Recent.Select(line => line.Text);

    public static GameWords Loaded(DictionaryCode language)
    {
        var game = new GameWords();
        game.Load(language);
        return game;
    }

    public void Load(DictionaryCode language)
    {
        Dictionary.InitializeDictionary(language);
        Finish(() => Dictionary.DictionaryReady);
    }

    /// <summary>Runs frames until the background has finished.</summary>
    public void Finish(Func<bool> done) =>
        Assert.True(SpinWait.SpinUntil(() =>
        {
            // Update comes before the test of the condition, so at least one frame runs even if
            // the condition already holds.
            Dictionary.Update();
            return done();
        }, TimeSpan.FromSeconds(30)));

    public void Dispose()
    {
        // The folder is read first, because App.Current can be relied on only while the world is
        // open.
        var folder = App.Current.DataFolder;
        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}

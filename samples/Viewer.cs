using System.Reflection;

namespace Samples;

/// <summary>Brings up anything that the game can show, by name: a sample, a scene or a template.</summary>
public static class Viewer
{
    private const BindingFlags Functions = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Dictionary<string, (SampleAttribute Sample, MethodInfo Function)> Known =
        (from type in typeof(Viewer).Assembly.GetTypes()
         from function in type.GetMethods(Functions)
         from sample in function.GetCustomAttributes<SampleAttribute>()
         select (sample, function)).ToDictionary(known => known.sample.Name);

    static Viewer()
    {
        Templates.Scan(typeof(Game.QuintleGame).Assembly);
        Templates.Scan(typeof(Viewer).Assembly);
    }

    public static IEnumerable<string> Samples => Known.Keys.Order(StringComparer.Ordinal);

    public static IEnumerable<string> Names => Samples.Concat(Templates.Names);

    /// <param name="after">Seconds to wait, in place of the sample's own.</param>
    /// <param name="screen">The window that it comes up in; confetti begins at its edges.</param>
    public static Player Show(QuickTable table, string name, LocaleUtil.LOCALE language, float? after = null, Screen? screen = null)
    {
        var (sample, function) = Known.GetValueOrDefault(name);
        var scene = sample == null ? SceneOf(name) : null;

        // The match's pieces talk to each other, so none of them stands alone.
        sample ??= new SampleAttribute(name) { Scene = scene ?? (name.StartsWith("Match/") ? SceneNames.Match : Table.EmptyScene) };
        var robin = table.Join("Robin", new Prepared
        {
            Level = sample.Level,
            Tickets = sample.Tickets,
            Gems = sample.Gems,
            Coins = sample.Coins,
            Language = language,
            Scene = sample.Scene,
        });
        if (screen is { } window)
        {
            Draw(robin, window).Dispose();
        }

        if (function != null)
        {
            object[] arguments = function.GetParameters().Length == 0 ? [] : [robin];
            if (function.Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null) is SceneObject made)
            {
                robin.Enter().Stage.Scenes.Root.Add(made);
            }
        }
        else if (scene == null)
        {
            Templates.Make(name);
        }

        robin.Wait(after ?? sample.Ready);
        return robin;
    }

    public static SKImage Draw(Player player, Screen screen) => ((HeadlessPlayer)player.Enter()).Draw(screen);

    /// <summary>The game's own texts on the screen that don't fit. What people typed may be cut.</summary>
    public static IEnumerable<string> CutTexts(Player player)
    {
        var language = player.Enter().Game.World.Get<Texts>().Language;
        return player.Stage.Root.FindAll<Text>()
            .Where(text => text.IsOn && text.IsCut)
            .Where(text => text.Key != null || IsNumber(text.Content) || TextTables.Shipped.Terms.Values.Any(term => term.GetValueOrDefault(language) == text.Content))
            .Select(text => $"'{text.Content}' in {text.Object.Parent?.Name}/{text.Object.Name}");
    }

    private static bool IsNumber(string words) => words.Any(char.IsDigit) && !words.Any(char.IsLetter);

    private static string? SceneOf(string name) =>
        Templates.Has(SceneNames.Folder + name) ? name
        : name.StartsWith(SceneNames.Folder, StringComparison.Ordinal) ? name[SceneNames.Folder.Length..]
        : null;
}

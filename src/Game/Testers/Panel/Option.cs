using System.Reflection;
using System.Text.RegularExpressions;

namespace Game.Testers;

/// <summary>The page that shows the options of a class.</summary>
[AttributeUsage(AttributeTargets.Class)]
internal sealed class PageAttribute(string id) : Attribute
{
    public const string Options = "Options";
    public const string PopupTest = "PopupTest";
    public const string Progression = "Progression";

    public string Id => id;
}

/// <summary>Heads this option and those that follow it.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property)]
internal sealed class CategoryAttribute(string name) : Attribute
{
    public string Name => name;
}

[AttributeUsage(AttributeTargets.Property)]
internal sealed class NumberRangeAttribute(int least, int most, int step = 1) : Attribute
{
    public int Least => least;

    public int Most => most;

    public int Step => step;
}

/// <summary>A public member of a class of options: a method is a button, a property a value.</summary>
internal sealed partial record Option(object Owner, MemberInfo Member, string Page, string Category)
{
    /// <summary>"GiveExp100" reads "Give exp 100", "GiveXP___ViaPopup" reads "Give XP: via popup".</summary>
    public string Label => string.Join(": ", Member.Name.Split("___").Select((part, place) => string.Join(' ', Words().Matches(part)
        .Select((word, i) => place + i == 0 || word.Value.All(char.IsUpper) ? word.Value : word.Value.ToLowerInvariant()))));

    public NumberRangeAttribute? Range => Member.GetCustomAttribute<NumberRangeAttribute>();

    public object? Value
    {
        get => ((PropertyInfo)Member).GetValue(Owner);
        set => ((PropertyInfo)Member).SetValue(Owner, value);
    }

    /// <summary>In the order in which they are written.</summary>
    public static IEnumerable<Option> Of(object owner)
    {
        const BindingFlags shown = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;
        var type = owner.GetType();
        var members = type.GetMethods(shown).Where(method => !method.IsSpecialName)
            .Concat<MemberInfo>(type.GetProperties(shown))
            .OrderBy(member => ((member as PropertyInfo)?.GetMethod ?? member).MetadataToken);
        var (page, category) = (type.GetCustomAttribute<PageAttribute>()!.Id, "");
        foreach (var member in members)
        {
            category = member.GetCustomAttribute<CategoryAttribute>()?.Name ?? category;
            yield return new Option(owner, member, page, category);
        }
    }

    public void Press() => ((MethodInfo)Member).CreateDelegate<Action>(Owner)();

    [GeneratedRegex("[A-Z][a-z]+|[A-Z]+(?![a-z])|[0-9]+")]
    private static partial Regex Words();
}

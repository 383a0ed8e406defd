using System.Text.RegularExpressions;

namespace Global.PlayerSurvey;

/// <summary>What may be written as the answer to a question.</summary>
public sealed record TextInputRule(
    string RegexPattern = "", string DisallowedDuplicateChars = "", bool ForceLowercase = false, string RequiredChars = "")
{
    public static TextInputRule GetInputRuleForQuestionId(string id) => id switch
    {
        "name" => new(@"^[\p{L}\p{N}\s]+$"),
        "email" => new(@"^[\p{L}0-9_.+\-\s@]+$", DisallowedDuplicateChars: "@", ForceLowercase: true, RequiredChars: "@."),
        _ => new(),
    };

    /// <summary>What is written for a character that is typed or pasted into the text; '\0' for nothing.</summary>
    public char Admit(string text, char typed) =>
        !Regex.IsMatch($"{typed}", RegexPattern) || (DisallowedDuplicateChars.Contains(typed) && text.Contains(typed)) ? '\0'
        : ForceLowercase ? char.ToLowerInvariant(typed)
        : typed;

    /// <summary>The text without all that the rule forbids.</summary>
    public string TextValidator(string inputText) =>
        inputText.Aggregate("", (kept, next) => Admit(kept, next) is not '\0' and var admitted ? kept + admitted : kept);
}

/*
 * Holds the settings of a survey's questions, one class for each kind on a shared base.
 * QuestionReader creates them from JSON, so each has a constructor without parameters that passes
 * its own QuestionType on. Ids, option labels and option lists read as empty when the document
 * leaves them out or sets them to null.
 */
namespace Global.PlayerSurvey;

public enum QuestionType { None, Text, Binary, MultipleChoice, Slider, DropDown }

/// <summary>Where an answer goes: to analytics, or into the player's own data only.</summary>
public enum ResponseLevel { Normal, Confidential }

public enum MultipleChoiceSelectionType { One, Multiple }

public enum MultipleChoiceOptionShuffleType { Off, All, AllExceptFirst, AllExceptLast }

/// <summary>The number of a slider's steps.</summary>
public enum SliderSize { Short = 3, Mid = 5, Long = 7 }

public abstract class QuestionConfig(QuestionType type)
{
    /// <summary>
    /// Has no setter, so a document can't give a question a type other than that of its class.
    /// </summary>
    public QuestionType QuestionType => type;

    public string Id { get => field ?? ""; set; }

    public string? TitleKey { get; set; }

    public bool RequiredField { get; set; }

    public ResponseLevel ResponseLevel { get; set; }
}

public sealed class TextQuestionConfig() : QuestionConfig(QuestionType.Text)
{
    public int MinCharacters { get; set; } = 20;

    public int MaxCharacters { get; set; } = 20;
}

public sealed class BinaryQuestionConfig() : QuestionConfig(QuestionType.Binary)
{
    public string LeftOptionLabel { get => field ?? ""; set; }

    public string RightOptionLabel { get => field ?? ""; set; }
}

public sealed class MultipleChoiceQuestionConfig() : QuestionConfig(QuestionType.MultipleChoice)
{
    /// <summary>
    /// The getter stores the empty list it makes, so what is added to it stays.
    /// </summary>
    public List<string> Options { get => field ??= []; set; }

    public MultipleChoiceSelectionType MultipleChoiceSelectionType { get; set; }

    public MultipleChoiceOptionShuffleType MultipleChoiceOptionShuffleType { get; set; }
}

public sealed class SliderQuestionConfig() : QuestionConfig(QuestionType.Slider)
{
    public string? MinLabel { get; set; }

    public string? MaxLabel { get; set; }

    public string? CentralLabel { get; set; }

    /// <summary>
    /// A number that is no member, such as 4, becomes Short. The initial value is needed because
    /// the default of 0 is no member either and wouldn't pass through the setter.
    /// </summary>
    public SliderSize SliderSize { get; set => field = Enum.IsDefined(value) ? value : SliderSize.Short; } = SliderSize.Short;
}

public sealed class DropDownQuestionConfig() : QuestionConfig(QuestionType.DropDown)
{
    public List<string> DropDownOptions { get => field ??= []; set; }
}

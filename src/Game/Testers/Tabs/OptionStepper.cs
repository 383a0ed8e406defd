/*
 * Edits a whole-number option by typing or by two buttons. Each route ends in Change, which clamps
 * to the range, stores the value and calls Show to write it back to the field and buttons. Frame
 * counts how long a button is held and clicks it again.
 */
namespace Game.Testers;

/// <summary>A number that is typed, or stepped with two buttons that repeat while they are held.</summary>
internal sealed class OptionStepper : OptionValue
{
    private const int FirstRepeat = 24;
    private const int NextRepeat = 4;

    private int heldFrames;

    public required Button Less { get; init; }

    public required Button More { get; init; }

    public required TextField Field { get; init; }

    private int Value => (int)Option.Value!;

    /// <summary>
    /// An option without a range gets 0 to 9,999,999, the largest number that the field's seven
    /// digits can hold.
    /// </summary>
    private NumberRangeAttribute Range => field ??= Option.Range ?? new(0, 9_999_999);

    protected override void Wake()
    {
        Less.Clicked += () => Change(Value - Range.Step);
        More.Clicked += () => Change(Value + Range.Step);
        Field.Limit = 7;
        Field.Filter = (_, _, typed) => char.IsAsciiDigit(typed) ? typed : '\0';
        // Empty text does not parse, so the current value is put back.
        Field.Ended += text => Change(int.TryParse(text, out var typed) ? typed : Value);
    }

    protected override void Frame()
    {
        var held = Less.State == ClickState.Pressed ? Less : More.State == ClickState.Pressed ? More : null;
        heldFrames = held == null ? 0 : heldFrames + 1;
        // Held for 24 frames, a button clicks again, then at 28, 32 and so on.
        if (heldFrames >= FirstRepeat && heldFrames % NextRepeat == 0)
        {
            Stage.Input.ForgetClick();
            held!.Click();
        }
    }

    protected override void Show()
    {
        Field.Value = $"{Value}";
        (Less.Interactable, More.Interactable) = (Value > Range.Least, Value < Range.Most);
    }

    private void Change(int value)
    {
        Option.Value = Math.Clamp(value, Range.Least, Range.Most);
        Show();
    }
}

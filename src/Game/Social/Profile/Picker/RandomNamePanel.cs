/// <summary>Two wheels whose words make a name. They spin by themselves when they are first seen.</summary>
public sealed class RandomNamePanel : SceneComponent
{
    /// <summary>
    /// Set in Start and not cleared again, so a later Initialize with another isMale leaves both
    /// wheels' words alone.
    /// </summary>
    private bool rolledRandomNameInitially;

    public required NameWheel Left { get; init; }

    public required NameWheel Right { get; init; }

    public required Button UseButton { get; init; }

    public required Button PickYourNameButton { get; init; }

    public string Name => Left.Section.TermRolled + Right.Section.TermRolled;

    public bool IsRolling => Left.IsRolling || Right.IsRolling;

    /// <summary>Words that the player has seen stay as they are.</summary>
    public void Initialize(bool isMale)
    {
        if (!rolledRandomNameInitially)
        {
            Left.Section.Initialize(isMale, isRightSide: false);
            Right.Section.Initialize(isMale, isRightSide: true);
        }
    }

    protected override void Wake()
    {
        foreach (var wheel in new[] { Left, Right })
        {
            // A press or a drag marks the wheel as spinning and TermGenerated ends that. Each
            // handler holds its own wheel, because the two can stop at different times.
            wheel.Section.RerollPressed += () => SetRolling(wheel, true);
            wheel.Section.TermStartDragManual += () => SetRolling(wheel, true);
            wheel.Section.TermGenerated += _ => SetRolling(wheel, false);
        }
    }

    protected override void Start()
    {
        rolledRandomNameInitially = true;
        foreach (var wheel in new[] { Left, Right })
        {
            SetRolling(wheel, true);
            // Both wheels start together, so only the left one plays the audio.
            wheel.Section.RollSpinner(playAudio: wheel == Left, AudioSourceChannel.LoopingPrimary);
        }
    }

    /// <summary>
    /// Keeps a wheel's flag, its indicator and the two buttons in step. The flag has to be set
    /// first, because IsRolling reads it: when Left stops while Right still spins, IsRolling is
    /// true and both buttons stay disabled.
    /// </summary>
    private void SetRolling(NameWheel wheel, bool isRolling)
    {
        wheel.IsRolling = isRolling;
        (wheel.Indicator.Colour, wheel.Indicator.Centre) = (isRolling ? Colours.SwitchOff : Colours.Amber, SKColors.White);
        UseButton.Interactable = PickYourNameButton.Interactable = !IsRolling;
        if (!isRolling)
        {
            // Starts at half size and grows back to 1, going slightly past it on the way because
            // of OutBack.
            wheel.Indicator.Box.Scale = new(0.5f);
            wheel.Indicator.Object.ScaleTo(1, Motion.Petal).With(Ease.OutBack);
        }
    }

    /// <param name="Indicator">Has its colour while the wheel's word stands.</param>
    public sealed record NameWheel(NameGeneratorSection Section, Blossom Indicator)
    {
        public bool IsRolling { get; set; }
    }
}

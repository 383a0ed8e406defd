/// <summary>An endless wheel of words. It is spun or dragged, and the word nearest to the middle then comes to rest there.</summary>
public sealed class NameGeneratorSection : Drawable, ITakesPress, ITakesDrag
{
    public const float NAME_ITEM_HEIGHT = 70;
    public const int NAME_ITEMS_IN_VIEW = 3;

    private const int TotalCorrectionSteps = 10;
    private const float LongestDragStep = 45;

    /// <summary>Of a spin: from here on single ticks are heard in place of the whirr.</summary>
    private const float SlowFrom = 0.6f;

    private bool isMale;
    private bool isRightSide;
    private bool animSpinning;
    private bool manualSpinning;
    private AudioSourceChannel? whirring;

    public event Action? RerollPressed;

    public event Action? TermStartDragManual;

    /// <summary>Before the word is brought to the middle.</summary>
    public event Action<string>? TermGenerated;

    /// <summary>The top one first; more than seven.</summary>
    public required IReadOnlyList<NameGeneratorItem> NameItems { get; init; }

    public required Button RerollButton { get; init; }

    public required float TimeToSpin { get; init; }

    public string TermRolled { get; private set; } = "";

    public void Initialize(bool isMale, bool isRightSide)
    {
        (this.isMale, this.isRightSide) = (isMale, isRightSide);
        SetRandomNameTerms(NameItems);
        LayOutFrom(NAME_ITEM_HEIGHT);
    }

    public void RollSpinner(bool playAudio, AudioSourceChannel channel)
    {
        if (!manualSpinning && !animSpinning)
        {
            Run(RollSpinnerSequence(playAudio, channel));
        }
    }

    public NameGeneratorItem GetClosestToCenterItem() => NameItems.MinBy(item => Math.Abs(item.CurrentY))!;

    void ITakesPress.Pressed(Pointer pointer)
    {
        if (!animSpinning)
        {
            manualSpinning = true;
            TermStartDragManual?.Invoke();
        }
    }

    void ITakesDrag.Dragged(Pointer pointer)
    {
        if (manualSpinning)
        {
            Move(Math.Clamp(pointer.Moved.Y, -LongestDragStep, LongestDragStep));
        }
    }

    void ITakesPress.Released(Pointer pointer)
    {
        if (manualSpinning && IsOn)
        {
            manualSpinning = false;
            Run(CorrectionSequence(playAudio: true));
        }
    }

    protected override void Wake() => RerollButton.Clicked += () =>
    {
        if (!manualSpinning)
        {
            RerollPressed?.Invoke();
            RollSpinner(playAudio: true, AudioSourceChannel.LoopingPrimary);
        }
    };

    /// <summary>Its routine ends here, so a wheel that was coming to rest does so at once.</summary>
    protected override void Disable()
    {
        StopWhirring();
        Move(-GetClosestToCenterItem().CurrentY);
        SetSpinning(false);
    }

    /// <summary>The way of one step.</summary>
    private static float SpinSpeed(float progress) => 1.5f + 40 * (1 - progress) * (1 - progress);

    private static void Play(string sound, bool isWanted)
    {
        if (isWanted)
        {
            AudioManager.instance?.PlaySound(sound);
        }
    }

    private IEnumerable<Wait?> RollSpinnerSequence(bool playAudio, AudioSourceChannel channel)
    {
        SetSpinning(true);
        Play("Onb_Profile_NameSpinnerStart", playAudio);
        if (playAudio)
        {
            whirring = channel;
            AudioManager.instance?.PlaySound("Onb_Profile_NameSpinnerSpin", channel);
        }

        var untilTick = NAME_ITEM_HEIGHT;
        for (var time = 0f; time < TimeToSpin; time += 1f / Stage.StepsPerSecond)
        {
            var step = SpinSpeed(time / TimeToSpin);
            Move(step);
            yield return null;
            untilTick -= step;
            if (untilTick > 0)
            {
                continue;
            }

            untilTick = NAME_ITEM_HEIGHT;
            if (time >= SlowFrom * TimeToSpin)
            {
                StopWhirring();
                Play("Onb_Profile_NameSpinnerSpinDown", playAudio);
            }
        }

        foreach (var wait in CorrectionSequence(playAudio))
        {
            yield return wait;
        }
    }

    private IEnumerable<Wait?> CorrectionSequence(bool playAudio)
    {
        SetSpinning(true);
        var chosen = GetClosestToCenterItem();
        TermRolled = chosen.Text.Content;
        TermGenerated?.Invoke(TermRolled);
        var step = -chosen.CurrentY / TotalCorrectionSteps;
        for (var i = 0; i < TotalCorrectionSteps; i++)
        {
            Move(step);
            yield return null;
        }

        Play("Onb_Profile_NameSpinnerDecide", playAudio);
        SetSpinning(false);
    }

    private void SetSpinning(bool isSpinning) => (animSpinning, RerollButton.Object.Active) = (isSpinning, !isSpinning);

    private void StopWhirring()
    {
        if (whirring is { } channel)
        {
            AudioManager.instance?.StopSound(channel);
            whirring = null;
        }
    }

    /// <summary>When one end of the strip comes into view, the other end takes over its words and its place.</summary>
    private void Move(float by)
    {
        var hidden = NameItems.Count - NAME_ITEMS_IN_VIEW;
        foreach (var item in NameItems)
        {
            item.MoveY(by);
        }

        if (NameItems[^1].CurrentY > -NAME_ITEM_HEIGHT)
        {
            CopyTerms(from: hidden, to: 0);
            SetRandomNameTerms([.. NameItems.Skip(NAME_ITEMS_IN_VIEW)]);
            LayOutFrom(NameItems[hidden].CurrentY);
        }
        else if (NameItems[0].CurrentY < NAME_ITEM_HEIGHT)
        {
            CopyTerms(from: 0, to: hidden);
            SetRandomNameTerms([.. NameItems.Take(hidden)]);
            LayOutFrom(NameItems[0].CurrentY + hidden * NAME_ITEM_HEIGHT);
        }
    }

    private void CopyTerms(int from, int to)
    {
        for (var i = 0; i < NAME_ITEMS_IN_VIEW; i++)
        {
            NameItems[to + i].SetText(NameItems[from + i].Text.Content);
        }
    }

    private void LayOutFrom(float top)
    {
        foreach (var (i, item) in NameItems.Index())
        {
            item.SetY(top - i * NAME_ITEM_HEIGHT);
        }
    }

    /// <summary>Of the words that are drawn, those come first that aren't on the wheel yet.</summary>
    private void SetRandomNameTerms(IReadOnlyList<NameGeneratorItem> rows)
    {
        var pairs = UsernameUtil.GenerateManyNames(isMale, UserStateUtil.Data.Preferences.PlayerLocale, 2 * rows.Count);
        List<string> drawn = [.. Enumerable.Range(0, 2 * rows.Count).Select(i => pairs[isRightSide ? 1 : 0, i])];
        var fresh = drawn.Except(NameItems.Except(rows).Select(item => item.Text.Content)).Concat(drawn);
        foreach (var (row, term) in rows.Zip(fresh))
        {
            row.SetText(term);
        }
    }
}

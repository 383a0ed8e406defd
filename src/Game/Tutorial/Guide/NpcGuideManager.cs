using BrastelApi.Singleton;

public enum NpcPosition
{
    Top = 0,
    MiddleTop = 1,
    Middle = 2,
    MiddleBottom = 3,
    Bottom = 4,
    MiddlePointingDown = 5,
    Floating = 6,
}

/// <summary>
/// The guide, who speaks in bubbles and points with an arrow or a hand. It is handed finished texts, which may have
/// marks.
/// </summary>
public sealed class NpcGuideManager : Singleton<NpcGuideManager>
{
    public required Layer Canvas { get; init; }
    public required IReadOnlyDictionary<NpcPosition, NpcChatItem> Bubbles { get; init; }
    public required NpcGuideHand GuideHand { get; init; }
    public required HintArrowPopup ArrowHint { get; init; }

    public bool IsAbovePopups { set => Canvas.Level = 1 + (value ? Levels.GuideOnPopup : Levels.Guide); }

    /// <summary>Null while the guide is silent.</summary>
    public NpcChatItem? LastNpcChatItem { get; private set; }

    public static NpcGuideManager getInstance() => Instance!;

    /// <param name="normalisedPosition">How high a floating bubble lies, in parts of the screen; below 0 it stays.</param>
    /// <param name="word">Stands below the text, in tiles.</param>
    public void ShowNpcChat(
        NpcPosition pos,
        string chatContent,
        bool showTapContinue = false,
        float normalisedPosition = 0,
        bool showTourTobiro = false,
        string word = "")
    {
        LastNpcChatItem = Bubbles.GetValueOrDefault(pos) ?? throw new ArgumentOutOfRangeException(nameof(pos));
        LastNpcChatItem.ShowChat(chatContent, showTapContinue, showTourTobiro, word);
        if (pos == NpcPosition.Floating && normalisedPosition >= 0)
        {
            LastNpcChatItem.Box.Y = Box.Height * (normalisedPosition - 0.5f);
        }
    }

    public void ReshowNpcChat(string chatContent, bool showTapContinue = false, string word = "") =>
        LastNpcChatItem?.ReshowChat(chatContent, showTapContinue, word: word);

    public void HideNpcChat(bool instant = false)
    {
        foreach (var bubble in Bubbles.Values)
        {
            bubble.HideChat(instant);
        }

        LastNpcChatItem = null;
    }

    public void HideContinue() => LastNpcChatItem?.HideContinue();

    public void ShowArrowHint(string chatContent, string arrowObjectTag, bool useUpperArrow = false, float additionalOffset = 0) =>
        ArrowHint.ShowHint(chatContent, arrowObjectTag, useUpperArrow, additionalOffset);

    public void HideArrowHint() => ArrowHint.HideHint();
}

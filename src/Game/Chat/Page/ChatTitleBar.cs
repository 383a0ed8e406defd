/*
 * Keeps a second match header in step by copying from the first in every frame, so nothing has to
 * announce a change. Names and pictures are not part of that: ChatSlide asks for them once, in
 * Start. While there is no match canvas, the last copied values stay.
 */
using MatchMain;

namespace Global.ChatSystem.UI;

/// <summary>The match's header once more: the match goes on below the chat, and its points can be followed here.</summary>
public sealed class ChatTitleBar : SceneComponent
{
    public required PlayerHeader Player { get; init; }

    public required PlayerHeader Opponent { get; init; }

    public required Text Multiplier { get; init; }

    public required Chip RoundLabel { get; init; }

    public void SetOpponentNameAndAvatar()
    {
        Player.Show(LocalProfileManager.Instance.GetLocalDisplayUser());
        Opponent.Show(LocalProfileManager.Instance.GetDisplayUserForCurrentMatch());
    }

    protected override void Frame()
    {
        if (MainCanvasScript.getInstance() is { } match)
        {
            Player.Mirror(match.Player);
            Opponent.Mirror(match.Opponent);
            Multiplier.Content = match.Multiplier.Content;
            var label = ScoreCardCanvasScript.getInstance().RoundLabel;
            RoundLabel.Label = label.Label;
            // The width goes with the label, or a longer text would sit in a chip sized for the
            // old one.
            RoundLabel.Box.Width = label.Box.Width;
        }
    }
}

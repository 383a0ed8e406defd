/*
 * Colours the ground and writes the line in the empty rack. Frame compares the match's state with
 * what was last shown: a change in waiting fades the dusk in or out, and Say then picks the
 * message from round, opponent and connection. Dusk is settled first because Say relies on it.
 */
using MatchMain;

namespace Game.Match.Tiles;

/// <summary>The ground under rack and tray. It falls asleep while the opponent is awaited.</summary>
public sealed class Mat : SceneComponent
{
    private const float Nightfall = 0.6f;

    private bool isDusk;
    /// <summary>
    /// What the current message was chosen from. The default stands for an empty line.
    /// </summary>
    private (int Round, bool KnowsOpponent, bool IsLineLost) said;

    public required SceneObject Dusk { get; init; }

    /// <summary>The empty rack is the line for messages.</summary>
    public required Text Message { get; init; }

    /// <summary>Below the message while the line is tried again.</summary>
    public required SceneObject Petals { get; init; }

    public required TableTop Table { get; init; }

    /// <summary>Takes an event's colour; white leaves it blue.</summary>
    public void Wear(SKColor colour)
    {
        if (colour != SKColors.White)
        {
            // Edge and ground keep the event's hue and saturation and differ only in lightness,
            // held within 0 to 100: at a lightness of 90 the edge becomes 100, the ground 96 and
            // 82.
            colour.ToHsl(out var hue, out var saturation, out var light);
            (Table.Edge, Table.Ground) = (Shade(22), (Shade(6), Shade(-8)));

            SKColor Shade(float lighter) => SKColor.FromHsl(hue, saturation, Math.Clamp(light + lighter, 0, 100));
        }
    }

    /// <summary>
    /// Has to agree with isDusk starting as false, since Frame touches the dusk only when that
    /// changes.
    /// </summary>
    protected override void Wake() => (Dusk.Opacity, Petals.Active) = (0, false);

    protected override void Frame()
    {
        var model = MatchModel.getInstance();
        if (isDusk != model.amWaitingForOpponent)
        {
            isDusk = model.amWaitingForOpponent;
            Dusk.FadeTo(isDusk ? 1 : 0, Nightfall);
        }

        Say(model);
    }

    private void Say(MatchModel model)
    {
        var isRoundStarting = model is { roundStage: MatchModel.RoundStage.dealing, currentRound: > 1 }
            && (model.matchState == MatchModel.MatchState.active || model.IsItMyGo);
        // Below zero means waiting, zero an empty line, and above zero the round to announce. Dusk
        // goes first; a round is announced from the second on, and only until a dealt tile is on
        // the table.
        var round = isDusk ? -1 : isRoundStarting && model.tiles.TrueForAll(IsGone) ? model.currentRound : 0;

        // The name of the one who is awaited may come late.
        var isLineLost = LineNote.IsLost;
        var now = (round, model.hasPvPOpponentArrived, isLineLost);
        // Texts are set only on a change. The opponent's arrival is part of the comparison, so the
        // line turns from looking for someone to their name.
        if (now == said)
        {
            return;
        }

        said = now;
        Petals.Active = round < 0 && isLineLost;
        if (round > 0)
        {
            Message.Translate("match_letters_count", model.GetCurrentRoundMultiplier());
        }
        else if (round < 0 && isLineLost)
        {
            Message.Translate("match_trying_again");
        }
        else if (round < 0 && !model.hasPvPOpponentArrived)
        {
            Message.Translate("match_looking_for_opponent");
        }
        else if (round < 0)
        {
            Message.Translate("match_waiting_for", Global.LocalProfileManager.Instance.GetDisplayUserForCurrentMatch().DisplayName);
        }
        else
        {
            Message.Content = "";
        }
    }

    private static bool IsGone(TileData tile) => tile.location is TileData.Location.off or TileData.Location.scoreCard;
}

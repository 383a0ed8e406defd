/*
 * Compares the active children of its object with the recorded ones late in each frame. On a
 * difference it applies the layout, records the new places and animates from the old ones. A
 * card's first child carries its visible content and is switched off far from the screen, while
 * the card itself keeps its place in the layout.
 */
namespace Game.Social;

/// <summary>
/// Moves the cards of a list: new ones pop up, the others slide to their places. Cards far outside of the screen rest,
/// so that a long list costs no more than a short one.
/// </summary>
public sealed class CardFlow : SceneComponent
{
    private const float Seconds = 0.3f;
    private const float Apart = 0.04f;
    private const float PopsFrom = 0.8f;
    private const float AwakeWithin = Stage.Height / 2f + 300;

    private readonly List<(SceneObject Card, Vector2 Place)> placed = [];
    private bool hasBeenSeen;

    /// <summary>Takes a card out of its list at once; what is seen of it shrinks away.</summary>
    public static void Remove(SceneObject card)
    {
        // Needs exactly one child, and an active one: a card that rests off screen is destroyed
        // without the shrinking.
        if (card is { ActiveInScene: true, Children: [{ Active: true }], Parent.Parent: { } around })
        {
            card.Name = "Leaving";
            card.Add(new LayoutPart { IsIgnored = true });
            card.Add(new SceneObject("Shield") { new HitArea() });
            card.MoveTo(around);
            card.ScaleTo(0, Motion.PopupOut).With(Ease.InCubic).Then(card.Destroy);
        }
        else
        {
            card.Destroy();
        }
    }

    protected override void LateFrame()
    {
        if (HasChanged())
        {
            Arrange();
        }

        hasBeenSeen = true;
        var top = Top();
        foreach (var (card, place) in placed)
        {
            card.Children[0].Active = Math.Abs(top + place.Y) < AwakeWithin;
        }
    }

    private float Top() => Box.ToCanvas(new Vector2(0, -Box.Rect.Top)).Y;

    private bool HasChanged()
    {
        var count = 0;
        for (var i = 0; i < Object.Children.Count; i++)
        {
            // With A, B, C recorded and A, C present, C meets B and differs. With A, B present the
            // loop finds nothing, and the count of 2 against 3 tells.
            if (Object.Children[i] is { Active: true } card && (count == placed.Count || placed[count++].Card != card))
            {
                return true;
            }
        }

        return count != placed.Count;
    }

    private void Arrange()
    {
        var before = placed.ToDictionary();
        Object.Get<Layout>()!.Apply();
        placed.Clear();
        placed.AddRange(Object.Children.Where(card => card.Active).Select(card => (card, card.Box.Offset)));
        // Cards that are there in the first frame simply appear; popping and sliding start with
        // later changes.
        if (!hasBeenSeen)
        {
            return;
        }

        var (top, popped) = (Top(), 0);
        foreach (var (card, place) in placed.Where(entry => Math.Abs(top + entry.Place.Y) < AwakeWithin))
        {
            if (!before.TryGetValue(card, out var was))
            {
                // New cards follow each other by 0.04 seconds, so the third one waits 0.08.
                Pop(card, Apart * popped++);
            }
            else if (was != place)
            {
                // A card that goes from 100 to 300 is shifted by -200, so it is still drawn at
                // 100, and the shift then runs to 0. Adding to the present shift takes in what is
                // left of an earlier slide.
                var from = card.Box.Shift += was - place;
                card.Count(1, 0, Seconds, left => card.Box.Shift = from * left).With(Ease.OutQuart);
            }
        }
    }

    private static void Pop(SceneObject card, float delay)
    {
        (card.Opacity, card.Box.Scale) = (0, new(PopsFrom));
        card.ScaleTo(1, Seconds).With(Ease.OutBack).Delay(delay).OnStart(() => card.Opacity = 1);
    }
}

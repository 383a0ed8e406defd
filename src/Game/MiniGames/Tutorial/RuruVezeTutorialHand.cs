namespace RuruVeze;

/// <summary>Points at a tile, and clicks on it once a second for as long as somebody is there.</summary>
public sealed class RuruVezeTutorialHand : SceneComponent
{
    public required NpcGuideHand Hand { get; init; }

    public void ShowHand(Vector2 tile)
    {
        HideHand();
        Hand.Appear(tile);
        Run(Click());
    }

    public void HideHand()
    {
        StopAll();
        Hand.Disappear();
    }

    private IEnumerable<Wait?> Click()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            if (Stage.Liveliness.IsAwake)
            {
                Hand.Click();
            }
        }
    }
}

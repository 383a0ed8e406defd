/// <summary>The store's one screen: it asks, waits, and says how it went.</summary>
public sealed class StoreSheet : SceneComponent, ITakesEscape
{
    public const string Template = "Shop/PracticeStore";

    private const float Slide = 0.3f;
    private const float DoneFor = 0.9f;

    private Action<Action<OrderState>> order = _ => { };
    private Action<bool> left = _ => { };
    /// <summary>
    /// Guards Confirm as well as Decline: false while the sheet slides in, while an order runs,
    /// after a delivery and once it is leaving.
    /// </summary>
    private bool mayClose;
    private bool isLeaving;
    private bool isBought;

    /// <summary>Raised after whoever opened it has been told.</summary>
    public event Action? Left;

    public required Dim Dim { get; init; }

    public required SceneObject Sheet { get; init; }

    public required SceneObject Heap { get; init; }

    public required Text Name { get; init; }

    public required Text Price { get; init; }

    public required SceneObject Question { get; init; }

    public required Button Cancel { get; init; }

    public required Button Buy { get; init; }

    public required SceneObject Waiting { get; init; }

    public required SceneObject Done { get; init; }

    public required SceneObject Tick { get; init; }

    public required Text Charged { get; init; }

    public required SceneObject Failed { get; init; }

    public required Text Reason { get; init; }

    public required Button Close { get; init; }

    /// <param name="order">Sends the order, and tells how it went.</param>
    public void Open(StoreArticle article, StoreEntry entry, Action<Action<OrderState>> order, Action<bool> left)
    {
        (this.order, this.left) = (order, left);
        Heap.Add(Game.Shop.Heaps.Of(article.Picture, article.Pieces));
        Name.Content = article.Name;
        Price.Content = entry.PriceText;
        // The amount charged is formatted from 0 and not from the entry's price, which is only
        // shown beside the name.
        Charged.Translate("store_charged", PracticeStore.PriceText(0));
        AudioManager.instance?.PlaySound("PopupAppear");

        // The second half of a double click must neither cancel nor buy.
        Sheet.Box.Shift = new(0, -Sheet.Box.Height);
        Sheet.Count(Sheet.Box.Height, 0, Slide, Lower).With(Ease.OutQuart).Then(() => mayClose = true);
    }

    bool ITakesEscape.Escaped()
    {
        Decline();
        return true;
    }

    protected override void Wake()
    {
        Dim.Clicked += Decline;
        Cancel.Clicked += Decline;
        Close.Clicked += Decline;
        Buy.Clicked += Confirm;
    }

    /// <summary>
    /// Takes the distance still to go: at the sheet's full height it is wholly below its place, at
    /// 0 it rests there.
    /// </summary>
    private void Lower(float by) => Sheet.Box.Shift = new(0, -by);

    private void Decline()
    {
        if (mayClose)
        {
            Leave();
        }
    }

    private void Confirm()
    {
        if (!mayClose)
        {
            return;
        }

        // Cleared before the order goes out, so that a second click can't order again and the
        // sheet can't be left meanwhile. Show sets mayClose again unless the goods were delivered.
        mayClose = Buy.Interactable = Cancel.Interactable = false;
        Buy.Text.Object.Active = false;
        Waiting.Active = true;
        order(WhileAlive<OrderState>(Show));
    }

    private void Show(OrderState state)
    {
        // Noted even while the sheet slides out, because the buyer is told only at the end of the
        // slide: a delivery that follows a delay still counts then.
        isBought = state == OrderState.Delivered;
        // A late state must not redraw a sheet that is going, nor start a second Leave through the
        // timer below.
        if (isLeaving)
        {
            return;
        }

        Question.Active = false;
        // After a delivery clicks stay without effect, and the sheet leaves by itself after 0.9
        // seconds. Any other state waits for the player to close it.
        Failed.Active = mayClose = !isBought;
        if (!isBought)
        {
            Reason.Key = state == OrderState.Delayed ? "shop_purchase_delayed" : "store_failed";
            return;
        }

        Done.Active = true;
        AudioManager.instance?.PlaySound("AchievementClaim");
        Tick.PopIn(seconds: Motion.Petal);
        After(DoneFor, () => Leave());
    }

    /// <summary>
    /// Reached from Decline or from the timer after a delivery. Clearing mayClose first keeps
    /// another click from starting a second slide and telling the buyer twice.
    /// </summary>
    private void Leave()
    {
        (mayClose, isLeaving) = (false, true);
        Dim.Leave();
        Sheet.Count(0, Sheet.Box.Height, Motion.Dim, Lower).With(Ease.InCubic).Then(() =>
        {
            Object.Destroy();
            left.Raise("[StoreSheet] buyer", isBought);
            Left.Raise("[StoreSheet] left");
        });
    }
}

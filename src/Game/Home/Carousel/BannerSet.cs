namespace Game.Home;

/// <summary>The banners of a carousel by their tags. Each build names those that belong; all others go.</summary>
internal sealed class BannerSet(ScrollSnapNew carousel)
{
    private readonly Dictionary<string, BaseBanner> shown = [];
    private readonly HashSet<string> kept = [];
    private readonly List<BaseBanner> added = [];

    private static List<string> Order => GameModel.getInstance().CarouselSortOrderList;

    private static bool IsWanted(string? tag) =>
        tag != null
        && Order.Contains(tag)
        && UserStateUtil.Data.CurrentLevel >= GameModel.getInstance().CarouselBannerLevels.GetValueOrDefault(tag);

    public bool Has(string tag) => shown.ContainsKey(tag);

    /// <summary>A build that finds a campaign over brings the next one in its midst, and mustn't drop what that has kept.</summary>
    public void BeginBuild() => kept.Clear();

    /// <summary>Keeps the banner of that tag or makes it, if the settings list the tag.</summary>
    /// <param name="made">For a new banner.</param>
    /// <param name="again">For one that was there already.</param>
    public void Keep<T>(string? tag, string resource, Action<T>? made = null, Action<T>? again = null) where T : BaseBanner
    {
        if (!IsWanted(tag))
        {
            return;
        }

        if (shown.GetValueOrDefault(tag!) is T known)
        {
            again?.Invoke(known);
        }
        else if (!Has(tag!) && Templates.Make(BannerLook.Folder + resource, carousel.ContentHolder)?.Get<T>() is { } banner)
        {
            banner.SortOrderTag = tag!;
            banner.Init(inCarousel: true);
            shown[tag!] = banner;
            added.Add(banner);
            made?.Invoke(banner);
        }

        kept.Add(tag!);
    }

    /// <summary>Hands what has changed to the carousel. A row that is as it was stays where the player left it.</summary>
    public void EndBuild()
    {
        if (added.Count > 0)
        {
            carousel.AddBanners(added, Order);
        }

        Remove([.. shown.Keys.Except(kept)]);
        added.Clear();
    }

    public void Remove(params string[] tags)
    {
        List<BaseBanner> gone = [.. tags.Where(Has).Select(tag => shown[tag])];
        if (gone.Count > 0)
        {
            gone.ForEach(banner => shown.Remove(banner.SortOrderTag));
            carousel.RemoveBanners(gone);
        }
    }
}

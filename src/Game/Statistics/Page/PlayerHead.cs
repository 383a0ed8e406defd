/*
 * Shows a player's name, tag and portrait, and counts their level and experience up from zero.
 * Show must come before Take: it decides whether the page is the player's own and sets the level
 * that Take compares with. Enable then starts the count from the values held at that moment, so
 * both should have run by then. On the own page, an update of the player's data calls Show again.
 */
using BrastelApi;

namespace Game.Statistics;

/// <summary>Whose statistics these are, and their level, which counts up when it is shown.</summary>
public sealed class PlayerHead : SceneComponent
{
    private const float CountSeconds = 1;

    /// <summary>
    /// On another's page this ends as the higher of the document's level and the service's. With 12
    /// in the document and 11 from the service it stays 12, and the experience becomes 0, since the
    /// service's figure belongs to level 11.
    /// </summary>
    private int level;
    private float experience;
    private bool isOwn;

    public required Picture Ground { get; init; }

    public required Portrait Portrait { get; init; }

    public required Text Name { get; init; }

    public required Text Tag { get; init; }

    public required SceneObject PortraitPencil { get; init; }

    public required SceneObject NamePencil { get; init; }

    public required Text SectionTitle { get; init; }

    public required Text Level { get; init; }

    public required Bar Experience { get; init; }

    /// <summary>
    /// Sets only what the user's document tells; a missing document counts as level 0. The
    /// experience is left for Take.
    /// </summary>
    public void Show(DisplayUser user, bool isOwnPage)
    {
        isOwn = PortraitPencil.Active = NamePencil.Active = isOwnPage;
        level = user.PublicWriteData?.PublicLevel ?? 0;
        Ground.Name = isOwn ? "own/statistics-head" : "own/statistics-head-other";
        Portrait.Show(user);
        (Name.Content, Tag.Content) = (user.NameBeforeTag, string.IsNullOrEmpty(user.Tag) ? "" : "#" + user.Tag);
        SectionTitle.Translate("stats_player_section_title", user.DisplayName);
    }

    /// <summary>The service hears of a level only with the next match, so the documents may know better.</summary>
    public void Take(RegularStats stats) => (level, experience) =
        isOwn ? (UserStateUtil.Data.CurrentLevel, UserStateUtil.Data.CurrentExp)
        : stats.Level.Value >= level ? (stats.Level.Value, stats.Xp.Value)
        : (level, 0);

    /// <summary>
    /// Whose page it is gets tested when the update arrives, not here, because Wake may run before
    /// Show.
    /// </summary>
    protected override void Wake() => Brastel.Instance?.Get<UserMethods>()?.CorePlayerData.OnUpdated += WhileAlive<CorePlayerData?>(_ =>
    {
        if (isOwn)
        {
            Show(LocalProfileManager.Instance.GetLocalDisplayUser(), isOwnPage: true);
        }
    });

    protected override void Enable()
    {
        // The level and its requirement are fixed for the whole count, whereas the experience is
        // read again at each step.
        var (reached, needed) = (level, (float)GameData.Instance.GetRelativeLevelUnlockRequirement(level));
        var isTop = GameData.Instance.IsTopLevel(level);
        Object.Count(0, 1, CountSeconds, part =>
        {
            Level.Content = $"{MathF.Round(reached * part)}";
            Experience.Label = isTop ? Texts.Get("level_top") : $"{Texts.Number((int)(experience * part))} / {Texts.Number(needed)}";
            // At the top level there is nothing left to reach, so the bar simply fills. Otherwise
            // 30 of 120 stands at 0.125 halfway through the count and ends at 0.25; a requirement
            // of zero leaves the bar empty instead of dividing by it.
            Experience.Jump(isTop ? part : needed > 0 ? experience * part / needed : 0);
        });
    }
}

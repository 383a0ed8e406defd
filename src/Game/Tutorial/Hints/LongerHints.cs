/*
 * Adds to the plain pointing hint what certain hints need: a gift, a second text, or further
 * stages after the first target. The longer ones append an iterator of their own with Concat, so
 * its code starts when the pointing part has run out, by a press, a click or a fast-forward. A new
 * stage first clears what the last one left on the screen, then pauses before it shows anything.
 */
using static TutorialTerms;

namespace Game.Tutorial;

internal sealed class TicketsHint() : PointingHint("hint_leaderboard_ticket", TAG_AREA_EVENT_SLIDE_TICKETS)
{
    /// <summary>
    /// Point calls this a quarter of a second after the guide has spoken and before it waits for
    /// the click. If the target is missing, Point ends earlier and no tickets are given.
    /// </summary>
    protected override void Shown() => StarterGifts.GiveTickets();
}

internal sealed class FirstTileHint() : PointingHint("hint_first_unlock_1", TAG_AREA_UNLOCKED_TILE_MESH)
{
    protected override string Words => base.Words + "\n\n" + Texts.Get("hint_first_unlock_2_alt");

    public override IEnumerable<Wait?> Sequence()
    {
        // The steps are passed on one by one so that the tile is equipped after the last of them,
        // not when Sequence is called.
        foreach (var step in base.Sequence())
        {
            yield return step;
        }
        // With no popup open, or a different one, nothing is equipped.
        PopupManager.Instance?.CurrentPopup?.Get<KOV.Quintle.Popups.TileUnlockedPopupController>()?.EquipTileAndDismiss();
    }
}

/// <summary>Leads to a rival's page and says what it shows.</summary>
internal sealed class RivalsHint() : PointingHint("hint_rivalries", TAG_AREA_OPPONENT_PROFILE, TRIGGER_OPPONENT_STATS_CLICKED)
{
    public override IEnumerable<Wait?> Sequence() => base.Sequence().Concat(OnThePage());

    private IEnumerable<Wait?> OnThePage()
    {
        Guide.HideArrowHint();
        ClearAndBlock();
        yield return Seconds(0.5f);
        Screen.DimBackground();
        yield return Seconds(0.25f);
        Say(NpcPosition.Middle, "hint_rivalries_continued", tap: true);
        yield return Seconds(0.25f);
        yield return UntilClickAnywhere();
    }
}

/// <summary>Leads to the statistics, and back again whoever doesn't find the way.</summary>
internal sealed class StatisticsHint() : ProfileMenuHint("hint_see_stats", TAG_AREA_STATS_BUTTON, TRIGGER_STATS_CLICKED)
{
    public override IEnumerable<Wait?> Sequence() => base.Sequence().Concat(OnThePage());

    private static IEnumerable<Wait?> OnThePage()
    {
        Leave();
        yield return Seconds(0.25f);
        Manager.ClearAllConditionsAndSetRequirements(TRIGGER_BACK_CLICKED);

        // The page's own report of having loaded would send the hand away.
        yield return Seconds(Motion.Page);
        OfferHand(TAG_AREA_BACK_BUTTON);
        // Closing the page by another way than the back button ends the hint too.
        yield return Wait.Until(() => IsOver() || !SlidesScript.IsSlideOpen);
    }
}

/// <summary>From the coins to the shop, and there to the packs that they buy.</summary>
internal sealed class CoinsHint() : PointingHint("hint_spend_dust", TAG_AREA_HOME_DUST)
{
    public override IEnumerable<Wait?> Sequence()
    {
        // This method isn't an iterator: the pages close and the target is picked as soon as it is
        // called, before the first step is taken.
        var pages = SlidesScript.getInstance();
        if (!pages.isEmpty && pages.CurrentSlideType != SlideType.Journeys)
        {
            pages.CloseAllSlides();
        }

        // Coins shown on a page are pointed at in preference to those on the home screen.
        return Point(Find.Tag(TAG_AREA_SLIDE_DUST) == null ? Tag : TAG_AREA_SLIDE_DUST).Concat(ToTheShop());
    }

    private IEnumerable<Wait?> ToTheShop()
    {
        Guide.HideArrowHint();
        ClearAndBlock();
        // An open page would lie between the player and the shop tab, so it is closed before the
        // tab is highlighted.
        if (SlidesScript.IsSlideOpen)
        {
            yield return Seconds(1);
            SlidesScript.getInstance().CloseAllSlides();
            yield return Seconds(0.5f);
        }

        yield return Seconds(0.5f);
        Screen.DimBackground();
        yield return Seconds(0.25f);
        Screen.HighlightArea(TAG_AREA_SHOP_TAB);
        yield return UntilPressed(TAG_AREA_SHOP_TAB, TRIGGER_TAB_CLICKED);
        ClearAndBlock();
        yield return Seconds(0.5f);
        // Without the panel the hint simply ends at the shop.
        if (Find.Tag(TAG_AREA_CARD_PACK_SHOP_PANEL) is { } packs)
        {
            // The panel may be scrolled out of view, so it is revealed before it is highlighted.
            packs.FindAbove<ScrollView>()?.Reveal(packs);
            Screen.DimBackground();
            yield return Seconds(0.25f);
            Screen.HighlightArea(TAG_AREA_CARD_PACK_SHOP_PANEL);
            yield return UntilClickAnywhere();
        }
    }
}

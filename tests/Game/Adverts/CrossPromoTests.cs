/*
 * Tests cross-promotion on two levels: a CrossPromoModel alone, built by Model, and the
 * CrossPromoApi that Begin starts inside the running test game. Happening supplies the campaign
 * data for both, with three games, their shares and English creatives. Tests record impressions or
 * move the game clock, then ask for the status, the next game or the current campaign.
 */
using System.Text.Json;
using Base;
using BrastelApi.Happenings;
using Kov.Core;
using Kov.Core.CrossPromo;

namespace Game.Tests.Adverts;

public sealed class CrossPromoTests : IDisposable
{
    /// <summary>
    /// The order matters, as the shares 0.6, 0.3 and 0.1 and the impression counts are paired with
    /// these games by position.
    /// </summary>
    private static readonly GameId[] Games = [GameId.RadishRegatta, GameId.SnailLamplighter, GameId.FlowerpotSteeple];

    private readonly TestGame game = new();

    private static CrossPromoApi Api => CrossPromoApi.Instance!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_game_furthest_behind_its_share_is_next_also_after_a_restart()
    {
        var model = Model(new { placementId = "spot", isActive = true });
        // Of ten impressions the games get 0.6, 0.2 and 0.2, against shares of 0.6, 0.3 and 0.1.
        // Only the second is behind, so it must be next.
        foreach (var (shown, times) in Games.Zip([6, 2, 2]))
        {
            Enumerable.Range(0, times).ToList().ForEach(_ => model.UpdateShown(shown, UnitType.Interstitial, "spot"));
        }

        // A new model under the same Init name reads the counts that the first one stored, as
        // after a restart.
        var again = Model(new { placementId = "spot", isActive = true });
        Assert.Equal(Games[1], again.GetNextGameIdForPlacement(UnitType.Interstitial, "spot", Locale.English));
        // The creatives have en_GB assets only, so a German player gets no usable placement.
        Assert.Equal(PlacementStatus.Unknown, again.GetPlacementStatusAndAssets(UnitType.Interstitial, "spot", Locale.German).Status);
    }

    [Fact]
    public void Pauses_and_caps_count_from_the_last_impression()
    {
        var model = Model(new
        {
            placementId = "spot",
            isActive = true,
            capping = new { active = true, impressions = 3, timeUnit = "hour" },
            pacing = new { active = true, minutes = 10.9 },
        });
        // Impressions fall at 0, 50 and 100 minutes. Ten minutes after each the pause of 10.9
        // still holds, even when the cap is reached. At 150 minutes the third is only 50 minutes
        // old and the cap of three still counts them all; at 160 a full hour has passed since the
        // last one, and the count is back to 0.
        for (var i = 0; i < 3; i++)
        {
            model.UpdateShown(Games[0], UnitType.Interstitial, "spot");
            Assert.Equal(PlacementStatus.Paced, After(10));
            Assert.Equal(i < 2 ? PlacementStatus.Ready : PlacementStatus.Capped, After(40));
        }

        Assert.Equal(PlacementStatus.Ready, After(10));
        Assert.Equal(0, model.TryGetPlacementStatistics(UnitType.Interstitial, "spot")!.Impressions);

        // Advances add up: After(10) followed by After(40) looks 50 minutes past the impression.
        PlacementStatus After(int minutes)
        {
            game.Clock.Advance(minutes * 60);
            return model.GetPlacementStatusAndAssets(UnitType.Interstitial, "spot", Locale.English).Status;
        }
    }

    [Fact]
    public void A_campaign_that_is_broken_or_over_makes_way_for_the_next()
    {
        Begin();
        var spot = new { placementId = "spot", isActive = true };
        // The broken one has the highest priority and a number where a placement object belongs.
        // It must be reported once and passed over, leaving "short" ahead of "long".
        Api.UpdateCampaigns([Happening("long", spot, days: 9), Happening("short", spot, priority: 1), Happening("broken", 5, priority: 2)]);
        Assert.Equal("short", Api.TryGetCurrentCampaign()!.Name);
        Assert.Contains("broken", Assert.Single(game.Errors));

        // Two days outlast the one day of "short" but not the nine of "long".
        game.Clock.Advance(TimeSpan.FromDays(2).TotalSeconds);
        Assert.True(Api.IsInterstitialReady("spot", Locale.English));
        Assert.Equal("long", Api.TryGetCurrentCampaign()!.Name);
    }

    [Fact]
    public void A_picture_that_comes_after_closing_is_dropped_and_no_file_is_ever_opened()
    {
        Begin();
        Api.UpdateCampaigns([Happening("one", new { placementId = "spot", isActive = true })]);
        var result = Api.ShowInterstitial("spot", Locale.English);
        var poster = Api.Object.Find<Interstitial>()!;
        // The cache hands out the asset that the open poster is waiting for, so the test can let
        // the picture arrive by hand later.
        var late = (Kov.Core.AssetManager.ImageAsset)Api.Assets.GetAssets([Address("poster")])[0];
        // A second interstitial is refused while the first is open.
        Assert.NotNull(Api.ShowInterstitial("spot", Locale.English).Error);

        // The campaign is withdrawn while its poster is still open; the conversion must be
        // reported under its name all the same.
        Api.UpdateCampaigns([]);
        poster.OnCta();
        late.Texture = Engine.PictureFile.Placeholder;
        late.Arrival.Resolve();

        Assert.Equal(CrossPromoResultStatus.Converted, result.Value.ResultStatus);
        // The picture came after closing, so it is not put on the poster, and the file address in
        // adjustUrl is not opened.
        Assert.Equal((null, null), (poster.CreativeImage.File, Engine.Links.Current.Opened));
        Assert.Equal("one", Analytics.Reports.Current.Named("CrosspromoConvert").Single()["campaignName"]);
    }

    private static void Begin() => Api.Init(BrastelApi.Brastel.Instance!.Get<HappeningsMethods>()!);

    private static string Address(string name) => Global.ServicePages.Resolve($"posters/none/{name}.png");

    /// <summary>
    /// The fixed Init name makes all models within one test share their stored counters.
    /// </summary>
    private static CrossPromoModel Model(object placement)
    {
        var model = new CrossPromoModel { Campaign = new CampaignData(Happening("test", placement)) };
        model.Init("CrossPromoTest");
        return model;
    }

    /// <summary>
    /// The placement is a plain object so that a test can also pass a malformed one. The campaign
    /// starts at the current time and therefore runs at once.
    /// </summary>
    private static HappeningData Happening(string name, object placement, int priority = 0, int days = 1) => new()
    {
        Id = name,
        Name = name,
        BaseType = HappeningBaseType.CrossPromotion,
        Priority = priority,
        StartTimeUtc = Clock.Current.UtcNow,
        DurationOfHappening = TimeSpan.FromDays(days),
        Resources = [new("poster", Address("poster")), new("banner", Address("banner"))],
        CustomJson = JsonSerializer.Serialize(new
        {
            campaign = new
            {
                crossPromoteTo = Games.Zip([0.6, 0.3, 0.1], (id, share) => new { gameId = $"{id}", priority = share }),
                availablePlacements = new { interstitial = new[] { placement } },
                campaignCreatives = new
                {
                    games = Games.Select(id => new
                    {
                        gameId = $"{id}",
                        interstitialCreatives = new
                        {
                            placements = new[] { "spot" },
                            adjustUrl = "file:///bin/sh",
                            localisedAssets = new[] { new { locale = "en_GB", creativeImage = "poster", overlayImage = "banner" } },
                        },
                    }),
                },
            },
        }),
    };
}

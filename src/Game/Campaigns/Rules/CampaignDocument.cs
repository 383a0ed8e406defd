/*
 * Turns the campaign settings' JSON text into a CampaignsCollection. Read parses the text, takes
 * the list out, deserializes the remaining settings and then passes each list element to ReadOne,
 * which deserializes and checks it alone. An element that fails is logged and left out, while a
 * text without a usable list yields an empty default collection. Failures travel as exceptions,
 * and IsOfTheDocument decides which of them are caught.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using MorlenConnector;
using ServiceWrappers;

namespace Game.Campaigns;

/// <summary>Reads the campaigns from afar. One that can't be used costs only itself.</summary>
internal static class CampaignDocument
{
    private const string Tag = $"[{nameof(CampaignsController)}]";
    private const string ListKey = nameof(CampaignsCollection.CampaignList);

    /// <summary>
    /// A null for a property declared non-nullable becomes a JsonException, and the type
    /// discriminator may stand anywhere in its object.
    /// </summary>
    private static readonly JsonSerializerOptions Options =
        new(WireJson.Options) { RespectNullableAnnotations = true, AllowOutOfOrderMetadataProperties = true };

    public static CampaignsCollection Read(string? text)
    {
        try
        {
            if (JsonNode.Parse(text ?? "") is JsonObject document && document[ListKey] is JsonArray list)
            {
                // Removed before the rest is deserialized, or one bad campaign would fail the
                // whole collection.
                document.Remove(ListKey);
                var collection = document.Deserialize<CampaignsCollection>(Options)!;
                collection.CampaignList = [.. list.Select(ReadOne).OfType<CampaignConfig>()];
                // With five elements and one dropped, 4 differs from 5 and the collection isn't
                // whole, so ClearDeprecatedUserStateData deletes nothing.
                collection.IsWhole = collection.CampaignList.Count == list.Count;
                return collection;
            }
        }
        catch (Exception error) when (IsOfTheDocument(error))
        {
            Log.Warning($"{Tag}: {error.Message}");
        }

        CrashReportWrapper.LogException(
            new InvalidDataException($"{Tag}: Deserialization error, unable to find key '{ListKey}' to valid type settings"));
        return new CampaignsCollection();
    }

    /// <summary>
    /// Exceptions of other kinds pass through Read to its caller. Whatever Require throws has to
    /// stay covered here.
    /// </summary>
    private static bool IsOfTheDocument(Exception error) =>
        error is JsonException or NotSupportedException or InvalidDataException or InvalidCastException or ArgumentException;

    private static CampaignConfig? ReadOne(JsonNode? element, int index)
    {
        try
        {
            // A JSON null deserializes to null, and the throw sends it down the same path as a
            // broken element.
            var campaign = element.Deserialize<CampaignConfig>(Options) ?? throw new InvalidDataException("It is empty.");
            Check(campaign);
            return campaign;
        }
        catch (Exception error) when (IsOfTheDocument(error))
        {
            Log.Error($"{Tag}: The element at index {index} will be removed from the campaigns: {error.Message}");
            return null;
        }
    }

    /// <summary>What would otherwise fail later, in the middle of choosing among all campaigns.</summary>
    private static void Check(CampaignConfig campaign)
    {
        // The values are discarded; reading them makes a getter that fails do so here.
        _ = (campaign.StartTime.Date, campaign.EndTime.Date);
        Require(CampaignConfigHelper.ReadVersion(campaign.MinimumVersion) != null, "Its minimum version is no version.");
        // The serializer's nullable check doesn't cover list entries, so nulls in them are looked
        // for by hand, before the variants are used below.
        Require(
            !campaign.CampaignVariants.Contains(null!) && !campaign.CustomData.Contains(null!), "A list holds an empty entry.");
        Require(campaign.CustomRewards.TrueForAll(IsReward), "A reward is none.");
        Require(
            campaign.CustomData.OfType<GiftBoxRewardSettings>().All(chest => chest.RewardsPool.TrueForAll(IsReward)),
            "A reward is none.");

        // It would be due on every arrival at home, never show, and keep all others from their turn.
        Require(
            !campaign.VerifyPopupSettings()
            || campaign.CampaignVariants.TrueForAll(variant => campaign.GetPopupAssetFromVariant(variant) != null),
            "It names a popup that the game doesn't have.");
        // Settings that come back null fail like unusable ones. Campaigns of another purchase type
        // pass without this test.
        Require(
            campaign is not { Type: CampaignConfig.CampaignPurchaseType.None, CustomSetting: not "" }
                || campaign.GetCustomSetting<RollingOfferSettings>() is { IsUsable: true },
            "Its tiers can't be used.");
    }

    /// <summary>
    /// An amount of 0 passes and -1 doesn't. Null fails the pattern, so the currency is looked up
    /// only for a real reward.
    /// </summary>
    public static bool IsReward(EventReward? reward) =>
        reward is { Amount: >= 0, Currency: not EventCurrencies.None } && RewardUtil.IsValidCurrency(reward.Currency);

    private static void Require(bool isSo, string otherwise)
    {
        if (!isSo)
        {
            throw new InvalidDataException(otherwise);
        }
    }
}

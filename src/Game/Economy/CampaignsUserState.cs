using LuneroCommon;

/// <summary>What the player has seen and bought of each campaign.</summary>
public sealed class CampaignsUserState
{
    public List<CampaignUserStateItem> CampaignItems { get; set; } = [];

    public List<RollingOfferUserStateItem> RollingOfferItems { get; set; } = [];

    public sealed class CampaignUserStateItem(string id)
    {
        public string Id { get; set; } = id;

        /// <summary>Occasions to show the offer since it was last shown.</summary>
        public int AttemptsToShow { get; set; }

        /// <summary>The occasion at which it is due again.</summary>
        public int NextAttemptToShowOn { get; set; }

        public int TimesShownGlobally { get; set; }

        public int TimesShownCurrentPeriod { get; set; }

        public int PurchasesCurrentPeriod { get; set; }

        /// <summary>Dismissals since the last purchase.</summary>
        public int DismissCounter { get; set; }

        public SerializableDateTime? NextResetDateTime { get; set; }

        /// <summary>The smallest date while no toast is shown.</summary>
        public SerializableDateTime ToastExpirationDateTime { get; set; } = new() { Date = DateTime.MinValue };

        public SerializableDateTime LastPurchaseDateTime { get; set; } = new() { Date = DateTime.MaxValue };
    }

    public sealed class RollingOfferUserStateItem(string id)
    {
        public string Id { get; set; } = id;

        public int LastTierPurchasedIndex { get; set; } = -1;

        [System.Text.Json.Serialization.JsonIgnore]
        public int TokensObtained => LastTierPurchasedIndex + 1;
    }
}

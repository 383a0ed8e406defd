using BrastelApi;
using MorlenConnector;

/// <summary>Where the player picks a portrait or a name. The first name of their own earns a gift.</summary>
public sealed class ProfileAvatarNamePickerPopup : PopUp
{
    private const float SwapSeconds = 0.3f;
    private const float SwapWay = 120;
    private const int ConfettiPieces = 36;

    private Action<string, string>? avatarPickedCallback;
    private Action<bool>? profileCreatedCallback;
    private string enteredPickerWithName = "";
    private bool usingRandomName;
    private bool isGiftDue;
    private bool isCounting;
    private SceneObject? panel;

    public required Text Title { get; init; }

    /// <summary>The large one in the head.</summary>
    public required Portrait SelectedAvatar { get; init; }

    public required PortraitPanel Portraits { get; init; }

    public required TypedNamePanel Typing { get; init; }

    public required RandomNamePanel Wheels { get; init; }

    public required NameGiftPanel Gift { get; init; }

    public required Particles Confetti { get; init; }

    public bool RollingRandomName => Wheels.IsRolling;

    private static int RewardGems => GameModel.getInstance().OnboardingSettings.NameChangeRecommendationRewardGems;

    private static EventReward Reward => new(EventCurrencies.Gem, RewardGems);

    public void Initialize(
        ProfileAvatarNameInitType initType, Action<string, string>? avatarPicked, Action<bool>? profileCreated, bool fromSuggestName)
    {
        (avatarPickedCallback, profileCreatedCallback) = (avatarPicked, profileCreated);
        enteredPickerWithName = LocalProfileManager.Instance.GetLocalDisplayUser().DisplayName;
        switch (initType)
        {
            case ProfileAvatarNameInitType.Avatar:
                Title.Key = "profile_create_title_avatar";
                SwitchTo(Portraits.Object);
                Portraits.SpawnBanners();
                LookUpOwnPicture(Portraits.OfferOwn);
                break;
            case ProfileAvatarNameInitType.Name:
                Title.Key = "profile_create_title_name";
                Typing.Name = enteredPickerWithName;
                NameFor(GameData.Instance.AvatarDataTable.AvatarData[0]);
                LookUpOwnPicture(own => NameFor(new ProfileAvatarData(own, IsMaleAvatar: false)));
                SwitchToName(random: fromSuggestName);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(initType), initType, null);
        }

        AnalyticsInterface.Instance.OnProfilePickerShown(initType);
    }

    protected override void Wake()
    {
        Portraits.Selected += ShowAvatar;
        Portraits.Picked += AvatarPicked;
        Typing.UseButton.Clicked += () => UseName(Typing.Name);
        Typing.Input.Submitted += _ => UseName(Typing.Name);
        Wheels.UseButton.Clicked += () => UseName(Wheels.Name);
        Typing.PickRandomNameButton.Clicked += () => SwitchToName(random: true);
        Wheels.PickYourNameButton.Clicked += () =>
        {
            Typing.Name = enteredPickerWithName;
            SwitchToName(random: false);
            Typing.Activate();
        };
        Gift.ClaimButton.Clicked += ClaimReward;
    }

    /// <summary>Also for who closes the popup in place of claiming: there is no second first name.</summary>
    protected override void PayOut()
    {
        if (isGiftDue)
        {
            RewardManager.Instance.PayUnclaimed(Reward, "NameChangeRecommendation", AnalyticsInterface.GetNewLinkID());
            UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
            profileCreatedCallback?.Invoke(usingRandomName);
        }
    }

    protected override void Destroyed()
    {
        if (isCounting)
        {
            RaisedTargets.Current.PutBack();
        }
    }

    private static bool IsRefusedName(Exception error) => error is BrastelRequestException
    {
        Error: ServerError { ServerMessage: ServerError.INVALID_TEAMNAME or ServerError.EXPLICIT_CONTENT },
    };

    private void LookUpOwnPicture(Action<PictureFile> found)
    {
        if (ImageUploader.Instance.GetImage(WhileAlive(found)) is { } atHand)
        {
            found(atHand);
        }
    }

    private void NameFor(ProfileAvatarData avatar)
    {
        SelectedAvatar.File = avatar.AvatarSprite;
        Wheels.Initialize(avatar.IsMaleAvatar);
    }

    private void ShowAvatar(PictureFile picture)
    {
        SelectedAvatar.File = picture;
        Stage.Tweens.StopAll(SelectedAvatar.Object);
        SelectedAvatar.Box.Scale = new(0.85f);
        SelectedAvatar.Object.ScaleTo(1, SwapSeconds).With(Ease.OutBack);
    }

    private void AvatarPicked(string chooseType, string premadeName)
    {
        avatarPickedCallback?.Invoke(chooseType, premadeName);
        AnalyticsInterface.Instance.OnAvatarPickerDismissed(chooseType, premadeName);
        DismissPopup();
    }

    private void SwitchToName(bool random)
    {
        usingRandomName = random;
        SwitchTo(random ? Wheels.Object : Typing.Object, random ? -SwapWay : SwapWay);
    }

    private void SwitchTo(SceneObject next, float from = 0)
    {
        var before = panel;
        before?.Active = false;
        (panel = next).Active = true;
        if (before != null)
        {
            next.Count(1, 0, SwapSeconds, left => (next.Box.Shift, next.Opacity) = (new(from * left, 0), 1 - left)).With(Ease.OutQuart);
        }
    }

    private void UseName(string name)
    {
        if (!ConnectionManager.HasConnectionElsePopup() || name == "")
        {
            return;
        }

        if (name == enteredPickerWithName)
        {
            AnalyticsInterface.Instance.OnNamePickerDismissed(changedName: false, enteredPickerWithName, "", 0);
            DismissPopup();
            return;
        }

        var (spinner, isFirst) = (SpinnerCanvasScript.Instance!, !UserStateUtil.Data.ChangedNameFromGuest);
        spinner.ShowSpinner();
        Brastel.Instance!.Get<UserMethods>()!.RequestUpdateUsername(name)
            .Then(_ => NameChanged(name, isFirst), NameNotChanged)
            .Finally(spinner.HideSpinner);
    }

    /// <summary>From here on the gift waits among the player's rewards, whatever becomes of the popup.</summary>
    private static void KeepGift()
    {
        var data = UserStateUtil.Data;
        data.ChangedNameFromGuest = true;
        data.UnclaimedMatchRewards.Add(Reward);
        TutorialManager.Instance.OutgrowHint(TutorialTerms.HINT_EDIT_PROFILE, data);
        UserStateUtil.WriteDataToDiskAndServer(data);
    }

    private void NameChanged(string name, bool isFirst)
    {
        if (isFirst)
        {
            KeepGift();
        }

        AnalyticsInterface.Instance.OnNamePickerDismissed(changedName: true, enteredPickerWithName, name, isFirst ? RewardGems : 0);
        isGiftDue = isFirst;
        if (!this.Alive() || IsClosing)
        {
            // It was closed while the answer was on its way.
            PayOut();
        }
        else if (isFirst)
        {
            Title.Translate("profile_create_title_finalize", name);
            Gift.Show(name, RewardGems);
            SwitchTo(Gift.Object);
            Confetti.Burst(ConfettiPieces);
        }
        else
        {
            DismissPopup();
        }
    }

    private void NameNotChanged(Exception error)
    {
        if (IsRefusedName(error) && this.Alive())
        {
            Typing.Name = "";
        }

        var term = IsRefusedName(error) ? "banned_username_description" : "unexpected_error";
        PopupManager.Instance?.ShowError(term, forceActive: true);
    }

    private void ClaimReward()
    {
        (isCounting, Gift.ClaimButton.Interactable) = (true, false);
        RaisedTargets.Current.RaiseFor(EventCurrencies.Gem);
        Gift.Burst.AnimateCurrency(Reward, onTick: Settle);
        After(Gift.Burst.TotalDuration, DismissPopup);
    }
}

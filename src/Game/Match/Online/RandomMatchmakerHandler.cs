using BrastelApi;

/// <summary>Covers a button that starts a random match while the player has given up too many of them.</summary>
public sealed class RandomMatchmakerHandler : SceneComponent
{
    /// <summary>Lies over the button and takes its clicks.</summary>
    public required Button DisabledCover { get; init; }

    /// <summary>Goes after the button, at the same place.</summary>
    public static SceneObject Over(Box button)
    {
        var cover = new Button { Kind = ButtonKind.Quiet, Icon = "signs/hourglass-medium-fill" };
        return new SceneObject("RandomMatchmaker", button)
        {
            new SceneObject("Suspended") { cover },
            new RandomMatchmakerHandler { DisabledCover = cover },
        };
    }

    public void UpdateDisabledCover() => DisabledCover.Object.Active =
        GameModel.getInstance().ResignCooldownSettings.FeatureEnabled && ServerTimeUtil.ServerTimeReady && Resignations.AreOverLimit()
        && !IsExempt();

    public void ShowSuspensionTimeRemainingPopup()
    {
        Resignations.ShowTimeRemaining();
        UpdateDisabledCover();
    }

    protected override void Wake()
    {
        DisabledCover.Clicked += ShowSuspensionTimeRemainingPopup;
        ServerTimeUtil.OnServerOffsetUpdated += WhileAlive(UpdateDisabledCover);
    }

    protected override void Enable() => UpdateDisabledCover();

    /// <summary>On a test service the limit holds for testers too, so that it can be tried.</summary>
    private static bool IsExempt()
    {
        var isExempt = SuperUser.IS_SUPER_USER && BrastelConfig.Instance.GetEnvironment() == BrastelConfig.Environment.Production;
        if (isExempt)
        {
            Log.Info("<color=cyan>[RandomMatchmakerHandler]:</color> SuperUser in production, ignoring resignations");
        }

        return isExempt;
    }
}

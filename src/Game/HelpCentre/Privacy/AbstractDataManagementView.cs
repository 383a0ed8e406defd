namespace KovCenterTool;

/// <summary>A step below the privacy controls; it lies over the one before it.</summary>
public abstract class AbstractDataManagementView : SceneComponent
{
    public required PrivacyManager PrivacyManager { get; init; }

    public required TitleElement Title { get; init; }

    public required TextElement Description { get; init; }

    public required Clickable CloseButton { get; init; }

    public virtual void Open()
    {
        Object.Active = true;
        Object.Place = int.MaxValue;
    }

    public virtual void Close() => Object.Active = false;

    public void GetLatestDataRequestStatus() => PrivacyManager.GetPrivacyRequestStatus(OnDataRequestStatusResponse);

    /// <summary>Shows what was last heard at once, and asks again.</summary>
    protected void ShowStatus()
    {
        if (PrivacyManager.LatestDataRequestStatus is { } latest)
        {
            OnDataRequestStatusResponse(latest);
        }

        GetLatestDataRequestStatus();
    }

    protected abstract void OnCreate();

    protected virtual void OnDataRequestStatusResponse(PrivacyResponseModel response) { }

    protected sealed override void Wake()
    {
        OnCreate();
        Close();
    }
}

/// <summary>The edge of the home screen that a toast stands at.</summary>
public enum ToastAlignment
{
    Left = 0,
    Right = 1,
}

public enum SortOrderType
{
    AlwaysFirst = 0,
    OrderByTimeLeft = 1,
    OrderByEventDuration = 2,
}

/// <summary>Where the toasts of one manager stand.</summary>
public sealed record ToastSortSettings(
    ToastAlignment Alignment = ToastAlignment.Right, SortOrderType SortOrderType = SortOrderType.OrderByTimeLeft);

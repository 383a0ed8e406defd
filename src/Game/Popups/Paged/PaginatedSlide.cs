/// <summary>One page of a paged popup: its picture, and the terms of the words that go with it.</summary>
public sealed class PaginatedSlide : SlideBase
{
    // A swipe here isn't meant for the pages behind the popup.
    public PaginatedSlide() => SwipeEnabled = false;

    public required string TranslationTitleKey { get; init; }

    public required string TranslationDescKey { get; init; }

    public object? CustomData { get; set; }
}

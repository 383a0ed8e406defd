/*
 * Runs a tab that lists entries: it filters them by kind and text, counts them, and shows and
 * copies the chosen one. Subclasses supply Read and call Changed when there is something new.
 * Changed only sets a flag, and LateFrame does the reading, so many changes within a frame cost
 * one refresh.
 */
namespace Game.Testers;

/// <summary>Something that happened, of one of a tab's three kinds. Its first line names it.</summary>
internal sealed record Entry(DateTime Utc, int Kind, string Text)
{
    /// <summary>
    /// "Failed\nat Load" gives "Failed"; a text without a line break is returned whole.
    /// </summary>
    public string FirstLine => Text.Split('\n', 2)[0];
}

/// <summary>The pieces of a tab that lists entries.</summary>
internal sealed record EntryParts(
    TextField Filter, IReadOnlyList<Button> Counters, EntryList List, Text Detail, ScrollView DetailView, Button CopyButton);

/// <summary>Entries as they come, by kind and by a word, and the chosen one in full.</summary>
internal abstract class EntriesTab : SceneComponent
{
    private readonly HashSet<int> hiddenKinds = [];
    /// <summary>
    /// Set only by a click on an entry, so it can still be copied after the entry has been filtered
    /// out or has left the list.
    /// </summary>
    private string selected = "";
    private bool isStale;

    public required EntryParts Parts { get; init; }

    public void CopySelectedLog() => Clipboard.Current.Text = selected;

    /// <summary>The oldest first.</summary>
    protected abstract List<Entry> Read();

    protected void Changed() => isStale = true;

    protected override void Wake()
    {
        Parts.Filter.Changed += _ => Changed();
        Parts.List.Chosen += ShowInFull;
        Parts.CopyButton.Clicked += CopySelectedLog;
        Parts.CopyButton.Interactable = false;
        foreach (var (kind, counter) in Parts.Counters.Index())
        {
            counter.Clicked += () => Switch(kind, counter);
        }
    }

    /// <summary>
    /// Brings the list up to date each time the tab is enabled.
    /// </summary>
    protected override void Enable() => Changed();

    protected override void LateFrame()
    {
        if (!isStale)
        {
            return;
        }

        // Cleared before reading, so a change that arrives during the refresh causes another one.
        isStale = false;
        var all = Read();
        foreach (var (kind, counter) in Parts.Counters.Index())
        {
            // Counts all that was read, so hidden kinds and the filter don't lower the numbers.
            counter.Object.Find("Count")!.Get<Text>()!.Content = $"{all.Count(entry => entry.Kind == kind)}";
        }

        // The filter searches the whole text, so an entry can match on a line that its row doesn't
        // show. FindAll makes a new list, which EntryList keeps.
        Parts.List.Show(all.FindAll(entry =>
            !hiddenKinds.Contains(entry.Kind) && entry.Text.Contains(Parts.Filter.Value, StringComparison.OrdinalIgnoreCase)));
    }

    private void Switch(int kind, Button counter)
    {
        // Remove succeeds if the kind was hidden, and then Add is skipped and the kind is shown
        // again. Otherwise Remove fails, Add succeeds and the kind is hidden.
        var isHidden = !hiddenKinds.Remove(kind) && hiddenKinds.Add(kind);
        counter.Object.Opacity = isHidden ? 0.4f : 1;
        Changed();
    }

    private void ShowInFull(Entry entry)
    {
        var (detail, view) = (Parts.Detail, Parts.DetailView);
        selected = entry.Text;
        // The rest starts with its own line break: "A\nB" becomes "<b>A</b>\nB". Both parts pass
        // through AsTyped separately, which leaves the <b> marks outside it.
        detail.Content = $"<b>{Text.AsTyped(entry.FirstLine)}</b>{Text.AsTyped(selected[entry.FirstLine.Length..])}";
        // Measured after the text is set, as the height depends on it; without this the view would
        // scroll by the previous entry's length.
        view.Content.Box.Height = detail.HeightAt(detail.Box.Width);
        view.Scrolled = Vector2.Zero;
        Parts.CopyButton.Interactable = true;
    }
}

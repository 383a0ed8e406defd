namespace Game.Testers;

/// <summary>A list of a thousand entries that has rows only for those in sight. At its end it follows what comes.</summary>
internal sealed class EntryList : SceneComponent
{
    private const int LongestLine = 100;

    private List<Entry> entries = [];
    private Entry? chosen;

    public event Action<Entry>? Chosen;

    public required ScrollView View { get; init; }

    public required IReadOnlyList<EntryRow> Rows { get; init; }

    /// <summary>The sign of each kind.</summary>
    public required IReadOnlyList<(string Name, SKColor Colour)> Signs { get; init; }

    private int FirstInSight => (int)Math.Max(0, View.Scrolled.Y / Plain.RowHeight);

    public void Show(List<Entry> newEntries)
    {
        var follows = View.Scrolled.Y >= View.Range.Y - 1;

        // The oldest entries leave as new ones come; who reads keeps their place.
        var kept = FirstInSight < entries.Count ? newEntries.IndexOf(entries[FirstInSight]) : -1;
        var place = View.Scrolled.Y + (kept < 0 ? 0 : (kept - FirstInSight) * Plain.RowHeight);
        entries = newEntries;
        View.Content.Box.Height = entries.Count * Plain.RowHeight;
        View.Scrolled = new Vector2(0, follows ? View.Range.Y : Math.Clamp(place, 0, View.Range.Y));
        Fill();
    }

    protected override void Wake()
    {
        View.Moved += _ => Fill();
        foreach (var (slot, row) in Rows.Index())
        {
            row.Area.Clicked += () =>
            {
                Chosen?.Invoke(chosen = entries[PlaceIn(slot)]);
                Fill();
            };
        }
    }

    /// <summary>A row keeps its entry for as long as that is in sight.</summary>
    private int PlaceIn(int slot) => FirstInSight + (slot - FirstInSight % Rows.Count + Rows.Count) % Rows.Count;

    private void Fill()
    {
        foreach (var (slot, row) in Rows.Index())
        {
            var place = PlaceIn(slot);
            row.Area.Object.Active = place < entries.Count;
            if (place < entries.Count)
            {
                var (entry, box) = (entries[place], row.Area.Box);
                box.Offset = box.Offset with { Y = -(place + 0.5f) * Plain.RowHeight };
                row.Ground.Fill = entry == chosen ? Colours.OwnRow : place % 2 == 1 ? Plain.Stripe : SKColors.White;
                (row.Sign.Name, row.Sign.Tint) = Signs[entry.Kind];
                row.Time.Content = $"{Clock.Current.ToLocal(entry.Utc):HH\\:mm\\:ss}";
                row.Line.Content = entry.FirstLine[..Math.Min(LongestLine, entry.FirstLine.Length)];
            }
        }
    }
}

internal sealed record EntryRow(ClickArea Area, Panel Ground, Picture Sign, Text Time, Text Line);

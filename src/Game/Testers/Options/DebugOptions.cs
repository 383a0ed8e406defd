using Game.Testers;

/// <summary>All that the testers' panel can do. An option is a public member of one of the classes listed here.</summary>
internal sealed class DebugOptions
{
    public DebugOptions() => All =
    [
        .. new OptionGroup[]
        {
            new ShopOptions(), new ProgramOptions(), new ResetOptions(), new RoomOptions(), new AdvertOptions(), new DataOptions(),
            new PopupOptions(), new DailyRewardOptions(), new EventPopupOptions(),
            new PlayOptions(), new LevelOptions(), new CurrencyOptions(), new ChestOptions(), new CalendarOptions(),
            new SurveyOptions(), new TileOptions(), new TileMatchOptions(),
        }.SelectMany(Option.Of),
    ];

    /// <summary>The value of that name was changed by an option, not by its row.</summary>
    public event Action<string>? PropertyChanged;

    public static DebugOptions Current => World.Current.Get<DebugOptions>();

    public IReadOnlyList<Option> All { get; }

    public Option this[string name] => All.Single(option => option.Member.Name == name);

    public void OnPropertyChanged(string name) => PropertyChanged?.Invoke(name);
}

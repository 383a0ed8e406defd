using MorlenConnector;

/// <summary>The shipped portraits that players choose from.</summary>
public sealed class AvatarDataTable
{
    /// <summary>The first is that of everybody who has chosen none.</summary>
    public IReadOnlyList<ProfileAvatarData> AvatarData => field ??=
    [
        new(Faces.Guest, IsMaleAvatar: true, "guest"),
        .. (Content.ReadJson<List<Animal>>("players/avatars.json", WireJson.Options) ?? [])
            .OfType<Animal>()
            .Select(animal => new ProfileAvatarData(Portrait.AsPicture(animal.Name), animal.IsMale, animal.Name)),
    ];

    /// <summary>In a new order each time.</summary>
    public List<ProfileAvatarData> Shuffled() => [.. AvatarData.Shuffle()];

    private sealed class Animal
    {
        public string Name { get; set; } = "";

        public bool IsMale { get; set; }
    }
}

namespace Game.Look;

/// <summary>The colours of one side of a rivalry: the player is gold, the other purple.</summary>
public sealed record PeopleColours(SKColor Line, SKColor Bar, SKColor BarBehind, SKColor Pill, SKColor Knob, SKColor KnobSide)
{
    public static readonly PeopleColours You = Of("#F39317 #FBB02A #FFE3A3 #FFF3D0 #FFE9B0 #E9BC5C");
    public static readonly PeopleColours Them = Of("#7A3B8F #8F4AA6 #DCC6EA #F1E6F8 #EBDCF7 #C3A3DD");

    public static readonly SKColor Offline = SKColor.Parse("#B7CADB");
    public static readonly SKColor Losses = SKColor.Parse("#7FC4EE");

    /// <summary>A sunk place on a white ground.</summary>
    public static readonly SKColor Field = SKColor.Parse("#E6F1FA");

    public static readonly SKColor FieldShade = SKColor.Parse("#D2E2F0");

    /// <summary>The same with its shade along the top.</summary>
    public static readonly Fill SunkField = Fill.Down((0, FieldShade), (0.09f, Field));

    /// <summary>Behind the portraits of suggested opponents; the last is for anybody.</summary>
    public static readonly IReadOnlyList<SKColor> Bands = Read("#CDEFE3 #E4D6F5 #BCCFF8 #E3F2B4 #DDE3EE");

    private static SKColor[] Read(string colours) => [.. colours.Split(' ').Select(SKColor.Parse)];

    private static PeopleColours Of(string colours)
    {
        var all = Read(colours);
        return new(all[0], all[1], all[2], all[3], all[4], all[5]);
    }
}

namespace MatchMain;

/// <summary>How a round opens: blossom and title grow out of the header, the petals turn gold, and all shrinks back.</summary>
internal static class RoundIntroClips
{
    public const int Petals = 5;

    private const float In = 0.25f;
    private const float Out = 0.25f;

    /// <summary>From the large blossom to the one in the header, and from the title to the round label.</summary>
    private const float SmallBlossom = 0.285f;
    private const float SmallTitle = 0.24f;

    // The header's number fills more of its blossom.
    private const float LargeNumber = 1.7f;
    private const float BlossomUp = 381;
    private const float TitleUp = 41;

    public static readonly Clip RoundOne = Make("RoundIntro_RoundOne", 1.25f);

    public static readonly Clip RoundTwoPlus = Make("RoundIntro_RoundTwoPlus", 1.05f);

    public static readonly Clip[] Values = [.. Enumerable.Range(1, Petals).Select(MakeValues)];

    private static Clip Make(string name, float length)
    {
        var leave = length - Out;
        return new Clip(name, length)
        {
            ClipTrack.Opacity("Dim", (0, 0), (0.15f, 1), (length - 0.25f, 1), (length, 0)),
            ClipTrack.Scale("Blossom", (0, SmallBlossom), (In, 1, Ease.OutBack), (leave, 1), (length, SmallBlossom, Ease.InCubic)),
            ClipTrack.ShiftY("Blossom", (0, BlossomUp), (In, 0, Ease.OutQuart), (leave, 0), (length, BlossomUp, Ease.InCubic)),
            ClipTrack.Of("Aside", "Blossom", MoveAside, (0, 1), (In, 0, Ease.OutQuart), (leave, 0), (length, 1, Ease.InCubic)),
            ClipTrack.Scale(
                "Blossom/Multiplier", (0, LargeNumber), (In, 1, Ease.OutQuart), (leave, 1),
                (length, LargeNumber, Ease.InCubic)),
            ClipTrack.Scale("Title", (0, SmallTitle), (In, 1, Ease.OutBack), (leave, 1), (length, SmallTitle, Ease.InCubic)),
            ClipTrack.ShiftY("Title", (0, TitleUp), (In, 0, Ease.OutQuart), (leave, 0), (length, TitleUp, Ease.InCubic)),
            ClipTrack.Opacity("Blossom/Petals", (0, 1), (leave, 1), (leave + 0.15f, 0)),
            { In - 0.1f, nameof(RoundIntroScript.AnimSecondSequenceReady) },

            // The letters come below it meanwhile.
            { In - 0.1f, nameof(RoundIntroScript.AnimationComplete) },
        };
    }

    /// <summary>Without an opponent the header's blossom stands beside the player.</summary>
    private static void MoveAside(SceneObject blossom, float part) => blossom.Box.Shift = blossom.Box.Shift with
    {
        X = part * (MainCanvasScript.getInstance()?.MultiplierBlossom.Box.Shift.X ?? 0),
    };

    private static Clip MakeValues(int round)
    {
        const float step = 0.05f;
        var clip = new Clip($"TileValues{round}", 0.2f + step * Petals + 0.35f);
        for (var i = 0; i < Petals; i++)
        {
            var petal = $"Petal{i + 1}";
            var turns = 0.1f + step * i;
            clip.Add(ClipTrack.Scale(petal, (0, 0), (0.2f, 1, Ease.OutBack)));
            clip.Add(ClipTrack.Active($"{petal}/Gold", (0, 0), (turns, i < round ? 1 : 0)));
            if (i < round)
            {
                var size = i == round - 1 ? 1.2f : 1;
                clip.Add(ClipTrack.Scale($"{petal}/Gold", (turns, 0.3f), (turns + 0.3f, size, Ease.OutBack)));
            }

            clip.Add(ClipTrack.Opacity($"{petal}/Gold/Ring", (0, i == round - 1 ? 1 : 0)));
        }

        return clip;
    }
}

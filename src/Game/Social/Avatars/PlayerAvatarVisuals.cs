/// <summary>What an avatar is drawn with: a picture or a letter on a disc, and a frame around it.</summary>
public sealed class PlayerAvatarVisuals : Widget
{
    // Of the box: the frame's picture, and the disc that it leaves free.
    private const float FrameSize = 1.25f;
    /// <summary>
    /// In a box 100 wide, the frame's picture is 125 wide and the disc shrinks to 80.
    /// </summary>
    private const float FramedDisc = 0.8f;

    private readonly Portrait portrait = new();
    private readonly Panel ground = new() { Radius = Radii.Pill, TakesHits = false };
    private readonly Text letter = new() { Font = Fonts.BigNumber, ShrinkTo = 0.1f };
    private readonly Picture frame = new() { TakesHits = false };
    private readonly SceneObject disc;

    public PlayerAvatarVisuals()
    {
        disc = new SceneObject("Disc") { portrait, new SceneObject("Letter") { ground, letter } };
        LevelFrame = new SceneObject("Frame", Share(FrameSize)) { frame };
        Parts.Add(disc);
        Parts.Add(LevelFrame);
        // Comes last, because it ends in Fit, which needs the disc made above.
        SetToBlank();
    }

    /// <summary>
    /// Kept even while a frame suppresses it, so that Fit can bring it back when the frame goes.
    /// </summary>
    public float Ring
    {
        get;
        set
        {
            field = value;
            Fit();
        }
    }

    public Shadow? Shadow { get => portrait.Shadow; set => portrait.Shadow = value; }

    public SceneObject LevelFrame { get; }

    /// <summary>
    /// Clears the picture and shows the letter, so it has to run before the methods that set a
    /// picture, which hide the letter again. An empty name gives a pale disc without a letter.
    /// </summary>
    public void UpdateFallbackLetterImage(string name)
    {
        portrait.Name = "";
        letter.Object.Active = true;
        // Takes the first text element and not the first char, so that an emoji of two chars or a
        // letter with combining marks isn't cut apart.
        letter.Content = name == "" ? "" : Texts.Current.Upper(System.Globalization.StringInfo.GetNextTextElement(name));
        ground.Fill = name == "" ? Colours.Pale : LocalProfileManager.Instance.GetAvatarColorFromUserName(name);
    }

    /// <summary>The frame of that player's level; none without their document.</summary>
    public void UpdateFrame(QvPublicUserStateData? player)
    {
        // No player and a level without a frame both end as an empty name, which Fit reads as no
        // frame.
        frame.Name = player == null ? "" : ProgressionUtils.GetFrameSpriteForLevel(player.PublicLevel) ?? "";
        Fit();
    }

    /// <summary>An empty picture changes nothing.</summary>
    public void SetImageFromTexture(PictureFile? picture)
    {
        if (picture is { Size: { Width: > 0, Height: > 0 } })
        {
            portrait.File = picture;
            letter.Object.Active = false;
        }
    }

    /// <summary>One of the shipped portraits.</summary>
    public void SetImageFromSprite(string name)
    {
        portrait.Name = name;
        letter.Object.Active = false;
    }

    /// <summary>
    /// Setting an empty portrait also hides the letter with its ground, so nothing of the last
    /// player stays.
    /// </summary>
    public void SetToBlank()
    {
        SetImageFromSprite("");
        UpdateFrame(null);
    }

    protected override void LateFrame()
    {
        // The font size follows the height of the box: 80 high gives 80 x 0.55 = 44. The
        // comparison avoids making a new font on frames where the height hasn't changed it.
        if (letter.Object.Active && letter.Font.Size != MathF.Round(letter.Box.Height * 0.55f))
        {
            letter.Font = letter.Font with { Size = MathF.Round(letter.Box.Height * 0.55f) };
        }
    }

    /// <summary>
    /// Centred anchors: 0.8 gives 0.1 to 0.9, and 1.25 gives -0.125 to 1.125, which is the eighth
    /// beyond each side.
    /// </summary>
    private static Box Share(float share) => new() { AnchorMin = new((1 - share) / 2), AnchorMax = new((1 + share) / 2) };

    private void Fit()
    {
        var isFramed = frame.Name != "";
        // A frame takes the place of the ring. Without one, the letter and its ground are inset by
        // the ring's width, so that they don't cover the line.
        var ring = portrait.Ring = isFramed ? 0 : Ring;
        disc.Box.CopyFrom(Share(isFramed ? FramedDisc : 1));
        letter.Box.CopyFrom(Box.Inset(ring, ring, ring, ring));
    }
}

namespace LuneroCommon;

/// <summary>Keeps an object shown or hidden and plays the clip between the two.</summary>
public sealed class Animator : SceneComponent
{
    // Whoever changes their mind half-way sees no jump.
    private const float Blend = 0.1f;

    private bool isShown;

    public required ClipPlayer Player { get; init; }

    public required Clip Showing { get; init; }

    public required Clip Hiding { get; init; }

    /// <summary>It has come to rest and can be seen.</summary>
    public bool IsShown => isShown && !Player.Playing(Showing);

    /// <summary>It has come to rest and is gone.</summary>
    public bool IsHidden => !isShown && !Player.Playing(Hiding);

    // Whoever shows the object as it appears finds it hidden.
    protected override int Order => -1;

    public void Set(bool shown)
    {
        if (isShown != shown)
        {
            isShown = shown;
            Player.CrossFade(shown ? Showing : Hiding, Blend);
        }
    }

    /// <summary>Plays another of the player's clips.</summary>
    public void Trigger(string clip) => Player.Play(clip);

    protected override void Enable()
    {
        isShown = false;
        Player.Sample(Hiding, Hiding.Length);
    }
}

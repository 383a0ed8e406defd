namespace RuruVeze;

/// <summary>Asks before a level is left. A level that is left has no result.</summary>
public sealed class ConfirmationPopup : RuruVezePopup
{
    public required Clickable OkButton { get; init; }

    public override void Init()
    {
        base.Init();
        Bind(OkButton, Leave);
    }
}

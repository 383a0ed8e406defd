/// <summary>The setting "ShopGiftBoxes": what the left and the right box may hold.</summary>
public sealed class ShopGiftboxConfig
{
    public bool Enabled { get; set; }

    public ShopGiftboxData?[]? Left { get; set; }

    public ShopGiftboxData?[]? Right { get; set; }
}

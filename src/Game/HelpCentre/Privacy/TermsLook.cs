namespace KovCenterTool;

internal static class TermsLook
{
    public static SceneObject Make(PrivacyManager privacy)
    {
        var scroll = new SceneObject("Scroll", Box.Sized(196, 196, -6, 0)) { new Picture { Name = "objects/scroll" } };
        var seal = new SceneObject("Seal", Box.Sized(84, 84, 86, -56))
        {
            new Blossom(),
            new SceneObject("Tick", Box.Sized(42, 42)) { new Picture { Name = "signs/check-bold", Tint = Colours.Surface } },
        };
        var (parts, read, accept) = (new SheetParts("head-terms", 240, scroll, seal), Buttons.Quiet(), Buttons.Primary());
        (read.Icon, read.IconSize, read.IconGap) = ("signs/arrow-square-out-bold", 30, 10);
        parts.Builder.SmallButton(read, "ReadTerms", width: 400).Button(accept, "AcceptTerms", width: 380);
        read.Object.Get<LayoutPart>()!.GapBefore = 24;
        read.Object.Find("Icon")!.Place = 1;
        return new SceneObject("Terms")
        {
            new OverlaySheet(parts.Builder),
            new TermsWrapper
            {
                PrivacyManager = privacy,
                Title = parts.Title,
                Description = parts.Description,
                OpenTermsButton = SheetParts.Element(read),
                AcceptButton = SheetParts.Element(accept),
            },
        };
    }
}

namespace BrastelApi;

/// <summary>The kinds of event in the older form of the log, a line each.</summary>
public enum MorlenEventType
{
    AppStart = 4000,
    GuiShown = 4001,
    GuiInteraction = 4002,
    GuiLeft = 4003,
    GuiError = 4009,
    ABTestGroup = 4010,
}

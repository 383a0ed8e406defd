using Game.Testers;

namespace KOV.Quintle.Debug;

/// <summary>The log. Its lines come from any thread, so the tab looks for them itself.</summary>
internal sealed class QXConsoleTabController : EntriesTab
{
    private int linesSeen;

    protected override List<Entry> Read() => Journal.Current.Read();

    protected override void Frame()
    {
        if (linesSeen != Journal.Current.Count)
        {
            linesSeen = Journal.Current.Count;
            Changed();
        }
    }
}

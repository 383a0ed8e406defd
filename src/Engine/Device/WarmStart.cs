using System.Runtime;

namespace Engine;

/// <summary>Most of a start goes into compiling. What the last start needed, another core compiles ahead.</summary>
public static class WarmStart
{
    public static void Begin(string dataFolder)
    {
        ProfileOptimization.SetProfileRoot(dataFolder);
        ProfileOptimization.StartProfile("start.profile");
    }
}

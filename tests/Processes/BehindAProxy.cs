using System.Runtime.CompilerServices;

namespace Processes.Tests;

/// <summary>All programs here run as on a machine whose proxy can't lead back to it: none may ask it for a local service.</summary>
internal static class BehindAProxy
{
    [ModuleInitializer]
    internal static void Begin() => Environment.SetEnvironmentVariable("http_proxy", "http://127.0.0.1:9");
}

/*
 * Runs the service as a process: reads the arguments, starts the host, prints how to reach it, and
 * waits for a signal or for the service to be alone. The exit code tells the starter what
 * happened: 0 for a normal end, 2 for wrong arguments, and others for a store that is in use, too
 * new or unusable.
 */
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Microsoft.Data.Sqlite;
using MorlenConnector;
using Service;
using Service.Store;

var arguments = Arguments.Read(args);
if (arguments == null)
{
    Console.Error.WriteLine(Arguments.Usage);
    return 2;
}

try
{
    // Disposed on every way out of the block, before a catch below prints its message.
    await using var service = await ServiceHost.Start(arguments);
    Console.WriteLine(service.Address);
    if (service.SharedAddresses.Count > 0)
    {
        var others = string.Concat(service.SharedAddresses.Skip(1).Select(address => $"\n  or, in another network: {address}"));
        Console.WriteLine($"Friends need a copy of {service.SecretsPath} and start their game with");
        Console.WriteLine($"  --service {service.Address} --secrets THE-COPY{others}");
    }

    if (arguments.EndsWhenAlone != null)
    {
        // The game that started it in the background listens no longer.
        Console.SetError(new StreamWriter(Path.Combine(arguments.DataFolder, "log.txt")) { AutoFlush = true });
    }

    var stop = new TaskCompletionSource();
    // The registrations must live until the wait is over, since disposing them brings back the
    // default handling.
    using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
    using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, StopUnlessShared);
    using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, StopUnlessShared);
    await Task.WhenAny(stop.Task, service.Alone);
    return 0;

    void Stop(PosixSignalContext signal)
    {
        // Keeps the runtime from ending the process at once, so that the wait returns and the
        // service is disposed. A second signal is harmless to TrySetResult.
        signal.Cancel = true;
        stop.TrySetResult();
    }

    // A game that was started in a terminal ends there with its children; the other games still need this one.
    void StopUnlessShared(PosixSignalContext signal)
    {
        signal.Cancel = true;
        if (arguments.EndsWhenAlone == null)
        {
            stop.TrySetResult();
        }
    }
}
catch (DataInUseException inUse)
{
    Console.Error.WriteLine(inUse.Message);
    return LocalService.DataInUse;
}
catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException or SqliteException or SocketException)
{
    Console.Error.WriteLine($"The service can't run on '{arguments.DataFolder}': {error.Message}");
    return error is NewerStoreException ? LocalService.DataIsNewer : 1;
}

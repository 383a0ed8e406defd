using System.Runtime.InteropServices;
using Service;

var arguments = Arguments.Read(args);
if (arguments == null)
{
    Console.Error.WriteLine(Arguments.Usage);
    return 2;
}

try
{
    await using var service = await ServiceHost.Start(arguments);
    Console.WriteLine(service.Address);
    var stop = new TaskCompletionSource();
    using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
    using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
    await Task.WhenAny(stop.Task, service.Ended);
    return 0;

    void Stop(PosixSignalContext signal)
    {
        signal.Cancel = true;
        stop.TrySetResult();
    }
}
catch (DataInUseException inUse)
{
    Console.Error.WriteLine(inUse.Message);
    return 3;
}

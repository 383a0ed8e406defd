/*
 * Starts a player as a program of its own and turns lambdas into calls over its standard input and
 * output. Ask, Do and Until hand their expression to Call, which writes one line of JSON and
 * blocks until one line comes back, so a player is asked by one thread at a time. Killing and
 * starting again keeps the folder, so the player goes on with the data it had written.
 */
using System.Diagnostics;
using System.Linq.Expressions;
using System.Text.Json;

namespace Processes.Tests;

/// <summary>The service's client alone, without a game.</summary>
public sealed class PlayerProcess(ServiceProcess service, string name, string? address = null, string? secretsPath = null)
    : PlayerProcess<Player>(service, name, address, secretsPath);

/// <summary>A player on a machine of their own: another process, which can be killed like any other.</summary>
public class PlayerProcess<TPlayer> : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    /// <summary>
    /// Kept for the next start; MoveTo replaces them but leaves the folder as it was.
    /// </summary>
    private string[] arguments;
    private Process process;

    public PlayerProcess(ServiceProcess service, string name, string? address = null, string? secretsPath = null)
    {
        Folder = Path.Combine(service.Folder, "players", name);
        arguments = [Folder, address ?? service.Address, secretsPath ?? service.SecretsPath];
        process = Run();
    }

    public string Folder { get; }

    /// <summary>Calls a method of the player over there.</summary>
    public T Ask<T>(Expression<Func<TPlayer, T>> question) => Call((MethodCallExpression)question.Body).Deserialize<T>()!;

    /// <summary>
    /// The answer is waited for here too, so the deed has run when this returns, and its failure
    /// throws.
    /// </summary>
    public void Do(Expression<Action<TPlayer>> deed) => Call((MethodCallExpression)deed.Body);

    /// <summary>Asks again until the answer is the expected one.</summary>
    public void Until<T>(T expected, Expression<Func<TPlayer, T>> question)
    {
        var watch = Stopwatch.StartNew();
        var answer = Ask(question);
        while (!Equals(expected, answer) && watch.Elapsed < Patience)
        {
            Thread.Sleep(10);
            answer = Ask(question);
        }

        // Checks the last answer, so that a timeout shows what was expected and what came instead.
        Assert.Equal(expected, answer);
    }

    public void KillAndStartAgain()
    {
        Kill();
        process = Run();
    }

    /// <summary>Starts again on the same data, but with another service.</summary>
    public void MoveTo(ServiceProcess service)
    {
        arguments = [Folder, service.Address, service.SecretsPath];
        KillAndStartAgain();
    }

    public void Dispose()
    {
        Kill();
        GC.SuppressFinalize(this);
    }

    private JsonElement Call(MethodCallExpression call)
    {
        // The lambda itself never runs. Its arguments are worked out here, so they may use the
        // test's variables, and player.Spend(4) goes out as {"Name":"Spend","With":[4]}.
        var with = call.Arguments.Select(argument => Expression.Lambda(argument).Compile().DynamicInvoke());
        process.StandardInput.WriteLine(JsonSerializer.Serialize(new { call.Method.Name, With = with }));
        var answer = JsonDocument.Parse(process.StandardOutput.ReadLine()!).RootElement;
        return answer.GetProperty(nameof(Answer.Failure)).GetString() is { } failure
            ? throw new InvalidOperationException($"{call.Method.Name}: {failure}")
            : answer.GetProperty(nameof(Answer.Value));
    }

    private void Kill()
    {
        // Waits for the end, so that the next start finds the data folder released.
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }

    private Process Run()
    {
        var program = Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Processes.Tests.exe" : "Processes.Tests");
        // The type's name goes last, where Main looks to choose the kind of player.
        return Process.Start(new ProcessStartInfo(program, [.. arguments, typeof(TPlayer).Name]) { RedirectStandardInput = true, RedirectStandardOutput = true })!;
    }
}

/*
 * Hosts one player and connects it to the test that started the process. A background task reads
 * questions from standard input into a queue, and the main thread alternates between frames and at
 * most one question, so the player is only ever touched by one thread. Each question gets one line
 * in reply, in order. When the input ends and the queue is empty, the loop ends and the player is
 * disposed.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;

namespace Processes.Tests;

/// <summary>What a test asks a player in another process, and what it hears.</summary>
public sealed record Question(string Name, JsonElement[] With);

/// <summary>
/// A failure of null means success, also for methods that return nothing, whose value is null.
/// </summary>
public sealed record Answer(object? Value, string? Failure);

public interface IPlaying : IDisposable
{
    void Frame();
}

/// <summary>The process of one player: plays on by itself, and does what it reads, line by line.</summary>
public static class Program
{
    public static void Main(string[] args)
    {
        var questions = new BlockingCollection<string>();
        Task.Run(() =>
        {
            while (Console.ReadLine() is { } line)
            {
                questions.Add(line);
            }

            questions.CompleteAdding();
        });
        using IPlaying player = args is [.., nameof(Gamer)]
            ? new Gamer(dataFolder: args[0], serviceAddress: args[1], secretsPath: args[2])
            : new Player(dataFolder: args[0], serviceAddress: args[1], secretsPath: args[2]);
        try
        {
            Play(player, questions);
        }
        catch (Exception failure)
        {
            // The test's next question hears why this player is gone.
            Console.WriteLine(JsonSerializer.Serialize(new Answer(null, failure.ToString())));
            // The line above already answers the next question, so that one is only taken. Staying
            // alive until then lets the test write it without hitting a closed pipe.
            questions.TryTake(out _, TimeSpan.FromMinutes(1));
        }
    }

    private static void Play(IPlaying player, BlockingCollection<string> questions)
    {
        while (!questions.IsCompleted)
        {
            player.Frame();
            // The short wait also keeps the loop from using a whole processor.
            if (questions.TryTake(out var question, millisecondsTimeout: 1))
            {
                Console.WriteLine(JsonSerializer.Serialize(Ask(player, JsonSerializer.Deserialize<Question>(question)!)));
            }
        }
    }

    private static Answer Ask(IPlaying player, Question question)
    {
        try
        {
            var method = player.GetType().GetMethod(question.Name)!;
            // Values are matched by position and read as the type that the method's parameter has.
            var with = method.GetParameters().Zip(question.With, (parameter, value) => value.Deserialize(parameter.ParameterType));
            return new Answer(method.Invoke(player, [.. with]), null);
        }
        catch (TargetInvocationException failure)
        {
            // Reflection wraps what the method threw, so the inner message is the useful one. The
            // player goes on after this, while failures outside the method end it in Main.
            return new Answer(null, failure.InnerException!.Message);
        }
    }
}

/*
 * Checks how the file with the shared secrets is created, read and refused, each test working in a
 * temporary folder of its own that Dispose deletes.
 */
using MorlenConnector;

namespace Wire.Tests;

public sealed class WireSecretsTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    private string FilePath => Path.Combine(folder, "secrets.json");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void The_file_is_made_once_and_for_its_user_only()
    {
        // Eight calls race to create the file. All must return the same key, and no second file
        // may be left in the folder.
        var made = Enumerable.Range(0, 8).AsParallel().WithDegreeOfParallelism(8)
            .Select(_ => WireSecrets.LoadOrCreate(FilePath).SharedKey).Distinct().ToList();

        Assert.Single(made);
        Assert.Single(Directory.GetFiles(folder));
        // .NET doesn't support Unix file modes on Windows.
        if (!OperatingSystem.IsWindows())
        {
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(FilePath));
        }
    }

    [Fact]
    public void A_file_written_by_hand_is_read()
    {
        File.WriteAllText(FilePath, $$"""
            {"sharedKey": "{{new string('a', 64)}}", "signingConstant": "abc123", "passwordSalt": "saltSALT"}
            """);

        var secrets = WireSecrets.Load(FilePath);

        // Each pair of hex digits makes one byte, so 64 times "a" gives 32 bytes of AA.
        Assert.Equal(Enumerable.Repeat((byte)0xAA, 32), secrets.Key);
        Assert.Equal(("abc123", "saltSALT"), (secrets.SigningConstant, secrets.PasswordSalt));
        Assert.DoesNotContain("abc123", $"{secrets}");
    }

    /// <summary>
    /// The rows are an empty file, a JSON null, a key that is too short, and a key without the
    /// other two values.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("""{"sharedKey": "12", "signingConstant": "abc123", "passwordSalt": "saltSALT"}""")]
    [InlineData("""{"sharedKey": "0000000000000000000000000000000000000000000000000000000000000000"}""")]
    public void A_broken_file_is_named_but_not_quoted(string text)
    {
        File.WriteAllText(FilePath, text);

        var error = Assert.Throws<InvalidDataException>(() => WireSecrets.Load(FilePath));

        Assert.Contains(FilePath, error.Message);
        Assert.DoesNotContain("abc123", error.ToString());
    }
}

using System.Security.Cryptography;
using System.Text;
using Service.Store;

namespace Service.Players;

/// <summary>Makes and checks what opens accounts. The store keeps none of it in readable form.</summary>
public static class Secrets
{
    /// <summary>Letters and digits that nobody mixes up when reading them aloud.</summary>
    private const string TokenLetters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    private const int TokenLength = 9;

    /// <summary>A password that a person chose can be guessed, so each guess must be slow.</summary>
    private const int IterationsForPeople = 200_000;

    public static string NewSession() => Convert.ToHexString(RandomNumberGenerator.GetBytes(20));

    public static string NewPassword() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(20));

    public static string NewAccountToken() => RandomNumberGenerator.GetString(TokenLetters, TokenLength);

    /// <summary>Under which name the store keeps a long random secret.</summary>
    public static string KeyOf(string secret) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));

    public static StoredPassword Store(string password, bool chosenByPerson)
    {
        var salt = RandomNumberGenerator.GetBytes(16);
        var iterations = chosenByPerson ? IterationsForPeople : 1;
        return new StoredPassword { Salt = salt, Iterations = iterations, Hash = Hash(password, salt, iterations) };
    }

    public static bool Fits(string password, StoredPassword stored) =>
        CryptographicOperations.FixedTimeEquals(Hash(password, stored.Salt, stored.Iterations), stored.Hash);

    private static byte[] Hash(string password, byte[] salt, int iterations) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, iterations, HashAlgorithmName.SHA256, 32);
}

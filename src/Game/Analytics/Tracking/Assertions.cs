/*
 * Checks tracked values against rules: each class holds a chosen rule, some with a list to compare
 * against, and Assert answers whether a value keeps it. TrackingMethods.AssertVariable runs the
 * rules of one value and marks the variable when one fails. NumberAssertions does the work for the
 * number types, and FloatAssertions changes only what counts as equal.
 */
namespace Kov.Core.Tracking;

/// <summary>A rule that a tracked value should keep. One that breaks it is sent all the same, and marked.</summary>
public interface IAssertion<in T>
{
    bool Assert(T value);
}

public sealed class BoolAssertions(BoolAssertions.AvailableAssertions selectedAssertion) : IAssertion<bool>
{
    public enum AvailableAssertions
    {
        IsTrue = 0,
        IsFalse = 1,
    }

    public AvailableAssertions SelectedAssertion { get; set; } = selectedAssertion;

    public bool Assert(bool value) => value == (SelectedAssertion == AvailableAssertions.IsTrue);
}

public sealed class StringAssertions(StringAssertions.AvailableAssertions selectedAssertion, List<string> stringList) : IAssertion<string?>
{
    public enum AvailableAssertions
    {
        PossibleValues = 0,
        IsNotEmpty = 1,
    }

    public AvailableAssertions SelectedAssertion { get; set; } = selectedAssertion;

    public List<string> StringList { get; } = stringList;

    /// <summary>
    /// Null and empty text both fail IsNotEmpty. Otherwise the text must match a list entry
    /// exactly, case included, and null passes only when the list holds null.
    /// </summary>
    public bool Assert(string? value) => SelectedAssertion == AvailableAssertions.IsNotEmpty
        ? !string.IsNullOrEmpty(value)
        : StringList.Contains(value!);
}

/// <summary>Each listed number is an upper bound, a lower bound, or one of the possible values.</summary>
public abstract class NumberAssertions<T>(NumberAssertions<T>.AvailableAssertions selectedAssertion, List<T> numbers) : IAssertion<T>
    where T : INumber<T>
{
    public enum AvailableAssertions
    {
        LessThanOrEqual = 0,
        GreaterThanOrEqual = 1,
        PossibleValues = 2,
    }

    public AvailableAssertions SelectedAssertion { get; set; } = selectedAssertion;

    protected List<T> Numbers => numbers;

    /// <summary>
    /// The value must keep all bounds, so LessThanOrEqual with 5 and 10 passes 5 and fails 7. An
    /// empty list passes any value under the two bound rules and none under PossibleValues.
    /// </summary>
    public bool Assert(T value) => SelectedAssertion switch
    {
        AvailableAssertions.LessThanOrEqual => numbers.TrueForAll(bound => value < bound || AreEqual(value, bound)),
        AvailableAssertions.GreaterThanOrEqual => numbers.TrueForAll(bound => value > bound || AreEqual(value, bound)),
        _ => numbers.Exists(possible => AreEqual(value, possible)),
    };

    protected virtual bool AreEqual(T one, T other) => one == other;
}

public sealed class IntAssertions(NumberAssertions<int>.AvailableAssertions rule, List<int> list)
    : NumberAssertions<int>(rule, list)
{
    public List<int> IntList => Numbers;
}

public sealed class LongAssertions(NumberAssertions<long>.AvailableAssertions rule, List<long> list)
    : NumberAssertions<long>(rule, list)
{
    public List<long> LongList => Numbers;
}

public sealed class FloatAssertions(NumberAssertions<float>.AvailableAssertions rule, List<float> list)
    : NumberAssertions<float>(rule, list)
{
    public List<float> FloatList => Numbers;

    /// <summary>
    /// Equal means within a millionth of the larger size: 1000 equals 1000.0005 but not 1000.01.
    /// The floor of 8 * float.Epsilon is there for two zeros, as a difference of 0 isn't below a
    /// tolerance of 0.
    /// </summary>
    protected override bool AreEqual(float one, float other) =>
        Math.Abs(one - other) < Math.Max(0.000001f * Math.Max(Math.Abs(one), Math.Abs(other)), 8 * float.Epsilon);
}

public sealed class DecimalAssertions(NumberAssertions<decimal>.AvailableAssertions rule, List<decimal> list)
    : NumberAssertions<decimal>(rule, list)
{
    /// <summary>
    /// With no bounds in the list, this rule passes every decimal until numbers are added to
    /// DecimalList.
    /// </summary>
    public DecimalAssertions() : this(AvailableAssertions.LessThanOrEqual, [])
    {
    }

    public List<decimal> DecimalList => Numbers;
}

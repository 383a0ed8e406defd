/*
 * Closes a generic list converter over four element types, each class adding nothing of its own.
 */
namespace MorlenConnector;

public sealed class StringSingleOrArrayConverter : SingleOrArrayConverter<string>;

public sealed class IntegerSingleOrArrayConverter : SingleOrArrayConverter<int>;

public sealed class LongSingleOrArrayConverter : SingleOrArrayConverter<long>;

public sealed class KeyValueSingleOrArrayConverter : SingleOrArrayConverter<KeyValue>;

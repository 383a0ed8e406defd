namespace Service.Store;

/// <summary>A client has let the store grow as far as it may for now. Nothing was changed, and it can come again later.</summary>
public sealed class NoRoomException : Exception;

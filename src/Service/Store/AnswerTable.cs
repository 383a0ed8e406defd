using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>How often each answer to a question was given; 0 is the right one.</summary>
public sealed class AnswerTable(SqliteConnection db)
{
    public Dictionary<int, long> Of(long revisionId) => db
        .Query<(int Answer, long Count)>("select answer, count from questionAnswers where revisionId = @revisionId", new { revisionId })
        .ToDictionary();

    public void Count(long revisionId, int answer) => db.Execute(
        "insert into questionAnswers (revisionId, answer, count) values (@revisionId, @answer, 1) on conflict do update set count = count + 1",
        new { revisionId, answer });
}

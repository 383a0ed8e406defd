create table supportMessages (
    id integer primary key autoincrement,
    playerId integer not null references players on delete cascade,
    fromPlayer integer not null,
    text text not null,
    time integer not null
);

create index supportMessagesOfPlayer on supportMessages (playerId, id);

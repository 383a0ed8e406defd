create table shortLinks (
    id integer primary key autoincrement,
    code text not null unique,
    playerId integer not null references players on delete cascade,
    link text not null,
    unique (playerId, link)
);

create table rooms (
    id text primary key,
    template text not null,
    gameType text not null,
    finished integer not null,
    created integer not null,
    updated integer not null,
    changed integer not null,
    latestCommand integer not null,
    due integer not null,
    pool text,
    seed text,
    state text not null
);
create index roomsByDue on rooms (due);
create index roomsByPool on rooms (pool, created) where pool is not null;

-- A seat outlives its player's account: the other player's match must stay what it was.
create table seats (
    roomId text not null references rooms (id) on delete cascade,
    playerId integer not null,
    place integer not null,
    standing integer not null,
    listedUntil integer not null,
    origin text,
    primary key (roomId, playerId)
) without rowid;
create index seatsByPlayer on seats (playerId, listedUntil);
create index seatsByOrigin on seats (playerId, origin) where origin is not null;

create table recordings (
    id integer primary key,
    playerId integer not null references players on delete cascade,
    pool text not null,
    quality integer not null,
    seed text not null,
    moves text not null
);
create index recordingsByQuality on recordings (pool, quality);
create index recordingsByPlayer on recordings (playerId);

create table if not exists players (
    id integer primary key autoincrement,
    username text not null,
    searchName text not null unique,
    nameForTag text,
    digitTag text,
    email text unique,
    locale text,
    sex text,
    avatarId integer not null default 0,
    avatarId2 integer not null default 0,
    pictureId text,
    payer integer not null default 0,
    banned integer not null default 0,
    created integer not null
);
create index if not exists playersByName on players (nameForTag collate nocase);

-- Which account a device opens. Devices, passwords, sessions and tokens are known by their hash only.
create table if not exists devices (
    deviceKey text primary key,
    playerId integer not null references players on delete cascade
) without rowid;

create table if not exists passwords (
    id integer primary key,
    playerId integer not null references players on delete cascade,
    deviceKey text not null,
    salt blob not null,
    hash blob not null,
    iterations integer not null
);
create index if not exists passwordsByPlayer on passwords (playerId, deviceKey);

create table if not exists sessions (
    sessionKey text primary key,
    playerId integer not null references players on delete cascade,
    lastSeen integer not null,
    lastPush integer not null
) without rowid;

create table if not exists accountTokens (
    tokenKey text primary key,
    playerId integer not null references players on delete cascade,
    expires integer not null
) without rowid;

create table if not exists userStates (
    playerId integer not null references players on delete cascade,
    type text not null,
    namespace text not null,
    data text not null,
    primary key (playerId, type, namespace)
) without rowid;

create table if not exists wallets (
    playerId integer not null references players on delete cascade,
    currency integer not null,
    amount integer not null check (amount >= 0),
    primary key (playerId, currency)
) without rowid;

-- What the game gave its player for nothing, a day and currency.
create table if not exists gifts (
    playerId integer not null references players on delete cascade,
    currency integer not null,
    day integer not null,
    amount integer not null,
    primary key (playerId, currency, day)
) without rowid;

create table if not exists items (
    playerId integer not null references players on delete cascade,
    name text not null,
    count integer not null check (count > 0),
    primary key (playerId, name)
) without rowid;

create table if not exists purchases (
    id integer primary key,
    playerId integer not null references players on delete cascade,
    purchaseId text,
    product text not null,
    count integer not null,
    time integer not null,
    outcome text not null
);
create unique index if not exists purchasesByPlayer on purchases (playerId, purchaseId);

create table if not exists attempts (
    playerId integer not null references players on delete cascade,
    requestId text not null,
    time integer not null,
    primary key (playerId, requestId)
) without rowid;

-- One row a statistic and time window. A rival of 0 means the player's own statistics.
create table if not exists statistics (
    playerId integer not null references players on delete cascade,
    rivalId integer not null,
    zone text not null,
    period text not null,
    start integer not null,
    name text not null,
    value integer not null,
    total integer not null,
    updates integer not null,
    lastUpdate integer not null,
    metadata text,
    ranked integer not null,
    primary key (playerId, rivalId, zone, period, start, name)
) without rowid;
create index if not exists places on statistics (name, period, start, value desc, lastUpdate, ranked) where ranked;

create table if not exists ratings (
    ownerType text not null,
    ownerId text not null,
    template text not null,
    namespace text not null,
    rating real not null,
    primary key (ownerType, ownerId, template, namespace)
) without rowid;

create table if not exists follows (
    playerId integer not null references players on delete cascade,
    followedId integer not null references players on delete cascade,
    time integer not null,
    primary key (playerId, followedId)
) without rowid;

create table if not exists blocks (
    playerId integer not null references players on delete cascade,
    blockedId integer not null references players on delete cascade,
    primary key (playerId, blockedId)
) without rowid;

create table if not exists reports (
    id integer primary key,
    playerId integer references players on delete set null,
    reportedId integer not null,
    description text,
    context text,
    time integer not null
);

create table if not exists chatThreads (
    id integer primary key autoincrement,
    type text not null,
    updated integer not null
);

create table if not exists chatMembers (
    playerId integer not null references players on delete cascade,
    threadId integer not null references chatThreads on delete cascade,
    seen integer not null default 0,
    primary key (playerId, threadId)
) without rowid;
create index if not exists chatMembersByThread on chatMembers (threadId);

create table if not exists chatMessages (
    id integer primary key autoincrement,
    threadId integer not null references chatThreads on delete cascade,
    senderId integer not null,
    text text not null,
    time integer not null
);
create index if not exists chatMessagesByThread on chatMessages (threadId, id);

-- What a player's clients should look at again, kept for those who are away for a while.
create table if not exists pushes (
    id integer primary key autoincrement,
    playerId integer not null references players on delete cascade,
    path text not null,
    fromSession text,
    time integer not null
);
create index if not exists pushesByPlayer on pushes (playerId, id);
create index if not exists pushesByTime on pushes (time);

create table if not exists pictures (
    id text primary key,
    playerId integer not null references players on delete cascade,
    uploadKey text,
    data blob,
    time integer not null
) without rowid;

create table if not exists privacyRequests (
    playerId integer not null references players on delete cascade,
    kind text not null,
    email text,
    state text not null,
    time integer not null,
    primary key (playerId, kind)
) without rowid;

create table if not exists events (
    id integer primary key,
    playerId integer references players on delete set null,
    name text not null,
    clientTime integer not null,
    tracks text
);
create index if not exists eventsByTime on events (clientTime);

-- A store as the first service left it. It never changes: every later service must open it.
PRAGMA foreign_keys=OFF;
BEGIN TRANSACTION;
CREATE TABLE players (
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
INSERT INTO players VALUES(1,'Åsa#9022','åsa#9022','Åsa','9022',NULL,NULL,NULL,0,0,NULL,0,0,1778673600000);
INSERT INTO players VALUES(2,'Bert#6194','bert#6194','Bert','6194',NULL,NULL,NULL,0,0,NULL,0,0,1778673600000);
CREATE TABLE devices (
    deviceKey text primary key,
    playerId integer not null references players on delete cascade
) without rowid;
INSERT INTO devices VALUES('3C3ACFA9191EAAEDB3FA3C820FF0E873C04B9EB9123CC8CD6D831C4FF6748380',1);
INSERT INTO devices VALUES('A929C95B302C4B910BE52B9F6B4E8CA559C36F1DA9FF4091CB7B85D28498B3EB',2);
CREATE TABLE passwords (
    id integer primary key,
    playerId integer not null references players on delete cascade,
    deviceKey text not null,
    salt blob not null,
    hash blob not null,
    iterations integer not null
);
INSERT INTO passwords VALUES(1,1,'3C3ACFA9191EAAEDB3FA3C820FF0E873C04B9EB9123CC8CD6D831C4FF6748380',X'e72d762c3865612cd4a482547a6436a9',X'8e65dedc092bf871645ea6b5ab301892a92cba9a7f08aa46811b12e8bc52875a',1);
INSERT INTO passwords VALUES(2,2,'A929C95B302C4B910BE52B9F6B4E8CA559C36F1DA9FF4091CB7B85D28498B3EB',X'a798b10d4bd2a933474ecf58df479ff5',X'1c41d9738285b991dada885eb1ddfbcd552e634019b82d7d264efa0a4ea6b556',1);
CREATE TABLE sessions (
    sessionKey text primary key,
    playerId integer not null references players on delete cascade,
    lastSeen integer not null,
    lastPush integer not null
) without rowid;
INSERT INTO sessions VALUES('1B5FF11BFDEA2034B2EACAE741D19F99C6D9469F513DBD98E6714130198E0816',1,1778673600000,0);
INSERT INTO sessions VALUES('B86762781D56142C4BF5D85EF7235920021C2B59D4AD37E5CBF2C06585AE4CE7',2,1778673600000,0);
CREATE TABLE accountTokens (
    tokenKey text primary key,
    playerId integer not null references players on delete cascade,
    expires integer not null
) without rowid;
CREATE TABLE userStates (
    playerId integer not null references players on delete cascade,
    type text not null,
    namespace text not null,
    data text not null,
    primary key (playerId, type, namespace)
) without rowid;
INSERT INTO userStates VALUES(1,'public_client_read_write_type','','{"level":7}');
CREATE TABLE wallets (
    playerId integer not null references players on delete cascade,
    currency integer not null,
    amount integer not null check (amount >= 0),
    primary key (playerId, currency)
) without rowid;
INSERT INTO wallets VALUES(1,1,3);
INSERT INTO wallets VALUES(1,10,50);
INSERT INTO wallets VALUES(1,30,70);
INSERT INTO wallets VALUES(2,1,3);
INSERT INTO wallets VALUES(2,10,10);
INSERT INTO wallets VALUES(2,30,70);
CREATE TABLE gifts (
    playerId integer not null references players on delete cascade,
    currency integer not null,
    day integer not null,
    amount integer not null,
    primary key (playerId, currency, day)
) without rowid;
INSERT INTO gifts VALUES(1,10,20586,40);
CREATE TABLE items (
    playerId integer not null references players on delete cascade,
    name text not null,
    count integer not null check (count > 0),
    primary key (playerId, name)
) without rowid;
CREATE TABLE purchases (
    id integer primary key,
    playerId integer not null references players on delete cascade,
    purchaseId text,
    product text not null,
    count integer not null,
    time integer not null,
    outcome text not null
);
INSERT INTO purchases VALUES(1,1,NULL,'product_gems_1',40,1778673600000,'{"Wallets":[{"userId":1,"applicationId":1,"currency":10,"amount":50,"autoRefillTimestamp":0,"status":"OK","cacheKey":"CommerceWallet_10","cacheTimestamp":null}],"Inventory":[],"Awarded":[]}');
CREATE TABLE attempts (
    playerId integer not null references players on delete cascade,
    requestId text not null,
    time integer not null,
    primary key (playerId, requestId)
) without rowid;
CREATE TABLE statistics (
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
INSERT INTO statistics VALUES(1,0,'','all_time',0,'totalscore:default',20,20,1,1778673600000,NULL,1);
INSERT INTO statistics VALUES(1,0,'local','daily',739748,'totalscore:default',20,20,1,1778673600000,NULL,0);
INSERT INTO statistics VALUES(1,0,'local','monthly',739736,'totalscore:default',20,20,1,1778673600000,NULL,0);
INSERT INTO statistics VALUES(1,0,'local','weekly',739746,'totalscore:default',20,20,1,1778673600000,NULL,0);
INSERT INTO statistics VALUES(1,0,'local','yearly',739616,'totalscore:default',20,20,1,1778673600000,NULL,0);
INSERT INTO statistics VALUES(1,0,'utc','daily',739748,'totalscore:default',20,20,1,1778673600000,NULL,1);
INSERT INTO statistics VALUES(1,0,'utc','monthly',739736,'totalscore:default',20,20,1,1778673600000,NULL,1);
INSERT INTO statistics VALUES(1,0,'utc','weekly',739746,'totalscore:default',20,20,1,1778673600000,NULL,1);
INSERT INTO statistics VALUES(1,0,'utc','yearly',739616,'totalscore:default',20,20,1,1778673600000,NULL,1);
INSERT INTO statistics VALUES(2,0,'','all_time',0,'totalscore:default',30,30,1,1778673600000,NULL,1);
INSERT INTO statistics VALUES(2,0,'local','daily',739748,'totalscore:default',30,30,1,1778673600000,NULL,0);
INSERT INTO statistics VALUES(2,0,'local','monthly',739736,'totalscore:default',30,30,1,1778673600000,NULL,0);
INSERT INTO statistics VALUES(2,0,'local','weekly',739746,'totalscore:default',30,30,1,1778673600000,NULL,0);
INSERT INTO statistics VALUES(2,0,'local','yearly',739616,'totalscore:default',30,30,1,1778673600000,NULL,0);
INSERT INTO statistics VALUES(2,0,'utc','daily',739748,'totalscore:default',30,30,1,1778673600000,NULL,1);
INSERT INTO statistics VALUES(2,0,'utc','monthly',739736,'totalscore:default',30,30,1,1778673600000,NULL,1);
INSERT INTO statistics VALUES(2,0,'utc','weekly',739746,'totalscore:default',30,30,1,1778673600000,NULL,1);
INSERT INTO statistics VALUES(2,0,'utc','yearly',739616,'totalscore:default',30,30,1,1778673600000,NULL,1);
CREATE TABLE ratings (
    ownerType text not null,
    ownerId text not null,
    template text not null,
    namespace text not null,
    rating real not null,
    primary key (ownerType, ownerId, template, namespace)
) without rowid;
CREATE TABLE follows (
    playerId integer not null references players on delete cascade,
    followedId integer not null references players on delete cascade,
    time integer not null,
    primary key (playerId, followedId)
) without rowid;
INSERT INTO follows VALUES(1,2,1778673600000);
CREATE TABLE blocks (
    playerId integer not null references players on delete cascade,
    blockedId integer not null references players on delete cascade,
    primary key (playerId, blockedId)
) without rowid;
CREATE TABLE reports (
    id integer primary key,
    playerId integer references players on delete set null,
    reportedId integer not null,
    description text,
    context text,
    time integer not null
);
CREATE TABLE chatThreads (
    id integer primary key autoincrement,
    type text not null,
    updated integer not null
);
INSERT INTO chatThreads VALUES(1,'direct',1778673600001);
CREATE TABLE chatMembers (
    playerId integer not null references players on delete cascade,
    threadId integer not null references chatThreads on delete cascade,
    seen integer not null default 0,
    primary key (playerId, threadId)
) without rowid;
INSERT INTO chatMembers VALUES(1,1,0);
INSERT INTO chatMembers VALUES(2,1,0);
CREATE TABLE chatMessages (
    id integer primary key autoincrement,
    threadId integer not null references chatThreads on delete cascade,
    senderId integer not null,
    text text not null,
    time integer not null
);
INSERT INTO chatMessages VALUES(1,1,2,'hello',1778673600000);
CREATE TABLE pushes (
    id integer primary key autoincrement,
    playerId integer not null references players on delete cascade,
    path text not null,
    fromSession text,
    time integer not null
);
INSERT INTO pushes VALUES(1,1,'friends/friendList','1B5FF11BFDEA2034B2EACAE741D19F99C6D9469F513DBD98E6714130198E0816',1778673600000);
INSERT INTO pushes VALUES(2,1,'chats/chatThread/1','B86762781D56142C4BF5D85EF7235920021C2B59D4AD37E5CBF2C06585AE4CE7',1778673600000);
INSERT INTO pushes VALUES(3,2,'chats/chatThread/1','B86762781D56142C4BF5D85EF7235920021C2B59D4AD37E5CBF2C06585AE4CE7',1778673600000);
CREATE TABLE pictures (
    id text primary key,
    playerId integer not null references players on delete cascade,
    uploadKey text,
    data blob,
    time integer not null
) without rowid;
CREATE TABLE privacyRequests (
    playerId integer not null references players on delete cascade,
    kind text not null,
    email text,
    state text not null,
    time integer not null,
    primary key (playerId, kind)
) without rowid;
CREATE TABLE events (
    id integer primary key,
    playerId integer references players on delete set null,
    name text not null,
    clientTime integer not null,
    tracks text
);
DELETE FROM sqlite_sequence;
INSERT INTO sqlite_sequence VALUES('players',2);
INSERT INTO sqlite_sequence VALUES('pushes',3);
INSERT INTO sqlite_sequence VALUES('chatThreads',1);
INSERT INTO sqlite_sequence VALUES('chatMessages',1);
CREATE INDEX playersByName on players (nameForTag collate nocase);
CREATE INDEX passwordsByPlayer on passwords (playerId, deviceKey);
CREATE UNIQUE INDEX purchasesByPlayer on purchases (playerId, purchaseId);
CREATE INDEX places on statistics (name, period, start, value desc, lastUpdate, ranked) where ranked;
CREATE INDEX chatMembersByThread on chatMembers (threadId);
CREATE INDEX chatMessagesByThread on chatMessages (threadId, id);
CREATE INDEX pushesByPlayer on pushes (playerId, id);
CREATE INDEX pushesByTime on pushes (time);
CREATE INDEX eventsByTime on events (clientTime);
COMMIT;

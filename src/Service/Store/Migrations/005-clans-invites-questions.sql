create table clans (
    id integer primary key autoincrement,
    name text not null,
    searchName text not null unique,
    templateId integer not null,
    created integer not null,
    updated integer not null
);

-- A player is in one clan at most. Its longest member leads it.
create table clanMembers (
    seat integer primary key autoincrement,
    playerId integer not null unique references players on delete cascade,
    clanId integer not null references clans on delete cascade
);
create index clanMembersByClan on clanMembers (clanId);

create trigger clanLeft after delete on clanMembers begin
    delete from clans where id = old.clanId and not exists (select 1 from clanMembers where clanId = old.clanId);
end;

create table clanMessages (
    clanId integer not null references clans on delete cascade,
    time integer not null,
    senderId integer not null references players on delete cascade,
    text text not null,
    primary key (clanId, time)
) without rowid;
create index clanMessagesBySender on clanMessages (senderId);

create table inviteLinks (
    playerId integer primary key references players on delete cascade,
    reference text not null unique
);

-- Who brought a player. Only the first link counts.
create table installs (
    playerId integer primary key references players on delete cascade,
    inviterId integer references players on delete set null
);
create index installsByInviter on installs (inviterId);

-- How often each answer to a question was given; 0 is the right one.
create table questionAnswers (
    revisionId integer not null,
    answer integer not null,
    count integer not null,
    primary key (revisionId, answer)
) without rowid;

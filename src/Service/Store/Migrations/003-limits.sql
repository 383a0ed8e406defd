-- Whatever names a player can be found by that player: removing one, or keeping one's rows few, reads nobody else's.
create index devicesByPlayer on devices (playerId);
create index sessionsByPlayer on sessions (playerId, lastSeen);
create index accountTokensByPlayer on accountTokens (playerId);
create index followsByFollowed on follows (followedId);
create index blocksByBlocked on blocks (blockedId);
create index reportsByPlayer on reports (playerId, reportedId);
create index picturesByPlayer on pictures (playerId, time);
create index eventsByPlayer on events (playerId);
create index chatMessagesBySender on chatMessages (senderId);
drop index playersByName;
drop index pushesByTime;

alter table players add column termsAccepted integer;

alter table accountTokens add column mailed integer not null default 0;

-- A message of the system has a sender like any other, who is only not shown.
alter table chatMessages add column system integer not null default 0;
update chatMessages set system = 1 where senderId = -1;

alter table chatThreads add column startedBy integer references players on delete set null;
create index chatThreadsByStarter on chatThreads (startedBy);

create table offerSales (
    playerId integer not null references players on delete cascade,
    campaignKey text not null,
    count integer not null,
    primary key (playerId, campaignKey)
) without rowid;

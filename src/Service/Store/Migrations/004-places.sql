-- The leaderboards in their order. "behind" is the value negated, so that all of the key ascends.
drop index places;
create table places (
    name text not null,
    period text not null,
    start integer not null,
    behind integer not null,
    lastUpdate integer not null,
    playerId integer not null,
    primary key (name, period, start, behind, lastUpdate, playerId)
) without rowid;

-- Each leaderboard is cut into stretches of some hundred places, known by where they begin and how many they hold. A rank
-- is the sum of the stretches before it and a count within its own, so nobody ever counts a whole leaderboard. The first
-- stretch begins before every possible place, and is the only one with the player 0.
create table stretches (
    name text not null,
    period text not null,
    start integer not null,
    behind integer not null,
    lastUpdate integer not null,
    playerId integer not null,
    size integer not null,
    primary key (name, period, start, behind, lastUpdate, playerId)
) without rowid;

-- Both follow the statistics by themselves, also where a player is removed.
create trigger statisticAdded after insert on statistics when new.ranked begin
    insert into places values (new.name, new.period, new.start, -new.value, new.lastUpdate, new.playerId);
end;

create trigger statisticChanged after update on statistics when old.ranked or new.ranked begin
    delete from places where (name, period, start, behind, lastUpdate, playerId)
        = (old.name, old.period, old.start, -old.value, old.lastUpdate, old.playerId);
    insert into places select new.name, new.period, new.start, -new.value, new.lastUpdate, new.playerId where new.ranked;
end;

create trigger statisticRemoved after delete on statistics when old.ranked begin
    delete from places where (name, period, start, behind, lastUpdate, playerId)
        = (old.name, old.period, old.start, -old.value, old.lastUpdate, old.playerId);
end;

create trigger placeAdded after insert on places begin
    insert into stretches select new.name, new.period, new.start, -9223372036854775807, 0, 0, 0
    where not exists (select 1 from stretches where (name, period, start, behind) = (new.name, new.period, new.start, -9223372036854775807));

    update stretches set size = size + 1
    where (name, period, start) = (new.name, new.period, new.start) and (behind, lastUpdate, playerId) = (
        select behind, lastUpdate, playerId from stretches
        where (name, period, start) = (new.name, new.period, new.start)
            and (behind, lastUpdate, playerId) <= (new.behind, new.lastUpdate, new.playerId)
        order by behind desc, lastUpdate desc, playerId desc limit 1);
end;

create trigger placeRemoved after delete on places begin
    update stretches set size = size - 1
    where (name, period, start) = (old.name, old.period, old.start) and (behind, lastUpdate, playerId) = (
        select behind, lastUpdate, playerId from stretches
        where (name, period, start) = (old.name, old.period, old.start)
            and (behind, lastUpdate, playerId) <= (old.behind, old.lastUpdate, old.playerId)
        order by behind desc, lastUpdate desc, playerId desc limit 1);
end;

-- A stretch that has grown long is cut in two.
create trigger stretchLong after update on stretches when new.size > 512 begin
    insert into stretches select name, period, start, behind, lastUpdate, playerId, new.size - 256 from places
    where (name, period, start) = (new.name, new.period, new.start)
        and (behind, lastUpdate, playerId) >= (new.behind, new.lastUpdate, new.playerId)
    order by behind, lastUpdate, playerId limit 1 offset 256;

    update stretches set size = 256 where (name, period, start, behind, lastUpdate, playerId)
        = (new.name, new.period, new.start, new.behind, new.lastUpdate, new.playerId);
end;

-- One that has grown short joins the one before it. The first has none before it, and goes when it is empty.
create trigger stretchShort after update on stretches when new.size < iif(new.playerId = 0, 1, 64) begin
    delete from stretches where (name, period, start, behind, lastUpdate, playerId)
        = (new.name, new.period, new.start, new.behind, new.lastUpdate, new.playerId);

    insert into stretches select new.name, new.period, new.start, -9223372036854775807, 0, 0, 0
    where new.size > 0
        and not exists (select 1 from stretches where (name, period, start, behind) = (new.name, new.period, new.start, -9223372036854775807));

    update stretches set size = size + new.size
    where (name, period, start) = (new.name, new.period, new.start) and (behind, lastUpdate, playerId) = (
        select behind, lastUpdate, playerId from stretches
        where (name, period, start) = (new.name, new.period, new.start)
            and (behind, lastUpdate, playerId) < (new.behind, new.lastUpdate, new.playerId)
        order by behind desc, lastUpdate desc, playerId desc limit 1);
end;

insert into places select name, period, start, -value, lastUpdate, playerId from statistics where ranked;

create table prizeClaims (
    playerId integer not null references players on delete cascade,
    prize text not null,
    claimId text not null,
    time integer not null,
    primary key (playerId, prize)
) without rowid;

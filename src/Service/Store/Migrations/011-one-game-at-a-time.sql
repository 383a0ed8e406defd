-- An account is played in one game at a time. Sessions of before all count as playing, until one more logs in.
alter table sessions add column state integer not null default 1;

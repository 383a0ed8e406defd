-- Devices whose last account was removed at its player's wish, until another one is used there. Theirs is a random id, and
-- kept by its hash: nobody can tell from it who the player was.
create table removedDevices (deviceKey text primary key) without rowid;

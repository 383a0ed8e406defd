-- A token stays until it expires, for the request that has taken it and may have lost the answer.
alter table accountTokens add column takenBy text;

import { useState } from 'react';

/** On a result, whoever leaves keeps the place that was won. */
export function useStanding<Room extends { players: readonly unknown[] }>(now: Room): Room {
  const [most, setMost] = useState(now);
  if (now.players.length > most.players.length) setMost(now);
  return now.players.length < most.players.length ? most : now;
}

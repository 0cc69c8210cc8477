import { RoomResult } from '@/games/rooms/page/RoomResult';
import { PRIZE_LABELS } from '../tambolaRules';
import { LAMP } from './lamp';
import type { TambolaLive } from './useTambolaRoom';

/** More don't fit a headline. */
const MOST_NAMED = 3;

/** Who won what, and the way into the next game. */
export function TambolaResult({ live, onLeave }: { live: TambolaLive; onLeave: () => void }) {
  const { players, prizes, xp, ticket, called } = live.room!;
  const own = prizes.filter(({ winnerIds }) => winnerIds.includes(live.myId)).map(({ id }) => PRIZE_LABELS[id]);
  const missing = ticket?.flat().filter((n) => n && !called.includes(n)).length;
  // Whoever comes when all is over never had one.
  const consolation = !ticket ? 'Your ticket comes with the next game.' : missing === 1 ? 'One number away. As always.' : 'A pretty ticket, at least.';
  const full = prizes.find(({ id }) => id === 'full');
  const house = full?.winners.map((name, i) => (full.winnerIds[i] === live.myId ? 'you' : `@${name}`)) ?? [];
  return (
    <RoomResult
      live={live}
      emoji="🎱"
      accent="#8C54E6"
      lamp={LAMP}
      kicker={xp ? 'FAMILY TAMBOLA · FINAL' : 'FAMILY TAMBOLA · JUST FOR FUN'}
      headline={own.length > MOST_NAMED ? `${own.length} prizes, one ticket` : own.length ? own.join(' · ') : consolation}
      sub={house.length ? `Full house: ${house.join(', ')}` : 'Nobody filled the house'}
      happy={own.length > 0}
      players={players.map(({ id, name, points }) => ({ id, name, score: points }))}
      onLeave={onLeave}
    />
  );
}

import { fmtScore } from '@/games/results/fmtScore';
import { RoomResult } from '@/games/rooms/page/RoomResult';
import { packOf } from './packOf';
import type { GuessLive } from './useGuessRoom';

const headlineOf = (place: number, all: number) => {
  if (place === 0) return 'What a room';
  if (place === 1) return 'You knew it all along';
  if (place === all) return all <= 3 ? 'A podium is a podium' : 'Somebody has to hold the table';
  return place <= 3 ? 'So close to the crown' : 'Good game. Ready for a comeback?';
};

/** How the match ended, and the way into the next one. */
export function GuessResult({ live, onLeave }: { live: GuessLive; onLeave: () => void }) {
  const { players, teamScores, xp } = live.room!;
  return (
    <RoomResult
      live={live}
      emoji="🎯"
      accent={packOf(live.room!).colors[0]}
      kicker={xp ? 'GUESS ANYTHING · FINAL' : 'GUESS ANYTHING · JUST FOR FUN'}
      headline={headlineOf}
      sub={teamScores ? `Team A ${fmtScore(teamScores.A)} · Team B ${fmtScore(teamScores.B)}` : undefined}
      happy={(place) => place <= 3}
      players={players}
      onLeave={onLeave}
    />
  );
}

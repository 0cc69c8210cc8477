import { RoomResult } from '@/games/rooms/page/RoomResult';
import type { GuessPlayer } from '../guessState';
import { packOf } from './packOf';
import { teamLine } from './teamLine';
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
  const worth = ({ team }: GuessPlayer) => (teamScores && team ? teamScores[team] : 0);
  /** A team comes in as one. */
  const rankOf = (player: GuessPlayer) => (teamScores ? 1 + players.filter((other) => worth(other) > worth(player)).length : undefined);
  return (
    <RoomResult
      live={live}
      emoji="🎯"
      accent={packOf(live.room!).colors[0]}
      kicker={xp ? 'GUESS ANYTHING · FINAL' : 'GUESS ANYTHING · JUST FOR FUN'}
      headline={headlineOf}
      sub={teamLine(live.room!, live.myId)}
      happy={(place) => place <= 3}
      players={players.map((player) => ({ ...player, rank: rankOf(player), tag: teamScores && player.team ? `Team ${player.team}` : undefined }))}
      onLeave={onLeave}
    />
  );
}

import { list, num, type Raw, str } from '@/core/records/readers';

/** Bots take over here, nothing runs out, or the game says it itself. */
const MANAGE_ALONE = ['ludo', 'snakes', 'snake-showdown', 'bingo', 'couples', 'court'];
const STILL = ['lobby', 'final', 'over'];
/** Whoever only reloads isn't gone. */
const RELOAD_MS = 5000;

const SILENT = 'Nobody you play with is on the line. If they don’t return, the game ends in a minute.';
const DESERTED = 'Everybody else has left, so the game ends here.';
const TOO_FEW = 'Too few are left to play, so the game ends here.';

/** Looks at each state of the room at this live path, and tells those who are left in a match how it goes on. */
export function createCompanyWatch(path: string, tell: (text: string, emoji: string) => void, unsay: (text: string) => void) {
  // A couple's state names the game that it plays, not the room.
  const managesAlone = MANAGE_ALONE.includes(path.split('/')[2] ?? '');
  let played = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const calm = () => {
    clearTimeout(timer);
    timer = undefined;
  };
  return {
    look(state: Raw, me: string): void {
      const phase = str(state.phase);
      const present = list(state.players, (player) => player);
      const players = present.filter(({ watching }) => watching !== true);
      const others = players.filter(({ id }) => id !== me);
      if (managesAlone || others.length === players.length) return calm();
      const plays = !STILL.includes(phase);
      if (!plays || others.some(({ bot, online }) => bot === true || online !== false)) calm();
      else if (others.length > 0) timer ??= setTimeout(() => tell(SILENT, '📵'), RELOAD_MS);
      if (played && !plays && phase !== 'lobby') {
        if (present.every(({ id }) => id === me)) tell(DESERTED, '👋');
        else if (others.length > 0 && players.length < num(state.minPlayers)) tell(TOO_FEW, '👋');
      }
      played = plays;
    },
    /** Whoever has gone on to the next room has no use for words about this one. */
    stop(): void {
      calm();
      for (const text of [SILENT, DESERTED, TOO_FEW]) unsay(text);
    },
  };
}

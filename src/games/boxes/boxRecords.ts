/*
 * Keeps size, name, win records and ladder mark of boxes games in the phone's store, and books
 * finished games there. The readers turn odd stored values into usable ones, so callers get a size
 * from the ladder and a finite mark.
 */
import { awardXp, reportProgress, store } from '../minigames/progress';
import { countWld, readWld } from '../arcade/winLossDraw';
import { BOX_N, BOX_LADDER, clearLadder, normBoxSize } from './boxGrid';
import { BOXES_GAME_ID, type BoxesState, boxWinner } from './boxRules';

export type BoxMode = 'bot' | 'local' | 'link';

const SIZE = 'arcade.boxes.size';
const LADDER = 'arcade.boxes.ladder';
const NAME = 'arcade.boxes.name';
const RECORDS = { bot: 'arcade.boxes.botstats', link: 'arcade.boxes.stats' } as const;

export function savedSize(): number {
  // 25 is a size the grid knows but the ladder doesn't, so it gives 9 here. A stored 3 is read as
  // a side and gives 9 too.
  const size = normBoxSize(Number(store.get(SIZE)));
  return size && BOX_LADDER.includes(size) ? size : BOX_N;
}
export const saveSize = (size: number): void => store.set(SIZE, String(size));

export function savedLadder(): number {
  const mark = Number(store.get(LADDER) ?? 0);
  return Number.isFinite(mark) ? mark : 0;
}

export function savedName(): string {
  const name = store.get(NAME) ?? '';
  return name === 'You' ? '' : name;
}
export const saveName = (name: string): void => store.set(NAME, name);

export const boxRecord = (mode: keyof typeof RECORDS) => readWld(RECORDS[mode]);

/** The link of a finished game can be opened again: each phone counts it once. */
function isNewLinkGame({ n, moves }: BoxesState): boolean {
  const key = `arcade.boxes.done.${n === BOX_N ? '' : `${n}:`}${moves.join('.')}`;
  if (store.get(key)) return false;
  store.set(key, '1');
  return true;
}

/** Books a finished game for whoever sat at `seat` on this phone. */
export function bookBoxGame(game: BoxesState, mode: BoxMode, seat: 0 | 1): void {
  const mark = savedLadder();
  const cleared = clearLadder(mark, game.n);
  if (cleared !== mark) store.set(LADDER, String(cleared));
  // The ladder above moves in each mode and with any result, but a local game stops here. The link
  // check comes last because asking it also marks the game as counted.
  if (mode === 'local' || (mode === 'link' && !isNewLinkGame(game))) return;

  // Needs a finished game: with no winner yet it would count as a loss.
  const winner = boxWinner(game);
  const boxes = game.score[seat];
  countWld(RECORDS[mode], winner === 'draw' ? 'd' : winner === seat ? 'w' : 'l');
  reportProgress({
    game: BOXES_GAME_ID,
    score: boxes,
    won: winner === seat,
    perfect: boxes === game.n,
    bestKey: `${BOXES_GAME_ID}.${game.n}`,
  });
  void awardXp(BOXES_GAME_ID, boxes);
}

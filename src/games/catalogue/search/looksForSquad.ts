import { makeEntry, scoreEntry } from './searchScore';

const SQUAD = makeEntry(
  { id: 'squad', emoji: '', name: 'Squad', desc: '', players: '2+', time: '', color: '', href: '/squad' },
  'live',
  '',
  ['squad up', 'friends', 'play with friends', 'play together', 'join with code', 'room code', 'dost', 'doston', 'dosti', 'yaar', 'yaaron', 'gang', 'crew', 'toli', 'snehitulu', 'nanban', 'nanbargal'],
  [],
);
const BY_NAME = 50;
const BY_TYPO = 30;

/** Whether somebody searches for people to play with rather than for a game; a misspelling counts where no game answers it. */
export function looksForSquad(query: string, games: number): boolean {
  return query.trim().length >= 3 && scoreEntry(query, SQUAD) >= (games > 0 ? BY_NAME : BY_TYPO);
}

/*
 * Turns the final places into one sentence for the player `me`; the first case that fits decides,
 * so the order of the checks matters.
 */
import { listed } from '@/core/listed';
import type { TabletopView } from '../rooms/tabletopView';
import { allTied } from '@/games/results/allTied';
import { whoIsLeft } from '../rooms/page/whoIsLeft';

/** Who has won, told on the table before the result covers it. */
export function winWords({ placed, players, former }: Pick<TabletopView, 'placed' | 'players' | 'former'>, me: string): string {
  const first = (placed ?? []).filter(({ rank }) => rank === 1).map(({ id }) => id);
  if (first.length === 0) return '';
  // An id that is in neither list is called "The bot".
  const nameOf = (who: string) => [...players, ...former].find(({ id }) => id === who)?.name ?? 'The bot';
  // Comes before the check for `me`, or a lone finisher would read "You win!".
  if (placed!.length === 1 && former.length > 0) return whoIsLeft(me, { id: first[0]!, name: nameOf(first[0]!) });
  if (allTied(placed!)) return 'It’s a draw!';
  if (first.includes(me)) return 'You win!';
  const names = first.map(nameOf);
  return `${listed(names)} ${names.length > 1 ? 'win' : 'wins'}!`;
}

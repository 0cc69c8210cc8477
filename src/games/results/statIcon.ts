import type { IconName } from '@/art/iconNames';

const ICONS: readonly (readonly [RegExp, IconName])[] = [
  [/distance|dist|metre|meter|\bkm\b|\bran\b/, 'flag'],
  [/close|near|dodge/, 'zap'],
  [/coin|karma|rupee|cash/, 'coin'],
  [/best|record|high|win|rank|place|mvp/, 'trophy'],
  [/time|sec|min|fast|speed|clock|left/, 'clock'],
  [/combo|streak|row|fire|hot/, 'fire'],
  [/star|xp|bonus|gem|point|pts/, 'sparkles'],
  [/correct|right|accura|solved|hit|%/, 'check'],
  [/player|friend|people|crew|squad/, 'people'],
  [/round|move|turn|game|level/, 'game'],
  [/love|heart|couple/, 'heart'],
];

const named = (label: string): IconName | undefined => ICONS.find(([words]) => words.test(label.toLowerCase()))?.[1];

/** The icon beside a number of a result, found by what the number is called. */
export const statIcon = (label: string): IconName => named(label) ?? 'zap';

const SPARES: readonly IconName[] = ['zap', 'sparkles', 'check', 'trophy', 'clock', 'heart', 'game', 'flag', 'people', 'coin', 'fire'];

/** Numbers that stand side by side: no icon twice and none that is taken, as long as a spare one is left. */
export function withDistinctIcons<Stat extends { label: string; icon?: IconName }>(stats: readonly Stat[], spares: readonly IconName[] = SPARES, taken: readonly IconName[] = []) {
  const used = new Set(taken);
  const claim = (icon: IconName | undefined) => (icon && !used.has(icon) ? (used.add(icon), icon) : undefined);
  // Whose name says its icon chooses before those that take any.
  const own = stats.map(({ icon, label }) => claim(icon ?? named(label)));
  return stats.map((stat, i) => ({ ...stat, icon: own[i] ?? claim('zap') ?? claim(spares.find((spare) => !used.has(spare))) ?? statIcon(stat.label) }));
}

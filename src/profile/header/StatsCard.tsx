/*
 * Turns a profile's counts, streak and XP into four cell descriptions and lays them out in one
 * card with thin lines between them. Posts is plain text, Friends calls the caller's handler, and
 * Streak and XP explain themselves in a toast.
 */
import { Fragment } from 'react';
import { View } from 'react-native';
import { Icon } from '@/art/Icon';
import { QZIcon } from '@/art/QZIcon';
import type { Profile } from '@/core/records/profile';
import { compact } from '@/ui/format';
import { makeStyles } from '@/ui/theme';
import { toast } from '@/ui/layers/toast';
import { levelFor } from '@/ui/tokens';
import { useRM } from '../profilePalette';
import { StatCell, type StatCellProps } from './StatCell';
import { useCard } from './card';

/**
 * A best of 0 is left out. Current 5 and best 12 read "5-day streak · best 12".
 */
function streakInfo({ current, best }: Profile['streak']): void {
  toast.info(`${current}-day streak${best > 0 ? ` · best ${best}` : ''}`, '🔥');
}

function xpInfo(xp: number): void {
  const { level, toNext } = levelFor(xp);
  toast.info(`Level ${level} · ${compact(xp)} XP · ${compact(toNext)} XP to level ${level + 1}`, '⚡');
}

/**
 * Only exactly 1 is singular: "1 post", but "0 posts" and "2 posts". It adds a plain s, so it
 * suits regular nouns alone.
 */
const some = (n: number, what: string) => `${n} ${what}${n === 1 ? '' : 's'}`;

/** Four numbers that say how somebody is doing. */
export function StatsCard({ p, onFriends }: { p: Profile; onFriends: () => void }) {
  const styles = useStyles();
  const { card, divider } = useCard();
  const { sub, accent } = useRM();
  const { xp, streak, counts } = p;
  const { level, toNext } = levelFor(xp);

  // The list has a fixed length and order, which is why the index can serve as key. Visible values
  // are shortened by compact, while the spoken texts use the full numbers. Friends stays pressable
  // when the list is private; only its spoken text changes, so onFriends is called in that case
  // too.
  const cells: StatCellProps[] = [
    {
      label: 'Posts',
      value: compact(counts.posts),
      a11y: some(counts.posts, 'post'),
      lead: <Icon name="quote" size={13} color={sub} />,
    },
    {
      label: 'Friends',
      value: compact(counts.friends),
      a11y: `${some(counts.friends, 'friend')}, ${p.canSeeFriends ? 'open list' : 'list is private'}`,
      lead: <Icon name="people" size={13} color={accent} />,
      onPress: onFriends,
    },
    {
      label: 'Streak',
      value: String(streak.current),
      a11y: `Daily streak ${some(streak.current, 'day')}, best ${streak.best}. Show details`,
      lead: <QZIcon name="flame" size={13} />,
      trail: <QZIcon name="flame" size={17} />,
      onPress: () => streakInfo(streak),
    },
    {
      label: `LVL ${level}`,
      value: `${compact(xp)} XP`,
      a11y: `Level ${level}, ${xp} XP, ${toNext} to next level. Show details`,
      lead: <Icon name="trending" size={13} color={accent} />,
      // The level is worked out again from xp inside xpInfo, by the same levelFor as the label, so
      // cell and toast agree.
      onPress: () => xpInfo(xp),
    },
  ];
  return (
    <View style={[card, styles.card]}>
      {cells.map((cell, i) => (
        <Fragment key={i}>
          {i > 0 && <View style={[styles.line, divider]} />}
          <StatCell {...cell} />
        </Fragment>
      ))}
    </View>
  );
}

/**
 * No colours here: the line sets only its size and takes its colour from the divider style of
 * useCard.
 */
const useStyles = makeStyles(() => ({
  card: { flexDirection: 'row', alignItems: 'center', paddingVertical: 10 },
  line: { width: 1, height: 34 },
}));

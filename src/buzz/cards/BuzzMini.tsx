/*
 * Draws a Buzz page as a small card of fixed width. Below the name and the type there is one slot,
 * filled by the note if there is one, otherwise by the first stat, and left out when both are
 * missing.
 */
import { memo } from 'react';
import { Text } from 'react-native';
import { typeLabel } from '@/core/posts/buzzBadge';
import { fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { BuzzArt } from '../BuzzArt';
import { cardStats } from '../buzzLabels';
import { type PlacedBuzz, pressesOf } from '../openBuzz';
import { TypePill } from './BuzzPills';

/** A Buzz page in a rail; the note says which friends are on it. */
export const BuzzMini = memo(function BuzzMini({ note, ...placed }: PlacedBuzz & { note?: string | null }) {
  const styles = useStyles();
  const { e } = placed;
  // A page without stats leaves this undefined, which both the label and the slot below skip.
  const [stat] = cardStats(e);
  // Says the note and the stat, though only one of them is visible, so a listener learns more than
  // the card shows.
  const spoken = [e.name, typeLabel(e.type), note, stat].filter(Boolean).join(', ');
  return (
    <PressScale {...pressesOf(placed)} aria-label={spoken} style={styles.card}>
      <BuzzArt e={e} size={48} r={16} />
      <Text numberOfLines={2} style={styles.name}>
        {e.name}
      </Text>
      <TypePill type={e.type} />
      {note ? (
        <Text numberOfLines={2} style={[styles.stat, styles.note]}>
          {note}
        </Text>
      ) : (
        stat && (
          <Text {...fitOne(0.7)} style={styles.stat}>
            {stat}
          </Text>
        )
      )}
    </PressScale>
  );
});

/**
 * Padding of 12 on each side leaves 100 of the 124 for words. The note style is applied after stat
 * and changes nothing but its colour.
 */
const useStyles = makeStyles((c) => ({
  card: { width: 124, gap: 6, padding: 12, borderRadius: radius.lg, backgroundColor: c.surface },
  name: { fontFamily: F.heavy, fontSize: 14, lineHeight: 18, color: c.text },
  stat: { fontFamily: F.semi, fontSize: 12, lineHeight: 16, color: c.textMuted },
  note: { color: c.onGreenSoft },
}));

/*
 * Shows one roast under a crowned heading, with its reactions added up to a single figure of heat.
 * The roast itself is left to `PostCard`, while this card asks the post's gate first, so that a
 * roast that is gone takes the heading with it.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { usePostGate } from '@/feed/controls/usePostGate';
import { PostCard } from '@/feed/PostCard';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { ORANGE } from '../board/boardColors';
import { kCount } from '../board/kCount';
import { useBoardInk } from '../board/useBoardInk';
import type { BuzzRoastItem } from '../buzzEntityPage';
import { useBuzzWarm } from '../buzzWarm';

/** Every reaction counts the same here; the server may send numbers as texts. */
export const heatOf = (reactions: Readonly<Record<string, unknown>>): number =>
  Object.values(reactions).reduce<number>((sum, n) => sum + (Number(n) || 0), 0);

/** The one roast that everybody should have seen today. */
export const RoastOfDayCard = memo(function RoastOfDayCard({ r }: { r: BuzzRoastItem }) {
  const styles = useStyles();
  const warm = useBuzzWarm();
  const { ink } = useBoardInk();
  // What can't be read as a number adds 0 instead of turning the sum into NaN. A sum of 0 leaves
  // out the flame badge.
  const heat = heatOf(r.post.reactions);
  // `usePostGate` is a hook too, so no return may come before this line, or the order of hooks
  // would change between renders.
  if (usePostGate(r.post) === 'gone') return null;
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <BuzzIcon name="crown" size={15} color={ink} />
        <Text style={[styles.kicker, { color: ink }]}>ROAST OF THE DAY</Text>
        {heat > 0 && (
          <View style={[styles.heat, { backgroundColor: warm.hotBg }]}>
            <BuzzIcon name="flame" size={13} color={warm.hotInk} />
            <Text style={[styles.count, { color: warm.hotInk }]}>{kCount(heat)}</Text>
          </View>
        )}
      </View>
      <PostCard post={r.post} />
    </View>
  );
});

/**
 * The margin of -16 carries the card over a parent's side padding of that size; the top row adds
 * the 16 again for its own content.
 */
const useStyles = makeStyles((c) => ({
  card: { marginHorizontal: -16, marginTop: 12, borderTopWidth: 3, borderTopColor: ORANGE, backgroundColor: c.surface },
  top: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 16, paddingTop: 14 },
  kicker: { ...typo.overline, flex: 1 },
  heat: { flexDirection: 'row', alignItems: 'center', gap: 3, paddingHorizontal: 8, paddingVertical: 3, borderRadius: radius.pill },
  count: { fontFamily: F.black, fontSize: 12 },
}));

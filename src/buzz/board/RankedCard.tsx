/*
 * Draws one entry of a ranking: cover with a numbered badge, name, roast count, friends and the
 * day's move, plus a separate button for more actions. The numbers come from the page's stats, and
 * those that are missing or zero drop out of the card and its spoken label. A tap on the card goes
 * through `pressesOf` with the props gathered in `ranked`, while the button calls `onMore` with
 * the page.
 */
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';
import { IconMore } from '@/art/glyphs';
import { VerifiedBadge } from '@/art/VerifiedBadge';
import { typeLabel } from '@/core/posts/buzzBadge';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import type { BuzzCardData } from '../buzzRecords';
import { useBuzzWarm } from '../buzzWarm';
import { TypePill } from '../cards/BuzzPills';
import { pressesOf } from '../openBuzz';
import { AvatarStack } from './AvatarStack';
import { CoverArt } from './CoverArt';
import { MoveTag } from './MoveTag';
import type { RankedBuzz } from './TrendRow';
import { counted, movePill } from './trendText';
import { useBoardInk } from './useBoardInk';

/** A page with its place, its roasts and the friends who are on it. */
export const RankedCard = memo(function RankedCard({ rank, onMore, ...ranked }: RankedBuzz & { onMore: (e: BuzzCardData) => void }) {
  const styles = useStyles();
  const warm = useBuzzWarm();
  const { textMuted } = useColors();
  const { fill } = useBoardInk();
  // `ranked` holds all the props except `rank` and `onMore`, and is spread into `pressesOf` below.
  const { e } = ranked;
  // The defaults cover absent stats and undefined fields, but not null. `move` has no default
  // because `movePill` and `MoveTag` take undefined to mean unknown.
  const { roasts = 0, friends_following: friends = 0, friend_avatars: faces = [], move_pct: move } = e.stats ?? {};
  const roastsText = counted(roasts, 'roast');
  // Parts that don't apply turn into false or undefined and are filtered out before joining. Rank
  // 3 with 1 roast, no friends and no known move reads as "Number 3", the name, the type and "1
  // roast".
  const spoken = [
    `Number ${rank}`,
    e.name,
    typeLabel(e.type),
    roasts > 0 && `${roasts} ${roasts === 1 ? 'roast' : 'roasts'}`,
    friends > 0 && `${friends} ${friends === 1 ? 'friend' : 'friends'} buzzing`,
    movePill(move)?.a11y,
  ];
  // Ranks count from 1 but positions from 0, hence `rank - 1`. The button for more is a sibling of
  // the pressable face and not its child, so it stays a separate target for taps and for screen
  // readers. Friends without a face are shown as a number: 7 friends with 3 faces leave 4.
  return (
    <View style={[styles.card, { borderColor: warm.line }]}>
      <PressScale {...pressesOf({ ...ranked, position: rank - 1 })} aria-label={spoken.filter(Boolean).join(', ')} style={styles.face}>
        <View>
          <CoverArt e={e} />
          <View style={[styles.badge, { backgroundColor: fill }]}>
            <Text allowFontScaling={false} style={styles.rank}>
              {rank}
            </Text>
          </View>
        </View>
        <View style={styles.words}>
          <View style={styles.kind}>
            <TypePill type={e.type} />
            {e.verified && <VerifiedBadge size={14} />}
          </View>
          <Text numberOfLines={2} style={styles.name}>
            {e.name}
          </Text>
          {roastsText && <Text style={styles.meta}>{roastsText}</Text>}
          {friends > 0 && (
            <View style={styles.friends}>
              <AvatarStack list={faces} extra={Math.max(0, friends - faces.length)} size={18} />
              <Text style={[styles.meta, { color: warm.hotInk }]}>
                {counted(friends, 'friend buzzing', 'friends buzzing')}
              </Text>
            </View>
          )}
          <MoveTag pct={move} big />
        </View>
      </PressScale>
      <Pressable role="button" aria-label={`More for ${e.name}`} hitSlop={10} onPress={() => onMore(e)} style={styles.more}>
        <IconMore size={20} color={textMuted} />
      </Pressable>
    </View>
  );
});

/**
 * The button for more floats over the top right corner, and the padding of 32 in `kind` keeps the
 * pill and the verified badge from running under its icon. The card itself must not hide its
 * overflow, as the rank badge hangs 5 points outside the cover.
 */
const useStyles = makeStyles((c) => ({
  card: { marginBottom: 12, borderRadius: radius.lg, borderWidth: 1, backgroundColor: c.surface },
  face: { flexDirection: 'row', alignItems: 'center', gap: 14, padding: 12 },
  badge: {
    position: 'absolute',
    left: -5,
    top: -5,
    minWidth: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 5,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: c.surface,
  },
  rank: { fontFamily: F.black, fontSize: 13, color: c.white },
  words: { flex: 1, minWidth: 0, gap: 4 },
  kind: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingRight: 32 },
  name: { fontFamily: F.displayBold, fontSize: 18, lineHeight: 23, color: c.text },
  meta: { ...typo.caption, flexShrink: 1, color: c.textMuted },
  friends: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  more: { position: 'absolute', right: 2, top: 0, width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
}));

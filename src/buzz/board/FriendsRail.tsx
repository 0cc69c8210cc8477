/*
 * Lists pages in a rail of small cards, each with the faces and a line of text about the friends
 * who are on it. Faces come from the page's stats where there are any, and otherwise are made from
 * the friends' names. Opening a card runs through `pressesOf`, which gets the card's place in the
 * rail and the source 'popular'.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { typeLabel } from '@/core/posts/buzzBadge';
import { HRail } from '@/ui/HRail';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { BuzzArt } from '../BuzzArt';
import { useBuzzWarm } from '../buzzWarm';
import { TypePill } from '../cards/BuzzPills';
import { type OpenBuzz, pressesOf } from '../openBuzz';
import { AvatarStack } from './AvatarStack';
import type { FriendsBuzzItem } from './boardRows';
import { friendsLine } from './trendText';

/**
 * The most faces that are taken off the friend count when the "extra" number is worked out.
 */
const FACES = 3;

/** The pages that the reader's friends are on. */
export const FriendsRail = memo(function FriendsRail({ items, onOpen }: { items: readonly FriendsBuzzItem[]; onOpen: OpenBuzz }) {
  const styles = useStyles();
  const warm = useBuzzWarm();
  return (
    <HRail outerStyle={styles.outer} style={styles.rail}>
      {items.map(({ e, friends, names }, position) => {
        // Missing stats and an empty avatar list are treated alike: both lead to the names.
        const known = e.stats?.friend_avatars ?? [];
        // Faces made from names carry a null `avatar_url`, so the stack has only the username to
        // go by. The extra count further down is the friends not covered by a face: 5 friends with
        // 4 faces give 5 - min(3, 4) = 2, and 5 friends with 2 faces give 3. It never drops below
        // zero.
        const faces = known.length > 0 ? known : names.map((username) => ({ username, avatar_url: null }));
        // An empty line is left out of both the card and its spoken label.
        const line = friendsLine(friends, names);
        return (
          <PressScale
            key={e.id}
            {...pressesOf({ e, position, source: 'popular', onOpen })}
            aria-label={[e.name, typeLabel(e.type), line].filter(Boolean).join(', ')}
            style={[styles.card, { borderColor: warm.line }]}
          >
            <View style={styles.top}>
              <BuzzArt e={e} size={44} r={12} />
              <AvatarStack list={faces} extra={Math.max(0, friends - Math.min(FACES, faces.length))} />
            </View>
            <Text numberOfLines={1} style={styles.name}>
              {e.name}
            </Text>
            <TypePill type={e.type} />
            {line && (
              <Text numberOfLines={1} style={[styles.line, { color: warm.upInk }]}>
                {line}
              </Text>
            )}
          </PressScale>
        );
      })}
    </HRail>
  );
});

const useStyles = makeStyles((c) => ({
  outer: { marginHorizontal: -16 },
  rail: { gap: 10, paddingHorizontal: 16, paddingVertical: 4 },
  card: { width: 156, gap: 6, padding: 12, borderRadius: radius.lg, borderWidth: 1, backgroundColor: c.surface },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  name: { fontFamily: F.heavy, fontSize: 15, lineHeight: 20, color: c.text },
  line: typo.captionStrong,
}));

/*
 * Shows which friends bought a product, as a row of overlapping faces beside one sentence.
 * `FriendsBought` picks the sentence and, in its detailed form, lets the faces be tapped.
 * `AvatarRow` works out the places of the faces from the constants below and can also be used
 * alone.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import type { FriendActivity } from '@/core/records/product';
import { openProfile } from '@/profile/openProfile';
import { Avatar } from '@/ui/Avatar';
import { dense } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { PressScale } from '@/ui/touch/PressScale';
import { F, typo } from '@/ui/tokens';
import { friendDetailLine, friendLine } from './friendPurchases';

type Bought = FriendActivity['byProduct'][string];

const SHOWN = 3;
/**
 * The share of a face's size by which the next one moves to the right; a smaller share covers more
 * of each neighbour.
 */
const OVERLAP = 0.62;
/**
 * Padding around a face, which shows as a ring. It counts on both sides, so the style and the
 * measurements must use the same value.
 */
const RING = 1.5;

interface AvatarRowProps {
  friends: Bought['friends'];
  size?: number;
  /** Each one opens a profile. */
  tappable?: boolean;
}

/** The first few faces, one over the other. */
export function AvatarRow({ friends, size = 18, tappable = false }: AvatarRowProps) {
  const styles = useStyles();
  const shown = friends.slice(0, SHOWN);
  // At size 18 the step is 11.16 and the side 21, so three faces take 21 + 2 × 11.16 = 43.32. The
  // faces are positioned absolutely and give their parent no size, hence the explicit width and
  // height.
  const [step, side] = [OVERLAP * size, size + 2 * RING];
  return (
    <View style={{ width: side + (shown.length - 1) * step, height: side }}>
      {shown.map(({ userId, username, avatarUrl }, i) => {
        // The stacking order falls from 3 to 1, so the first friend lies on top.
        const place = [styles.ring, { left: i * step, zIndex: SHOWN - i, borderRadius: side / 2 }];
        const face = <Avatar seed={username} url={avatarUrl} size={size} />;
        return tappable ? (
          <PressScale key={userId} hitSlop={8} feedback="tick" aria-label={`Open @${username}'s profile`} onPress={() => openProfile(username)} style={place}>
            {face}
          </PressScale>
        ) : (
          <View key={userId} style={place}>
            {face}
          </View>
        );
      })}
    </View>
  );
}

interface FriendsBoughtProps extends Bought {
  /** With more room: larger, and with faces that open profiles. */
  detail?: boolean;
  /**
   * Sizes the faces alone; the text follows `detail`.
   */
  size?: number;
}

/** Which friends bought a product; nothing when none did. */
export const FriendsBought = memo(function FriendsBought({ friends, count, detail = false, size = 18 }: FriendsBoughtProps) {
  const styles = useStyles();
  const line = (detail ? friendDetailLine : friendLine)(friends, count);
  // An empty sentence hides the faces as well. The return has to stay below `useStyles`, because
  // hooks must run at each render.
  if (!line) return null;
  return (
    <View aria-label={line} style={[styles.row, detail && styles.roomy]}>
      <AvatarRow friends={friends} size={size} tappable={detail} />
      <Text {...(detail ? {} : dense)} numberOfLines={3} style={[styles.line, detail && styles.strong]}>
        {detail && '🛍️ '}
        {line}
      </Text>
    </View>
  );
});

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  roomy: { gap: 10 },
  ring: { position: 'absolute', top: 0, padding: RING, backgroundColor: c.avatarRing },
  line: { flex: 1, fontFamily: F.semi, fontSize: 11.5, lineHeight: 16, color: c.textMuted },
  strong: { ...typo.captionStrong, fontSize: 14, lineHeight: 19, color: c.text },
}));

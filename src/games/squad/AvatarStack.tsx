/*
 * Draws the faces of a squad as an overlapping row. `AvatarStack` lets `stackOf` split the members
 * into those shown and a remainder, gives each face to `SquadAvatar` and ends with a `+n` badge
 * when some are left over. Faces and badge share `ring`, which has to match the background for the
 * borders to look like gaps. Both components are memoised, so a changed member has to arrive as a
 * new object in a new array.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Avatar } from '@/ui/Avatar';
import { C, F } from '@/ui/tokens';
import { type SquadMember, stackOf } from './squadView';

export const PRESENCE_COLOR = { online: C.green, 'in-game': C.yellow, away: '#8A979C' } as const;

interface SquadAvatarProps {
  m: SquadMember;
  size?: number;
  /** The colour behind it. */
  ring?: string;
}

/** A member's face, and whether they are here. */
export const SquadAvatar = memo(function SquadAvatar({ m, size = 30, ring = C.ink }: SquadAvatarProps) {
  // About a third of the face, but at least 9: size 30 gives 10, while size 24 would give 8 and so
  // gets 9.
  const dot = Math.max(9, Math.round(size * 0.32));
  // The face is 4 smaller than its frame, which leaves 2 on each side for the border.
  return (
    <View style={{ width: size, height: size, opacity: m.presence === 'away' ? 0.6 : 1 }}>
      <View style={[styles.frame, { width: size, height: size, borderRadius: size, borderColor: ring }]}>
        <Avatar seed={m.name} url={m.avatarUrl} size={size - 4} />
      </View>
      <View style={[styles.dot, { width: dot, height: dot, borderRadius: dot, borderColor: ring, backgroundColor: PRESENCE_COLOR[m.presence] }]} />
    </View>
  );
});

interface AvatarStackProps {
  members: readonly SquadMember[];
  size?: number;
  max?: number;
  ring?: string;
}

/** Who is in the squad, at a glance. */
export const AvatarStack = memo(function AvatarStack({ members, size = 30, max = 4, ring = C.ink }: AvatarStackProps) {
  const { shown, extra } = stackOf(members, max);
  // At size 30 each face slides 9.6 under the one before it. The falling `zIndex` keeps earlier
  // faces on top, and the first isn't tucked, so the row starts at its own edge.
  const tuck = { marginLeft: -0.32 * size };
  return (
    <View style={styles.row} {...HIDDEN_ART}>
      {shown.map((m, i) => (
        <View key={m.id} style={[{ zIndex: shown.length - i }, i > 0 && tuck]}>
          <SquadAvatar m={m} size={size} ring={ring} />
        </View>
      ))}
      {extra > 0 && (
        <View style={[styles.extra, tuck, { width: size, height: size, borderRadius: size, borderColor: ring }]}>
          <Text allowFontScaling={false} style={[styles.count, { fontSize: 0.36 * size }]}>
            +{extra}
          </Text>
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  frame: { borderWidth: 2, overflow: 'hidden' },
  dot: { position: 'absolute', right: -1, bottom: -1, borderWidth: 2 },
  row: { flexDirection: 'row', alignItems: 'center' },
  extra: { alignItems: 'center', justifyContent: 'center', borderWidth: 2, backgroundColor: C.ink3 },
  count: { fontFamily: F.black, color: C.white },
});

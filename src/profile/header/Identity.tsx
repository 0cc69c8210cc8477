/*
 * Shows the picture inside its XP ring with a level chip on the ring's lower edge, and the names
 * beside it. The row is pulled up over the cover by part of the ring's size, and the names are
 * pushed down again by nearly the same amount. Without a profile, the chip and names are skeletons
 * while loading and blank after a failure, but ring and picture are drawn in every case.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { VerifiedBadge } from '@/art/VerifiedBadge';
import { TIER_META } from '@/core/play/leagueTiers';
import type { Profile } from '@/core/records/profile';
import { fitOne } from '@/ui/fitText';
import { Skeleton } from '@/ui/Skeleton';
import { makeStyles } from '@/ui/theme';
import { F, levelFor, radius } from '@/ui/tokens';
import { AVATAR_OVERLAP } from '../profileGeometry';
import { rmFor, useRM } from '../profilePalette';
import { LevelRing } from './LevelRing';

/**
 * Friendship states left out of this table have no wording of their own; Names then falls back to
 * the league and level line.
 */
const BETWEEN_YOU: Partial<Record<Profile['friendship'], string>> = {
  friends: 'Friends with you',
  pending_in: 'Wants to be your friend',
  pending_out: 'Friend request sent',
};

interface IdentityProps {
  p: Profile | undefined;
  own: boolean;
  /**
   * Counts only while p is missing: it holds back the skeletons, which would otherwise suggest
   * that loading is still going on.
   */
  failed: boolean;
  ring: number;
  avatar: ReactNode;
}

/** Who it is: the picture in its ring of XP, and the names. */
export function Identity({ p, own, failed, ring, avatar }: IdentityProps) {
  const styles = useStyles();
  const { line } = useRM();
  // A missing profile is reckoned as 0 XP so that the ring has a value to draw. The level from
  // that reckoning is not shown, since chip and names wait for p.
  const { level, progress } = levelFor(p?.xp ?? 0);
  // Used twice, and the two must match. If it comes to 40, the row starts 40 above the cover's
  // lower edge and the names get 42 of padding, so they begin 2 below the cover and not on top of
  // it.
  const overlap = Math.round(ring * AVATAR_OVERLAP);
  return (
    <View style={[styles.row, { marginTop: -overlap }]}>
      <View>
        <View style={[styles.disc, { borderRadius: ring / 2 }]}>
          <LevelRing progress={progress} size={ring} stroke={4} track={line}>
            {avatar}
          </LevelRing>
        </View>
        <View style={styles.chipPlace}>
          {p ? (
            <Text maxFontSizeMultiplier={1.2} accessibilityLabel={`Level ${level}`} style={styles.chip}>
              LVL {level}
            </Text>
          ) : (
            !failed && <Skeleton h={11} w={34} r={6} />
          )}
        </View>
      </View>
      <View style={[styles.names, { paddingTop: overlap + 2 }]}>
        {p && <Names p={p} own={own} level={level} />}
        {!p && !failed && (
          <>
            <Skeleton h={22} w={150} />
            <Skeleton h={13} w={110} style={styles.secondLine} />
          </>
        )}
      </View>
    </View>
  );
}

function Names({ p, own, level }: { p: Profile; own: boolean; level: number }) {
  const styles = useStyles();
  // On the own profile there is no friendship to tell, so between stays undefined, the dot is
  // dropped and the last line reads league and level.
  const between = own ? undefined : BETWEEN_YOU[p.friendship];
  // Takes the heading when display_name is null, and the separate handle line is then skipped so
  // that the same text does not stand twice.
  const handle = `@${p.username}`;
  return (
    <>
      <View style={styles.nameRow}>
        <Text {...fitOne(0.7, 1.3)} role="heading" style={styles.name}>
          {p.display_name ?? handle}
        </Text>
        {p.verified && <VerifiedBadge size={18} />}
      </View>
      {p.display_name !== null && (
        <Text numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.handle}>
          {handle}
        </Text>
      )}
      <View style={styles.nameRow}>
        {between && <View style={[styles.dot, p.friendship === 'friends' && styles.dotLit]} />}
        <Text numberOfLines={2} maxFontSizeMultiplier={1.4} style={styles.handle}>
          {between ?? `${TIER_META[p.league.tier].label} League · Level ${level}`}
        </Text>
      </View>
    </>
  );
}

const useStyles = makeStyles((c, scheme) => {
  // The chip hangs 12 below the ring, and its border has the page colour, which makes it look cut
  // out of the ring. In the names column, minWidth 0 together with flexShrink on the texts lets a
  // long name give way and leaves the verified badge its room.
  const rm = rmFor(scheme);
  return {
    row: { flexDirection: 'row', alignItems: 'flex-start', gap: 14 },
    disc: { backgroundColor: rm.bg },
    chipPlace: { position: 'absolute', right: 0, bottom: -12, left: 0, alignItems: 'center' },
    chip: {
      paddingHorizontal: 9,
      paddingVertical: 3,
      borderWidth: 2,
      borderColor: rm.bg,
      borderRadius: radius.pill,
      overflow: 'hidden',
      fontFamily: F.black,
      fontSize: 11.5,
      letterSpacing: 0.3,
      color: c.ink,
      backgroundColor: c.yellow,
    },
    names: { flex: 1, minWidth: 0, gap: 1 },
    nameRow: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    name: { flexShrink: 1, fontFamily: F.display, fontSize: 23, lineHeight: 29, letterSpacing: -0.5, color: rm.text },
    handle: { flexShrink: 1, fontFamily: F.semi, fontSize: 14, lineHeight: 19, color: rm.sub },
    // Beside the first line.
    dot: { alignSelf: 'flex-start', width: 7, height: 7, marginTop: 7, borderRadius: 4, backgroundColor: rm.sub },
    dotLit: { backgroundColor: rm.accent },
    secondLine: { marginTop: 8 },
  };
});

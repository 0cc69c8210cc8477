/*
 * Deals the player's own role as a folded chit, then turns it over after a short wait and throws
 * sparkles. The order is a chain: DealIn brings it in, a timer sets open, CardFlip3D turns, and
 * its onReveal calls cheer. The role is in the accessibility label from the start, before the chit
 * has opened.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { CardFlip3D } from '@/motion/CardFlip3D';
import { DealIn } from '@/motion/DealIn';
import { juice } from '@/motion/juice';
import { ParticleBurst, type ParticleBurstHandle } from '@/motion/particles/ParticleBurst';
import { useLatest } from '@/motion/useLatest';
import { useActive } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { fitOne } from '@/ui/fitText';
import { F, radius } from '@/ui/tokens';
import { ROLE_META, ROLE_TAGLINE } from '../chitGames';
import { RolePicture } from './RolePicture';

const WIDTH = 210;
const HEIGHT = 156;
const LANDED_MS = 380;

/** The own chit: it lands folded, and opens by itself. */
export function RoleChit({ role }: { role: string }) {
  const calm = useCalm();
  // Kept in a ref, so the timer and the cheer read the value of the moment they run, and a change
  // of it doesn't start the timer again.
  const active = useLatest(useActive());
  const [open, setOpen] = useState(false);
  // Up to a height of 680 the scale stays 1, at 760 it is 1.2, and from 840 on it is 1.4.
  const { height } = useWindowDimensions();
  // A tall phone's spare height is the chit's.
  const scale = Math.min(1.4, Math.max(1, 1 + (height - 680) / 400));
  const burst = useRef<ParticleBurstHandle>(null);
  const { points = '' } = ROLE_META[role] ?? {};
  // Nothing here closes the chit again, and the role is no dependency. A new round needs a new key
  // from the parent, or the next role would lie open at once.
  useEffect(() => {
    const timer = setTimeout(() => {
      if (active.current) juice.flip();
      setOpen(true);
    }, calm ? 0 : LANDED_MS);
    return () => clearTimeout(timer);
  }, [calm, active]);
  const cheer = () => {
    if (active.current) juice.reveal();
    // The burst sits outside the scaled view. A transform leaves the layout width at 210, so x is
    // 105 at any scale, while the place grows in height: at 1.4 its middle is 109.2.
    burst.current?.burst({ kind: 'sparkles', count: 14, power: 0.9, x: WIDTH / 2, y: (HEIGHT * scale) / 2 });
  };
  // A scaled view takes no more room in the layout, so the place reserves the scaled height
  // itself.
  return (
    <DealIn dealKey={role} fromY={-320} sound={false} style={[styles.place, { height: HEIGHT * scale }]}>
      <View accessible style={{ transform: [{ scale }] }} aria-live="polite" accessibilityLabel={`Your chit: ${role}, ${points} points`}>
        <CardFlip3D
          axis="x"
          flipped={open}
          onReveal={cheer}
          style={styles.size}
          front={
            <View style={[styles.chit, styles.folded]}>
              <View style={styles.fold} />
            </View>
          }
          back={
            <View style={styles.chit}>
              <RolePicture role={role} size={62} />
              <Text {...fitOne(0.7)} selectable={false} style={styles.role}>
                {role}
              </Text>
              <Text {...fitOne(0.7)} selectable={false} style={styles.line}>
                {ROLE_TAGLINE[role] ?? `${points} pts`}
              </Text>
            </View>
          }
        />
      </View>
      <ParticleBurst ref={burst} />
    </DealIn>
  );
}

const styles = StyleSheet.create({
  place: { alignSelf: 'center', justifyContent: 'center' },
  size: { width: WIDTH, height: HEIGHT },
  chit: {
    width: WIDTH,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    paddingHorizontal: 10,
    borderRadius: radius.md,
    borderBottomWidth: 5,
    borderBottomColor: '#D9C79A',
    backgroundColor: '#FFF6E3',
  },
  folded: { backgroundColor: '#F1E2BF' },
  fold: { width: '100%', height: 3, backgroundColor: '#D9C79A' },
  role: { fontFamily: F.display, fontSize: 30, lineHeight: 36, color: '#0E1A1F' },
  line: { fontFamily: F.heavy, fontSize: 13.5, color: '#5B4A24' },
});

/*
 * Shows a person as a round photo in a ring with the name and role below, and opens their page
 * when pressed. When `lit`, the ring turns orange and thicker and the role heavier, by laying a
 * second style over the first.
 */
import { Text, View } from 'react-native';
import { dense } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { ORANGE } from '../../board/boardColors';
import { buzzWarm } from '../../buzzWarm';
import { openSlug } from '../openFromPage';
import type { BuzzCredit } from './credits';
import { CreditPicture } from './CreditPicture';
import { creditLabel } from './creditsModel';

/**
 * The sizes nest: a 72 photo in a 78 ring leaves 3 points on each side, enough for the lit border
 * of 2.5, and the 84 column gives the name a little more room than the ring. A larger photo or
 * border needs a larger ring.
 */
const WIDTH = 84;
const RING = 78;
const PHOTO = 72;

/** Somebody with a part in the page; who leads the work is lit. */
export function PersonBubble({ credit, lit }: { credit: BuzzCredit; lit: boolean }) {
  const styles = useStyles();
  const label = creditLabel(credit);
  return (
    <PressScale aria-label={`${credit.name}, ${label}`} feedback="none" onPress={() => openSlug(credit.slug)} style={styles.person}>
      <View style={[styles.ring, lit && styles.ringLit]}>
        <CreditPicture credit={credit} width={PHOTO} height={PHOTO} r={PHOTO / 2} />
      </View>
      <Text {...dense} numberOfLines={2} style={styles.name}>
        {credit.name}
      </Text>
      <Text {...dense} numberOfLines={1} style={[styles.role, lit && styles.roleLit]}>
        {label}
      </Text>
    </PressScale>
  );
}

/**
 * React Native counts a border within the width, so a lit ring keeps its outer size of 78 and the
 * names in a rail stay level.
 */
const useStyles = makeStyles((c, scheme) => {
  const { line, hotInk } = buzzWarm(scheme, c);
  return {
    person: { width: WIDTH, alignItems: 'center' },
    ring: { width: RING, height: RING, alignItems: 'center', justifyContent: 'center', marginBottom: 6, borderWidth: 1, borderRadius: RING / 2, borderColor: line },
    ringLit: { borderWidth: 2.5, borderColor: ORANGE },
    name: { textAlign: 'center', fontFamily: F.heavy, fontSize: 13, lineHeight: 17, color: c.text },
    role: { textAlign: 'center', fontFamily: F.semi, fontSize: 12, lineHeight: 16, color: c.textMuted },
    roleLit: { fontFamily: F.heavy, color: hotInk },
  };
});

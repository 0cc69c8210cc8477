/*
 * Shows a credit as a picture with a name and a label, and opens that credit's page when pressed.
 * It has two shapes: an upright card for rails, and with `wide` a bordered row with a smaller
 * picture beside the text.
 */
import { Text, View } from 'react-native';
import { typeLabel } from '@/core/posts/buzzBadge';
import { dense } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { buzzWarm } from '../../buzzWarm';
import { openSlug } from '../openFromPage';
import type { BuzzCredit } from './credits';
import { CreditPicture } from './CreditPicture';
import { creditLabel } from './creditsModel';

/**
 * Shared by the card and its picture, which must stay equally wide.
 */
const WIDTH = 112;

/**
 * An actor with a part named "Raj" is labelled "as Raj". One without a named part falls through to
 * the general label, and a brand shows its type instead of its role.
 */
function labelOf(credit: BuzzCredit): string {
  if (credit.role === 'Actor' && credit.credit) return `as ${credit.credit}`;
  return credit.role === 'Brand' ? typeLabel(credit.type) : creditLabel(credit);
}

/** Another page that this one has to do with. */
export function EntityCard({ credit, wide = false }: { credit: BuzzCredit; wide?: boolean }) {
  const styles = useStyles();
  // Worked out once, since the spoken label and the visible line must agree.
  const label = labelOf(credit);
  return (
    <PressScale aria-label={`${credit.name}, ${label}`} feedback="none" onPress={() => openSlug(credit.slug)} style={wide ? styles.wide : styles.card}>
      <CreditPicture credit={credit} width={wide ? 52 : WIDTH} height={wide ? 74 : 160} r={wide ? 10 : radius.sm} />
      <View style={wide && styles.beside}>
        <Text {...dense} numberOfLines={2} style={styles.name}>
          {credit.name}
        </Text>
        <Text {...dense} numberOfLines={1} style={styles.label}>
          {label}
        </Text>
      </View>
    </PressScale>
  );
}

/**
 * In the wide shape `minWidth: 0` lets the text column shrink, so a long name wraps beside the
 * picture.
 */
const useStyles = makeStyles((c, scheme) => ({
  card: { width: WIDTH, gap: 6 },
  wide: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 10, borderWidth: 1, borderRadius: radius.md, borderColor: buzzWarm(scheme, c).line },
  beside: { flex: 1, minWidth: 0 },
  name: { fontFamily: F.heavy, fontSize: 14, lineHeight: 18, color: c.text },
  label: { fontFamily: F.semi, fontSize: 12.5, lineHeight: 17, color: c.textMuted },
}));

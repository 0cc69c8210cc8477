/*
 * Draws a card that invites the user to request a missing college. The whole card is the button;
 * the pill inside is a plain View that only looks like one, so there is a single press target and
 * a single spoken label. Where the press leads is up to the caller's onPress.
 */
import { Text, View } from 'react-native';
import { IconPlus } from '@/art/glyphs';
import { dense } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { useBoardInk } from '../board/useBoardInk';
import { useBuzzWarm } from '../buzzWarm';

/** Below the colleges, for whoever hasn't found theirs. */
export function RequestCard({ onPress }: { onPress: () => void }) {
  const styles = useStyles();
  const { white } = useColors();
  // These colours come from hooks of their own rather than from the theme that makeStyles
  // receives, so they are set inline below. The stylesheet gives only the border's width.
  const warm = useBuzzWarm();
  const { fill } = useBoardInk();
  return (
    <PressScale
      role="button"
      aria-label="Can't find your college? Request it"
      onPress={onPress}
      style={[styles.card, { backgroundColor: warm.peachBg, borderColor: warm.hotLine }]}
    >
      <Text style={styles.title}>Can&apos;t find your college?</Text>
      <Text style={styles.body}>Request it. Our team adds it after a quick check.</Text>
      <View style={[styles.pill, { backgroundColor: fill }]}>
        <IconPlus size={15} color={white} />
        <Text {...dense} style={styles.pillText}>
          Request it
        </Text>
      </View>
    </PressScale>
  );
}

/**
 * Aligning to the start keeps the pill as wide as its content; by default it would stretch across
 * the card.
 */
const useStyles = makeStyles((c) => ({
  card: { alignItems: 'flex-start', gap: 4, marginTop: 6, padding: 16, borderRadius: radius.lg, borderWidth: 1 },
  title: { ...typo.headline, color: c.text },
  body: { fontFamily: F.medium, fontSize: 15, lineHeight: 21, color: c.textBody },
  pill: { minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: 5, marginTop: 8, paddingHorizontal: 16, borderRadius: radius.pill },
  pillText: { fontFamily: F.heavy, fontSize: 15, color: c.white },
}));

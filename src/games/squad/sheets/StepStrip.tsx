/*
 * Lays the squad steps out in one row, each as a numbered disc beside its caption. On screen a
 * step's `short` wins over its title, while the whole row is spoken from a single sentence with
 * the full titles.
 */
import { StyleSheet, Text, View } from 'react-native';
import { spokenAsOne } from '@/motion/spokenAsOne';
import { fitLines } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { SQUAD_STEPS } from './squadSteps';

/**
 * Built once on load, since the steps are constant: "How it works. 1: Make a squad. 2: Invite
 * friends. 3: …".
 */
const SPOKEN = `How it works. ${SQUAD_STEPS.map(({ n, title }) => `${n}: ${title}`).join('. ')}`;

/** How squads work, at a glance. `light` stands on a coloured ground. */
export const StepStrip = ({ light = false }: { light?: boolean }) => (
  <View {...spokenAsOne(SPOKEN)} style={styles.row}>
    {SQUAD_STEPS.map((step) => (
      <View key={step.n} style={styles.step}>
        <Text allowFontScaling={false} style={[styles.disc, light && styles.light]}>
          {step.n}
        </Text>
        <Text {...fitLines(2, 0.85)} style={styles.title}>
          {'short' in step ? step.short : step.title}
        </Text>
      </View>
    ))}
  </View>
);

/**
 * Radius 11 is half of 22, which makes the disc round; the equal line height centres the digit, so
 * change them together.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  step: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 6 },
  disc: {
    width: 22,
    height: 22,
    overflow: 'hidden',
    borderRadius: 11,
    fontFamily: F.black,
    fontSize: 12,
    lineHeight: 22,
    textAlign: 'center',
    color: '#FFFFFF',
    backgroundColor: 'rgba(0,0,0,0.25)',
  },
  light: { backgroundColor: 'rgba(255,255,255,0.22)' },
  title: { flex: 1, minWidth: 0, fontFamily: F.heavy, fontSize: 12, lineHeight: 15, color: 'rgba(255,255,255,0.92)' },
});

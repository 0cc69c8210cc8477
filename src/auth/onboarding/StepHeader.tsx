/*
 * Sets a step's three lines of words above its content. The title is both a heading and a polite
 * live region, so a screen reader can find it and Android can announce it when it changes.
 */
import { Text, View } from 'react-native';
import { dense } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F, typo } from '@/ui/tokens';

/**
 * The step list in OnboardingSteps extends this, so a required field added here must be filled in
 * for each step there.
 */
export interface StepWords {
  kicker: string;
  title: string;
  subtitle: string;
}

/** What a step asks, and why it is worth an answer. */
export function StepHeader({ kicker, title, subtitle }: StepWords) {
  const styles = useStyles();
  return (
    <View style={styles.header}>
      <Text {...dense} style={styles.kicker}>
        {kicker}
      </Text>
      <Text {...dense} role="heading" accessibilityLiveRegion="polite" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.subtitle}>{subtitle}</Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  header: { gap: 4 },
  kicker: { ...typo.overline, color: c.accent },
  title: { fontFamily: F.display, fontSize: 26, lineHeight: 31, letterSpacing: -0.8, color: c.text },
  subtitle: { fontFamily: F.medium, fontSize: 15, lineHeight: 21, color: c.textMuted },
}));

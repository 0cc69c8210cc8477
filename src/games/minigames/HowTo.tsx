/*
 * Draws a card with a title, numbered steps and a button that leads into the game. It keeps no
 * state: the words come from props, the colours from the theme, and the button hands its press to
 * `onStart`.
 */
import { Text, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { UIGlyph } from '@/art/UIGlyph';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';

interface HowToProps {
  title: string;
  /** `e` names a glyph or is an emoji. */
  steps: readonly { e: string; text: string }[];
  onStart: () => void;
  cta?: string;
}

/** How a game is played, and the way in. */
export function HowTo({ title, steps, onStart, cta = "Let's go" }: HowToProps) {
  const styles = useStyles();
  // The glyph takes its colour as a prop and not from a style, so the theme's text colour is read
  // here as well.
  const { text } = useColors();
  // With calm on, `entering` is undefined and the card is simply there; otherwise it fades in over
  // 240 ms. Steps are keyed by their text, so two steps must not be worded alike. Their numbers
  // come from their position, so reordering the list renumbers them.
  return (
    <Animated.View entering={useCalm() ? undefined : FadeInDown.duration(240)} accessibilityRole="summary" style={styles.card}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {steps.map((step, i) => (
        <View key={step.text} style={styles.step}>
          <View style={styles.badge}>
            <UIGlyph e={step.e} size={26} color={text} />
          </View>
          <Text style={styles.text}>
            <Text style={styles.number}>{i + 1}. </Text>
            {step.text}
          </Text>
        </View>
      ))}
      <Button3D label={cta} size="lg" onPress={onStart} style={styles.start} />
    </Animated.View>
  );
}

/**
 * Built from the theme's colours, so text, border and fills follow the theme.
 */
const useStyles = makeStyles((c) => ({
  card: { gap: 14, padding: 20, borderRadius: radius.xl, borderWidth: 1, borderColor: c.border, backgroundColor: c.surface },
  title: { fontFamily: F.display, fontSize: 24, color: c.text },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: { width: 52, height: 52, alignItems: 'center', justifyContent: 'center', borderRadius: 16, backgroundColor: c.surface2 },
  text: { flex: 1, fontFamily: F.semi, fontSize: 15, lineHeight: 21, color: c.textBody },
  number: { fontFamily: F.black, color: c.text },
  start: { marginTop: 8 },
}));

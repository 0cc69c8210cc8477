/*
 * Fills an empty or failed screen with a centred column: a picture, a title and, where given, a
 * text and up to two buttons. Both buttons are the same pill and differ in the styles that Empty
 * hands them. The tone swaps colours throughout for a dark background, whatever the theme's scheme
 * is.
 */
import type { ComponentProps } from 'react';
import { Text, View } from 'react-native';
import { Emoji } from '@/art/Emoji';
import { Mascot } from '@/art/mascot/Mascot';
import { PressScale } from './touch/PressScale';
import { fitOne } from './fitText';
import { makeStyles } from './theme';
import { F, radius } from './tokens';

interface EmptyAction {
  label: string;
  onPress: () => void;
}

export interface EmptyProps {
  /**
   * Ignored when rasa is given, since the mascot comes first. With neither, the column starts at
   * the title.
   */
  emoji?: string;
  rasa?: ComponentProps<typeof Mascot>['rasa'];
  title: string;
  /**
   * An empty string is treated like none, so it leaves no blank line or extra gap.
   */
  body?: string;
  action?: EmptyAction;
  /**
   * Does not depend on action: given alone, it is still drawn as the outlined pill.
   */
  secondary?: EmptyAction;
  /** Of the words: "dark" for use on dark backgrounds. */
  tone?: 'light' | 'dark';
}

/** What a list or screen shows when it has nothing, or when it failed. */
export function Empty({ emoji, rasa, title, body, action, secondary, tone = 'light' }: EmptyProps) {
  const styles = useStyles();
  // The dark styles are added after the plain ones, so they replace colours and leave sizes as
  // they are.
  const onDark = tone === 'dark';
  return (
    <View style={styles.column}>
      {rasa ? <Mascot rasa={rasa} size={120} style={styles.mascot} /> : emoji ? <Emoji e={emoji} size={72} animate /> : null}
      <Text style={[styles.title, onDark && styles.titleOnDark]}>{title}</Text>
      {body ? <Text style={[styles.body, onDark && styles.bodyOnDark]}>{body}</Text> : null}
      {action && (
        <PillButton {...action} face={[styles.pill, styles.action, onDark && styles.actionOnDark]} ink={onDark ? styles.inkOnWhite : styles.inkOnText} />
      )}
      {secondary && (
        <PillButton
          {...secondary}
          face={[styles.pill, styles.secondary, onDark && styles.secondaryOnDark]}
          ink={onDark ? styles.titleOnDark : styles.inkPlain}
        />
      )}
    </View>
  );
}

interface PillButtonProps extends EmptyAction {
  /**
   * The whole look of the pill, shape included; PillButton adds none itself.
   */
  face: ComponentProps<typeof View>['style'];
  /**
   * Placed after the label's font, so it needs to bring just the colour.
   */
  ink: ComponentProps<typeof Text>['style'];
}

/**
 * The label shrinks to stay on one line, with 0.8 passed as the limit to fitOne. The pill is at
 * least 44 high and takes touches 8 beyond its edges.
 */
function PillButton({ label, onPress, face, ink }: PillButtonProps) {
  const styles = useStyles();
  return (
    <PressScale scaleTo={0.96} hitSlop={8} onPress={onPress} style={face}>
      <Text {...fitOne(0.8)} style={[styles.label, ink]}>
        {label}
      </Text>
    </PressScale>
  );
}

/**
 * Fill and ink go in pairs: the main pill uses the text colour under inverse letters, or white
 * under c.ink on dark. The secondary one has no fill, so its letters must suit the background
 * itself; it borrows the title's white there.
 */
const useStyles = makeStyles((c) => ({
  column: { alignItems: 'center', justifyContent: 'center', padding: 32, gap: 8 },
  mascot: { marginBottom: 14 },
  title: { fontFamily: F.display, fontSize: 20, lineHeight: 26, textAlign: 'center', color: c.text },
  titleOnDark: { color: c.white },
  body: { fontFamily: F.medium, fontSize: 15, lineHeight: 21, textAlign: 'center', maxWidth: 320, color: c.textMuted },
  bodyOnDark: { color: 'rgba(255,255,255,0.7)' },
  pill: { minHeight: 44, paddingHorizontal: 20, alignItems: 'center', justifyContent: 'center', borderRadius: radius.pill },
  action: { marginTop: 10, backgroundColor: c.text },
  actionOnDark: { backgroundColor: c.white },
  secondary: { marginTop: 4, borderWidth: 2, borderColor: c.border },
  secondaryOnDark: { borderColor: 'rgba(255,255,255,0.35)' },
  label: { fontFamily: F.black, fontSize: 15 },
  inkOnText: { color: c.textInverse },
  inkOnWhite: { color: c.ink },
  inkPlain: { color: c.text },
}));

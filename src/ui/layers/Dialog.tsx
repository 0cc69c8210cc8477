/*
 * Draws cards that ask something: one takes a yes or no, the other a pick among several buttons.
 * Both put their buttons as children into the same frame, which shows the title and message and
 * fades with `progress`. Nothing here keeps state or closes the card; a press is only reported, as
 * a boolean or as the button's id, and the caller decides what follows. The card sets its width
 * but not its place, so centring is up to whatever holds it.
 */
import type { ReactNode } from 'react';
import { ScrollView, Text, View, useWindowDimensions } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { PressScale } from '../touch/PressScale';
import { useCalm } from '../calm';
import type { ChoiceButton, ChoiceData, ConfirmData } from './sheetQueue';
import { type Palette, makeStyles, makeThemed } from '../theme';
import { F } from '../tokens';

interface DialogProps {
  title: string;
  /**
   * Left out or empty, the scroll area goes too, with its margin.
   */
  message?: string;
  /** 0 closed to 1 open. */
  progress: SharedValue<number>;
  /**
   * The buttons. They sit outside the scroll area, so a long message can't push them out of reach.
   */
  children: ReactNode;
}

/** A card in the middle of the screen; long words scroll, the buttons stay. */
function Dialog({ title, message, progress, children }: DialogProps) {
  const styles = useStyles();
  const calm = useCalm();
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  // `progress` is read inside the animated style, so the card follows it without a render.
  // Halfway, at 0.5, the opacity is 0.5 and the scale 0.985. When `calm` is set the scale stays 1
  // and only the fade remains.
  const arriving = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ scale: calm ? 1 : 0.97 + 0.03 * progress.get() }],
  }));
  // A window of 800 with insets of 50 and 34 leaves the card at most 660. `words` is the part that
  // shrinks to fit, and with `flexGrow: 0` a short message doesn't stretch the card.
  return (
    <Animated.View
      accessibilityViewIsModal
      style={[styles.card, { maxHeight: height - insets.top - insets.bottom - 56 }, arriving]}
    >
      <Text accessibilityRole="header" accessibilityLiveRegion="polite" style={styles.title}>
        {title}
      </Text>
      {message ? (
        <ScrollView style={styles.words}>
          <Text style={styles.message}>{message}</Text>
        </ScrollView>
      ) : null}
      {children}
    </Animated.View>
  );
}

interface ConfirmDialogProps {
  data: ConfirmData;
  progress: SharedValue<number>;
  /**
   * True comes from the confirm button, false from the cancel button.
   */
  onAnswer: (confirmed: boolean) => void;
}

/**
 * The two buttons share the row equally through `flex: 1`; without a cancel button the other one
 * fills it. `destructive` changes the colour and the haptic, not the wording.
 */
export function ConfirmDialog({ data, progress, onAnswer }: ConfirmDialogProps) {
  const styles = useStyles();
  // Defaults replace only undefined. A `cancelLabel` of null therefore survives and removes the
  // button, while leaving it out gives "Cancel".
  const { title, message, confirmLabel = 'OK', cancelLabel = 'Cancel', destructive = false } = data;
  return (
    <Dialog title={title} message={message} progress={progress}>
      <View style={styles.confirmRow}>
        {cancelLabel !== null && (
          <PressScale onPress={() => onAnswer(false)} style={[styles.confirm, styles.quiet]}>
            <Text style={[styles.label, styles.quietLabel]}>{cancelLabel}</Text>
          </PressScale>
        )}
        <PressScale
          feedback={destructive ? 'thud' : 'tap'}
          onPress={() => onAnswer(true)}
          style={[styles.confirm, destructive ? styles.dangerous : styles.main]}
        >
          <Text style={[styles.label, styles.mainLabel]}>{confirmLabel}</Text>
        </PressScale>
      </View>
    </Dialog>
  );
}

interface ChoiceDialogProps {
  data: ChoiceData;
  progress: SharedValue<number>;
  /**
   * Gets the `id` of the pressed button, never its label.
   */
  onChoose: (id: string) => void;
}

/**
 * Stacks the buttons in the order given. The `id` is both React key and answer, so it has to be
 * unique within one dialog; an empty list gives a card with no button at all.
 */
export function ChoiceDialog({ data: { title, message, buttons }, progress, onChoose }: ChoiceDialogProps) {
  const styles = useStyles();
  const tones = useTones();
  return (
    <Dialog title={title} message={message} progress={progress}>
      <View style={styles.choices}>
        {buttons.map(({ id, label, tone, a11y, icon }) => {
          // `face` fills the button, `ink` colours icon and label alike, so the pair has to stay
          // readable together.
          const { face, ink } = tones[tone];
          return (
            <PressScale
              key={id}
              accessibilityLabel={a11y ?? label}
              feedback={tone === 'danger' ? 'thud' : 'tap'}
              onPress={() => onChoose(id)}
              style={[styles.choice, { backgroundColor: face }]}
            >
              {icon && <Icon name={icon} size={20} color={ink} />}
              <Text style={[styles.label, { color: ink }]}>{label}</Text>
            </PressScale>
          );
        })}
      </View>
    </Dialog>
  );
}

/**
 * Keyed by the tone type itself: a tone added to `ChoiceButton` fails the type check until it has
 * colours here.
 */
type Tones = Record<ChoiceButton['tone'], { face: string; ink: string }>;
const useTones = makeThemed(
  (c: Palette): Tones => ({
    primary: { face: c.green, ink: c.white },
    ghost: { face: c.surface2, ink: c.text },
    danger: { face: c.dangerSoft, ink: c.onDangerSoft },
  }),
);

/**
 * Shared by the frame and both dialogs. `label` has no colour on purpose: a confirm button adds
 * `quietLabel` or `mainLabel`, a choice adds its ink inline.
 */
const useStyles = makeStyles((c) => ({
  card: { width: '100%', maxWidth: 380, padding: 22, borderRadius: 26, backgroundColor: c.elevated },
  title: { fontFamily: F.display, fontSize: 22, color: c.text },
  words: { flexGrow: 0, flexShrink: 1, marginTop: 8 },
  message: { fontFamily: F.bold, fontSize: 15, lineHeight: 21, color: c.textBody },
  confirmRow: { flexDirection: 'row', gap: 10, marginTop: 20 },
  confirm: {
    flex: 1,
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 16,
  },
  quiet: { backgroundColor: c.surface2 },
  main: { backgroundColor: c.green },
  dangerous: { backgroundColor: c.red },
  choices: { gap: 10, marginTop: 20 },
  choice: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 16,
  },
  label: { flexShrink: 1, fontFamily: F.black, fontSize: 15, textAlign: 'center' },
  quietLabel: { color: c.textMuted },
  mainLabel: { color: c.white },
}));

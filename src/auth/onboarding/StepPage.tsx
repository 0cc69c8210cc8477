/*
 * Lays out a step as a scrolling column with a footer that holds the note and the buttons. The
 * scrolling and the keyboard are left to `KeyboardScreen`, which gets `room` as its bottom offset.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BarFade } from '@/ui/BarFade';
import { KeyboardScreen } from '@/ui/keyboard';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import type { OnboardingNote } from './useOnboarding';

/**
 * The widest the column grows before it stays centred. StepBar uses it to line up with the body,
 * and ProfileStep to size its avatars.
 */
export const STEP_WIDTH = 480;

interface StepPageProps {
  children: ReactNode;
  /** Its buttons stay above the keyboard. */
  footer: ReactNode;
  /**
   * Shown right above the buttons. Null or left out draws nothing, and the `error` tone swaps the
   * blue colours for the danger ones.
   */
  note?: OnboardingNote | null;
  /** What stays free below a focused field. */
  room?: number;
}

/** The body of a step. */
export function StepPage({ children, footer, note, room }: StepPageProps) {
  const styles = useStyles();
  // The footer pads by this inset but by no less than 12: an inset of 34 gives 34, and 0 gives 12.
  const { bottom } = useSafeAreaInsets();
  // A double tap on the last step's button must not skip this one.
  const pointerEvents = useArrivalTouch();
  // `pointerEvents` is set on the footer alone, so the body does not share its pause on arrival.
  return (
    <KeyboardScreen
      style={styles.page}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
      bottomOffset={room}
      footer={
        <View style={[styles.footer, { paddingBottom: Math.max(bottom, 12), pointerEvents }]}>
          <BarFade side="above" />
          {note && (
            <Text role="alert" aria-live="polite" style={[styles.note, note.tone === 'error' && styles.error]}>
              {note.text}
            </Text>
          )}
          {footer}
        </View>
      }
    >
      {children}
    </KeyboardScreen>
  );
}

/**
 * The side padding of `content` is counted in ProfileStep's cell width as 40, so the two change
 * together.
 */
const useStyles = makeStyles((c) => ({
  page: { flex: 1 },
  content: {
    width: '100%',
    maxWidth: STEP_WIDTH,
    alignSelf: 'center',
    gap: 18,
    paddingHorizontal: 20,
    paddingTop: 4,
    paddingBottom: 20,
  },
  footer: {
    width: '100%',
    maxWidth: STEP_WIDTH,
    alignSelf: 'center',
    gap: 8,
    paddingHorizontal: 20,
    paddingTop: 8,
    backgroundColor: c.bg,
  },
  note: {
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: radius.sm,
    overflow: 'hidden',
    fontFamily: F.bold,
    fontSize: 14,
    lineHeight: 19,
    color: c.onBlueSoft,
    backgroundColor: c.blueSoft,
  },
  error: { color: c.onDangerSoft, backgroundColor: c.dangerSoft },
}));

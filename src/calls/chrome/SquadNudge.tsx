/*
 * Offers a squad to people who have been in a call for ten minutes. The hook decides when: it
 * waits out the time, asks the squad store once and then reports true until it is answered. The
 * card only draws the offer and passes the two answers on. Whoever shows the card has to call the
 * hook's second value for an answer, or the card stays.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { dense, fitOne } from '@/ui/fitText';
import { F, minTouch } from '@/ui/tokens';
import { CALL } from './callColors';
import { CallPress } from './CallPress';

interface SquadNudgeProps {
  onSquad: () => void;
  onDismiss: () => void;
}

/** Whoever talks for long may like to play. */
export function SquadNudge({ onSquad, onDismiss }: SquadNudgeProps) {
  // Keeps the card above the bottom inset by a fixed distance: an inset of 34 puts it at 166.
  const { bottom } = useSafeAreaInsets();
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} style={[styles.card, { bottom: bottom + 132 }]}>
      <Text {...dense} aria-live="polite" style={styles.words}>
        10 minutes of banter! Continue in a Squad with games?
      </Text>
      <View style={styles.row}>
        <View style={styles.half}>
          <CallPress label="Keep talking" onPress={onDismiss} style={styles.button}>
            <Text {...fitOne(0.7)} style={styles.label}>
              Keep talking
            </Text>
          </CallPress>
        </View>
        <View style={styles.half}>
          <CallPress label="Open Squad" feelOn="medium" onPress={onSquad} style={[styles.button, styles.open]}>
            <Text {...fitOne(0.7)} style={[styles.label, styles.dark]}>
              Open Squad
            </Text>
          </CallPress>
        </View>
      </View>
    </Animated.View>
  );
}

/**
 * The card's text names the ten minutes in words, so the two have to be changed together.
 */
const LONG_MS = 10 * 60_000;

/**
 * Imported when the time is up, so this module doesn't load the squad store along with the call
 * screen.
 */
const inSquad = async () => (await import('@/games/squad/squadStore')).useSquad.getState().code !== null;

/** True once a call has been going on for long, unless a squad is there already; the second value ends that for good. */
export function useSquadNudge(startedAt: number | null): [boolean, () => void] {
  // Goes only forwards: 'early' to 'due' when the time is up, and from either to 'answered', which
  // nothing leaves again.
  const [state, setState] = useState<'early' | 'due' | 'answered'>('early');
  useEffect(() => {
    if (startedAt === null) return;
    const offer = async () => {
      // If the store can't be loaded, the answer counts as being in a squad, so a failure shows no
      // card. Either way there is no second try for this startedAt.
      if (await inSquad().catch(() => true)) return;
      // Reads the latest state, as an answer may have come while the store was loading; that
      // answer must not be undone.
      setState((now) => (now === 'early' ? 'due' : now));
    };
    // Counts from the start of the call and not from mounting: a call that began 3 minutes ago
    // waits 7 more, and one older than 10 minutes gets 0 instead of a negative delay.
    const timer = setTimeout(() => void offer(), Math.max(0, startedAt + LONG_MS - Date.now()));
    return () => clearTimeout(timer);
  }, [startedAt]);
  return [state === 'due', () => setState('answered')];
}

const styles = StyleSheet.create({
  card: { position: 'absolute', right: 14, left: 14, maxWidth: 420, marginHorizontal: 'auto', gap: 12, padding: 16, borderRadius: 24, backgroundColor: CALL.card },
  words: { fontFamily: F.bold, fontSize: 15, lineHeight: 20, textAlign: 'center', color: CALL.white },
  row: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
  button: { minHeight: minTouch, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 10, borderRadius: 999, backgroundColor: CALL.glass },
  open: { backgroundColor: CALL.green },
  label: { fontFamily: F.heavy, fontSize: 15, color: CALL.white },
  dark: { color: CALL.ink },
});

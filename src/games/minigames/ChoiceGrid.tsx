/*
 * Shows a question's choices as tiles, marks the pick at once and reports it to `onPick` after a
 * short wait. A tap stores its result in `pending` and starts a timer; when that fires, `deliver`
 * empties `pending` and reports. Pausing stops the timer but keeps the result, resuming starts a
 * shorter one, and a new `choices` array or unmounting drops both. A parent must therefore pass
 * the same array for as long as the question stays the same.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { OptionFx } from '@/motion/feedback/OptionFx';
import { optionState } from '@/motion/feedback/optionState';
import { Image } from '@/platform/image';
import { fitOne } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C, F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { useKeyedState } from '@/ui/useKeyedState';

interface ChoiceGridProps {
  /** A new list is a new question. */
  choices: readonly string[];
  /**
   * Compared with the choices by strict equality, so it has to be spelled exactly like one of
   * them.
   */
  answer: string;
  onPick: (right: boolean) => void;
  /** At once: time may run out before `onPick`. */
  onTap?: (right: boolean) => void;
  /** For answers that are drawn: their pictures and what they are called. */
  pictures?: Readonly<Record<string, { name: string; source: number }>>;
  /**
   * Blocks taps, and holds back an answer that is already waiting.
   */
  paused?: boolean;
}

const RIGHT_MS = 380;
const WRONG_MS = 650;
/**
 * Used after a pause, in place of whatever was left of the first wait.
 */
const RESUMED_MS = 180;

function feedbackFor(picked: string | null, answer: string, name?: string): string {
  if (picked === null) return 'Tap your answer';
  return picked === answer ? 'Nailed it! Keep the streak going 🔥' : `Plot twist! The answer is ${name ? `the ${name}` : answer}`;
}

/** Four answers, one pick: it shows at once whether it was right, and tells so a beat later. */
export function ChoiceGrid({ choices, answer, onPick, onTap, pictures, paused = false }: ChoiceGridProps) {
  const [picked, setPicked] = useKeyedState<string | null>(choices, null);
  // null means nothing is waiting. false is a wrong answer that waits, so checks must compare with
  // null and not test for truth.
  const pending = useRef<boolean | null>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  // An effect event sees the latest props, so a parent that rendered again during the wait gets
  // the call on its current `onPick`.
  const deliver = useEffectEvent(() => {
    const right = pending.current;
    pending.current = null;
    if (right !== null) onPick(right);
  });
  // Effect events may be called only from effects and other effect events, so an effect fills this
  // ref and the press handler reaches `deliver` through it.
  const deliverLater = useRef<(ms: number) => void>(() => {});
  useEffect(() => {
    deliverLater.current = (ms) => {
      timer.current = setTimeout(() => deliver(), ms);
    };
  }, []);

  const pick = (choice: string) => {
    // `pending` changes at once and `picked` only with the next render, so a quick second tap is
    // turned away by `pending`.
    if (paused || picked !== null || pending.current !== null) return;
    const right = choice === answer;
    pending.current = right;
    onTap?.(right);
    setPicked(choice);
    if (right) haptic.success();
    else haptic.warn();
    sfx.play(right ? 'correct' : 'wrong');
    deliverLater.current(right ? RIGHT_MS : WRONG_MS);
  };

  // A right answer paused 300 ms into its 380 is reported 180 ms after resuming. On mount nothing
  // is pending, so no timer starts.
  useEffect(() => {
    if (paused) clearTimeout(timer.current);
    else if (pending.current !== null) deliverLater.current(RESUMED_MS);
  }, [paused]);
  // Only the cleanup matters here. It runs when `choices` changes or the grid unmounts, and keeps
  // an answer to the old question from being reported against the new one.
  useEffect(
    () => () => {
      clearTimeout(timer.current);
      pending.current = null;
    },
    [choices],
  );

  // Each tile's key contains the whole list, so different choices mount new tiles, even for an
  // answer that appears in both lists. Two equal choices would share a key, so they must differ.
  return (
    <View style={styles.column}>
      <View style={styles.grid}>
        {choices.map((choice, i) => {
          const state = optionState(choice, picked, answer);
          const green = state === 'correct' || state === 'reveal';
          return (
            <OptionFx key={`${choices.join('|')}|${choice}`} state={state} radius={70} enterIndex={i} style={styles.option}>
              <PressScale
                accessibilityLabel={`Answer ${pictures?.[choice]?.name ?? choice}`}
                scaleTo={0.94}
                disabled={paused || picked !== null}
                onPress={() => pick(choice)}
                style={[styles.tile, green && styles.right, state === 'wrong' && styles.wrong]}
              >
                {pictures?.[choice] ? (
                  <Image source={pictures[choice].source} contentFit="contain" transition={0} style={styles.picture} />
                ) : (
                  <Text {...fitOne(0.5)} style={[styles.text, (green || state === 'wrong') && styles.lit]}>
                    {choice}
                  </Text>
                )}
              </PressScale>
            </OptionFx>
          );
        })}
      </View>
      <Text {...fitOne(0.7)} accessibilityLiveRegion="polite" style={styles.line}>
        {feedbackFor(picked, answer, pictures?.[answer]?.name)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch', gap: 10 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  option: { flexGrow: 1, flexBasis: '40%' },
  tile: {
    minHeight: 84,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: radius.lg,
    borderWidth: 2,
    borderBottomWidth: 5,
    borderColor: '#D9B98A',
    backgroundColor: '#FFF1DF',
  },
  right: { borderWidth: 0, borderBottomWidth: 0, backgroundColor: C.greenDark },
  wrong: { borderWidth: 0, borderBottomWidth: 0, backgroundColor: C.redDark },
  text: { fontFamily: F.display, fontSize: 28, color: C.ink },
  picture: { width: 56, height: 56 },
  lit: { color: C.white },
  line: { fontFamily: F.heavy, fontSize: 15, textAlign: 'center', color: 'rgba(255,255,255,0.85)' },
});

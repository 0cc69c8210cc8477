/*
 * Puts the hosting flow together: a header with progress, the body of the current step, and a
 * footer with the button that moves on. usePlanForm owns the form, the step number and the
 * submission, and its whole result is spread into the header and the step bodies, so they work on
 * the same state. Once done holds a text, the closing screen replaces the form.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useEffect, useRef } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { useSession } from '@/core/session/SessionProvider';
import { FocusScreen } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { FirstWrong } from '@/ui/firstWrong';
import { dense, fitOne } from '@/ui/fitText';
import { goBack } from '@/ui/goBack';
import { KeyboardScreen } from '@/ui/keyboard';
import { PressScale } from '@/ui/touch/PressScale';
import { F } from '@/ui/tokens';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { useM } from '../kit/planPalette';
import { BasicsStep } from './BasicsStep';
import { DetailsStep } from './DetailsStep';
import { HostDone } from './HostDone';
import { STEP_HINTS, STEPS, submittedText } from './planForm';
import { ReviewStep } from './ReviewStep';
import { type HostedPlan, usePlanForm } from './usePlanForm';
import { WhenStep } from './WhenStep';

/**
 * Looked up by step number, so the order must match STEPS and STEP_HINTS. ReviewStep also sends
 * people back by these numbers: 0 for basics, 1 for time and place, 2 for details. Moving a step
 * means changing all of them.
 */
const STEP_BODIES = [BasicsStep, WhenStep, DetailsStep, ReviewStep];
/**
 * Slightly springy: critical damping for this stiffness and mass would be about 28, so at 20 the
 * bar runs a little past its target before it settles.
 */
const SPRING = { damping: 20, stiffness: 200, mass: 1 };

const toPlans = () => router.dismissTo('/events');

/** Hosting a plan, or an event of a Buzz page. */
export function HostPlan() {
  const m = useM();
  const { top, bottom } = useSafeAreaInsets();
  const { me } = useSession();
  // The presence of buzz turns the flow into an event of that page, which changes the heading, the
  // button and the way back. buzzName is only for display, and when it is missing or empty the
  // button says "the page".
  const { buzz, buzzName } = useLocalSearchParams<{ buzz?: string; buzzName?: string }>();
  const scroller = useRef<KeyboardAwareScrollViewRef>(null);
  // Kept here and not in the steps, because a change of step swaps the component in Body and
  // unmounts the old one with its local state. The hook reaches the screen through the callbacks:
  // scrollUp jumps without animation, and the scroller may still be null, hence the optional call.
  const plan = usePlanForm({
    buzz,
    city: me?.city,
    scrollUp: () => scroller.current?.scrollTo({ y: 0, animated: false }),
    onDoneBack: toPlans,
  });
  const { form, step, errors, done, coverBusy, submitting, next, submit } = plan;
  // The assertion holds as long as step stays within STEP_BODIES. A step past its end would give
  // undefined and fail on render.
  const Body = STEP_BODIES[step]!;
  // Taken from STEPS, so the submit button appears on the last step whatever their number.
  const reviewing = step === STEPS.length - 1;
  // A double tap on "Continue" must not hand in what nobody has looked over.
  const pointerEvents = useArrivalTouch(String(step));

  // Compared with null, so an empty text would still count as done. The check comes after the
  // hooks because React needs them called in the same order on each render.
  if (done !== null) {
    return (
      <FocusScreen style={{ paddingTop: top, backgroundColor: m.bg }}>
        <HostDone
          title={buzz ? 'Event posted' : 'Submitted for review'}
          message={done}
          note={submittedText(form)}
          button={buzz ? `Back to ${buzzName || 'the page'}` : 'Back to Plans'}
          onLeave={buzz ? () => goBack('/events') : toPlans}
        />
      </FocusScreen>
    );
  }
  return (
    <FocusScreen style={{ paddingTop: top + 8, backgroundColor: m.bg }}>
      <StepHeader {...plan} />
      <KeyboardScreen ref={scroller} style={styles.body} contentContainerStyle={styles.column}>
        <FirstWrong tries={errors} scroller={scroller}>
          <Body {...plan} />
        </FirstWrong>
      </KeyboardScreen>
      <View style={[styles.footer, { paddingBottom: bottom + 12, borderColor: m.line, pointerEvents }]}>
        {reviewing ? (
          <Button3D label="Submit for review" size="lg" loading={submitting} onPress={submit} />
        ) : (
          <Button3D label={coverBusy ? 'Uploading cover…' : 'Continue'} size="lg" disabled={coverBusy} onPress={next} />
        )}
      </View>
    </FocusScreen>
  );
}

/**
 * Stays mounted while the steps change, which lets the bar move on from its last width. On the
 * first step the round button becomes the close button but still calls back, so leaving from there
 * rests on back itself. Later steps get a separate close button.
 */
function StepHeader({ step, back, close }: HostedPlan) {
  const m = useM();
  const first = step === 0;
  // Counts the current step as filled: with four steps the first shows 0.25 and the last shows 1.
  const share = (step + 1) / STEPS.length;
  // Begins at the current share, so the bar is drawn at its place on opening instead of growing
  // from nothing.
  const filled = useSharedValue(share);
  useEffect(() => {
    filled.set(withSpring(share, SPRING));
  }, [filled, share]);
  // Runs on the UI thread from the shared value, so the spring moves the bar without rendering the
  // header again.
  const filling = useAnimatedStyle(() => ({ width: `${100 * filled.get()}%` }));
  return (
    <View style={styles.header}>
      <View style={styles.bar}>
        <PressScale role="button" aria-label={first ? 'Close' : 'Previous step'} onPress={back} style={[styles.round, { backgroundColor: m.surface, borderColor: m.line }]}>
          <Icon name={first ? 'close' : 'back'} size={20} color={m.text} />
        </PressScale>
        <View style={styles.words}>
          <Text {...dense} numberOfLines={1} style={[styles.kicker, { color: m.sub }]}>
            HOST A PLAN · STEP {step + 1} OF {STEPS.length}
          </Text>
          <Text {...fitOne()} role="heading" style={[styles.name, { color: m.text }]}>
            {STEPS[step]}
          </Text>
        </View>
        {!first && (
          <Pressable role="button" aria-label="Close" hitSlop={10} onPress={() => void close()}>
            <Icon name="close" size={20} color={m.sub} />
          </Pressable>
        )}
      </View>
      <View style={[styles.track, { backgroundColor: m.line }]}>
        <Animated.View style={[styles.fill, { backgroundColor: m.accent }, filling]} />
      </View>
      <Text {...dense} style={[styles.hint, { color: m.sub }]}>
        {STEP_HINTS[step]}
      </Text>
    </View>
  );
}

/**
 * The track hides its overflow, which cuts off the spring's overshoot when the last step fills it
 * to 100%. The body's flex gives the scroll area the height between header and footer, so the
 * footer stays in view while the fields scroll.
 */
const styles = StyleSheet.create({
  header: { gap: 10, paddingHorizontal: 18, paddingBottom: 10 },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  round: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22, borderWidth: 1 },
  words: { flex: 1, minWidth: 0 },
  kicker: { fontFamily: F.black, fontSize: 10.5, lineHeight: 14, letterSpacing: 0.8 },
  name: { fontFamily: F.display, fontSize: 22, lineHeight: 27 },
  track: { height: 5, borderRadius: 3, overflow: 'hidden' },
  fill: { height: '100%', borderRadius: 3 },
  hint: { fontFamily: F.semi, fontSize: 14, lineHeight: 19 },
  body: { flex: 1 },
  column: { gap: 22, paddingHorizontal: 18, paddingTop: 8, paddingBottom: 28 },
  footer: { paddingHorizontal: 18, paddingTop: 12, borderTopWidth: 1 },
});

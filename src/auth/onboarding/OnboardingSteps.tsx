/*
 * Runs the sign-up as a list of steps and shows the one that `answers.step` points at.
 * `useOnboarding` owns the answers, the position and the saving, and each entry of `STEPS`
 * receives that object through `show` and takes from it what its screen needs. Back and Skip move
 * by `goTo`, so no second copy of the position is kept here. The bar stands outside the keyed view
 * and stays mounted while the bodies are swapped.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeInRight } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSession } from '@/core/session/SessionProvider';
import { FocusScreen } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { sheet } from '@/ui/layers/sheet';
import { useColors } from '@/ui/theme';
import { useBackKey } from '@/ui/useBackKey';
import { authFx } from '../authFx';
import { CollegeStep } from './CollegeStep';
import { DetailsStep } from './DetailsStep';
import { FollowStep } from './FollowStep';
import { LanguagesStep } from './LanguagesStep';
import { ProfileStep } from './ProfileStep';
import { StepBar } from './StepBar';
import { StepHeader, type StepWords } from './StepHeader';
import { TopicsStep } from './TopicsStep';
import { type Onboarding, useOnboarding } from './useOnboarding';
import { VibeStep } from './VibeStep';

interface Step extends StepWords {
  /**
   * A function, not a ready element, because the header and `joining` exist only while
   * OnboardingSteps renders.
   */
  show: (header: ReactElement, joining: Onboarding) => ReactElement;
  /**
   * Puts Skip in the bar. When unset, StepBar gets no `onSkip` and draws no button.
   */
  canSkip?: boolean;
}

/**
 * The place in this array is the step number. The 3 and 4 given to `leaveStep` below, the
 * `goTo(2)` in VibeStep and the step stored in a draft all depend on it, and `STEP_COUNT` has to
 * match its length. Moving, adding or removing an entry means changing those too.
 */
const STEPS: readonly Step[] = [
  {
    kicker: 'FIRST THINGS FIRST',
    title: 'Who are you here?',
    subtitle: 'A name to be roasted by, and a face.',
    show: (header, joining) => <ProfileStep header={header} joining={joining} />,
  },
  {
    kicker: 'TASTE TEST',
    title: 'What cracks you up?',
    subtitle: 'Swipe right if it’s you, left if it’s your cousin.',
    show: (header, joining) => <VibeStep header={header} joining={joining} />,
    canSkip: true,
  },
  {
    kicker: 'ROAST MENU',
    title: 'What do you roast best?',
    subtitle: 'Pick 2 to 6. They find you your people.',
    show: (header, joining) => <TopicsStep header={header} joining={joining} />,
  },
  {
    kicker: 'CAMPUS',
    title: 'Which college, boss?',
    subtitle: 'Now or long ago. It has a page, and the page has opinions.',
    // `leaveStep` is told which step is being left, so a call that arrives after the user has gone
    // back does not move them on.
    show: (header, { answers, answer, leaveStep }) => (
      <CollegeStep
        header={header}
        picked={answers.college}
        onPick={(college) => answer({ college })}
        onNext={() => leaveStep(3)}
      />
    ),
  },
  {
    kicker: 'BUZZ',
    title: 'Pages you’ll like',
    subtitle: 'Follow a few, and your first feed is already funny.',
    show: (header, { answers, leaveStep }) => (
      <FollowStep
        header={header}
        interests={answers.topics}
        college={answers.college?.slug ?? null}
        onDone={() => leaveStep(4)}
      />
    ),
  },
  {
    kicker: 'LANGUAGES',
    title: 'What do you joke in?',
    subtitle: 'Pick every language you speak.',
    show: (header, joining) => <LanguagesStep header={header} joining={joining} />,
  },
  {
    kicker: 'LAST BIT',
    title: 'A little about you',
    subtitle: 'So that games and people fit. Then you’re in.',
    show: (header, joining) => <DetailsStep header={header} joining={joining} />,
  },
];

/** Seven questions between a new account and the app. */
export function OnboardingSteps() {
  const { bg } = useColors();
  const { top } = useSafeAreaInsets();
  const calm = useCalm();
  const { signOut } = useSession();
  const joining = useOnboarding();
  const { answers, busy, goTo } = joining;
  const { step } = answers;
  // The `!` rests on `step` staying between 0 and 6; a number outside would make this line throw.
  // What is left in `words` goes to StepHeader.
  const { show, canSkip, ...words } = STEPS[step]!;

  const leave = async () => {
    const choice = await sheet.choose({
      title: 'Finish later?',
      message: 'Close the app whenever you like. You stay signed in, and your answers wait right here.',
      buttons: [
        { id: 'stay', label: 'Go on now', tone: 'primary' },
        { id: 'signOut', label: 'Sign out', tone: 'ghost' },
      ],
    });
    // Any other outcome of the sheet leaves the user on the first step with nothing changed.
    if (choice === 'signOut') await signOut();
  };
  const back = () => {
    // Holds for the bar's button and the back key alike, so the step does not change under a
    // running save. FollowStep tracks its requests in its own `loading`, so Back still works
    // during those.
    if (busy) return;
    authFx.back();
    if (step > 0) goTo(step - 1);
    else void leave();
  };
  useBackKey(true, back);

  // `key={step}` mounts the body anew for each step. That makes the entering animation play again
  // and clears local state such as the ticks in FollowStep.
  return (
    <FocusScreen style={[styles.screen, { paddingTop: top, backgroundColor: bg }]}>
      <StepBar
        step={step}
        backLabel={step > 0 ? 'Back' : 'Finish later'}
        onBack={back}
        onSkip={
          canSkip
            ? () => {
                authFx.click();
                goTo(step + 1);
              }
            : undefined
        }
      />
      <Animated.View key={step} entering={calm ? FadeIn.duration(120) : FadeInRight.duration(220)} style={styles.screen}>
        <View style={styles.screen}>{show(<StepHeader {...words} />, joining)}</View>
      </Animated.View>
    </FocusScreen>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });

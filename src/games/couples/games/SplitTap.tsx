/*
 * Lets two people facing each other vote at the same time on one phone, prompt by prompt. Each
 * half reports its tap to `vote`, and once both picks are in, the middle card opens the way on by
 * button or by swipe. Both ways end in `next`, which files the pair of picks and clears them for
 * the following prompt. After the last prompt the two complete lists go to `onDone`. The swipe is
 * tracked on the UI thread through the shared value `x`, while picks and votes are React state.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { Icon } from '@/art/Icon';
import { useLatest } from '@/motion/useLatest';
import { usePlayedNow } from '@/nav/gameOnScreen';
import { FocusScreen } from '@/ui/activity';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { haptic } from '@/ui/touch/haptic';
import { withTouchAction } from '@/ui/touch/touchAction';
import { Aura } from '../kit/Aura';
import { Btn } from '../kit/Btn';
import { CardSpeaker } from '../kit/CardSpeaker';
import { CALM } from '../kit/feel';
import { useLeaveGuard } from '../kit/leaveGuard';
import type { Pair } from '../kit/names';
import { Rise } from '../kit/Rise';
import { cpPlay } from '../kit/sounds';
import { makeCouplesStyles, useCP, useCT } from '../kit/theme';
import { LIKELY_BANK } from '../rules/likely';

interface SplitTapProps {
  /** Places in the bank. */
  prompts: readonly number[];
  /**
   * Index 0 sits at the lower half, index 1 at the upper one, which is turned round.
   */
  names: Pair;
  reduce: boolean;
  onDone: (votesA: number[], votesB: number[]) => void;
}

/**
 * A place in `names`, or null while that player has not tapped yet.
 */
type Vote = 0 | 1 | null;
/**
 * How far the card must be dragged, to either side, to count as a swipe onwards.
 */
const FAR = 90;

/** The phone lies between the two; each half belongs to the one it faces. */
export function SplitTap({ prompts, names, reduce, onDone }: SplitTapProps) {
  const s = useStyles();
  const { bg, sub } = useCT();
  const { top, bottom } = useSafeAreaInsets();
  const [at, setAt] = useState(0);
  const [picks, setPicks] = useState<readonly [Vote, Vote]>([null, null]);
  // Filed pairs only: each list is as long as `at`, and the current prompt's picks join them in
  // `next`.
  const [votes, setVotes] = useState<readonly [number[], number[]]>([[], []]);
  const x = useSharedValue(0);
  // The guard is on from the second prompt, when there are votes to lose.
  const leave = useLeaveGuard(at > 0);
  usePlayedNow();
  const prompt = LIKELY_BANK[prompts[at]!];
  const both = picks[0] !== null && picks[1] !== null;
  // Also true while both picks are null, so it means something only together with `both`.
  const same = picks[0] === picks[1];

  // The first tap is final: a player who has picked is turned away until `next` clears the picks.
  // The first of the two gets the same tick whichever name was chosen, so the sound gives nothing
  // away. Match or mismatch is sounded with the second pick.
  const vote = (who: 0 | 1, pick: 0 | 1) => {
    if (picks[who] !== null) return;
    const other = picks[who === 0 ? 1 : 0];
    if (other === null) {
      haptic.tap();
      cpPlay('tick', undefined, true);
    } else if (other === pick) {
      haptic.success();
      cpPlay('match', undefined, true);
    } else {
      haptic.tap();
      cpPlay('reveal', undefined, true);
    }
    // Both may tap at the same moment.
    setPicks(([a, b]) => (who === 0 ? [pick, b] : [a, pick]));
  };
  const next = () => {
    const [a, b] = picks;
    // Covers a second call after the picks were cleared, such as a swipe just after the button,
    // which would otherwise file an empty vote.
    if (a === null || b === null) return;
    cpPlay('pass');
    const all: [number[], number[]] = [[...votes[0], a], [...votes[1], b]];
    // Tested on the new lists, since `votes` does not yet hold this pair. With ten prompts, nine
    // filed pairs plus this one make ten, and the round ends before `at` can point past the last
    // prompt.
    if (all[0].length === prompts.length) {
      onDone(...all);
      return;
    }
    setVotes(all);
    setPicks([null, null]);
    setAt(at + 1);
    // Puts the card back at once, so the new prompt does not appear at the old one's dragged
    // offset.
    x.set(0);
  };

  // The gesture calls back from another thread, possibly after a render. Going through the latest
  // `next` keeps it from filing picks of an earlier render.
  const latest = useLatest(next);
  const move = () => latest.current();
  // Dragging works only after both have voted, so no prompt can be swiped away unanswered. The
  // card needs 12 points of sideways movement before it follows, which leaves small slips of the
  // finger to the buttons.
  const drag = usePanGesture(
    withTouchAction('pan-y', {
      enabled: both,
      activeOffsetX: [-12, 12] as [number, number],
      onUpdate: ({ translationX }: { translationX: number }) => {
        'worklet';
        x.set(translationX);
      },
      onFinalize: () => {
        'worklet';
        // The offset has to be read before the return animation starts to change it. A drag ending
        // at -100 is past 90 and moves on; one ending at 60 just slides back.
        if (Math.abs(x.get()) > FAR) scheduleOnRN(move);
        x.set(withTiming(0, CALM));
      },
    }),
  );
  // The tilt follows the distance: 80 points give 2 degrees. With `reduce` the card still slides
  // but does not turn.
  const dragged = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }, { rotate: reduce ? '0deg' : `${x.get() / 40}deg` }] }));
  // A plain function, not a component: declared in here, a component would be a new type on each
  // render and both halves would remount.
  const half = (who: 0 | 1) => <Half who={who} names={names} prompt={prompt} picks={picks} onVote={(pick) => vote(who, pick)} />;
  const last = at + 1 === prompts.length;
  return (
    <FocusScreen style={{ backgroundColor: bg }}>
      <Aura />
      <View style={[s.page, { paddingTop: top + 8, paddingBottom: bottom + 8 }]}>
        <View style={s.turned}>{half(1)}</View>
        <GestureDetector gesture={drag}>
          <Animated.View style={[s.card, dragged]}>
            <Text {...dense} style={s.kicker}>{`${at + 1}/${prompts.length} · Who's more likely to…`}</Text>
            <Rise key={at}>
              <Text {...fitLines(3, 0.7)} role="heading" style={s.prompt}>{`${prompt}?`}</Text>
            </Rise>
            {both ? (
              <View style={s.row}>
                <Text {...dense} accessibilityLiveRegion="polite" style={s.verdict}>{`${same ? 'Agreed' : 'Not this time'} · swipe or tap next`}</Text>
                <Btn label={last ? 'See results' : 'Next'} onPress={next} style={s.next} />
              </View>
            ) : (
              <CardSpeaker text={`Who's more likely to ${prompt}?`} />
            )}
            <PressScale feedback="tick" accessibilityRole="button" accessibilityLabel="Leave" onPress={leave} style={s.leave}>
              <Icon name="close" size={18} color={sub} weight="bold" />
            </PressScale>
          </Animated.View>
        </GestureDetector>
        {half(0)}
      </View>
    </FocusScreen>
  );
}

interface HalfProps {
  who: 0 | 1;
  names: Pair;
  prompt: string | undefined;
  /**
   * Both picks, not just this player's, because a half changes its look once the other one has
   * voted too.
   */
  picks: readonly [Vote, Vote];
  onVote: (pick: 0 | 1) => void;
}

/**
 * One player's question, two name buttons and status line. Until both have voted it shows no more
 * than that a pick was made; afterwards the chosen name stays bright with a border and the other
 * fades.
 */
function Half({ who, names, prompt, picks, onVote }: HalfProps) {
  const s = useStyles();
  const { a, b } = useCP();
  const { text } = useCT();
  const mine = picks[who];
  const both = picks[0] !== null && picks[1] !== null;
  // With picks [0, null] the first player reads that the vote is locked and the second is still
  // asked to tap. The comparison appears when neither is null.
  const status = both ? (picks[0] === picks[1] ? 'Same pick' : 'Different picks') : mine === null ? 'Tap secretly' : 'Locked — waiting…';
  // What was picked must not be read from across the table.
  const opacity = (pick: 0 | 1) => (both ? (mine === pick ? 1 : 0.35) : mine === null ? 1 : 0.55);
  return (
    <View style={s.half}>
      <Text {...fitLines(2, 0.75)} style={s.ask}>{`${names[who]} · who's more likely to ${prompt}?`}</Text>
      <View style={s.buttons}>
        {([0, 1] as const).map((pick) => (
          <PressScale
            key={pick}
            feedback="none"
            accessibilityRole="button"
            accessibilityLabel={`${names[who]} votes ${names[pick]}`}
            disabled={mine !== null}
            aria-disabled={mine !== null}
            onPress={() => onVote(pick)}
            style={[s.vote, { backgroundColor: pick === 0 ? a : b, opacity: opacity(pick) }, both && mine === pick && { borderWidth: 2, borderColor: text }]}
          >
            <Text {...fitOne(0.6)} style={s.name}>
              {names[pick]}
            </Text>
          </PressScale>
        ))}
      </View>
      <Text {...dense} style={s.status}>
        {status}
      </Text>
    </View>
  );
}

/**
 * `turned` rotates the upper half so that it reads correctly from across the table. `leave` is
 * taken out of the layout, so the close button does not push the card's centred text aside.
 */
const useStyles = makeCouplesStyles((c) => ({
  page: { flex: 1, gap: 8, paddingHorizontal: 14, width: '100%', maxWidth: 560, alignSelf: 'center' },
  turned: { flex: 1, transform: [{ rotate: '180deg' }] },
  half: { flex: 1, justifyContent: 'center', gap: 6 },
  ask: { fontFamily: F.semi, fontSize: 14, lineHeight: 19, textAlign: 'center', color: c.sub },
  buttons: { flexGrow: 1, maxHeight: 130, flexDirection: 'row', gap: 10 },
  vote: { flex: 1, minHeight: 64, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 10, borderRadius: 22 },
  name: { fontFamily: F.display, fontSize: 22, color: c.ink },
  status: { fontFamily: F.bold, fontSize: 13, lineHeight: 17, textAlign: 'center', color: c.sub },
  card: { minHeight: 176, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 14, borderRadius: 26, borderWidth: 1, borderColor: c.lineHi, backgroundColor: c.dark ? '#1F1C29' : '#FFFFFF' },
  kicker: { fontFamily: F.bold, fontSize: 12, lineHeight: 16, letterSpacing: 0.4, color: c.rose },
  prompt: { fontFamily: F.displayBold, fontSize: 22, lineHeight: 28, textAlign: 'center', color: c.text },
  leave: { position: 'absolute', top: 0, left: 0, width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  row: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 10 },
  verdict: { flex: 1, fontFamily: F.bold, fontSize: 13, lineHeight: 17, color: c.sub },
  next: { minHeight: 48 },
}));

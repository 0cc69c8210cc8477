/*
 * Plays one round of reel or real, as the daily one or as practice, and turns into the result when
 * the deck is used up. The number of picks is the position in the deck, so adding a pick is what
 * moves the round on. Swipes and buttons both end in decide, but each first claims the moment in a
 * ref, so that one moment cannot be judged twice. Progress is handed to the save hook while a
 * round is under way, and the last pick reports the score through finish.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, FadeInDown, FadeOut } from 'react-native-reanimated';
import { celebrate } from '@/motion/Confetti';
import { juice } from '@/motion/juice';
import { JuicyButton } from '@/motion/JuicyButton';
import { ScorePop } from '@/motion/ScorePop';
import { useLater } from '@/motion/useLater';
import { useCalm } from '@/ui/calm';
import { fitLines, fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { LifeHowTo } from '../frame/LifeHowTo';
import { TrendDots } from '../frame/TrendDots';
import { NEON, trendStyles } from '../frame/trendLook';
import { TrendResult } from '../frame/TrendResult';
import { TrendShell } from '../frame/TrendShell';
import { TrendStatus } from '../frame/TrendStatus';
import { useHowTo } from '../frame/useHowTo';
import type { Mode } from '../frame/useTrendMode';
import { useTrendRound, useTrendSave } from '../frame/useTrendRound';
import { MomentCard } from './MomentCard';
import { agreePct, crowdPick, type Pick, type ReelMoment, ROR_PEEKS, ROR_ROUNDS, rorDeck, rorScore, rorShareText } from './reel';
import { ReelMomentArt } from './ReelMomentArt';

const GAME = 'reel-or-real';
const RULES = [
  'Swipe RIGHT if the moment is reel-worthy',
  "Swipe LEFT if it's just everyday real life",
  'Illustrative crowd votes, just for play. Match for points; hot takes still score!',
];
const NOTE = 'Illustrative crowd votes · just for play';
const TOAST_MS = 1300;

/**
 * Pick number i answers card number i of the deck, so the order must be kept.
 */
interface ReelState {
  picks: Pick[];
  /** Peeks left. */
  peeks: number;
}

const isPick = (value: unknown): value is Pick => value === 'reel' || value === 'real';

/**
 * Accepts a saved round only if every pick is known, there are no more than a round has, and peeks
 * is a number. Anything else gives null, and the board starts afresh.
 */
const readReel = ({ picks, peeks }: Record<string, unknown>): ReelState | null =>
  Array.isArray(picks) && picks.length <= ROR_ROUNDS && picks.every(isPick) && typeof peeks === 'number' ? { picks, peeks } : null;

const markOf = (moment: ReelMoment, pick: Pick) => (crowdPick(moment) === pick ? NEON.lime : NEON.pink);

export function ReelBoard({ mode }: { mode: Mode }) {
  const calm = useCalm();
  // A daily round has no seed of its own in the mode; any number there means practice.
  const practice = mode.seed !== null;
  const { day, seed, start, finish } = useTrendRound(GAME, mode.seed, readReel);
  // Dealt once and then kept, since picks refer to cards by position. A resumed round relies on
  // the same seed giving the same deck.
  const [deck] = useState(() => rorDeck(seed));
  const [state, setState] = useState<ReelState>(start ?? { picks: [], peeks: ROR_PEEKS });
  const [peeking, setPeeking] = useState(false);
  // Carries its own moment, because the board has moved on to the next one when the toast shows.
  const [toast, setToast] = useState<{ moment: ReelMoment; pick: Pick } | null>(null);
  // Height of the stage, 0 until its first layout; no card is drawn before that.
  const [room, setRoom] = useState(0);
  const howTo = useHowTo(GAME);
  /** The moment that a swipe decides while its card still flies. */
  const taken = useRef<string | null>(null);
  const later = useLater();

  // Every pick sets a new object, so the old timer is cleared and a quick second toast gets its
  // full time.
  useEffect(() => {
    if (!toast) return;
    const timer = setTimeout(() => setToast(null), TOAST_MS);
    return () => clearTimeout(timer);
  }, [toast]);

  const { picks, peeks } = state;
  // With three picks made this is deck[3], the fourth card; after the last pick it is undefined.
  const moment = deck[picks.length];
  const underWay = moment !== undefined && picks.length > 0;
  // A double tap must not judge a moment that nobody has read.
  const pointerEvents = useArrivalTouch(String(picks.length), DOUBLE_TAP_MS);
  // Passes null before the first pick and after the last one, when there is no unfinished round to
  // keep.
  useTrendSave(GAME, practice, underWay ? { day, ...state } : null);
  const { sync, hotTakes, points, title, line } = rorScore(deck, picks);

  // Hooks have to stay above this return, as React needs the same ones on every render. Getting
  // here also means that each card of the deck has a pick, which the recap below relies on.
  if (!moment) {
    return (
      <TrendResult
        game={GAME}
        day={day}
        mode={mode}
        title={title}
        line={line}
        score={points}
        scoreLabel="pts"
        stats={[
          { label: 'crowd sync', value: `${sync}/${ROR_ROUNDS}` },
          { label: 'hot takes', value: hotTakes },
        ]}
        share={rorShareText(day, deck, picks)}
      >
        <View style={styles.recap}>
          <Text style={[trendStyles.hint, styles.centred]}>{NOTE}</Text>
          {deck.map((each, i) => (
            <View key={each.id} style={styles.recapRow}>
              <ReelMomentArt text={each.text} size={40} />
              <Text {...fitLines(2, 0.8)} style={[trendStyles.hint, styles.recapText]}>
                {each.text}
              </Text>
              <Text style={[styles.side, { color: markOf(each, picks[i]!) }]}>
                {picks[i] === 'reel' ? 'Reel' : 'Real'} {agreePct(each, picks[i]!)}%
              </Text>
            </View>
          ))}
        </View>
      </TrendResult>
    );
  }

  // Records a pick and moves on to the next moment. It doesn't check whether the moment is already
  // taken: press and onCommit have to do that before.
  const decide = (pick: Pick) => {
    // Built as a value of its own because state keeps the old picks until the next render, while
    // the end of the round needs the new ones at once.
    const next: ReelState = { ...state, picks: [...picks, pick] };
    setState(next);
    setPeeking(false);
    setToast({ moment, pick });
    if (crowdPick(moment) === pick) juice.success();
    else juice.pop();
    if (next.picks.length < ROR_ROUNDS) return;
    // Scored again, since the points from the render above lack this last pick.
    const end = rorScore(deck, next.picks);
    // In sync runs from 0 to ROR_ROUNDS, both included, hence one bucket more than rounds. Points
    // are passed on tenfold: 85 become 850.
    finish(next, { bucket: end.sync, buckets: ROR_ROUNDS + 1, score: 10 * end.points });
    // Waits a moment so that the confetti falls over the result and not over the last card.
    later(() => {
      juice.win();
      celebrate();
    }, 350);
  };
  const press = (pick: Pick) => {
    // The ref changes at once, while state waits for a render, so a second press in between is
    // stopped here. It needs no reset: the next moment has another id.
    if (howTo.open || taken.current === moment.id) return;
    taken.current = moment.id;
    decide(pick);
  };
  const peek = () => {
    // While a card flies its moment is decided, and a peek would be spent for nothing.
    if (taken.current === moment.id) return;
    juice.reveal();
    setPeeking(true);
    // Nothing here stops at zero; the button does, being disabled without peeks and during one.
    setState({ ...state, peeks: peeks - 1 });
  };

  // Leaves 24 points for the card behind and the margins: a stage of 400 gives 376. A very small
  // stage still gets 180, even if that overflows.
  const height = Math.min(430, Math.max(180, room - 24));
  // Undefined on the last moment, when no card lies behind.
  const following = deck[picks.length + 1];
  // The card is keyed by its moment so that each one mounts anew. A reused card would keep its
  // offset beyond the screen edge and its flying flag, and could not be swiped.
  return (
    <TrendShell game={GAME} day={day} practice={practice} underWay={underWay} onHelp={howTo.show}>
      <View style={styles.top}>
        <TrendDots total={ROR_ROUNDS} done={picks.length} marks={picks.map((pick, i) => markOf(deck[i]!, pick))} />
        <TrendStatus
          label={`MOMENT ${picks.length + 1} / ${ROR_ROUNDS}`}
          value={`${points} pts`}
          detail="Match the crowd = +10 · hot take = +5"
          accent={NEON.pink}
        />
        <Text {...fitLines(2, 0.8)} style={[trendStyles.body, styles.centred]}>
          Would this go viral as a reel… or is it just life?
        </Text>
      </View>
      <View onLayout={({ nativeEvent: { layout } }) => setRoom(layout.height)} style={styles.stage}>
        {room > 0 && (
          <>
            {following && (
              <View aria-hidden style={[styles.next, { height }]}>
                <ReelMomentArt text={following.text} size={height < 330 ? 76 : 124} />
              </View>
            )}
            <MomentCard
              key={moment.id}
              moment={moment}
              index={picks.length}
              height={height}
              peeking={peeking}
              onCommit={() => {
                // Claimed as the flight starts, which locks the buttons and the peek until decide
                // runs. The swipe then calls decide directly, because going through press would
                // find the moment taken and refuse it.
                taken.current = moment.id;
              }}
              onPick={decide}
            />
          </>
        )}
        {toast && (
          <Animated.View
            key={toast.moment.id}
            entering={calm ? FadeIn.duration(120) : FadeInDown.duration(220)}
            exiting={FadeOut.duration(200)}
            accessibilityLiveRegion="polite"
            style={styles.toast}
          >
            <ScorePop
              playOnMount
              text={crowdPick(toast.moment) === toast.pick ? '+10' : '+5'}
              color={markOf(toast.moment, toast.pick)}
              style={styles.pop}
            />
            <Text {...fitOne()} style={styles.toastText}>
              {crowdPick(toast.moment) === toast.pick ? 'With the crowd' : 'Hot take!'} · {agreePct(toast.moment, toast.pick)}% agreed
            </Text>
          </Animated.View>
        )}
      </View>
      <View style={[styles.dock, { pointerEvents }]}>
        <View style={styles.row}>
          <JuicyButton label="← Real life" accessibilityLabel="Just real life" tone="dark" moment="none" onPress={() => press('real')} style={styles.half} />
          <JuicyButton label="Reel →" accessibilityLabel="Reel-worthy" tone="pink" moment="none" onPress={() => press('reel')} style={styles.half} />
        </View>
        <View style={styles.row}>
          <Text {...fitLines(2, 0.8)} style={[trendStyles.hint, styles.half]}>
            {NOTE}
          </Text>
          <PressScale
            accessibilityLabel={peeking ? 'Peeking' : `Peek at the crowd, ${peeks} left`}
            disabled={peeking || peeks <= 0}
            feedback="none"
            onPress={peek}
            style={[styles.peek, (peeking || peeks <= 0) && styles.off]}
          >
            <Text {...fitOne()} style={styles.peekText}>
              {peeking ? 'Peeking' : `Peek crowd ×${peeks}`}
            </Text>
          </PressScale>
        </View>
      </View>
      {howTo.open && <LifeHowTo game={GAME} rules={RULES} onClose={howTo.close} />}
    </TrendShell>
  );
}

/**
 * The toast lets touches through, as it lies over the card. The next card is moved down 18 and
 * scaled to 0.93, so its lower edge shows behind the current one.
 */
const styles = StyleSheet.create({
  top: { gap: 8, paddingHorizontal: 14, paddingTop: 4 },
  centred: { textAlign: 'center' },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center', marginHorizontal: 18 },
  next: {
    position: 'absolute',
    alignSelf: 'stretch',
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.2)',
    backgroundColor: C.ink2,
    opacity: 0.5,
    transform: [{ translateY: 18 }, { scale: 0.93 }],
  },
  toast: { position: 'absolute', bottom: 6, paddingHorizontal: 14, paddingVertical: 7, borderRadius: 999, backgroundColor: 'rgba(8,12,20,0.94)', pointerEvents: 'none' },
  toastText: { fontFamily: F.heavy, fontSize: 14, lineHeight: 19, color: C.white },
  pop: { top: -34 },
  dock: { gap: 8, paddingHorizontal: 14, paddingTop: 6, paddingBottom: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  half: { flex: 1 },
  peek: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 14, borderRadius: 14, backgroundColor: 'rgba(255,255,255,0.12)' },
  off: { opacity: 0.45 },
  peekText: { fontFamily: F.heavy, fontSize: 13.5, color: NEON.yellow },
  recap: { alignSelf: 'stretch', gap: 6 },
  recapRow: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  recapText: { flex: 1, minWidth: 0 },
  side: { fontFamily: F.black, fontSize: 13 },
});

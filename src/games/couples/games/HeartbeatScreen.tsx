/*
 * Times two people's heartbeat taps over one run and scores how well they agree. A run goes from
 * ready through a countdown to beat, driven by timers whose handles are kept in a ref; taps are
 * stored as milliseconds since the start. `go` sets everything up, `tap` records and gives live
 * feedback, and `finish` either scores the run or, when recording, offers it as a link. With a
 * link the partner's taps are replayed as timed beats while this phone's player taps along. Going
 * to the background or under another layer cancels a run.
 */
import { useLocalSearchParams } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { Easing, type SharedValue, useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { clearBeats, endBeats, feelBeat, makeHeartFeed, startBeats } from '@/games/stage3d/hearts/heartFeed';
import { HeartStage } from '@/games/stage3d/hearts/HeartStage';
import { useLatest } from '@/motion/useLatest';
import { usePlayedNow } from '@/nav/gameOnScreen';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { useInFront } from '@/ui/layers/overlay';
import { useAppActive } from '@/ui/screenHooks';
import { haptic } from '@/ui/touch/haptic';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { usePressFeedback } from '@/ui/touch/usePressFeedback';
import { Bloom } from '../kit/Bloom';
import { Btn } from '../kit/Btn';
import { useC2Lang } from '../kit/c2Lang';
import { loadConsent } from '../kit/consentStore';
import { CouplesGate } from '../kit/CouplesGate';
import { CouplesPage } from '../kit/CouplesPage';
import { CouplesResult } from '../kit/CouplesResult';
import { awardXp, hearts } from '../kit/feel';
import { HowToButton } from '../kit/HowToButton';
import { askedBy, type Pair } from '../kit/names';
import { NamesFirst } from '../kit/NamesFirst';
import { cpPlay } from '../kit/sounds';
import { makeCouplesStyles, useSSheet } from '../kit/theme';
import { coupleLink, decodeState } from '../links';
import { couplesName } from '../rules/basics';
import { C2_HEART_MS, c2CleanTaps, c2RitualPool, c2SyncPct, c2SyncTier } from '../rules/heartbeat';
import { c2t } from '../rules/languages';
import { sendToPartner } from './shareLink';

const TITLE = 'Heartbeat Sync';

/** `/couples/heartbeat`; a link brings the partner's beat. */
export const HeartbeatScreen = () => (
  <CouplesGate>
    <NamesFirst title={TITLE}>{(names) => <Game names={names} />}</NamesFirst>
  </CouplesGate>
);

/** Both on this phone, my own beat for a link, or my answer to one. */
type Mode = 'both' | 'record' | 'answer';
type Sync = ReturnType<typeof c2SyncPct>;

/**
 * One pulse takes 250 ms, up and down together. At 120 beats a minute the beats are 500 ms apart,
 * so it is back at rest before the next.
 */
const pulseUp = { duration: 90, ...knowsCalm };
const pulseDown = { duration: 160, ...knowsCalm };

function Game({ names: known }: { names: Pair }) {
  const s = useSSheet();
  const styles = useStyles();
  const calm = useCalm();
  const [lang] = useC2Lang();
  const { g } = useLocalSearchParams<{ g?: string }>();
  // Read once, on the first render. A link whose taps are missing or come out empty counts as no
  // link at all, and the page offers the ordinary choices.
  const [sent] = useState(() => {
    const state = decodeState(g);
    const taps = state && Array.isArray(state['p']) ? c2CleanTaps(state['p']) : [];
    return taps.length > 0 ? { taps, name: couplesName(state?.['n'], 'Your partner') } : null;
  });
  // The player on this phone is index 0 here and the sender index 1. Taps, pulses, labels and the
  // replayed beats all use this order.
  const names: Pair = sent ? [askedBy(sent.name, known), sent.name] : known;
  const [phase, setPhase] = useState<'ready' | 'count' | 'beat' | 'sent' | 'done'>('ready');
  // A heart still beats when its ten seconds are over.
  const pointerEvents = useArrivalTouch(phase === 'sent');
  const playing = phase === 'beat';
  const underWay = playing || phase === 'count';
  usePlayedNow(underWay);
  const [mode, setMode] = useState<Mode>('both');
  const [count, setCount] = useState(3);
  const [result, setResult] = useState<Sync | null>(null);
  const [ritual, setRitual] = useState(0);
  // A ref, not state: `finish` runs from a timer created several renders earlier and must still
  // see the taps made since. It also lets a tap be stored without a redraw.
  const taps = useRef<[number[], number[]]>([[], []]);
  // Wall-clock time at which the run began. Taps are stored as offsets from it, so they mean the
  // same on another phone and can serve as timer delays there.
  const began = useRef(0);
  const timers = useRef<ReturnType<typeof setTimeout>[]>([]);
  const pulses = [useSharedValue(1), useSharedValue(1)] as const;
  // Made once and shared: the run writes its beats into it, and HeartStage is handed the same
  // object to draw from.
  const [feed] = useState(makeHeartFeed);
  const { height } = useWindowDimensions();
  const inFront = useInFront();
  const here = useAppActive() && inFront;
  // Ten seconds of which some were spent elsewhere say nothing: they begin anew.
  useEffect(() => {
    // Sets nothing going itself. The work is in the cleanup, which runs when the page stops being
    // in front or goes away.
    if (!here) return;
    // Holds the ref itself, not its array. `go` and `start` put new arrays into it after this
    // effect ran, and the cleanup has to cancel the latest ones.
    const held = timers;
    return () => {
      held.current.forEach(clearTimeout);
      endBeats(feed, -1);
      // Uses the updater form because the phase seen when the effect ran is out of date by now. A
      // recording waiting to be sent and a finished result stay as they are.
      setPhase((now) => (now === 'count' || now === 'beat' ? 'ready' : now));
    };
  }, [here, feed]);

  /** The partner's, out of a link, change nothing in how well the two agree so far. */
  const beat = (who: 0 | 1, sync?: number) => {
    // The two hearts differ in touch and in sound, so they can be told apart without looking.
    if (who === 0) haptic.tick();
    else haptic.thud();
    cpPlay(who === 0 ? 'thumpA' : 'thumpB', undefined, true);
    // With calm on, the heart is held at its resting size and the beat is carried by haptics and
    // sound.
    pulses[who].set(calm ? 1 : withSequence(withTiming(1.18, pulseUp), withTiming(1, pulseDown)));
    feelBeat(feed, who, Date.now(), sync);
  };
  // The mode comes in as an argument because this closure dates from the render in which `go` was
  // called, before setMode had taken effect.
  const finish = (run: Mode) => {
    // A recording has only one side, so it leaves before any scoring or points. The -1 takes the
    // place of an agreement between 0 and 1, as it does when a run is broken off.
    const [a, b] = taps.current;
    if (run === 'record') {
      endBeats(feed, -1);
      cpPlay('lock');
      setPhase('sent');
      return;
    }
    // When answering, the second list in `taps` stays empty because the partner's beats are
    // replayed, not tapped. The link's own taps are compared instead.
    const sync = c2SyncPct(a, run === 'answer' && sent ? sent.taps : b);
    // The feed takes a share and not a percentage: 80 becomes 0.8.
    endBeats(feed, sync.pct / 100);
    cpPlay(sync.pct >= 65 ? 'sync' : 'neutral');
    if (sync.pct >= 65) hearts();
    awardXp('couples-heartbeat', 1);
    setResult(sync);
    setPhase('done');
  };
  // Starts a run in the given mode. Old timers go first, so that none left from an earlier run can
  // beat or finish inside the new one. The countdown shows 3 at once, 2 after 700 ms and 1 after
  // 1400 ms, and the run starts at 2100 ms.
  const go = (run: Mode) => {
    timers.current.forEach(clearTimeout);
    taps.current = [[], []];
    clearBeats(feed);
    setMode(run);
    setCount(3);
    setPhase('count');
    cpPlay('flip');
    const start = () => {
      // Set before the phase changes, because `tap` measures from it as soon as the phase lets
      // taps through.
      began.current = Date.now();
      startBeats(feed);
      setPhase('beat');
      haptic.success();
      cpPlay('go', undefined, true);
      // Each of the partner's taps gets a timer of its own: one stored at 850 plays 850 ms after
      // this start.
      const theirs = run === 'answer' && sent ? sent.taps.map((ms) => setTimeout(() => beat(1), ms)) : [];
      // Replaces the countdown's handles, which have all fired by now. The beats and the finish
      // must be kept together, so that leaving the page cancels both.
      timers.current = [...theirs, setTimeout(() => finish(run), C2_HEART_MS)];
    };
    timers.current = [setTimeout(() => setCount(2), 700), setTimeout(() => setCount(1), 1400), setTimeout(start, 2100)];
  };
  // Takes the time first, so the work below does not delay it. A tap past the limit is dropped
  // even if the finish timer is late and the phase still says beat.
  const tap = (who: 0 | 1) => {
    const at = Date.now() - began.current;
    if (phase !== 'beat' || at > C2_HEART_MS) return;
    taps.current[who].push(at);
    const [a, b] = taps.current;
    // Only the partner's taps up to this moment count towards the live agreement. At 4000 ms, taps
    // at 1000, 3000 and 5000 give the first two; the third has not been felt yet.
    const theirs = mode === 'answer' && sent ? sent.taps.filter((ms) => ms <= at) : b;
    beat(who, c2SyncPct(a, theirs).pct / 100);
  };

  if (phase === 'done' && result) {
    // Respects the bounds saved with the consent, if there are any. `ritual` goes up with each
    // replay and wraps round the pool, so successive results show successive suggestions.
    const pool = c2RitualPool(1, loadConsent()?.bounds);
    const [a, b] = result.bpm;
    const again = () => {
      setRitual(ritual + 1);
      setPhase('ready');
    };
    // A null rate means that heart has no usable tempo. The percentage is then left out of the
    // result, and title, line and shared text change with it.
    const slow = a === null || b === null;
    return (
      <CouplesResult
        gameId="couples-heartbeat"
        gameName={TITLE}
        emoji="💓"
        kicker="Your hearts"
        title={slow ? 'One heart was shy' : c2SyncTier(result.pct)}
        line={slow ? 'Three taps or more from each of you, and it counts.' : c2t(pool[ritual % pool.length]!, lang)}
        pct={slow ? undefined : result.pct}
        stars={result.pct / 20}
        stats={[
          { label: names[0], value: a === null ? '–' : `${a} bpm`, icon: 'heart' },
          { label: names[1], value: b === null ? '–' : `${b} bpm`, icon: 'heart' },
        ]}
        text={slow ? '💓 We listened to our hearts on Quipzy. One was shy.' : `💓 ${c2SyncTier(result.pct)}: our heartbeats were ${result.pct}% in sync on Quipzy.`}
        onAgain={again}
      />
    );
  }
  if (phase === 'sent') {
    // Cleaned with the same function that the receiving side applies. The taps stay in the ref
    // until the next `go`, so the link can be sent more than once.
    const send = () => sendToPartner(`Ten seconds of ${names[0]}’s heart. Tap yours along.`, coupleLink('heartbeat', { p: c2CleanTaps(taps.current[0]), n: names[0] }));
    return (
      <CouplesPage centred title={TITLE} subtitle="Couples">
        <Bloom size={130} warm />
        <Text role="heading" style={[s.title, s.centred]}>
          Your heart is ready to travel
        </Text>
        <Btn icon="link" label={`Send it to ${names[1]}`} onPress={() => void send()} />
        <Btn kind="quiet" label="Tap it again" onPress={() => go('record')} style={{ pointerEvents }} />
      </CouplesPage>
    );
  }
  // A recording shows just the player's own heart, and the shared stage is hidden with it. When
  // answering, both hearts show, but the second ignores fingers because the timers play it.
  const shown = mode === 'record' && underWay ? ([0] as const) : ([0, 1] as const);
  return (
    <CouplesPage
      title={TITLE}
      subtitle="Couples"
      right={<HowToButton game="heartbeat" />}
      footer={
        !underWay &&
        (sent ? (
          <Btn label={`Answer ${sent.name}’s heart`} onPress={() => go('answer')} />
        ) : (
          <>
            <Btn label="Both hearts, ten seconds" onPress={() => go('both')} />
            <Btn kind="quiet" icon="link" label="Far away? Record mine for a link" onPress={() => go('record')} />
          </>
        ))
      }
    >
      <Text role="heading" accessibilityLiveRegion="polite" style={[s.big, s.centred]}>
        {playing ? 'Tap with your heart' : phase === 'count' ? `${count}` : 'Find your pulse. Wrist or neck.'}
      </Text>
      <View style={[styles.track, { opacity: playing ? 1 : 0 }]}>{playing && <Running />}</View>
      {shown.length > 1 && <HeartStage feed={feed} a={pulses[0]} b={pulses[1]} calm={calm} height={height < 700 ? 150 : 210} />}
      <View style={styles.hearts}>
        {shown.map((who) => (
          <Heart key={who} alone={shown.length === 1} label={names[who]} scale={pulses[who]} onTap={() => (who === 1 && mode === 'answer' ? undefined : tap(who))} />
        ))}
      </View>
      <Text style={[s.small, s.centred]}>{sent && !underWay ? `${sent.name} sent you ten seconds. You will feel them while you tap.` : 'Don’t aim for the other one. Just tap what you feel.'}</Text>
    </CouplesPage>
  );
}

/** Ten seconds run out without a redraw. */
function Running() {
  // Mounted only while a run is playing, so each run gets a new bar that starts full.
  const styles = useStyles();
  const left = useSharedValue(1);
  useEffect(() => {
    // Linear, so the width reads as time: half the run gone leaves 50 percent.
    left.set(withTiming(0, { duration: C2_HEART_MS, easing: Easing.linear, ...knowsCalm }));
  }, [left]);
  const running = useAnimatedStyle(() => ({ width: `${100 * left.get()}%` }));
  return <Animated.View style={[styles.left, running]} />;
}

interface HeartProps {
  label: string;
  /** Nothing above shows how it beats. */
  alone: boolean;
  onTap: () => void;
  scale: SharedValue<number>;
}

/**
 * The gesture handler is not a button to a screen reader, so the heart offers this action and
 * wires it to the same onTap.
 */
const ACTIVATE = [{ name: 'activate' }];
const still = () => {
  'worklet';
};

/** Feels the finger as it lands, and both hearts at once: a pressable waits, and answers one finger at a time. */
function Heart({ label, alone, onTap, scale }: HeartProps) {
  const s = useSSheet();
  const styles = useStyles();
  // Keeps the gesture's callback the same across renders while it calls the newest onTap. An old
  // one would still see the phase from before the run and drop the tap.
  const latest = useLatest(onTap);
  const tap = useCallback(() => latest.current(), [latest]);
  const touch = usePressFeedback(() => {
    'worklet';
    // The touch callback is a worklet on the UI thread. Refs, state and haptics belong to the
    // React Native side, so the call is handed over.
    scheduleOnRN(tap);
  }, still);
  const beating = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return (
    <GestureDetector gesture={touch}>
      <View
        accessible
        accessibilityRole="button"
        accessibilityLabel={`${label}: tap in time with your heartbeat`}
        accessibilityActions={ACTIVATE}
        onAccessibilityAction={onTap}
        style={[styles.heart, alone && styles.alone]}
      >
        <Animated.Text maxFontSizeMultiplier={1} style={[styles.sign, alone && styles.large, beating]}>
          ♥
        </Animated.Text>
        <Text style={s.kicker}>{label}</Text>
      </View>
    </GestureDetector>
  );
}

/**
 * The track is hidden by opacity and keeps its height of 6, so its appearance does not push the
 * hearts down.
 */
const useStyles = makeCouplesStyles((c) => ({
  track: { height: 6, overflow: 'hidden', borderRadius: 3, backgroundColor: c.lineHi },
  left: { height: 6, borderRadius: 3, backgroundColor: c.rose },
  hearts: { flexGrow: 1, flexDirection: 'row', gap: 10 },
  heart: { flex: 1, minHeight: 120, alignItems: 'center', justifyContent: 'center', borderRadius: c.r, borderWidth: 1, borderColor: c.line, backgroundColor: c.glass },
  alone: { minHeight: 190 },
  sign: { fontSize: 52, lineHeight: 62, color: c.rose },
  large: { fontSize: 96, lineHeight: 112 },
}));

/*
 * Runs a round in which posts scroll past by themselves and the player likes an exact mix of them.
 * The round is built once from the seed; the likes and the last known position live in React
 * state, which is also what gets saved, while the shared value gone carries the movement between
 * stops. An effect starts the animation when nothing holds it and writes the position back when
 * something does. Once the feed reaches its end, stop records the result and the board gives way
 * to the result screen.
 */
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated, { cancelAnimation, Easing, ReduceMotion, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { celebrate } from '@/motion/Confetti';
import { juice } from '@/motion/juice';
import { JuicyButton } from '@/motion/JuicyButton';
import { PausedOverlay } from '@/games/shell/PausedOverlay';
import { dense, fitOne } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { LifeIllustration } from '../../play/art/LifeIllustration';
import { AlgorithmArt } from '../art/AlgorithmArt';
import { ALGO_CATS } from '../art/feedCategories';
import { LifeHowTo } from '../frame/LifeHowTo';
import { trendStyles } from '../frame/trendLook';
import { TrendResult } from '../frame/TrendResult';
import { TrendShell } from '../frame/TrendShell';
import { useHowTo } from '../frame/useHowTo';
import type { Mode } from '../frame/useTrendMode';
import { useTrendRound, useTrendSave } from '../frame/useTrendRound';
import { useResumePause } from '../../saves/saveHooks';
import { ALGO_MS_PER_POST, type AlgoPost, algoRound, algoScore, algoShareText } from './feed';
import { FeedPost, POST_PITCH } from './FeedPost';

const GAME = 'algorithm-says';
/** Where the first post stands at the start. */
const LEAD = 200;

interface FeedState {
  liked: string[];
  /** How far the feed had moved, in points, when it was last touched or stopped. */
  gone: number;
  over: boolean;
}

/**
 * Checks a saved state before it is used and gives null if the likes or the position have the
 * wrong type. A missing over counts as false.
 */
const readFeed = ({ liked, gone, over }: Record<string, unknown>): FeedState | null =>
  Array.isArray(liked) && liked.every((id) => typeof id === 'string') && typeof gone === 'number' ? { liked, gone, over: over === true } : null;

export function FeedBoard({ mode }: { mode: Mode }) {
  // A mode with a seed of its own is practice; the round of the day has null there.
  const practice = mode.seed !== null;
  const { height } = useWindowDimensions();
  const { day, seed, start, finish } = useTrendRound(GAME, mode.seed, readFeed);
  // Held in state so that the posts stay the same objects from render to render, which the memo of
  // FeedPost relies on.
  const [round] = useState(() => algoRound(seed));
  const [state, setState] = useState<FeedState>(start ?? { liked: [], gone: 0, over: false });
  // Starts false for a restored feed too, so the player has to press 'Keep scrolling' before
  // anything moves.
  const [running, setRunning] = useState(false);
  const [asking, setAsking] = useState(false);
  const howTo = useHowTo(GAME);
  const { liked, over } = state;
  const [left, setLeft] = useResumePause(running && !over);
  // The live position, changed on each frame without a render. state.gone lags behind it until a
  // tap or a stop.
  const gone = useSharedValue(state.gone);

  // The feed starts LEAD points down, so after this distance the last post has just left at the
  // top and the closing panel has taken its place. With 25 posts it is 200 + 130 * 25 = 3450.
  const end = LEAD + POST_PITCH * round.feed.length;
  // The feed stands still while any one of these holds it: not started, over, paused, a question
  // from the shell or the rules.
  const moves = running && !over && !left && !asking && !howTo.open;
  // True from the first start on, and also for a restored feed that is not running yet, so its
  // save is not replaced by null.
  const underWay = !over && (running || state.gone > 0);
  useTrendSave(GAME, practice, underWay ? { day, ...state } : null);

  // Worked out from the likes on every render, so the counters at the top and the final result use
  // the same figures.
  const { rows, off, vibe, title, line } = algoScore(round, liked);
  // The animation that ends here may have been started many likes ago. An effect event sees the
  // state of the latest render; a plain closure would score the likes from the moment the feed
  // last began to move.
  const stop = useEffectEvent(() => {
    // Built as one object because state still holds the old values after setState, and finish
    // needs the final ones.
    const last: FeedState = { ...state, gone: end, over: true };
    setState(last);
    finish(last, { bucket: Math.floor((100 - vibe) / 20), buckets: 5, score: 10 * vibe });
    // The same limit as lost on the result screen: below 40 there is no win and no confetti.
    if (vibe < 40) return juice.reveal();
    juice.win();
    celebrate({ emojis: ['📲', '❤️', '✨'] });
  });
  useEffect(() => {
    if (!moves) return;
    const ended = () => stop();
    // Time for the distance that is left, which keeps the speed equal after each pause. With an
    // end at 3450 a fresh feed takes about 45.1 seconds; one resumed at 1300 has 2150 / 130 posts
    // to go, about 28.1 seconds.
    const rest = ((end - gone.get()) / POST_PITCH) * ALGO_MS_PER_POST;
    // The feed is the game itself, so it moves in calm mode too.
    gone.set(
      withTiming(end, { duration: rest, easing: Easing.linear, reduceMotion: ReduceMotion.Never }, (finished) => {
        // A cancelled animation reports false here, so a pause does not end the round.
        if (finished) scheduleOnRN(ended);
      }),
    );
    // Runs when moves turns false. The animation is cancelled first and the position read after
    // that; storing it is what lets the feed be saved and resumed. A finished round is left alone,
    // as stop has already set its position to the end.
    return () => {
      cancelAnimation(gone);
      const at = gone.get();
      setState((now) => (now.over ? now : { ...now, gone: at }));
    };
  }, [moves, end, gone]);

  // Keeps its identity between renders, so a tap does not make every FeedPost render again. That
  // works because the current likes come from the updater's argument and not from the closure.
  const onTap = useCallback(
    (post: AlgoPost) => {
      const at = gone.get();
      // A second tap on a post takes the like back. The position is stored along with the likes,
      // so a save made after a tap holds both. Taps that arrive after the end change nothing.
      setState((now) => {
        if (now.over) return now;
        const on = now.liked.includes(post.id);
        return { ...now, gone: at, liked: on ? now.liked.filter((id) => id !== post.id) : [...now.liked, post.id] };
      });
      haptic.tick();
      sfx.play('likePop', 0.7);
    },
    [gone],
  );
  // Starts at +200, reaches 0 when the first post touches the top, and goes negative from there.
  const moving = useAnimatedStyle(() => ({ transform: [{ translateY: LEAD - gone.get() }] }));
  const progress = useAnimatedStyle(() => ({ width: `${(100 * gone.get()) / end}%` }));

  if (over) {
    return (
      <TrendResult
        game={GAME}
        day={day}
        mode={mode}
        title={title}
        line={line}
        lost={vibe < 40}
        score={vibe}
        scoreLabel="% vibe match"
        stats={[...rows.map(({ cat, count, likes }) => ({ label: ALGO_CATS[cat].label, value: `${likes}/${count}` })), { label: 'Off-vibe', value: off }]}
        share={algoShareText(day, round, liked)}
      />
    );
  }

  // Reads like '4 a, 3 b, 3 c' with the category labels in small letters; the start panel and the
  // rules both use it.
  const mix = round.targets.map(({ cat, count }) => `${count} ${ALGO_CATS[cat].label.toLowerCase()}`).join(', ');
  return (
    <TrendShell game={GAME} day={day} practice={practice} underWay={underWay} onHelp={howTo.show} onAsk={setAsking}>
      <View style={styles.mix}>
        {rows.map(({ cat, count, likes }) => (
          <View
            key={cat}
            accessible
            accessibilityLabel={`${ALGO_CATS[cat].label}: ${likes} of ${count}`}
            style={[trendStyles.card, styles.chip, { borderColor: likes > count ? C.red : ALGO_CATS[cat].color }]}
          >
            <AlgorithmArt cat={cat} size={34} />
            <View style={styles.words}>
              <Text {...dense} style={styles.count}>
                {likes}/{count}
              </Text>
              <Text {...fitOne(0.7, 1)} style={trendStyles.hint}>
                {ALGO_CATS[cat].label}
              </Text>
            </View>
          </View>
        ))}
      </View>
      <View style={styles.track}>
        <Animated.View style={[styles.done, progress]} />
      </View>
      <View style={styles.feed}>
        {running ? (
          <Animated.View style={moving}>
            {round.feed.map((post, i) => (
              <FeedPost key={post.id} post={post} top={i * POST_PITCH} liked={liked.includes(post.id)} onTap={onTap} />
            ))}
            <View style={[styles.caughtUp, { top: round.feed.length * POST_PITCH }]}>
              <LifeIllustration id={GAME} size={height < 700 ? 132 : 220} />
              <Text style={styles.big}>You’re all caught up</Text>
              <Text style={[trendStyles.body, styles.centred]}>Last look at your likes. Then the vibe is counted.</Text>
            </View>
          </Animated.View>
        ) : (
          <View style={styles.ready}>
            <LifeIllustration id={GAME} size={height < 700 ? 110 : 190} />
            <Text style={styles.big}>Today you are the algorithm</Text>
            <Text style={[trendStyles.body, styles.centred]}>Like exactly {mix}. Not one more.</Text>
            <JuicyButton label={state.gone > 0 ? 'Keep scrolling' : 'Start the feed'} tone="pink" size="lg" onPress={() => setRunning(true)} style={styles.wide} />
          </View>
        )}
      </View>
      <PausedOverlay visible={left && !asking} onResume={() => setLeft(false)} />
      {howTo.open && (
        <LifeHowTo
          game={GAME}
          rules={['Posts scroll up. Tap to like; tap again to undo', `Like EXACTLY ${practice ? 'the' : 'today’s'} mix: ${mix}`, 'Off-vibe and extra likes lower your vibe match']}
          button="Let's curate"
          onClose={howTo.close}
        />
      )}
    </TrendShell>
  );
}

const styles = StyleSheet.create({
  mix: { flexDirection: 'row', gap: 6, paddingHorizontal: 12 },
  chip: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 6, padding: 6, borderRadius: 16, borderWidth: 2 },
  words: { flex: 1, minWidth: 0 },
  count: { fontFamily: F.display, fontSize: 18, lineHeight: 22, color: C.white },
  track: { height: 5, marginHorizontal: 16, marginVertical: 8, overflow: 'hidden', borderRadius: 3, backgroundColor: 'rgba(255,255,255,0.15)' },
  done: { height: 5, backgroundColor: C.pink },
  feed: { flex: 1, marginHorizontal: 16, marginBottom: 8, overflow: 'hidden', borderRadius: 22 },
  ready: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 14 },
  /** Taller than any phone: nothing is empty below it. */
  caughtUp: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: 1400,
    alignItems: 'center',
    gap: 12,
    paddingTop: 36,
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: 'rgba(255,93,174,0.16)',
  },
  big: { fontFamily: F.display, fontSize: 28, lineHeight: 34, textAlign: 'center', color: C.white },
  centred: { textAlign: 'center' },
  wide: { alignSelf: 'stretch' },
});

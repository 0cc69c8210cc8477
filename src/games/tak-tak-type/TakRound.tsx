/*
 * Runs one typing round, from key press to score, sound and moving paper. A key goes through
 * onKey, which asks takStrike for the new state, plays the effects, lets onMiss or onLine react,
 * then hands the result to the 3D deck, to React state for drawing and to the shell through
 * report. The live ref holds the state that the next key builds on, while shared values drive the
 * animations without a render. A zen round ends itself after its last line; a timed one has no end
 * of its own here.
 */
import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { UIGlyph } from '@/art/UIGlyph';
import { useLater } from '@/motion/useLater';
import { useLatest } from '@/motion/useLatest';
import { useCalm } from '@/ui/calm';
import { dense } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { int, makeRand, pick } from '../minigames/miniChance';
import type { MiniRoundProps } from '../minigames/miniRound';
import { useScene3D } from '../stage3d/useScene3D';
import { TAK_ROASTS } from './content/roasts';
import { deckState, deckStrike, makeDeckFeed, setDeckCalm } from './deck/deckFeed';
import { TAK_3D_ENABLED, memory, sceneLoader } from './deck/deckScene';
import { DeskControls } from './DeskControls';
import { TAK_SFX, takCues, useDeskPrefs } from './deskPrefs';
import { Capsule, LampLight, PaperGarden, PaperTexture } from './PaperArt';
import { Hud } from './TakHud';
import { Keys } from './TakKeyboard';
import { takKeyLayout } from './takKeys';
import { TAK_PAL } from './takLook';
import { ActiveLine, Marigold, PastLine } from './TakPaper';
import { TAK_MIN_GAP_MS, TAK_ZEN_LINES, type TakState, accuracy, createTak, takMult, takNextLine, takStrike, wordsPerMinute } from './takRules';
import { countTakLine, drawLine, drawStory } from './takStore';

const CW = 14;
/** How far the sheet moves up with a new line. */
const FEED = 24;
const ROAST_MS = 1800;
const PAGE_MS = 900;
const WIDEST = 460;

const glide = (duration: number, curve = Easing.quad) => ({ duration, easing: Easing.out(curve) });

/** One turn at the typewriter. */
export function TakRound(props: MiniRoundProps & { zen: boolean; ink: string }) {
  const { seed, difficulty, paused, zen, ink } = props;
  const { bottom } = useSafeAreaInsets();
  const window = useWindowDimensions();
  const width = Math.min(window.width, WIDEST);
  const calm = useCalm();
  const desk = useDeskPrefs();
  const shell = useLatest(props);

  // One generator is made from the seed and kept for the whole round. Story, lines, roasts and
  // flower heights are drawn with it, so an added or moved draw can change what the later ones
  // get.
  const [rand] = useState(() => makeRand(seed));
  const [story] = useState(() => (zen ? drawStory(rand) : null));
  const nextLine = (done: number) => story?.lines[done] ?? drawLine(difficulty, rand);
  const [tak, setTak] = useState<TakState>(() => createTak(nextLine(0)));
  const [past, setPast] = useState<readonly { key: string; text: string; blots: readonly number[] }[]>([]);
  const [roast, setRoast] = useState<{ n: number; text: string } | null>(null);
  const [flowers, setFlowers] = useState<readonly { k: number; y: number }[]>([]);
  const [speed, setSpeed] = useState(0);
  // The truth between renders: two keys may arrive before React draws again, and a delayed key
  // runs an older onKey, so both must read the state from here and not from tak. since is the time
  // the typing clock last started, or -1 while it stands; acc is the milliseconds gathered before
  // that.
  const live = useRef({ tak, since: -1, acc: 0, finished: false, flower: 0 });

  const scene = useScene3D({ enabled: TAK_3D_ENABLED, userOn: desk.keys3d, calm, loader: sceneLoader, memory });
  const [deck] = useState(makeDeckFeed);
  useLayoutEffect(() => setDeckCalm(deck, calm), [calm, deck]);
  // Gives the deck its first expected key before anything is typed; after that onKey keeps it up
  // to date.
  useLayoutEffect(() => {
    const { line: first, pos: at } = live.current.tak;
    deckState(deck, first.text[at] ?? '', 1, 0);
  }, [deck]);

  const carriage = useSharedValue(tak.pos);
  const strikeV = useSharedValue(0);
  const feed = useSharedValue(0);
  const shake = useSharedValue(0);
  const bell = useSharedValue(0);

  const later = useLater();
  useEffect(() => sfx.warm(TAK_SFX), []);

  // While the round is held nobody types, and the clock of the typing stands.
  useEffect(() => {
    // Started at 10000 and paused at 14000, the clock adds 4000 to acc. Nothing restarts it on
    // resume: since stays -1 until the next strike that counts, so the time spent finding the keys
    // again does not lower the speed.
    const mine = live.current;
    if (!paused || mine.since < 0) return;
    mine.acc += Date.now() - mine.since;
    mine.since = -1;
  }, [paused]);

  // The stretch still running is added to acc, unless since is -1, when acc is already complete.
  // The labels are a contract: the result card and the share text look these stats up by their
  // exact wording.
  const report = (s: TakState, now: number) => {
    const mine = live.current;
    const wpm = wordsPerMinute(s.chars, mine.acc + (mine.since < 0 ? 0 : now - mine.since));
    setSpeed(wpm);
    const { onScore, onCombo, onStats } = shell.current;
    onScore(s.score);
    onCombo?.(s.bestStreak);
    onStats([
      { label: 'Speed', value: String(wpm) },
      { label: 'Accuracy', value: `${accuracy(s)}%` },
      { label: 'Lines', value: String(s.lines) },
      { label: 'Best combo', value: String(s.bestStreak) },
      ...(story ? [{ label: 'Story', value: story.name }] : []),
    ]);
  };

  // Needs a running clock, which holds because onKey sets since before it calls onLine. Setting
  // since to -1 afterwards keeps the report that follows from adding the last stretch twice. With
  // 42500 ms gathered, the shell is told 42.5 seconds. finished shuts out further keys during the
  // wait before onFinish.
  const endPage = (now: number) => {
    const mine = live.current;
    mine.finished = true;
    mine.acc += now - mine.since;
    mine.since = -1;
    shell.current.onDuration(mine.acc / 1000);
    later(() => shell.current.onFinish(), PAGE_MS);
  };

  const onMiss = (s: TakState) => {
    if (!calm) shake.set(withSequence(withTiming(-4, { duration: 35 }), withTiming(4, { duration: 55 }), withTiming(0, { duration: 40 })));
    // A roast comes with misses 3, 6, 9 and so on; the shake above comes with each miss unless
    // calm is on.
    if (s.misses % 3 !== 0) return;
    const said = { n: s.misses, text: pick(rand, TAK_ROASTS) };
    setRoast(said);
    // A newer one keeps its own time.
    later(() => setRoast((old) => (old === said ? null : old)), ROAST_MS);
  };

  // Here s still holds the finished line while s.lines already counts it, so after the first line
  // nextLine(1) fetches the second. The returned state is what onKey stores: the next line, or s
  // itself on the last zen line, which leaves that line on the sheet.
  const onLine = (s: TakState, now: number): TakState => {
    haptic.success();
    countTakLine();
    // Two old lines plus this one make three at most. The line count in the key keeps it unique
    // when the same line is drawn twice.
    setPast((old) => [...old.slice(-2), { key: `${s.lines}-${s.line.id}`, text: s.line.text, blots: s.blots }]);
    if (!calm) bell.set(withSequence(withTiming(1, { duration: 60 }), withTiming(-0.8, { duration: 90 }), withTiming(0.4, { duration: 80 }), withTiming(0, { duration: 100 })));
    if (zen && s.lines >= TAK_ZEN_LINES) {
      carriage.set(calm ? s.pos : withTiming(s.pos, glide(70)));
      endPage(now);
      return s;
    }
    const next = takNextLine(s, nextLine(s.lines));
    // Jumps to the end of the old line first, since the glide of earlier letters may still be
    // under way, then runs back to the start of the new one.
    carriage.set(calm ? next.pos : withSequence(withTiming(s.line.text.length, { duration: 0 }), withTiming(next.pos, glide(300, Easing.cubic))));
    if (!calm) feed.set(withSequence(withTiming(FEED, { duration: 0 }), withTiming(0, glide(260))));
    return next;
  };

  const onKey = (key: string) => {
    const mine = live.current;
    if (shell.current.paused || mine.finished) return;
    const now = Date.now();
    // The wait left before another strike may land. A delayed key goes through onKey again, so a
    // pause or the end of the page in the meantime still drops it.
    const soon = mine.tak.lastT + TAK_MIN_GAP_MS - now;
    if (soon > 0) {
      // Two thumbs that land together strike one after the other.
      later(() => onKey(key), soon);
      return;
    }
    const before = mine.tak;
    const { s, ev } = takStrike(before, key, now);
    // An ignored key must leave before the next line, or it would start the typing clock without
    // anything typed.
    if (ev === 'ignored') return;
    if (mine.since < 0) mine.since = now;
    if (desk.touch) haptic.type();
    for (const cue of takCues(ev, key, ev === 'miss' ? s.hits + s.misses : s.hits, desk.sound)) sfx.play(...cue);

    let after = s;
    if (ev === 'miss') {
      onMiss(s);
    } else {
      if (!calm) strikeV.set(withSequence(withTiming(1, { duration: 30 }), withTiming(0, { duration: 110 })));
      // Looks at the whole stretch the strike moved over, not just one letter: from 4 to 6 it
      // covers characters 4 and 5. It has to run before onLine, which moves on to another line.
      if (s.line.text.slice(before.pos, s.pos).includes('!')) {
        const flower = { k: ++mine.flower, y: 8 + 22 * int(rand, 0, 4) };
        setFlowers((old) => [...old.slice(-5), flower]);
      }
      if (ev === 'line') after = onLine(s, now);
      else carriage.set(calm ? s.pos : withTiming(s.pos, glide(70)));
    }
    // Stored at once, ahead of setTak, so that a key arriving before the next render builds on
    // this strike.
    mine.tak = after;
    deckStrike(deck, key, ev, now);
    deckState(deck, mine.finished ? '' : (after.line.text[after.pos] ?? ''), takMult(after.streak), now);
    setTak(after);
    report(after, now);
  };

  const sheet = width - 36;
  // The fixed spot where letters are struck. The line slides left by 14 per letter, so the letter
  // at pos sits here: with a 390 wide window, sheet is 354 and sx 113.28, and at pos 10 the line
  // starts at -26.72. The slug, 16 wide, is centred on that 14 wide cell.
  const sx = 0.32 * sheet;
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateX: sx - carriage.get() * CW + shake.get() }, { translateY: 1.5 * strikeV.get() }] }));
  const feeding = useAnimatedStyle(() => ({ transform: [{ translateY: feed.get() }] }));
  const striking = useAnimatedStyle(() => ({ opacity: strikeV.get(), transform: [{ translateY: 12 * (1 - strikeV.get()) }] }));
  // The capsule drifts along at a fifth of the carriage's pace, 2.8 per letter, and is held
  // between 0 and a limit. With sx at 113.28 that limit is about 137.9, reached after some 49
  // letters; the outer Math.max keeps it from going negative on a narrow sheet.
  const following = useAnimatedStyle(() => ({
    transform: [{ translateX: Math.min(Math.max(0, carriage.get() * CW * 0.2), Math.max(0, 2.1 * sx - 100)) }, { translateY: -2 * strikeV.get() }],
  }));
  const swinging = useAnimatedStyle(() => ({ transform: [{ rotate: `${22 * bell.get()}deg` }] }));

  const { line, pos, blots, score, streak, lines } = tak;
  const roomy = window.height > 720;
  const layout = useMemo(() => takKeyLayout(width - 12, roomy ? 50 : 44, 5, 2), [roomy, width]);
  return (
    <View style={[styles.root, { width, paddingBottom: bottom + 8 }]}>
      <Hud score={score} wpm={speed} acc={accuracy(tak)} mult={takMult(streak)} lines={lines} zen={zen} />
      <View style={styles.stage}>
        <View style={[styles.sheet, { width: sheet }, desk.curved && styles.curved, desk.night && styles.lamplit]}>
          {desk.curved && <View style={styles.curl} />}
          <PaperTexture night={desk.night} />
          {desk.garden && <PaperGarden night={desk.night} />}
          {flowers.map(({ k, y }) => (
            <Marigold key={k} y={y} calm={calm} />
          ))}
          <Animated.View style={[styles.stack, feeding]}>
            {past.map(({ key, text, blots: spots }) => (
              <PastLine key={key} text={text} blots={spots} ink={ink} room={sheet - 56} />
            ))}
          </Animated.View>
          <Animated.View style={sliding}>
            <ActiveLine id={line.id} text={line.text} pos={pos} blots={blots} w={CW} ink={ink} worn={desk.worn} />
          </Animated.View>
          <Animated.View style={[styles.slug, { left: sx + CW / 2 - 8 }, striking]} />
          {desk.night && <LampLight />}
        </View>
        <View style={styles.platen}>
          <Animated.View style={[styles.capsule, following]}>
            <Capsule night={desk.night} />
          </Animated.View>
          <Animated.View style={[styles.bell, swinging]}>
            <UIGlyph e="🔔" size={24} color={TAK_PAL.brass} />
          </Animated.View>
        </View>
        {roast && (
          <View key={roast.n} accessibilityLiveRegion="polite" style={styles.roast}>
            <Text {...dense} style={styles.roastText}>
              {roast.text}
            </Text>
          </View>
        )}
      </View>
      <View style={styles.machine}>
        <Keys layout={layout} expected={line.text[pos]?.toUpperCase() ?? ''} onKey={onKey} bare={scene.overlay} deck={
            scene.Scene && scene.tier !== 'off' && (
              <scene.Scene feed={deck} layout={layout} tier={scene.tier} active={scene.active && !paused} onFail={scene.onFail} onSlow={scene.onSlow} onReady={scene.onReady} />
            )
          } />
      </View>
      <DeskControls />
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, alignSelf: 'center' },
  stage: { flex: 1, minHeight: 120, alignItems: 'center', justifyContent: 'flex-end', marginTop: 4 },
  sheet: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden', paddingBottom: 28, borderWidth: 3, borderBottomWidth: 0, borderColor: TAK_PAL.ink, borderTopLeftRadius: 6, borderTopRightRadius: 6, backgroundColor: TAK_PAL.paper },
  curved: { borderTopLeftRadius: 22, borderTopRightRadius: 22 },
  lamplit: { backgroundColor: TAK_PAL.lamplit },
  curl: { position: 'absolute', top: 0, left: 0, right: 0, height: 14, borderBottomWidth: 2, borderColor: 'rgba(118,100,67,0.25)', backgroundColor: 'rgba(118,100,67,0.16)' },
  stack: { paddingHorizontal: 24, paddingBottom: 6, gap: 2 },
  slug: { position: 'absolute', bottom: 14, width: 16, height: 16, borderTopLeftRadius: 4, borderTopRightRadius: 4, borderWidth: 2, borderColor: TAK_PAL.ink, backgroundColor: '#C3D0DA' },
  platen: { alignSelf: 'stretch', height: 30, marginHorizontal: 6, borderWidth: 3, borderColor: TAK_PAL.ink, borderRadius: 12, backgroundColor: '#39463F' },
  capsule: { position: 'absolute', left: 4, top: -26, transformOrigin: 'left bottom' },
  bell: { position: 'absolute', right: 8, top: -2, transformOrigin: 'top' },
  roast: { position: 'absolute', top: 20, maxWidth: '86%', paddingHorizontal: 14, paddingVertical: 7, borderRadius: 16, borderWidth: 2.5, borderColor: TAK_PAL.ink, backgroundColor: '#FFC21A' },
  roastText: { fontFamily: F.black, fontSize: 14, lineHeight: 18, textAlign: 'center', color: TAK_PAL.ink },
  machine: { alignItems: 'center', marginTop: -3, paddingTop: 9, paddingBottom: 9, borderWidth: 3, borderColor: TAK_PAL.ink, borderRadius: 16, backgroundColor: TAK_PAL.machine },
});

/*
 * Lets the game feedback and motion effects be set off by hand. Most demos share one pattern: a
 * counter goes up with a press, and the effects take the new number as their trigger or key.
 * Callbacks from the effects feed counters too, whose totals are printed below, so that a missing
 * or doubled call can be seen. The emoji rain is the exception and is fired through a ref, while
 * the rubber band follows a scroll position.
 */
import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { CountUpBurst } from '@/motion/CountUpBurst';
import { EmojiRain, type EmojiRainHandle } from '@/motion/EmojiRain';
import { GlitchText } from '@/motion/GlitchText';
import { HoldToConfirm } from '@/motion/HoldToConfirm';
import { MagneticButton } from '@/motion/MagneticButton';
import { Marquee } from '@/motion/Marquee';
import { RubberBand } from '@/motion/RubberBand';
import { ShakeToRoast } from '@/motion/ShakeToRoast';
import { StickerPeel } from '@/motion/StickerPeel';
import { WaveText } from '@/motion/WaveText';
import {
  Burst,
  ComboBanner,
  Flash,
  FlyText,
  OptionFx,
  PopText,
  Ring,
  RoundIn,
  WinHero,
  optionState,
  useHitShake,
  useScreenShake,
} from '@/motion/gameFeedback';
import { useRubberBandScroll } from '@/motion/useRubberBandScroll';
import { PressScale } from '../touch/PressScale';
import { makeStyles, useColors } from '../theme';
import { C, F } from '../tokens';
import { Note, Row, Tries } from './Row';
import type { Piece } from './piece';

/**
 * Returns a count and a function that raises it by one. The updater form works on the latest
 * value, so several calls before the next render all count, which matters where effects call it
 * back.
 */
function useCount(): [number, () => void] {
  const [count, setCount] = useState(0);
  return [count, () => setCount((old) => old + 1)];
}

/**
 * One counter drives the shakes, the number and the effects laid over it, so a single press shows
 * them together. The combo is a separate state: it can grow or break without a hit.
 */
function Hits() {
  const styles = useStyles();
  const [hits, hit] = useCount();
  const [combo, setCombo] = useState(0);
  const shaken = useHitShake(hits);
  const rattled = useScreenShake(hits);
  return (
    <>
      <Animated.View style={[styles.board, rattled]}>
        <Animated.View style={shaken}>
          <PopText value={hits} style={styles.number} />
        </Animated.View>
        <Burst trigger={hits} />
        <Ring trigger={hits} />
        <FlyText trigger={hits} text={`+${hits}`} />
        <Flash trigger={hits} style={styles.round} />
        <ComboBanner combo={combo} />
      </Animated.View>
      <Tries of={{ Hit: hit, Combo: () => setCombo(combo + 1), 'Break it': () => setCombo(0) }} />
    </>
  );
}

/**
 * The answers are also the React keys, so they have to differ.
 */
const ANSWERS = ['Delhi', 'Mumbai', 'Jaipur'];

function Question({ next }: { next: () => void }) {
  const styles = useStyles();
  // Nothing in this component sets the pick back to null, so an unanswered question needs a new
  // mount. A second press on another answer simply replaces the pick.
  const [picked, setPicked] = useState<string | null>(null);
  return (
    <>
      {ANSWERS.map((answer, i) => (
        <OptionFx key={answer} state={optionState(answer, picked, 'Jaipur')} enterIndex={i}>
          <PressScale onPress={() => setPicked(answer)} style={styles.answer}>
            <Text style={styles.words}>{answer}</Text>
          </PressScale>
        </OptionFx>
      ))}
      <Tries of={{ 'Next round': next }} />
    </>
  );
}

/**
 * `round` belongs here, above Question, so it outlives a question that is mounted anew. RoundIn
 * gets it as `k`, and Question only gets the function that raises it.
 */
function Quiz() {
  const [round, next] = useCount();
  return (
    <RoundIn k={round} style={{ gap: 8 }}>
      <Note>Which one is the Pink City?</Note>
      <Question next={next} />
    </RoundIn>
  );
}

/**
 * The first hero runs on its defaults, the second shows a loss with its own emoji and size. The
 * backdrop is a fixed dark colour in either scheme.
 */
function Heroes() {
  const styles = useStyles();
  return (
    <View style={styles.night}>
      <WinHero />
      <WinHero won={false} emoji="🫠" size={60} />
    </View>
  );
}

/**
 * `value` is the target and `landed` counts the calls of onLand, so the note tells whether each
 * change of the target ended in exactly one landing.
 */
function Count() {
  const { text } = useColors();
  const [value, setValue] = useState(250);
  const [landed, land] = useCount();
  // Gives back a handler instead of setting at once; `setValue` called directly in the record
  // below would run during render. Pressing the value already shown changes nothing, as React
  // skips an equal state.
  const set = (to: number) => () => setValue(to);
  return (
    <>
      <CountUpBurst
        value={value}
        onLand={land}
        haptics="ticks"
        prefix="₹"
        style={{ color: text }}
        format={(n) => n.toLocaleString('en-IN')}
      />
      <Tries of={{ '9': set(9), '20': set(20), '250': set(250), '1,25,000': set(125_000) }} />
      <Note>Landed {landed} times</Note>
    </>
  );
}

/**
 * The sample has a family emoji joined from several code points and a Devanagari conjunct, so a
 * split into single characters would visibly tear them. Again restarts the texts that take `key`
 * as trigger; the looping one has none.
 */
function Texts() {
  const { text: color } = useColors();
  const [key, again] = useCount();
  return (
    <>
      <WaveText text="Roast party 👨‍👩‍👧 क्षमा" trigger={key} style={{ color }} />
      <WaveText text="Again and again" loop style={{ fontSize: 20, textAlign: 'center', color }} />
      <GlitchText text="Signal lost" trigger={key} every={4000} style={{ color }} />
      <Tries of={{ Again: again }} />
    </>
  );
}

/** Its own colours are made for light pages. */
const onBoth = { fill: C.purpleDark, trackColor: 'rgba(128,128,128,0.35)' };

/**
 * The sticker and the magnetic button share the `presses` counter. The disabled hold button gets
 * the same `confirm` as the working one, so if it ever fired, the total would show it.
 */
function Touch() {
  const styles = useStyles();
  const [presses, press] = useCount();
  const [confirmed, confirm] = useCount();
  const [cancelled, cancel] = useCount();
  // Used in two ways: as the React key of the sticker it mounts it anew, which replays the
  // entrance, while ShakeToRoast stays mounted and gets the number as its trigger.
  const [key, again] = useCount();
  return (
    <>
      <Row>
        <StickerPeel key={key} slapIn onPress={press} accessibilityLabel="Sticker">
          <View style={styles.sticker}>
            <Text style={styles.ink}>Certified savage</Text>
          </View>
        </StickerPeel>
        <MagneticButton onPress={press} style={styles.magnet}>
          <Text style={styles.light}>Pull me</Text>
        </MagneticButton>
      </Row>
      <Row>
        <HoldToConfirm {...onBoth} onConfirm={confirm} onCancel={cancel} accessibilityLabel="Leave the room">
          <Text style={styles.light}>Hold</Text>
        </HoldToConfirm>
        <HoldToConfirm {...onBoth} onConfirm={confirm} disabled size={30} accessibilityLabel="Not now" />
      </Row>
      <ShakeToRoast trigger={key} announce="That room code did not work." flashColor={C.red} flashRadius={16}>
        <View style={styles.answer}>
          <Text style={styles.words}>Room code</Text>
        </View>
      </ShakeToRoast>
      <Tries of={{ 'Slap and shake': again }} />
      <Note>
        Pressed {presses}, confirmed {confirmed}, let go {cancelled}
      </Note>
    </>
  );
}

function Running() {
  const styles = useStyles();
  const { bg } = useColors();
  // React elements are only descriptions, so the same array can be rendered in both marquees; each
  // gets its own instances.
  const words = ['Chai', 'Cricket', 'Drama', 'Exams'].map((word) => (
    <View key={word} style={styles.chip}>
      <Text style={styles.ink}>{word}</Text>
    </View>
  ));
  // The first marquee is given the page background as its fade colour, so that its edges match the
  // page in both schemes. The second goes the other way at a set speed.
  return (
    <>
      <Marquee fadeColor={bg}>{words}</Marquee>
      <Marquee direction="right" speed={80}>
        {words}
      </Marquee>
    </>
  );
}

function Rain() {
  const styles = useStyles();
  // The ref is null until the rain is mounted, hence the optional call. It is read when a button
  // is pressed, not while rendering, so it holds the mounted handle by then.
  const rain = useRef<EmojiRainHandle>(null);
  return (
    <>
      <View style={[styles.board, { height: 320 }]}>
        <EmojiRain ref={rain} />
      </View>
      <Tries
        of={{ Rain: () => rain.current?.fire(), Fountain: () => rain.current?.fire({ origin: { x: 160, y: 260 } }) }}
      />
    </>
  );
}

/**
 * The blank view of 300 is by itself taller than the board of 180, so there is something to
 * scroll. The area lies within the gallery's own ScrollView, and Android needs nestedScrollEnabled
 * for it to move.
 */
function Stretch() {
  const styles = useStyles();
  // The two belong together: onScroll goes to the scroll view and scrollY to the band inside it,
  // so the band follows this very scroll view.
  const { scrollY, onScroll } = useRubberBandScroll();
  return (
    <Animated.ScrollView nestedScrollEnabled onScroll={onScroll} scrollEventThrottle={16} style={styles.board}>
      <RubberBand scrollY={scrollY} height={110} background={<View style={styles.sky} />}>
        <Text style={[styles.words, { padding: 16 }]}>Scroll me</Text>
      </RubberBand>
      <View style={{ height: 300 }} />
    </Animated.ScrollView>
  );
}

export const effectPieces: readonly Piece[] = [
  { name: 'Burst, Ring, FlyText, Flash, ComboBanner', Demo: Hits },
  { name: 'OptionFx, RoundIn', Demo: Quiz },
  { name: 'WinHero', Demo: Heroes },
  { name: 'CountUpBurst', Demo: Count },
  { name: 'WaveText, GlitchText', Demo: Texts },
  { name: 'StickerPeel, MagneticButton, HoldToConfirm, ShakeToRoast', Demo: Touch },
  { name: 'Marquee', Demo: Running },
  { name: 'EmojiRain', Demo: Rain },
  { name: 'RubberBand', Demo: Stretch },
];

const useStyles = makeStyles((c) => ({
  board: { height: 180, borderRadius: 20, backgroundColor: c.surface2 },
  round: { borderRadius: 20 },
  night: { padding: 16, borderRadius: 20, backgroundColor: C.ink2 },
  number: { padding: 16, fontFamily: F.display, fontSize: 34, color: c.text },
  answer: { padding: 16, borderRadius: 16, backgroundColor: c.surface },
  words: { fontFamily: F.bold, fontSize: 16, color: c.text },
  ink: { fontFamily: F.black, fontSize: 16, color: C.ink },
  light: { fontFamily: F.black, fontSize: 15, color: C.white },
  sticker: { padding: 20, backgroundColor: C.yellow },
  magnet: { paddingHorizontal: 24, paddingVertical: 16, borderRadius: 26, backgroundColor: C.purpleDark },
  chip: { paddingHorizontal: 14, paddingVertical: 8, borderRadius: 12, backgroundColor: C.yellow },
  sky: { flex: 1, backgroundColor: C.blue },
}));

/*
 * Lets the celebration, card, turn and entrance animations be played again and again. Demos mostly
 * raise a counter and pass it on as trigger, replay key or run key; others toggle a flag or call a
 * handle directly. Pieces that can draw on the GPU canvas are wrapped, so that they are seen both
 * before and after it is loaded. Where an animation reports its end, a printed count makes the
 * calls visible.
 */
import { type ComponentType, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { CardFlip3D } from '@/motion/CardFlip3D';
import { ComboBanner } from '@/motion/ComboBanner';
import { celebrate } from '@/motion/Confetti';
import { CountdownRing } from '@/motion/CountdownRing';
import { DaubSplash } from '@/motion/DaubSplash';
import { DealIn } from '@/motion/DealIn';
import { JUICY_TONES, JuicyButton, type JuicyToneName } from '@/motion/JuicyButton';
import { type BurstKind, ParticleBurst, type ParticleBurstHandle } from '@/motion/particles/ParticleBurst';
import { Podium } from '@/motion/Podium';
import { PopIn } from '@/motion/PopIn';
import { PulseGlow } from '@/motion/PulseGlow';
import { RollIn } from '@/motion/RollIn';
import { ScorePop } from '@/motion/ScorePop';
import { ShimmerText } from '@/motion/ShimmerText';
import { TurnSpotlight } from '@/motion/TurnSpotlight';
import { WinBurst } from '@/motion/WinBurst';
import { useShake } from '@/motion/useShake';
import { useSquash } from '@/motion/useSquash';
import { getSkia, loadCanvas } from '@/platform/loadCanvas';
import Animated from 'react-native-reanimated';
import { makeStyles } from '../theme';
import { C, F } from '../tokens';
import { Note, Row, Tries } from './Row';
import type { Piece } from './piece';

/** Shows a piece anew when the GPU canvas has come, which it otherwise does with a game that draws. */
const withCanvas = (Demo: ComponentType) =>
  function WithCanvas() {
    // The function form asks for the canvas on the first render only. If it has been loaded
    // before, the piece starts in the loaded state with no button. Otherwise the button loads it
    // and `loaded` turns true, which changes the key from "false" to "true" and mounts the Demo
    // anew, dropping its state. If loading fails, the button stays.
    const [loaded, setLoaded] = useState(() => getSkia() !== null);
    return (
      <>
        <Demo key={String(loaded)} />
        {loaded ? (
          <Note>Drawn on the GPU canvas</Note>
        ) : (
          <Tries of={{ 'With the GPU canvas': () => loadCanvas().then(() => setLoaded(true)) }} />
        )}
      </>
    );
  };

/**
 * The updater form adds to the latest value, so no call is lost when several animations report
 * back before the next render.
 */
function useCount(): [number, () => void] {
  const [count, setCount] = useState(0);
  return [count, () => setCount((old) => old + 1)];
}

/**
 * Each kind becomes a button of its own, labelled with the name that is passed to burst().
 */
const KINDS: readonly BurstKind[] = ['confetti', 'stars', 'sparkles', 'dots', 'emoji'];

function Bursts() {
  const styles = useStyles();
  const particles = useRef<ParticleBurstHandle>(null);
  // Returns the handler for one kind, and the ref is read only when that is pressed, after the
  // mount. The emojis go along with every kind, which keeps the call the same for all buttons.
  const throwing = (kind: BurstKind) => () => particles.current?.burst({ kind, emojis: ['😂', '🔥'] });
  return (
    <>
      <View style={styles.board}>
        <ParticleBurst ref={particles} />
      </View>
      <Tries of={Object.fromEntries(KINDS.map((kind) => [kind, throwing(kind)]))} />
    </>
  );
}

function Words() {
  const styles = useStyles();
  // Both texts are built from the count that triggers them, so they change in the same render: the
  // second press shows +20 and COMBO x2.
  const [count, next] = useCount();
  return (
    <>
      <View style={styles.board}>
        <ScorePop trigger={count} text={`+${10 * count}`} style={{ top: 100 }} />
        <ComboBanner trigger={count} text={`COMBO x${count}`} sub="ON FIRE 🔥" />
      </View>
      <Tries of={{ Score: next }} />
    </>
  );
}

function Buttons() {
  // Read from the tone table, so a new tone gets its button here by itself. Size, icon, moment and
  // the disabled state are shown on separate buttons.
  const tones = Object.keys(JUICY_TONES) as JuicyToneName[];
  return (
    <>
      <Row>
        {tones.map((tone) => (
          <JuicyButton key={tone} label={tone} tone={tone} size="sm" />
        ))}
      </Row>
      <JuicyButton label="Deal the cards" size="lg" icon={<Text>🃏</Text>} moment="deal" />
      <JuicyButton label="Not yet" disabled />
    </>
  );
}

/**
 * Both cards hang on one flag and flip together, one around each axis. They share `revealed` as
 * well, so when each reports once, a flip adds two to the count.
 */
function Cards() {
  const styles = useStyles();
  const [flipped, setFlipped] = useState(false);
  const [reveals, revealed] = useCount();
  // A function that returns elements, not a component: it uses no hooks and is called directly for
  // the front and the back.
  const face = (words: string, backgroundColor: string) => (
    <View style={[styles.card, { backgroundColor }]}>
      <Text style={styles.cardText}>{words}</Text>
    </View>
  );
  return (
    <Row>
      {(['y', 'x'] as const).map((axis) => (
        <CardFlip3D
          key={axis}
          axis={axis}
          flipped={flipped}
          onReveal={revealed}
          style={styles.cardBox}
          front={face('?', C.purple)}
          back={face('You!', C.yellow)}
        />
      ))}
      <Tries of={{ Flip: () => setFlipped(!flipped) }} />
      <Note>Revealed {reveals} times</Note>
    </Row>
  );
}

function Turns() {
  const styles = useStyles();
  // Counts on without end and is brought down to a face by the remainder: turn 4 gives 4 % 3 = 1,
  // the second face. The 3 has to match the number of faces below.
  const [turn, next] = useCount();
  return (
    <Row>
      {['😎', '🤠', '🥸'].map((face, i) => (
        <TurnSpotlight key={face} size={64} active={turn % 3 === i}>
          <Text style={styles.emoji}>{face}</Text>
        </TurnSpotlight>
      ))}
      <Tries of={{ Next: next }} />
    </Row>
  );
}

function Glow() {
  const styles = useStyles();
  // Counts presses and is read as a flag: even means glowing, so it glows at first and stops after
  // one press. The shimmering text isn't tied to it.
  const [off, turn] = useCount();
  return (
    <View style={styles.night}>
      <PulseGlow active={off % 2 === 0} style={{ alignSelf: 'center' }}>
        <View style={styles.lot}>
          <Text style={styles.cardText}>Lot 7</Text>
        </View>
      </PulseGlow>
      <ShimmerText style={styles.shine}>Going once …</ShimmerText>
      <Tries of={{ 'On and off': turn }} />
    </View>
  );
}

/**
 * Both rings share run key and running flag, so they can be compared in step. Only the first has
 * onDone; with both reporting, each run would count twice.
 */
function Countdown() {
  const styles = useStyles();
  const [run, again] = useCount();
  const [ends, done] = useCount();
  // Kept apart from the run key: Again changes the key but leaves this as it is, so a new run
  // begun while stopped is still handed running as false.
  const [running, setRunning] = useState(true);
  return (
    <View style={styles.night}>
      <Row>
        <CountdownRing total={8} runKey={run} running={running} onDone={done} />
        <CountdownRing total={8} runKey={run} running={running} size={96} stroke={10} urgentAt={5} />
      </Row>
      <Tries of={{ Again: again, 'Stop and go': () => setRunning(!running) }} />
      <Text style={styles.light}>Time was up {ends} times</Text>
    </View>
  );
}

function Win() {
  const styles = useStyles();
  // Starts as true, so the burst is shown as soon as the piece is mounted, and again when mounted
  // anew with the canvas.
  const [show, setShow] = useState(true);
  return (
    <View style={styles.night}>
      <WinBurst show={show} style={{ alignSelf: 'center' }}>
        <Text style={{ fontSize: 84 }}>🏆</Text>
      </WinBurst>
      <Tries of={{ 'Show and hide': () => setShow(!show) }} />
    </View>
  );
}

/**
 * Listed from the highest score down. The entries include the user's own, a long double name to
 * test the width, and a score of 0. Defined outside the component, the array stays the same object
 * from render to render.
 */
const BEST = [
  { id: 'a', name: 'Zoya', isMe: true, score: 42 },
  { id: 'b', name: 'Kabir Malhotra-Singh', score: 31 },
  { id: 'c', name: 'Meher', score: 0 },
];

/**
 * The entries never change, so `replayKey` is the only prop that differs after a press on Again.
 */
function Winners() {
  const styles = useStyles();
  const [key, again] = useCount();
  return (
    <View style={styles.night}>
      <Podium entries={BEST} replayKey={key} />
      <Tries of={{ Again: again }} />
    </View>
  );
}

function Entrances() {
  const styles = useStyles();
  // One key replays every entrance in this piece and triggers the splash. The ball shows key + 1,
  // so it starts at 1 and has a new number on each roll.
  const [key, again] = useCount();
  // The three dealt cards share this counter, so a deal in which each lands once adds three.
  const [landed, land] = useCount();
  return (
    <>
      <Row>
        {['Pop', 'in', 'one', 'after', 'another'].map((word, i) => (
          <PopIn key={word} index={i} replayKey={key}>
            <View style={styles.chip}>
              <Text style={styles.cardText}>{word}</Text>
            </View>
          </PopIn>
        ))}
      </Row>
      <Row>
        {[-6, 0, 6].map((rotate, i) => (
          <DealIn key={rotate} index={i} rotate={rotate} dealKey={key} onLand={land}>
            <View style={[styles.cardBox, { borderRadius: 12, backgroundColor: C.blue }]} />
          </DealIn>
        ))}
        <RollIn rollKey={key}>
          <View style={styles.ball}>
            <Text style={styles.cardText}>{key + 1}</Text>
            <DaubSplash trigger={key} />
          </View>
        </RollIn>
      </Row>
      <Tries of={{ Again: again }} />
      <Note>{landed} cards have landed</Note>
    </>
  );
}

/**
 * Each hook returns a style together with the functions that play it. The style has to sit on an
 * Animated.View, and the two balls have separate hooks, so shaking one leaves the other still.
 */
function Shakes() {
  const styles = useStyles();
  const shaken = useShake();
  const squashed = useSquash();
  return (
    <>
      <Row>
        <Animated.View style={[styles.ball, shaken.style]} />
        <Animated.View style={[styles.ball, squashed.style]} />
      </Row>
      <Tries
        of={{
          Shake: () => shaken.shake(),
          Bump: () => squashed.bump(),
          Stretch: () => squashed.stretch(),
          Nudge: () => squashed.nudge(),
        }}
      />
    </>
  );
}

/**
 * withCanvas is called here, once for each piece as the module loads. Called during a render, it
 * would make a new component type each time, and React would mount the piece anew and lose its
 * state.
 */
export const motionPieces: readonly Piece[] = [
  {
    name: 'Confetti',
    // Renders nothing but buttons, since celebrate() is a plain call that needs no element or ref
    // from this piece. The variants go from the defaults to own emojis, another shape with a
    // smaller count, and a set starting point.
    Demo: () => (
      <Tries
        of={{
          Celebrate: () => celebrate(),
          Emoji: () => celebrate({ emojis: ['🎉', '🔥', '✨'] }),
          Blobs: () => celebrate({ shapes: 'mascot', count: 24 }),
          'From the top left': () => celebrate({ x: 40, y: 120, count: 90 }),
        }}
      />
    ),
  },
  { name: 'ParticleBurst', Demo: withCanvas(Bursts) },
  { name: 'ScorePop, ComboBanner', Demo: Words },
  { name: 'JuicyButton', Demo: Buttons },
  { name: 'CardFlip3D', Demo: Cards },
  { name: 'TurnSpotlight', Demo: Turns },
  { name: 'PulseGlow, ShimmerText', Demo: withCanvas(Glow) },
  { name: 'CountdownRing', Demo: Countdown },
  { name: 'WinBurst', Demo: withCanvas(Win) },
  { name: 'Podium', Demo: withCanvas(Winners) },
  { name: 'PopIn, DealIn, RollIn, DaubSplash', Demo: Entrances },
  { name: 'useShake, useSquash', Demo: Shakes },
];

/**
 * The night backdrop and the chips use fixed colours from `C`, so the dark text on yellow and the
 * white text on the backdrop stay readable in both schemes; only the board follows the theme.
 */
const useStyles = makeStyles((c) => ({
  board: { height: 180, borderRadius: 20, backgroundColor: c.surface2 },
  night: { gap: 16, padding: 16, borderRadius: 20, backgroundColor: C.ink2 },
  light: { fontFamily: F.semi, fontSize: 13, color: C.white },
  cardBox: { width: 72, height: 100 },
  card: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  cardText: { fontFamily: F.black, fontSize: 17, color: C.ink },
  emoji: { fontSize: 34 },
  lot: { paddingHorizontal: 32, paddingVertical: 20, borderRadius: 18, backgroundColor: C.yellow },
  shine: { fontFamily: F.display, fontSize: 26, color: C.yellow },
  chip: { paddingHorizontal: 12, paddingVertical: 6, borderRadius: 12, backgroundColor: C.yellow },
  ball: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: C.pink,
  },
}));

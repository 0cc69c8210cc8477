import { type ComponentType, useRef, useState } from 'react';
import { View } from 'react-native';
import { celebrate } from '@/motion/Confetti';
import { type BurstKind, ParticleBurst, type ParticleBurstHandle } from '@/motion/ParticleBurst';
import { getSkia, loadCanvas } from '@/platform/loadCanvas';
import { makeStyles } from '../theme';
import { Note, Tries } from './Row';
import type { Piece } from './piece';

/** Shows a piece anew when the GPU canvas has come, which it otherwise does with a game that draws. */
const withCanvas = (Demo: ComponentType) =>
  function WithCanvas() {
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

const KINDS: readonly BurstKind[] = ['confetti', 'stars', 'sparkles', 'dots', 'emoji'];

function Bursts() {
  const styles = useStyles();
  const particles = useRef<ParticleBurstHandle>(null);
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

export const motionPieces: readonly Piece[] = [
  {
    name: 'Confetti',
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
];

const useStyles = makeStyles((c) => ({
  board: { height: 180, borderRadius: 20, backgroundColor: c.surface2 },
}));

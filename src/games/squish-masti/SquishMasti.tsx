import { createContext, use, useEffect } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { C, F } from '@/ui/tokens';
import { CanvasMissing } from '../frames/CanvasMissing';
import { useCanvasRound } from '../frames/useCanvasRound';
import type { MiniRoundProps, MiniSkin } from '../minigames/miniRound';
import { MiniShell } from '../minigames/MiniShell';
import { BlobFace } from './BlobFace';
import { SquishIntro } from './SquishIntro';

const GROUND: readonly [string, string, string] = ['#2A1240', '#4B1E5E', '#1C0D2C'];

const SKIN: MiniSkin = {
  plain: true,
  fuelDriven: true,
  icon: <BlobFace tier={5} size={84} />,
  intro: <SquishIntro />,
  playBg: GROUND,
  note: 'Endless jar: merge to make room. Stay over the line for too long and the run ends.',
  modeLabel: 'Merge jar',
  headline: (score) => (score >= 8000 ? 'Tarbooz Raja energy.' : score >= 2000 ? 'Laddoo-level squish.' : 'One more jar?'),
};

const load = async () => (await import('./loadSquish')).loadSquish();
type Loaded = Awaited<ReturnType<typeof load>>;
const Jar = createContext<Loaded | undefined>(undefined);

export function SquishMasti() {
  const jar = useCanvasRound(load);
  useEffect(() => {
    if (!jar) return;
    jar.lease.acquire();
    return jar.lease.release;
  }, [jar]);
  if (jar === null) return <CanvasMissing id="squish-masti" />;
  return (
    <Jar value={jar}>
      <MiniShell id="squish-masti" Round={Round} skin={SKIN} />
    </Jar>
  );
}

function Round(props: MiniRoundProps) {
  const jar = use(Jar);
  return jar ? jar.draw(props) : <Loading onWarm={props.onWarm} />;
}

/** Only for those who start before the jar has arrived. */
function Loading({ onWarm }: Pick<MiniRoundProps, 'onWarm'>) {
  useEffect(() => {
    onWarm(true);
    return () => onWarm(false);
  }, [onWarm]);
  return (
    <View style={styles.wait}>
      <ActivityIndicator color={C.yellow} />
      <Text style={styles.line}>Washing the jar…</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  wait: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10 },
  line: { fontFamily: F.bold, fontSize: 15, color: C.white },
});

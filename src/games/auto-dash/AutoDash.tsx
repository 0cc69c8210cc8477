import { createContext, use, useEffect } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { C, F } from '@/ui/tokens';
import { gameTitle } from '../catalogue/gameTitle';
import { CanvasMissing } from '../frames/CanvasMissing';
import { useCanvasRound } from '../frames/useCanvasRound';
import type { MiniRoundProps, MiniSkin } from '../minigames/miniRound';
import { MiniShell } from '../minigames/MiniShell';
import { DashRaceHeader } from './DashRaceHeader';

const SKIN: MiniSkin = { plain: true, header: DashRaceHeader, playBg: '#3B357F' };

const load = async () => (await import('./loadDash')).loadDash();
type Loaded = Awaited<ReturnType<typeof load>>;
const Street = createContext<Loaded | undefined>(undefined);

export function AutoDash() {
  const street = useCanvasRound(load);
  const name = gameTitle('auto-dash');
  useEffect(() => {
    if (!street) return;
    street.lease.acquire();
    return street.lease.release;
  }, [street]);
  if (street === null) return <CanvasMissing title={`${name} needs the latest app`} line="Update Quipzy to race. Tap here to go back." />;
  return (
    <Street value={street}>
      <MiniShell id="auto-dash" Round={Round} skin={SKIN} />
    </Street>
  );
}

function Round(props: MiniRoundProps) {
  const street = use(Street);
  return street ? street.draw(props) : <Loading onWarm={props.onWarm} />;
}

/** Only for those who start before the street has arrived. */
function Loading({ onWarm }: Pick<MiniRoundProps, 'onWarm'>) {
  useEffect(() => {
    onWarm(true);
  }, [onWarm]);
  return (
    <View style={styles.wait}>
      <ActivityIndicator color={C.yellow} />
      <Text style={styles.line}>Sweeping the street…</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  wait: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10 },
  line: { fontFamily: F.bold, fontSize: 15, color: C.white },
});

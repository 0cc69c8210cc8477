import { StyleSheet, Text } from 'react-native';
import { fitOne } from '@/ui/fitText';
import { toast } from '@/ui/layers/toastStore';
import { F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { useAlone } from '@/ui/useAlone';
import { isSquadGame } from '../../squad/squadView';
import { G } from '../lobby/gameLook';
import { squadPlug } from '../squadPlug';
import { makeSquad } from './makeSquad';

interface ChangeGameProps {
  game: string;
  code: string;
  /** Friends from the table have gone ahead. */
  called: boolean;
}

/** From a result to the squad, where everybody at the table picks the next game. */
export function ChangeGame({ game, code, called }: ChangeGameProps) {
  const { alone } = useAlone();
  if (!squadPlug() || !isSquadGame(game)) return null;
  const press = async () => {
    haptic.tap();
    await makeSquad({ game, code }, { replace: true }).catch(() => toast.err('Couldn’t open the squad. Try again.'));
  };
  return (
    <PressScale
      aria-label="Change game. Opens your squad so everyone can pick the next game together"
      feedback="none"
      onPress={() => void alone(press)}
      style={[styles.button, called && styles.called]}
    >
      <Text {...fitOne()} style={styles.text}>
        Change game
      </Text>
      <Text {...fitOne()} style={styles.line}>
        stay together
      </Text>
    </PressScale>
  );
}

const styles = StyleSheet.create({
  button: { width: 124, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8, borderRadius: radius.lg, backgroundColor: 'rgba(255,255,255,0.12)' },
  called: { backgroundColor: 'rgba(255,255,255,0.26)' },
  text: { fontFamily: F.heavy, fontSize: 14, lineHeight: 18, color: G.text },
  line: { fontFamily: F.semi, fontSize: 12, lineHeight: 15, color: G.muted },
});

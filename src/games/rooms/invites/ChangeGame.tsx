import { StyleSheet, Text } from 'react-native';
import { fitOne } from '@/ui/fitText';
import { toast } from '@/ui/layers/toastStore';
import { F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { useAlone } from '@/ui/useAlone';
import { isSquadGame } from '../../squad/squadView';
import { G } from '../lobby/gameLook';
import { squadHooks, squadPlug } from '../squadPlug';
import { makeSquad } from './makeSquad';

interface ChangeGameProps {
  game: string;
  code: string;
  /** Names of those at the table who have gone ahead. */
  friends: readonly string[];
}

/** From a result to the squad, where everybody at the table picks the next game. */
export function ChangeGame({ game, code, friends }: ChangeGameProps) {
  const squad = squadHooks().useSquad();
  const { alone } = useAlone();
  if (!squadPlug() || !isSquadGame(game)) return null;
  // Whoever has a squad goes to that one.
  const [first] = squad ? [] : friends;
  const press = async () => {
    haptic.tap();
    await makeSquad({ game, code }).catch(() => toast.err('Couldn’t open the squad. Try again.'));
  };
  return (
    <PressScale
      aria-label={first ? `Join ${first} in the squad and pick the next game together` : 'Change game. Opens your squad so everyone can pick the next game together'}
      feedback="none"
      onPress={() => void alone(press)}
      style={[styles.button, first !== undefined && styles.called]}
    >
      <Text {...fitOne()} style={styles.text}>
        {first ? `Join ${first}` : 'Change game'}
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

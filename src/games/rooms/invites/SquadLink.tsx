import { Pressable, StyleSheet, Text } from 'react-native';
import { failureText } from '@/core/failureText';
import { toast } from '@/ui/layers/toastStore';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { ThinkingDots } from '@/ui/ThinkingDots';
import { useAlone } from '@/ui/useAlone';
import { INVITE_WORDING } from '../roomLinks';
import { isSquadGame } from '../../squad/squadView';
import { squadHooks, squadPlug } from '../squadPlug';
import { GamePicture } from './GamePicture';
import { makeSquad } from './makeSquad';

interface SquadLinkProps {
  game: string;
  code: string;
  color: string;
}

/** Takes the room to one's squad, or makes a squad of it. */
export function SquadLink({ game, code, color }: SquadLinkProps) {
  const squad = squadHooks().useSquad();
  const { busy, alone } = useAlone();
  const squads = squadPlug();
  if (!squads || !isSquadGame(game) || squad?.code === code) return null;

  const press = async () => {
    haptic.tap();
    try {
      if (squad) {
        await squads.shareRoomWithSquad(game, code);
        toast.ok('Sent to your squad: “Let’s play this!”', '🛋️');
      } else {
        await makeSquad({ game, code });
        haptic.success();
      }
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Could not reach your squad'));
    }
  };
  return (
    <Pressable
      role="button"
      aria-label={squad ? 'Play this game with your squad' : 'Make this room a squad'}
      aria-busy={busy}
      disabled={busy}
      hitSlop={8}
      onPress={() => void alone(press)}
      style={styles.link}
    >
      {busy ? (
        <ThinkingDots color={color} />
      ) : (
        <>
          <GamePicture game="squad" emoji="🛋️" size={28} />
          <Text style={[styles.text, { color }]}>{squad ? INVITE_WORDING.squadPlay : INVITE_WORDING.squadNew}</Text>
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignSelf: 'center', alignItems: 'center', gap: 7, minHeight: 32 },
  text: { fontFamily: F.heavy, fontSize: 13.5 },
});

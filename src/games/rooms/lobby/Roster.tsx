import { Text, View } from 'react-native';
import { PopIn } from '@/motion/PopIn';
import { Avatar } from '@/ui/Avatar';
import { MATTE, p } from './matte';

interface RosterProps {
  players: readonly { id: string; name: string; photo?: string | null }[];
  hostId: string;
  ready: readonly string[];
  meId: string;
}

export const HOST_RING = ['#58CC02', '#9BE15D'] as const;

/** Who is here, and who is ready. */
export function Roster({ players, hostId, ready, meId }: RosterProps) {
  return (
    <View style={p.grid}>
      {players.map(({ id, name, photo }, i) => {
        const isHost = id === hostId;
        const isReady = ready.includes(id);
        return (
          <PopIn key={id} index={Math.min(i, 10)} sound={i > 0}>
            <View style={[p.player, !isHost && !isReady && { opacity: 0.55 }]}>
              <Avatar seed={name} url={photo} size={48} ring={isHost ? HOST_RING : null} />
              <Text numberOfLines={1} style={p.name}>
                {id === meId ? 'you' : name}
              </Text>
              {(isHost || isReady) && <Text style={[p.tag, isHost && { color: MATTE.accent }]}>{isHost ? 'HOST' : 'READY'}</Text>}
            </View>
          </PopIn>
        );
      })}
    </View>
  );
}

/*
 * Up to three players on steps, the winner in the middle. Entries are expected best first: the
 * index decides where a player stands, while the rank can lift them to a higher step. That place
 * then picks the ring, the height of the step and its number.
 */
import { View } from 'react-native';
import { F } from '@/ui/tokens';
import type { PodiumEntry } from '../resultRecord';
import { GOLD, INK, MUTED, WHITE } from './cardLayout';
import { T } from './CardText';
import { PlayerAvatar } from './PlayerAvatar';

/**
 * Both tables are indexed by place, from 0 for the first.
 */
const RINGS = [GOLD, '#B8C4CC', '#E08A4B'];
const STEPS = [26, 18, 12];

interface CardPodiumProps {
  podium: readonly PodiumEntry[];
  /** Whoever shares the card: their friends, who read it, are the ones called "you". */
  sender?: string;
  height: number;
  accent: string;
  k: number;
}

export function CardPodium({ podium, sender, height, accent, k }: CardPodiumProps) {
  // Sizes inside a column are drawn for a podium 100 high and shrink with it: at a height of 90
  // and a k of 1, a unit is 0.9.
  const u = (height / 100) * k;
  return (
    <View style={{ height: height * k, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center', gap: 10 * k }}>
      {[1, 0, 2].map((at) => {
        // Second, first, third from left to right; a place nobody holds is left out, and the
        // others close up around the centre.
        const player = podium[at];
        if (!player) return null;
        // Ranks count from 1, and without one the index stands in. At index 2, rank 2 gives place
        // 1, the same step as the player before; rank 5 is held at 2, so the tables are never read
        // past their end.
        const place = Math.min(at, (player.rank ?? at + 1) - 1);
        const first = place === 0;
        const name = player.me ? (sender ?? 'You') : player.name || '?';
        return (
          <View key={at} style={{ width: 92 * u, alignItems: 'center' }}>
            <PlayerAvatar
              name={player.name ?? '?'}
              photo={player.avatar}
              mascot={player.mascot}
              size={first ? 38 : 32}
              ring={player.me ? accent : RINGS[place]!}
              k={u}
            />
            <T size={11} line={14} k={u} width={90} least={0.65} font={F.heavy} color={INK}>
              {name}
            </T>
            <T size={9.5} line={12} k={u} width={90} least={0.65} font={F.bold} color={MUTED}>
              {String(player.score ?? '') || ' '}
            </T>
            <View
              style={{
                alignSelf: 'stretch',
                height: STEPS[place]! * u,
                marginTop: 3 * u,
                alignItems: 'center',
                justifyContent: 'center',
                borderTopLeftRadius: 9 * u,
                borderTopRightRadius: 9 * u,
                backgroundColor: first ? accent : WHITE,
              }}
            >
              <T size={first ? 15 : 12} line={first ? 18 : 12} k={u} font={F.display} color={first ? WHITE : INK}>
                {String(place + 1)}
              </T>
            </View>
          </View>
        );
      })}
    </View>
  );
}

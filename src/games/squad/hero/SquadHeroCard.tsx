/*
 * Chooses between four looks by two questions: whether the player has a squad, and whether the
 * place asks for the compact form.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { fade } from '../../rooms/entry/entrances';
import { useSquad } from '../squadStore';
import { InSquadCard } from './InSquadCard';
import { InSquadPill } from './InSquadPill';
import { StartCard } from './StartCard';
import { StartPill } from './StartPill';

interface SquadHeroCardProps {
  compact?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** How to get a squad, or how one's own is doing. */
export function SquadHeroCard({ compact = false, style }: SquadHeroCardProps) {
  const code = useSquad((squad) => squad.code);
  const view = useSquad((squad) => squad.view);
  // A code without a view means that the squad is known but not yet read, so neither offer would
  // be right.
  if (code && !view) return null;
  const [Start, Inside] = compact ? [StartPill, InSquadPill] : [StartCard, InSquadCard];
  // Keyed by code, so that entering another squad or leaving one mounts anew and fades in.
  return (
    <Animated.View key={code} entering={fade()} style={style}>
      {view ? <Inside view={view} /> : <Start />}
    </Animated.View>
  );
}

import { View } from 'react-native';
import { Podium as Steps } from '@/motion/Podium';
import { Avatar } from '@/ui/Avatar';
import { HOST_RING } from './Roster';

interface PodiumProps {
  /** Best first. */
  rows: readonly { id: string; name: string; stat: string }[];
  meId: string;
}

/** The best three of a room. */
export function Podium({ rows, meId }: PodiumProps) {
  const best = rows.slice(0, 3);
  if (best.length === 0) return null;
  const entries = best.map(({ id, name, stat }, i) => ({
    id,
    name,
    score: stat,
    isMe: id === meId,
    avatar: <Avatar seed={name} size={i === 0 ? 60 : 48} ring={id === meId ? HOST_RING : null} />,
  }));
  return (
    <View accessible accessibilityLabel={`Podium: ${best.map(({ name, stat }, i) => `${i + 1}. ${name}, ${stat}`).join('; ')}`}>
      <Steps entries={entries} sound={best[0]!.id === meId} />
    </View>
  );
}

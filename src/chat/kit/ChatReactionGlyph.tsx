import { Text } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { ReactionIcon } from '@/feed/ReactionIcon';
import { mascotFor } from './mascotReactions';

/** A reaction as its picture; an emoji without one as itself. */
export function ChatReactionGlyph({ k, size }: { k: string; size: number }) {
  const kind = mascotFor(k);
  if (kind) return <ReactionIcon r={kind} size={size} />;
  return (
    <Text allowFontScaling={false} {...HIDDEN_ART} style={{ fontSize: Math.round(0.8 * size), lineHeight: Math.round(1.05 * size) }}>
      {k}
    </Text>
  );
}

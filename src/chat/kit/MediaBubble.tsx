import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import type { Message } from '@/core/records/message';
import { Image } from '@/platform/image';
import { PhotoBubble } from './PhotoBubble';
import { offerReport } from './reportMessage';
import { VoiceBubble } from './VoiceBubble';

interface MediaBubbleProps {
  m: Message;
  mine: boolean;
  /** The fill of an own voice note. */
  tint?: string;
  /** Turns on the double tap of photos and GIFs. */
  onDoubleTap?: () => void;
  /** Opens what can be done with the message. */
  onLongPress?: () => void;
}

/** The photo, GIF, sticker or voice note of a message. */
export const MediaBubble = memo(function MediaBubble({ m, mine, tint, onDoubleTap, onLongPress }: MediaBubbleProps) {
  if (!m.media_url || !m.media_type) return null;
  const hold = mine ? onLongPress : () => offerReport(m.id, onLongPress);
  if (m.media_type === 'audio') {
    return <VoiceBubble uri={m.media_url} durationMs={m.media_meta?.durationMs ?? 0} mine={mine} tint={tint} onLongPress={hold} />;
  }
  if (m.media_type === 'sticker') {
    return (
      <Pressable role="img" aria-label={m.media_meta?.title || 'Sticker'} onLongPress={hold}>
        <Image source={m.media_url} recyclingKey={m.id} contentFit="contain" cachePolicy="memory-disk" style={styles.sticker} />
      </Pressable>
    );
  }
  return <PhotoBubble m={m} mine={mine} onDoubleTap={onDoubleTap} onLongPress={hold} />;
});

const styles = StyleSheet.create({ sticker: { width: 150, height: 150 } });

/*
 * Draws one person of a group call as a tile of a given size, with live video or, without a
 * picture, an avatar. The whole tile is one accessible image whose label carries the name and
 * state, so the avatar and the name plate are hidden as mere decoration.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CallIcon } from '@/art/CallIcon';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { CallVideo } from '@/platform/callVideo';
import { Avatar } from '@/ui/Avatar';
import { dense } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { CALL } from '../chrome/callColors';

interface GroupTileProps {
  name: string;
  /** Their picture while the camera is off. */
  face?: string | null;
  picture: MediaStream | null;
  muted: boolean;
  /**
   * False when left out, as GroupCall does for one's own tile, which therefore gets no green
   * frame.
   */
  speaking?: boolean;
  /** One's own, as in a mirror. */
  me?: boolean;
  size: { width: number; height: number };
}

const spoken = (name: string, { muted, speaking }: Pick<GroupTileProps, 'muted' | 'speaking'>) =>
  [name, speaking && 'speaking', muted && 'muted'].filter(Boolean).join(', ');

/** One of the people in a call. */
export function GroupTile({ name, face, picture, muted, speaking = false, me = false, size }: GroupTileProps) {
  // Only the label changes for oneself; the avatar is still seeded with the real name.
  const label = me ? 'You' : `@${name}`;
  return (
    <View accessible role="img" aria-label={spoken(label, { muted, speaking })} style={[styles.tile, size]}>
      {picture ? (
        <CallVideo stream={picture} mirror={me} style={StyleSheet.absoluteFill} />
      ) : (
        <View {...HIDDEN_ART}>
          <Avatar seed={name} url={face} size={Math.min(96, size.width * 0.5, size.height * 0.5)} />
        </View>
      )}
      {speaking && <View style={styles.speaking} />}
      <View {...HIDDEN_ART} style={styles.name}>
        {muted && <CallIcon name="mic-off" size={14} color={CALL.white} />}
        <Text {...dense} numberOfLines={1} style={styles.words}>
          {label}
        </Text>
      </View>
    </View>
  );
}

/**
 * The speaking frame lies over the tile instead of being its border, so it can come and go without
 * shifting the content. Its radius has to match the tile's.
 */
const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', borderRadius: 20, backgroundColor: CALL.card, overflow: 'hidden' },
  speaking: { ...StyleSheet.absoluteFill, borderWidth: 4, borderRadius: 20, borderColor: CALL.green },
  name: {
    position: 'absolute',
    bottom: 8,
    left: 8,
    maxWidth: '86%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 999,
    backgroundColor: CALL.panel,
  },
  words: { flexShrink: 1, fontFamily: F.bold, fontSize: 12, color: CALL.white },
});

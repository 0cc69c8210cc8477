/*
 * Fills the player's place with a darkened still, a sentence and a button that opens the video's
 * own page through `openLink`. Name, icon and colour come from the video's entry in `EMBED_SITES`.
 * The layers depend on their order: picture, shade, then text and button on top.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { openLink } from '@/feed/openLink';
import { Image } from '@/platform/image';
import { pressHaptic } from '@/ui/touch/haptic';
import { C } from '@/ui/tokens';
import { vc } from '../videoStyles';
import { EMBED_SITES, type EmbedVideo, watchUrl } from './embedLinks';

interface EmbedFallbackProps {
  video: EmbedVideo;
  /**
   * Has to match the size of the player it replaces, or the card around it changes its height.
   */
  width: number;
  height: number;
  /**
   * Without a picture the box stays black under the shade.
   */
  thumb?: string | null;
}

/** In place of a player that its site doesn't let into the app. */
export function EmbedFallback({ video, width, height, thumb }: EmbedFallbackProps) {
  // Vimeo's button gets dark ink for icon and label, the other kind white.
  const { name, icon, color } = EMBED_SITES[video.kind];
  return (
    <View style={[styles.box, vc.center, { width, height }]}>
      {thumb && <Image source={thumb} contentFit="cover" cachePolicy="memory-disk" style={vc.cover} />}
      <View style={[vc.cover, styles.shade]} />
      <Text style={[vc.text, styles.text]}>This video can&apos;t play inside Quipzy</Text>
      <Pressable
        accessibilityRole="link"
        accessibilityLabel={`Watch on ${name}`}
        onPress={() => pressHaptic(() => void openLink(watchUrl(video)))}
        style={[styles.button, { backgroundColor: color }]}
      >
        <Icon name={icon} size={20} color={video.kind === 'vimeo' ? C.ink : C.white} />
        <Text style={[vc.text, styles.label, video.kind === 'vimeo' && { color: C.ink }]}>Watch on {name}</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden', padding: 12, gap: 12, backgroundColor: 'black' },
  shade: { backgroundColor: 'rgba(0,0,0,0.62)' },
  text: { textAlign: 'center', fontSize: 15, lineHeight: 20 },
  button: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, borderRadius: 16 },
  label: { fontSize: 15, lineHeight: 20 },
});

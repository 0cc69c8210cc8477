/*
 * Draws a deck's picture, or its emoji when the address is null or empty or the image fails to
 * load. The image's error handler sets a flag, and the next render takes the emoji branch.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Emoji } from '@/art/Emoji';
import { Image } from '@/platform/image';

/** A deck's picture; its emoji where there is none, or where it doesn't load. */
export function DeckCover({ uri, emoji }: { uri: string | null; emoji: string }) {
  const [failed, setFailed] = useState(false);
  // Both branches use the same full-size frame, so the swap moves nothing around it.
  if (!uri || failed) {
    return (
      <View style={styles.frame}>
        <Emoji e={emoji} size={64} />
      </View>
    );
  }
  return <Image source={uri} contentFit="cover" transition={220} cachePolicy="memory-disk" accessibilityLabel="Game cover" onError={() => setFailed(true)} style={styles.frame} />;
}

const styles = StyleSheet.create({ frame: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' } });

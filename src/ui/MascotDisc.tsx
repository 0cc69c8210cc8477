/*
 * Centres an avatar's picture on a round, tinted disc and asks for a source that suits both the
 * size and the screen's pixel density.
 */
import { PixelRatio, StyleSheet, View } from 'react-native';
import { AVATAR_INSET, type LocalAvatar, localAvatarSource } from '@/art/avatars/avatars';
import { Image } from '@/platform/image';

/** One of the app's own avatars on the disc of its tint. */
export function MascotDisc({ avatar, size, transition = 0 }: { avatar: LocalAvatar; size: number; transition?: number }) {
  // The inset is a share of the size and is taken off both sides: with an inset of 0.1, a disc of
  // 44 would hold a picture of 35.2, rounded to 35.
  const side = Math.round(size * (1 - 2 * AVATAR_INSET));
  return (
    <View
      accessibilityIgnoresInvertColors
      style={[styles.disc, { width: size, height: size, borderRadius: size / 2, backgroundColor: avatar.tint }]}
    >
      <Image
        source={localAvatarSource(avatar, size, PixelRatio.get())}
        contentFit="contain"
        transition={transition}
        style={{ width: side, height: side }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});

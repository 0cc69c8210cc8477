/*
 * Shows the avatar for a seed, from local art if there is any and otherwise as a remote picture in
 * a coloured disc. The seed's first letter lies beneath the picture, so it is what remains when
 * loading fails.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AVATAR_SEEDS, localAvatar } from '@/art/avatars/avatars';
import { avatarFor } from '@/core/rest/Api';
import { Image } from '@/platform/image';
import { MascotDisc } from '@/ui/MascotDisc';
import { F } from '@/ui/tokens';

const AVATAR_FALLBACK_COLORS = ['#CE82FF', '#1CB0F6', '#FF9600', '#58CC02', '#FF6FB5', '#FFC800'] as const;

const FADE_MS = 160;

interface AvatarImgProps {
  seed: string;
  size: number;
  /** For one large picture that changes; in a grid each cell changes at once. */
  fade?: boolean;
}

export function AvatarImg({ seed, size, fade = false }: AvatarImgProps) {
  // Holds the seed that failed rather than a flag, so a new seed gets its own attempt without a
  // reset.
  const [failed, setFailed] = useState<string | null>(null);
  const art = localAvatar(seed);
  // This return must stay below `useState`, since hooks have to run on every render.
  if (art) return <MascotDisc avatar={art} size={size} transition={fade ? FADE_MS : 0} />;
  // A seed that isn't in the list gives -1, raised to 0 and so the first colour. Place 7 wraps
  // round to the second of the six.
  const place = Math.max(0, AVATAR_SEEDS.indexOf(seed));
  const backgroundColor = AVATAR_FALLBACK_COLORS[place % AVATAR_FALLBACK_COLORS.length];
  return (
    <View style={[styles.disc, { width: size, height: size, borderRadius: size / 2, backgroundColor }]}>
      <Text allowFontScaling={false} style={[styles.initial, { fontSize: 0.42 * size }]}>
        {seed.charAt(0)}
      </Text>
      {failed !== seed && (
        <Image
          source={avatarFor(seed)}
          recyclingKey={fade ? undefined : seed}
          contentFit="cover"
          cachePolicy="memory-disk"
          transition={fade ? FADE_MS : 0}
          onError={() => setFailed(seed)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  initial: { fontFamily: F.display, color: '#081216' },
});

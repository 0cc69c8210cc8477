/*
 * Draws a round face in two layers: a bundled picture below, and over it the player's photo,
 * unless that is missing or a legacy default. A ready-made face that the photo stands for goes
 * before the mascot, and the mascot before a face picked by the name.
 */
import { View } from 'react-native';
import { isLegacyDefaultAvatarUrl, localAvatarForUrl, localAvatarSource, mascotDpLocal } from '@/art/avatars/avatars';
import { isMascotId, MASCOT_STILL } from '@/art/mascot/MascotFace';
import { CardImage } from '@/media/cardShots/CardImage';
import { WHITE } from './cardLayout';

interface PlayerAvatarProps {
  name: string;
  photo?: string | null;
  mascot?: string | null;
  size: number;
  ring: string;
  k: number;
}

export function PlayerAvatar({ name, photo, mascot, size, ring, k }: PlayerAvatarProps) {
  const chosen = localAvatarForUrl(photo);
  // Set only where the photo stands for no ready-made face, so it also decides between the white
  // ground and the face's tint.
  const known = !chosen && isMascotId(mascot) ? mascot : null;
  const local = chosen ?? mascotDpLocal(name || '?');
  // The ring takes 2 units on either side: a size of 40 leaves 36 for the picture.
  const inner = (size - 4) * k;
  return (
    <View
      style={{
        width: size * k,
        height: size * k,
        alignItems: 'center',
        justifyContent: 'center',
        overflow: 'hidden',
        borderRadius: (size * k) / 2,
        borderWidth: 2 * k,
        borderColor: ring,
        backgroundColor: known ? WHITE : local.tint,
      }}
    >
      <CardImage whole source={known ? MASCOT_STILL[known] : localAvatarSource(local, inner, 3)} style={{ width: inner, height: inner }} />
      {photo && !isLegacyDefaultAvatarUrl(photo) && (
        <CardImage source={photo} style={{ position: 'absolute', width: inner, height: inner, borderRadius: inner / 2 }} />
      )}
    </View>
  );
}

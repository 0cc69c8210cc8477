/*
 * Shows the cover picture, or a default drawn for the league tier, under gradients that blend it
 * into the page. The address comes from the profile, or for the owner from the profile and the
 * current draft together. Scrolling moves, stretches and fades only the picture layer; gradients
 * and button keep their place in the header.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import type { Profile } from '@/core/records/profile';
import { displayedImage } from '@/core/session/ownProfile';
import { makeThemed } from '@/ui/theme';
import { profileCover } from '@/ui/tokens';
import { coverRenderUrl, useCoverDraft } from '../photos/coverPhoto';
import { ReplaceImage } from '../photos/ReplaceImage';
import { AVATAR_OVERLAP, profileRingSize } from '../profileGeometry';
import { CoverButton } from './CoverButton';
import { DefaultCover } from './DefaultCover';

const useTone = makeThemed((_, scheme) => profileCover[scheme]);

/** How far above the header the cover may stretch when the page is pulled down. */
export const PULL_ROOM = 600;

interface ProfileCoverProps {
  p: Profile | undefined;
  own: boolean;
  height: number;
  scrollY: SharedValue<number>;
  onEdit?: () => void;
  onSaved?: () => void;
}

/** The picture at the top: it lags behind the page, and stretches when the page is pulled down. */
export function ProfileCover({ p, own, height, scrollY, onEdit, onSaved }: ProfileCoverProps) {
  const tone = useTone();
  const { width } = useWindowDimensions();
  const draft = useCoverDraft();
  // Holds the address that failed and not a plain flag, so a new address differs from it and gets
  // its own try.
  const [failed, setFailed] = useState<string | null>(null);
  const remote = p?.cover_url ?? null;
  // Only the owner's view takes the draft into account; on another profile the reader's own draft
  // must not show through.
  const address = own ? displayedImage(remote, draft) : remote;
  const picture = address && address !== failed ? address : null;

  const moving = useAnimatedStyle(() => {
    const y = scrollY.get();
    // The scale works from the centre, and the half shift makes up for it. With height 200 and y
    // at -100, the picture grows to 300 and moves up 50, so its lower edge stays at 200 and its
    // top fills the 100 pulled open.
    if (y < 0) return { opacity: 1, transform: [{ translateY: y / 2 }, { scale: 1 - y / height }] };
    // The fade is complete after 80% of the height and leaves a quarter of the opacity. With
    // height 200 and y at 80, gone is 0.5, the opacity 0.625 and the picture 36 lower than the
    // page would carry it.
    const gone = Math.min(1, y / (0.8 * height));
    return { opacity: 1 - 0.75 * gone, transform: [{ translateY: 0.45 * y }, { scale: 1 }] };
  });

  return (
    <View style={{ height }}>
      <View style={styles.frame}>
        <Animated.View renderToHardwareTextureAndroid style={[styles.layer, { height }, moving]}>
          {picture ? (
            <ReplaceImage
              uri={picture}
              render={(uri) => coverRenderUrl(uri, 3 * width)}
              doneAt={own ? draft.doneAt : undefined}
              failedAt={own ? draft.failedAt : undefined}
              onError={setFailed}
            />
          ) : (
            <DefaultCover tier={p?.league.tier} width={width} height={height} />
          )}
        </Animated.View>
      </View>
      {picture && tone.dim && <View style={[styles.cover, { backgroundColor: tone.dim }]} />}
      <LinearGradient colors={tone.top} locations={[0, 0.32]} style={styles.cover} />
      <LinearGradient colors={tone.melt} locations={[0.38, 0.72, 1]} style={styles.cover} />
      {own && onEdit && <CoverButton onEdit={onEdit} onSaved={onSaved} lift={Math.round(profileRingSize(width) * AVATAR_OVERLAP) + 12} />}
    </View>
  );
}

/**
 * The frame reaches PULL_ROOM above the header to leave room for the stretch, yet clips at the
 * lower edge, so the lagging picture cannot slide over the body. The layer hangs from the bottom
 * of the frame, which puts it exactly over the header at rest. The overlays let touches through.
 */
const styles = StyleSheet.create({
  frame: { position: 'absolute', top: -PULL_ROOM, right: 0, bottom: 0, left: 0, overflow: 'hidden' },
  layer: { position: 'absolute', right: 0, bottom: 0, left: 0 },
  cover: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});

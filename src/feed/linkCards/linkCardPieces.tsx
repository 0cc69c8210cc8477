/*
 * Holds what the link cards have in common: the press behaviour, the themed styles, the "Not
 * secure" badge, the site icon and the remove button. A tap goes to openLink and a long press to
 * copyLink, both with the same delay wherever COPY_AFTER_MS is used. The badge and the remove
 * button return null when they don't apply, so cards can place them without a condition of their
 * own.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { isInsecureLink } from '@/core/posts/links';
import { Image } from '@/platform/image';
import { haptic } from '@/ui/touch/haptic';
import { DENSE_MAX_SCALE } from '@/ui/textScale';
import { makeStyles, useColors } from '@/ui/theme';
import { C, F, radius } from '@/ui/tokens';
import { copyLink, openLink } from '../openLink';

/** Where a link card lies. */
export type LinkCardVariant = 'chat' | 'feed' | 'composer';

const CARD_RADIUS = 16;
/**
 * Exported for the video cards, which have their own tap but should copy after the same hold.
 */
export const COPY_AFTER_MS = 320;

/** What every link card does under the finger. */
export const linkPress = (url: string) => ({
  delayLongPress: COPY_AFTER_MS,
  // The promise is dropped on purpose: copyLink shows its own toast, and a press handler has no
  // use for the result.
  onLongPress: () => void copyLink(url),
  onPress: () => {
    haptic.tap();
    void openLink(url);
  },
});

/**
 * Describes both gestures of linkPress, so it has to change along with them. A card that leaves
 * out the tap must leave out this hint too, as PageCard does in the composer.
 */
export const LINK_HINT = 'Opens in the in-app browser. Long press to copy.';

/**
 * Made per theme, so it is a hook and must be called in a component. The order of styles matters
 * where cards combine them: mine comes after card to replace its border colour.
 */
export const useLinkCardStyles = makeStyles((c) => ({
  card: { borderRadius: CARD_RADIUS, borderWidth: 1.5, borderColor: c.border, backgroundColor: c.surface, overflow: 'hidden' },
  mine: { borderColor: 'rgba(255,255,255,0.55)' },
  pressed: { opacity: 0.85, transform: [{ scale: 0.99 }] },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 10 },
  fill: { flex: 1 },
  words: { padding: 12, gap: 3 },
  below: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingTop: 8 },
  site: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  domain: { flexShrink: 1, fontFamily: F.semi, fontSize: 12.5, lineHeight: 17, color: c.textMuted },
  title: { fontFamily: F.heavy, fontSize: 15, lineHeight: 20, color: c.text },
  description: { fontFamily: F.medium, fontSize: 13.5, lineHeight: 18, color: c.textMuted },
  insecure: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderRadius: radius.pill,
    backgroundColor: c.yellowSoft,
  },
  insecureText: { fontFamily: F.heavy, fontSize: 11, color: c.onYellowSoft },
}));

export function NotSecure({ url }: { url: string }) {
  const styles = useLinkCardStyles();
  const { onYellowSoft } = useColors();
  // Stands below the hooks, which have to run on each render even when there is no badge to draw.
  if (!isInsecureLink(url)) return null;
  return (
    <View style={styles.insecure}>
      <Icon name="warning" size={11} color={onYellowSoft} />
      <Text maxFontSizeMultiplier={DENSE_MAX_SCALE} style={styles.insecureText}>
        Not secure
      </Text>
    </View>
  );
}

export function Favicon({ uri, size = 14 }: { uri?: string | null; size?: number }) {
  const { textMuted } = useColors();
  // Remembers which address failed, so a new uri is tried again while the failed one keeps showing
  // the globe and isn't loaded over and over.
  const [failed, setFailed] = useState<string | null>(null);
  if (!uri || failed === uri) return <Icon name="globe" size={size} color={textMuted} />;
  return (
    <Image
      source={uri}
      cachePolicy="memory-disk"
      onError={() => setFailed(uri)}
      style={{ width: size, height: size, borderRadius: 3 }}
    />
  );
}

export function RemoveX({ onRemove }: { onRemove?: () => void }) {
  // Without a handler there is nothing to remove, so cards pass onRemove straight through and get
  // no button.
  if (!onRemove) return null;
  return (
    <Pressable
      role="button"
      aria-label="Remove link preview"
      hitSlop={10}
      onPress={() => {
        haptic.tick();
        onRemove();
      }}
      style={styles.remove}
    >
      <Icon name="close" size={14} color={C.white} weight="bold" />
    </Pressable>
  );
}

/**
 * Fixed colours, so these need no theme. The button is positioned absolutely and sits in the top
 * right corner of whichever view contains it.
 */
const styles = StyleSheet.create({
  remove: {
    position: 'absolute',
    top: 6,
    right: 6,
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.65)',
  },
});

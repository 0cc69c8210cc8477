/*
 * Shows a rail of friends' latest purchases, each of which opens its product. Closing it stores
 * the time of the newest purchase on the device and in state, so the strip vanishes at once and
 * stays away after a restart. Each render compares that mark with the newest purchase in the list,
 * and a later one brings the strip back.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { UIGlyph } from '@/art/UIGlyph';
import type { FriendActivity } from '@/core/records/product';
import { text } from '@/core/records/readers';
import { readJson, writeJson } from '@/core/storedJson';
import { pushOnce } from '@/nav/pushOnce';
import { Image } from '@/platform/image';
import { Avatar } from '@/ui/Avatar';
import { dense } from '@/ui/fitText';
import { HRail } from '@/ui/HRail';
import { makeStyles, useColors } from '@/ui/theme';
import { PressScale } from '@/ui/touch/PressScale';
import { F, radius, typo } from '@/ui/tokens';
import { agoLabel } from '../friendPurchases';
import { productHref } from '../share/productLinks';

/**
 * Holds the time of the newest purchase seen at closing, not the moment of closing.
 */
const KEY = 'shop.friendsStrip.dismissedAt.v1';
const SHOWN = 5;

/** What friends bought lately. Whoever closes it sees it again after the next purchase. */
export function FriendsShopping({ recent }: { recent: FriendActivity['recent'] }) {
  const styles = useStyles();
  const { textMuted } = useColors();
  // Read from storage by an initialiser function, so it happens on mounting and not on each
  // render.
  const [dismissed, setDismissed] = useState(() => text(readJson(KEY)));
  // Relies on the list coming newest first; in another order the comparison below would use the
  // wrong purchase.
  const newest = recent[0]?.at ?? '';
  // Compares the times as text, which follows the clock only if both have the same format and
  // zone. Closed at "2030-01-02T10:00", the strip stays hidden for that same time and returns with
  // "2030-01-02T10:05". This return stands after the hooks, whose order must not change between
  // renders.
  if (recent.length === 0 || (dismissed && dismissed >= newest)) return null;
  const close = () => {
    // Stores the mark for the next start; the state below is what hides the strip now.
    writeJson(KEY, newest);
    setDismissed(newest);
  };
  // The keys join user and product, since one friend may have bought several things and several
  // friends the same thing.
  return (
    <Animated.View entering={FadeIn.duration(220)} exiting={FadeOut.duration(160)} style={styles.card}>
      <View style={styles.head}>
        <Text role="heading" style={styles.title}>
          Friends are shopping 👀
        </Text>
        <PressScale feedback="tick" hitSlop={10} aria-label="Hide friends' purchases" onPress={close} style={styles.close}>
          <Icon name="close" size={14} color={textMuted} />
        </PressScale>
      </View>
      <HRail style={styles.rail}>
        {recent.slice(0, SHOWN).map(({ userId, username, avatarUrl, at, productId, productName, productImage }) => (
          <PressScale
            key={`${userId} ${productId}`}
            aria-label={`@${username} bought ${productName} ${agoLabel(at)}. Open product`}
            onPress={() => pushOnce(productHref(productId))}
            style={styles.item}
          >
            <View style={styles.square}>
              {productImage ? (
                <Image source={productImage} recyclingKey={productImage} contentFit="cover" cachePolicy="memory-disk" transition={150} style={styles.picture} />
              ) : (
                <UIGlyph name="shopping" size={26} />
              )}
              <View style={styles.face}>
                <Avatar seed={username} url={avatarUrl} size={22} />
              </View>
            </View>
            <Text {...dense} numberOfLines={1} style={styles.name}>
              @{username}
            </Text>
            <Text {...dense} numberOfLines={1} style={styles.time}>
              {agoLabel(at)}
            </Text>
          </PressScale>
        ))}
      </HRail>
    </Animated.View>
  );
}

/**
 * Several sizes depend on each other. The 76-wide item leaves 6 on either side of the 64-wide
 * square, which is just how far the avatar sticks out. The avatar's 22 plus twice the padding of 2
 * makes 26, so a radius of 13 gives a circle. The close button's 28 grows to a touch area of 48
 * through its hit slop.
 */
const useStyles = makeStyles((c) => ({
  card: { gap: 10, paddingVertical: 14, borderRadius: radius.lg, backgroundColor: c.surface },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  title: { ...typo.headline, flex: 1, color: c.text },
  close: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center', borderRadius: 14, backgroundColor: c.surface2 },
  rail: { gap: 12, paddingHorizontal: 16 },
  item: { width: 76, alignItems: 'center' },
  square: { width: 64, height: 64, alignItems: 'center', justifyContent: 'center', marginBottom: 8, borderRadius: radius.sm, backgroundColor: c.surface2 },
  picture: { width: 64, height: 64, borderRadius: radius.sm },
  face: { position: 'absolute', right: -6, bottom: -6, padding: 2, borderRadius: 13, backgroundColor: c.surface },
  name: { maxWidth: 76, fontFamily: F.heavy, fontSize: 12, lineHeight: 16, color: c.text },
  time: { fontFamily: F.semi, fontSize: 11.5, lineHeight: 15, color: c.textMuted },
}));

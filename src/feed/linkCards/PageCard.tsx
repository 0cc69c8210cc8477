/*
 * Draws the preview of a web page for a chat, the feed or the composer. The texts come tidied from
 * cardCopy, and the press handling comes from linkPress. The composer gets a compact row with a
 * thumbnail and no tap to open, while the other variants put a full-width picture above the words.
 * The remove button lies beside the pressable in the tree, not inside it, so it has its own press.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import type { LinkPreview } from '@/core/posts/links';
import { Image } from '@/platform/image';
import { cardCopy } from './cardCopy';
import { Favicon, type LinkCardVariant, LINK_HINT, linkPress, NotSecure, RemoveX, useLinkCardStyles } from './linkCardPieces';

interface PageCardProps {
  preview: LinkPreview;
  width: number;
  variant: LinkCardVariant;
  mine: boolean;
  onRemove?: () => void;
}

/** A web page: its picture, title and site. */
export function PageCard({ preview, width, variant, mine, onRemove }: PageCardProps) {
  const styles = useLinkCardStyles();
  const { url, domain, siteName, favicon, image } = preview;
  const { title, description } = cardCopy(preview);
  // Holds the address of the picture that failed, not a flag: when the preview changes to another
  // image, the comparison no longer matches and the new one gets its chance.
  const [failed, setFailed] = useState<string | null>(null);
  const composing = variant === 'composer';
  // The site's name is added only when it says more than the domain. The name is lowercased for
  // the comparison, so a site named like its domain in capitals is shown once.
  const named = siteName && siteName.toLowerCase() !== domain ? `${siteName} · ${domain}` : domain;

  const picture = image && failed !== image && (
    <Image
      source={image}
      recyclingKey={image}
      contentFit="cover"
      cachePolicy="memory-disk"
      transition={160}
      onError={() => setFailed(image)}
      style={composing ? own.thumb : { width: '100%', aspectRatio: variant === 'feed' ? 1.91 : 1.6 }}
    />
  );
  // Split so that the composer can drop the tap but keep the long press that copies, with its
  // delay.
  const { onPress, ...copying } = linkPress(url);
  return (
    <Animated.View entering={FadeIn.duration(160)} style={{ width }}>
      <Pressable
        role="link"
        aria-label={`${title ?? domain}${siteName ? `, ${siteName}` : ''}. Link to ${domain}`}
        accessibilityHint={composing ? undefined : LINK_HINT}
        {...copying}
        onPress={composing ? undefined : onPress}
        style={({ pressed }) => [styles.card, mine && styles.mine, composing && styles.row, pressed && styles.pressed]}
      >
        {picture}
        <View style={composing ? own.beside : styles.words}>
          <View style={styles.site}>
            <Favicon uri={favicon} />
            <Text numberOfLines={1} style={styles.domain}>
              {named}
            </Text>
            <NotSecure url={url} />
          </View>
          {title && (
            <Text numberOfLines={2} style={styles.title}>
              {title}
            </Text>
          )}
          {description && (
            <Text numberOfLines={variant === 'feed' ? 2 : 1} style={styles.description}>
              {description}
            </Text>
          )}
        </View>
      </Pressable>
      <RemoveX onRemove={onRemove} />
    </Animated.View>
  );
}

/**
 * For the composer's row only. The row's padding of 10 and the 24 here keep the text 34 from the
 * edge, and the remove button takes up 30 (24 wide, 6 from the right).
 */
const own = StyleSheet.create({
  thumb: { width: 56, height: 56, borderRadius: 10 },
  // Clear of the remove button.
  beside: { flex: 1, gap: 2, paddingRight: 24 },
});

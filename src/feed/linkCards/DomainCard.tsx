/*
 * Draws the two link cards that need nothing but the address: a spinner row while the preview is
 * awaited, and a pressable row for a link that has none. Both use the shared card styles and take
 * the host to show from linkHost. Only the pressable row opens or copies, through linkPress, and
 * only the spinner row can carry a remove button, which appears when onRemove is given.
 */
import { ActivityIndicator, Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { linkHost } from '@/core/posts/links';
import { useColors } from '@/ui/theme';
import { LINK_HINT, linkPress, NotSecure, RemoveX, useLinkCardStyles } from './linkCardPieces';

/** While nothing is known of a link yet. */
export function Loading({ url, width, onRemove }: { url: string; width: number; onRemove?: () => void }) {
  const styles = useLinkCardStyles();
  const { textMuted } = useColors();
  return (
    <View style={[styles.card, styles.row, { width }]}>
      <ActivityIndicator size="small" color={textMuted} />
      <Text numberOfLines={1} style={styles.domain}>
        {linkHost(url)}
      </Text>
      <RemoveX onRemove={onRemove} />
    </View>
  );
}

/** A link that has no preview. */
export function DomainCard({ url, width, mine }: { url: string; width: number; mine: boolean }) {
  const styles = useLinkCardStyles();
  const { onBlueSoft, blueSoft } = useColors();
  const host = linkHost(url);
  return (
    <Pressable
      role="link"
      aria-label={`Link to ${host}`}
      accessibilityHint={LINK_HINT}
      {...linkPress(url)}
      style={({ pressed }) => [styles.card, mine && styles.mine, styles.row, { width }, pressed && styles.pressed]}
    >
      <View style={{ padding: 9, borderRadius: 10, backgroundColor: blueSoft }}>
        <Icon name="link" size={18} color={onBlueSoft} />
      </View>
      <View style={styles.fill}>
        <View style={styles.site}>
          <Text numberOfLines={1} style={[styles.title, { flexShrink: 1 }]}>
            {host}
          </Text>
          <NotSecure url={url} />
        </View>
        <Text numberOfLines={1} style={styles.domain}>
          {url.replace(/^https?:\/\//, '')}
        </Text>
      </View>
    </Pressable>
  );
}

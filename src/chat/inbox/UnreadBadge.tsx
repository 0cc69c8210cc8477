import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { useDmInbox } from '@/core/chat/dmInbox';
import { badgeText } from '@/ui/format';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';

interface UnreadBadgeProps {
  style?: StyleProp<ViewStyle>;
  /** In the flow of a row, not on the corner of its parent. */
  inline?: boolean;
}

/** How many direct messages wait to be read; nothing when there are none. */
export function UnreadBadge({ style, inline = false }: UnreadBadgeProps) {
  const styles = useStyles();
  const total = useDmInbox((inbox) => inbox.total);
  if (total <= 0) return null;
  return (
    <View style={[styles.pill, !inline && styles.corner, style]} {...HIDDEN_ART}>
      <Text allowFontScaling={false} style={styles.count}>
        {badgeText(total)}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((c, scheme) => ({
  pill: {
    minWidth: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderWidth: 2,
    borderColor: c.surface,
    borderRadius: 10,
    backgroundColor: scheme === 'night' ? '#B3261E' : '#C62828',
    pointerEvents: 'none',
  },
  corner: { position: 'absolute', top: -5, right: -5 },
  count: { fontFamily: F.black, fontSize: 11, lineHeight: 15, color: '#FFFFFF' },
}));

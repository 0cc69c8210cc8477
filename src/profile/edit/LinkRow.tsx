/*
 * Draws a row with an icon, a title and a value, which is either a button or plain information.
 * The content is the same in both cases; onPress alone decides about the arrow, the role and the
 * reaction to a press.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { formText } from './Card';

interface LinkRowProps {
  icon: IconName;
  title: string;
  value: string;
  /** Without it the row only tells. */
  onPress?: () => void;
}

export function LinkRow({ icon, title, value, onPress }: LinkRowProps) {
  const styles = useStyles();
  const { textMuted, textSubtle } = useColors();
  // Built once for both forms of the row, so they can't drift apart.
  const content = (
    <>
      <Icon name={icon} size={22} color={textMuted} />
      <View style={styles.words}>
        <Text {...formText} style={styles.title}>
          {title}
        </Text>
        <Text {...formText} numberOfLines={1} style={styles.value}>
          {value}
        </Text>
      </View>
      {onPress && <Icon name="chevron-right" size={18} color={textSubtle} />}
    </>
  );
  // Read out in place of the separate texts, for example "College, Verified ✅".
  const label = `${title}, ${value}`;
  // accessible joins the texts into one element for screen readers, which a plain View doesn't do
  // by itself. No role is set, so it isn't announced as a button.
  if (!onPress) {
    return (
      <View accessible aria-label={label} style={styles.row}>
        {content}
      </View>
    );
  }
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={() => {
        haptic.tick();
        onPress();
      }}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  );
}

const useStyles = makeStyles((c) => ({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12 },
  pressed: { opacity: 0.6 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  title: { fontFamily: F.heavy, fontSize: 15, color: c.text },
  value: { fontFamily: F.semi, fontSize: 13, color: c.textMuted },
}));

/*
 * One row of the friend picker, which acts as a checkbox. It holds no state of its own: the parent
 * says whether it is ticked, and a press only reports the friend's id back.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { Avatar } from '@/ui/Avatar';
import { fitOne } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { postType } from '@/ui/tokens';

/**
 * The few fields that the row reads, so a richer friend record fits as it is.
 */
export interface Friend {
  id: string;
  username: string;
  avatar_url: string | null;
}

interface FriendRowProps {
  f: Friend;
  /**
   * Comes from the parent's list of picks. If the parent refuses a pick, for instance at the batch
   * limit, the row simply stays unticked.
   */
  on: boolean;
  onToggle: (id: string) => void;
}

/** A friend who can be picked. */
export function FriendRow({ f, on, onToggle }: FriendRowProps) {
  const styles = useStyles();
  const { white } = useColors();
  return (
    <Pressable
      role="checkbox"
      aria-checked={on}
      aria-label={`@${f.username}`}
      onPress={() => {
        // The tick is felt on every press, before the parent decides whether the pick counts.
        haptic.tick();
        onToggle(f.id);
      }}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Avatar seed={f.username} url={f.avatar_url} size={42} />
      <Text {...fitOne()} style={styles.name}>
        @{f.username}
      </Text>
      <View style={[styles.circle, on && styles.on]}>{on && <Icon name="check" size={16} color={white} />}</View>
    </Pressable>
  );
}

const useStyles = makeStyles((c) => ({
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  pressed: { backgroundColor: c.pressed },
  name: { ...postType.name, flex: 1, minWidth: 0, color: c.text },
  circle: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderColor: c.borderStrong, borderRadius: 14 },
  on: { borderColor: c.green, backgroundColor: c.green },
}));

/*
 * Lays out one person: avatar, name and an optional second line on the left, and the caller's own
 * controls on the right. The left part is a button only when onPress is given; without it the same
 * row is plain, disabled content.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Avatar } from '@/ui/Avatar';
import { fitOne } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { postType } from '@/ui/tokens';

interface PersonRowProps {
  username: string;
  avatarUrl: string | null;
  /** Behind the name. */
  after?: string;
  /**
   * Shares the second line with badge. The line is drawn only if at least one of them is truthy,
   * so false or an empty string takes no room.
   */
  about?: string;
  badge?: ReactNode;
  /**
   * Used only along with onPress. Left out, a row that can be pressed is read as the username with
   * its @.
   */
  a11y?: string;
  onPress?: () => void;
  /** What can be done about them. */
  children?: ReactNode;
}

/** Somebody in, before or outside a group. */
export function PersonRow({ username, avatarUrl, after = '', about, badge, a11y, onPress, children }: PersonRowProps) {
  const styles = useStyles();
  // The children are beside the Pressable and not inside it, so a tap on one of their buttons does
  // not also open the person, and a screen reader can reach them on their own.
  return (
    <View style={styles.row}>
      <Pressable
        role={onPress && 'button'}
        aria-label={onPress && (a11y ?? `@${username}`)}
        disabled={!onPress}
        onPress={onPress}
        style={({ pressed }) => [styles.person, pressed && styles.pressed]}
      >
        <Avatar seed={username} url={avatarUrl} size={42} />
        <View style={styles.words}>
          <Text {...fitOne()} style={styles.name}>
            @{username}
            {after}
          </Text>
          {(badge || about) && (
            <View style={styles.line}>
              {badge}
              {about && <Text style={styles.about}>{about}</Text>}
            </View>
          )}
        </View>
      </Pressable>
      {children}
    </View>
  );
}

/**
 * flex: 1 with minWidth: 0 lets the person and the words shrink below the width of their text, so
 * a long name gives way and does not push the children out of the row.
 */
const useStyles = makeStyles((c) => ({
  row: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  person: { flex: 1, minWidth: 0, minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12 },
  pressed: { opacity: 0.7 },
  words: { flex: 1, minWidth: 0, gap: 1 },
  name: { ...postType.name, color: c.text },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  about: { ...postType.meta, flexShrink: 1, color: c.textMuted },
}));

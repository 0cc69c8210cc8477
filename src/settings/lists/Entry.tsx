/*
 * Lays out one line about a person or their post: the avatar, then the handle with an optional
 * remark behind it and an optional snippet below.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Avatar } from '@/ui/Avatar';
import { fitLines } from '@/ui/fitText';
import { useSettingsStyles } from '@/ui/settingsStyles';

interface EntryProps {
  username: string;
  avatarUrl: string | null;
  /**
   * Hidden passes 40, the same as its placeholder circle.
   */
  avatarSize?: number;
  /** Said quietly behind the name. */
  after?: string;
  snippet?: string;
}

/** Whom or whose post a line is about. */
export function Entry({ username, avatarUrl, avatarSize = 44, after, snippet }: EntryProps) {
  const styles = useSettingsStyles();
  return (
    <View style={layout.entry}>
      <Avatar seed={username} url={avatarUrl} size={avatarSize} />
      <View style={styles.body}>
        <Text {...fitLines(2)} style={styles.title}>
          @{username}
          {after && <Text style={styles.value}>{` · ${after}`}</Text>}
        </Text>
        {snippet && (
          <Text numberOfLines={2} style={styles.sub}>
            {snippet}
          </Text>
        )}
      </View>
    </View>
  );
}

const layout = StyleSheet.create({ entry: { flexDirection: 'row', alignItems: 'center', gap: 12 } });

/*
 * Draws a tile, a title, an optional second line and an optional element at the right end, with no
 * press handling of its own.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { IconName } from '@/art/Icon';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { Leading } from './Leading';

interface InfoRowProps {
  icon: IconName;
  title: string;
  sub?: string;
  /**
   * The row's spoken label is built from title and sub alone, so text put here is not part of it.
   */
  right?: ReactNode;
}

/** A row that only tells. */
export function InfoRow({ icon, title, sub, right }: InfoRowProps) {
  const styles = useSettingsStyles();
  return (
    <View accessible aria-label={sub ? `${title}, ${sub}` : title} style={styles.row}>
      <Leading icon={icon} />
      <View style={styles.body}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        {sub && <Text style={styles.sub}>{sub}</Text>}
      </View>
      {right}
    </View>
  );
}

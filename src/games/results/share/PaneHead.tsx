/*
 * Gives a pane its top line: a back button, a heading and room for something extra on the right.
 * Going back is left to the caller.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';

interface PaneHeadProps {
  title: string;
  onBack: () => void;
  right?: ReactNode;
}

export function PaneHead({ title, onBack, right }: PaneHeadProps) {
  return (
    <View style={styles.head}>
      <Pressable accessibilityRole="button" accessibilityLabel="Back" hitSlop={12} onPress={onBack}>
        <Icon name="back" size={24} color={C.white} />
      </Pressable>
      <Text role="heading" {...fitOne()} style={styles.title}>
        {title}
      </Text>
      {right}
    </View>
  );
}

/**
 * The title takes up the free width, which pushes right to the edge and makes a long title give
 * way.
 */
const styles = StyleSheet.create({
  head: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, fontFamily: F.display, fontSize: 20, color: C.white },
});

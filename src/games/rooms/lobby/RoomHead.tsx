import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';

interface RoomHeadProps {
  title: string;
  /** One quiet line. */
  sub?: string;
  onLeave: () => void;
  /** At most three icons. */
  children?: ReactNode;
}

export const HEAD_HEIGHT = 48;
/** Titles of more letters are written smaller: a browser doesn't shrink them. */
const LONG = 18;
const LONGER = 22;

/** The head of every live room: the way out, what this is, a few quiet icons. */
export function RoomHead({ title, sub, onLeave, children }: RoomHeadProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.head, { marginTop: top }]}>
      <Pressable
        role="button"
        aria-label="Leave room"
        onPress={() => {
          haptic.tap();
          onLeave();
        }}
        style={styles.back}
      >
        <Icon name="chevron-left" size={26} color="#FFFFFF" />
      </Pressable>
      <View style={styles.words}>
        <Text {...fitOne(0.8, 1.1)} accessibilityRole="header" style={[styles.title, title.length > LONG && styles.long, title.length > LONGER && styles.longer]}>
          {title}
        </Text>
        {sub && (
          <Text {...fitOne(0.8, 1.1)} style={styles.sub}>
            {sub}
          </Text>
        )}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { height: HEAD_HEIGHT, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 4, zIndex: 5 },
  back: { width: 44, height: HEAD_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0, paddingLeft: 2 },
  title: { fontFamily: F.display, fontSize: 20, lineHeight: 24, letterSpacing: -0.4, color: '#FFFFFF' },
  long: { fontSize: 16.5 },
  longer: { fontSize: 14.5 },
  sub: { fontFamily: F.heavy, fontSize: 11.5, lineHeight: 15, letterSpacing: 0.4, color: 'rgba(255,255,255,0.78)' },
});

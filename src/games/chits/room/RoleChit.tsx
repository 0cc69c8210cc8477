import { StyleSheet, Text, View } from 'react-native';
import { DealIn } from '@/motion/DealIn';
import { F, radius } from '@/ui/tokens';
import { ROLE_META, ROLE_TAGLINE } from '../chitGames';

/** The own chit, which opens by itself. */
export function RoleChit({ role }: { role: string }) {
  const { emoji = '📜', points = '' } = ROLE_META[role] ?? {};
  return (
    <DealIn dealKey={role} fromY={-320} sound={false} style={styles.place}>
      <View accessible aria-live="polite" accessibilityLabel={`Your chit: ${role}, ${points} points`} style={styles.chit}>
        <Text selectable={false} style={styles.emoji}>
          {emoji}
        </Text>
        <Text selectable={false} style={styles.role}>
          {role}
        </Text>
        <Text selectable={false} style={styles.line}>
          {ROLE_TAGLINE[role] ?? `${points} pts`}
        </Text>
      </View>
    </DealIn>
  );
}

const styles = StyleSheet.create({
  place: { alignSelf: 'center' },
  chit: {
    width: 210,
    alignItems: 'center',
    gap: 2,
    paddingVertical: 16,
    borderRadius: radius.md,
    borderBottomWidth: 5,
    borderBottomColor: '#D9C79A',
    backgroundColor: '#FFF6E3',
  },
  emoji: { fontSize: 46, lineHeight: 56 },
  role: { fontFamily: F.display, fontSize: 30, lineHeight: 36, color: '#0E1A1F' },
  line: { fontFamily: F.heavy, fontSize: 13.5, color: '#5B4A24' },
});

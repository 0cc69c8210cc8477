import { memo, useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSquash } from '@/motion/useSquash';
import { Avatar } from '@/ui/Avatar';
import { F, radius } from '@/ui/tokens';
import { P } from './stageLook';

interface ChipProps {
  name: string;
  photo?: string | null;
  active?: boolean;
  dim?: boolean;
  right?: string;
}

/** A player, small; it jumps when it becomes their turn. */
export const Chip = memo(function Chip({ name, photo, active = false, dim = false, right }: ChipProps) {
  const { style, nudge } = useSquash();
  useEffect(() => {
    if (active) nudge(1.12);
  }, [active, nudge]);
  return (
    <Animated.View style={[styles.chip, active && styles.active, dim && styles.dim, style]}>
      <Avatar seed={name} url={photo} size={22} />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      {right && <Text style={styles.right}>{right}</Text>}
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: 180,
    height: 32,
    paddingLeft: 5,
    paddingRight: 11,
    borderRadius: radius.pill,
    borderWidth: 1.5,
    borderColor: P.line,
    backgroundColor: P.card2,
  },
  active: { borderColor: P.accent, backgroundColor: '#1F3A17' },
  dim: { opacity: 0.4 },
  name: { flexShrink: 1, fontFamily: F.heavy, fontSize: 13, color: '#FFFFFF' },
  right: { fontFamily: F.black, fontSize: 12, color: P.accent },
});

/*
 * A plain text link for skipping, without a sound: a press gives a haptic tick and then calls
 * onPress.
 */
import { Pressable, Text } from 'react-native';
import { fitLines } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { makeCouplesStyles } from './theme';

interface SkipLinkProps {
  onPress: () => void;
  label?: string;
}

/**
 * The same label is seen and read out, so a custom one should make sense without the card around
 * it.
 */
export function SkipLink({ onPress, label = 'Skip — no penalty' }: SkipLinkProps) {
  const styles = useStyles();
  const press = () => {
    haptic.tick();
    onPress();
  };
  return (
    <Pressable accessibilityRole="button" accessibilityLabel={label} hitSlop={10} onPress={press} style={styles.link}>
      <Text {...fitLines(2)} style={styles.text}>
        {label}
      </Text>
    </Pressable>
  );
}

/**
 * Small text, large target: 44 high at least, plus 10 of hitSlop above and below, makes 64.
 */
const useStyles = makeCouplesStyles((c) => ({
  link: { minHeight: 44, justifyContent: 'center', alignSelf: 'center', paddingHorizontal: 12 },
  text: { fontFamily: F.semi, fontSize: 14, lineHeight: 19, textAlign: 'center', color: c.sub },
}));

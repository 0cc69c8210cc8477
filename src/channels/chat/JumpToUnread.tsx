/*
 * Draws a pill floating over the top of its parent that calls onPress, once enough messages are
 * unread.
 */
import { Text } from 'react-native';
import { dense } from '@/ui/fitText';
import { badgeText } from '@/ui/format';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, minTouch, radius } from '@/ui/tokens';

/**
 * The smallest count that shows the pill: 5 draws nothing, 6 draws it.
 */
const FEWEST = 6;

interface JumpToUnreadProps {
  count: number;
  onPress: () => void;
}

/** Leads back to where the user left off, when much has been said since. */
export function JumpToUnread({ count, onPress }: JumpToUnreadProps) {
  const styles = useStyles();
  if (count < FEWEST) return null;
  // The label read aloud has the exact count, while the visible text has whatever badgeText makes
  // of it.
  return (
    <PressScale aria-label={`Jump to ${count} new messages`} onPress={onPress} style={styles.pill}>
      <Text {...dense} style={styles.text}>
        ↑ {badgeText(count)} new messages
      </Text>
    </PressScale>
  );
}

/**
 * Absolute placement keeps the pill out of the layout, so its coming and going moves nothing
 * around it.
 */
const useStyles = makeStyles((c) => ({
  pill: {
    position: 'absolute',
    top: 8,
    alignSelf: 'center',
    minHeight: minTouch - 8,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: radius.pill,
    backgroundColor: c.primary,
    boxShadow: '0px 4px 14px rgba(0,0,0,0.18)',
  },
  text: { fontFamily: F.heavy, fontSize: 14, lineHeight: 18, color: c.onPrimary },
}));

import { Text } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Icon } from '@/art/Icon';
import { dense } from '@/ui/fitText';
import { makeStyles, useColors } from '@/ui/theme';
import { F } from '@/ui/tokens';
import type { DmStatus } from '../messages/dmRules';
import { CHAT_PALETTES } from './chatPalettes';

/** How far an own message has got. */
export function Ticks({ status }: { status: DmStatus }) {
  const styles = useStyles();
  const { textMuted } = useColors();
  if (status === 'failed') return null;
  if (status === 'sending') return <Icon name="clock" size={11} color={textMuted} />;
  return (
    <Text {...dense} {...HIDDEN_ART} style={[styles.tick, status !== 'sent' && styles.double, status === 'seen' && styles.seen]}>
      {status === 'sent' ? '✓' : '✓✓'}
    </Text>
  );
}

const useStyles = makeStyles((c, scheme) => ({
  tick: { fontFamily: F.black, fontSize: 11, color: c.textMuted },
  // The letter space also follows the second tick: without room it would be cut.
  double: { letterSpacing: -3.5, paddingRight: 4 },
  seen: { color: CHAT_PALETTES[scheme].seen },
}));

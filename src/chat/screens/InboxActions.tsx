/*
 * Draws two shortcuts, a labelled pill and a round icon button, each left out when `hasScreen`
 * does not know its path. The result is a fragment without a box of its own, so the parent lays
 * the buttons out.
 */
import type { Href } from 'expo-router';
import { Text } from 'react-native';
import { Icon } from '@/art/Icon';
import { hasScreen } from '@/nav/knownScreens';
import { pushOnce } from '@/nav/pushOnce';
import { dense } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, slopFor } from '@/ui/tokens';

/**
 * Height of both buttons. Half of it, 19, is the corner radius, which makes the 38 by 38 one a
 * circle; `slopFor` gets the same number, so the touch area follows the drawn size.
 */
const SIZE = 38;
const RADAR = '/radar';
const CALLS = '/calls';

/**
 * Gives back a handler, so calling it during render navigates nowhere until the press. The cast
 * turns off the router's check of the path.
 */
const open = (path: string) => () => pushOnce(path as Href);

/** From the inbox to new people, and to past calls. */
export function InboxActions() {
  const styles = useStyles();
  const { textInverse, text } = useColors();
  return (
    <>
      {hasScreen(RADAR) && (
        <PressScale aria-label="Open Roast Match" hitSlop={slopFor(SIZE)} onPress={open(RADAR)} style={styles.pill}>
          <Icon name="flame" size={16} color={textInverse} />
          <Text {...dense} style={styles.label}>
            Match
          </Text>
        </PressScale>
      )}
      {hasScreen(CALLS) && (
        <PressScale aria-label="Calls" hitSlop={slopFor(SIZE)} onPress={open(CALLS)} style={styles.round}>
          <Icon name="phone" size={18} color={text} />
        </PressScale>
      )}
    </>
  );
}

const useStyles = makeStyles((c) => ({
  pill: { height: SIZE, flexDirection: 'row', alignItems: 'center', gap: 5, paddingHorizontal: 13, borderRadius: SIZE / 2, backgroundColor: c.text },
  label: { fontFamily: F.black, fontSize: 13, color: c.textInverse },
  round: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center', borderRadius: SIZE / 2, backgroundColor: c.surface2 },
}));

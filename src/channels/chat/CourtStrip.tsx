/*
 * Draws a strip that leads into the group's running court by its code, and nothing at all when
 * there is no live court or no court feature has been plugged in.
 */
import { Text } from 'react-native';
import { Icon } from '@/art/Icon';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, minTouch } from '@/ui/tokens';
import type { LiveCourt } from '../useLive';
import { enterCourt, hasCourt } from './court';

/** Under the header while the group holds a Roast Court. */
export function CourtStrip({ court }: { court: LiveCourt | null }) {
  const styles = useStyles();
  const { onOrangeSoft } = useColors();
  // hasCourt reads a plain module variable that React doesn't watch, so plugging in shows at the
  // next render and causes none itself. The hooks stay above this return because they must run on
  // every render.
  if (!court?.live || !hasCourt()) return null;
  return (
    <PressScale aria-label="Roast Court is in session. Go in" scaleTo={0.98} onPress={() => enterCourt(court.code)} style={styles.strip}>
      <Text style={styles.text}>⚖️ Roast Court is in session</Text>
      <Icon name="chevron-right" size={18} color={onOrangeSoft} />
    </PressScale>
  );
}

const useStyles = makeStyles((c) => ({
  strip: { minHeight: minTouch, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 6, backgroundColor: c.orangeSoft },
  text: { flex: 1, fontFamily: F.heavy, fontSize: 15, lineHeight: 20, color: c.onOrangeSoft },
}));

/*
 * Tells a user who may not enter why, with an icon that depends on the code, and adds a Settings
 * link when the birth date or the state is missing. Code and message both come from the giveaway's
 * `eligibility`. The link runs through `leave`, so a caller that is itself a layer can close first
 * and navigate afterwards; without one, the navigation runs at once.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { pushOnce } from '@/nav/pushOnce';
import { makeStyles } from '@/ui/theme';
import { C, F, radius } from '@/ui/tokens';
import type { Giveaway } from '../giveaway';

interface IneligibleProps {
  g: Giveaway;
  dark?: boolean;
  /** Clears the way for another screen. */
  leave?: (then: () => void) => void;
}

/** Why somebody may not enter, and the way to mend it where there is one. */
export function Ineligible({ g: { eligibility }, dark = false, leave = (then) => then() }: IneligibleProps) {
  const styles = useStyles();
  const { code, message } = eligibility;
  // The light colour stands last so that it wins over the themed one. When `dark` is false the
  // entry is `false`, which React Native skips.
  const ink = [styles.text, dark && styles.light];
  return (
    <View role="alert" style={[styles.row, dark && styles.dark]}>
      <Icon name={code === 'minor' ? 'lock' : 'shield'} size={18} color={dark ? C.white : undefined} />
      <Text style={ink}>{message}</Text>
      {(code === 'no_birthdate' || code === 'no_state') && (
        <Pressable role="link" hitSlop={12} onPress={() => leave(() => pushOnce('/settings'))}>
          <Text style={[ink, styles.link]}>Settings</Text>
        </Pressable>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  row: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 10, padding: 12, borderRadius: radius.md, backgroundColor: c.surface2 },
  dark: { backgroundColor: 'rgba(255,255,255,0.1)' },
  text: { flexShrink: 1, fontFamily: F.semi, fontSize: 14, lineHeight: 19, color: c.text },
  light: { color: C.white },
  link: { fontFamily: F.heavy, textDecorationLine: 'underline' },
}));

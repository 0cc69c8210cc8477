/*
 * Two raised buttons for one result, stacked or side by side: one opens the sheet at its main
 * pane, the other at the friends pane. Both call the same opener, so a single sheet serves the
 * pair. The icon helper is shared with the single button, which keeps their icons alike.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { Button3D, type ButtonTone } from '@/ui/Button3D';
import { C } from '@/ui/tokens';
import { INVITE_WORDING } from '../rooms/roomLinks';
import type { ResultShare } from './resultRecord';
import { SEND_LABEL, SHARE_LABEL } from './ShareSendRow';
import { useSharePane } from './useSharePane';

/**
 * Share comes first and send second, the order in which the pair is taken apart below: "light"
 * gives a blue share button and a white send button.
 */
const TONES = {
  dark: ['white', 'ghost'],
  light: ['blue', 'white'],
  game: ['game', 'ghost'],
} satisfies Record<string, [share: ButtonTone, send: ButtonTone]>;

/** Drawn on a raised button of that tone. */
export const buttonIcon = (name: IconName, tone: ButtonTone) => <Icon name={name} size={20} color={tone === 'white' ? C.ink : C.white} weight="fill" />;

interface ShareResultRowProps {
  result: ResultShare;
  tone?: keyof typeof TONES;
  /** Side by side. */
  row?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function ShareResultRow({ result, tone = 'dark', row = false, style }: ShareResultRowProps) {
  const { open, sheet } = useSharePane(result);
  const [share, send] = TONES[tone];
  // False when stacked, which a style prop ignores; in a row it gives both buttons equal width.
  const each = row && styles.half;
  return (
    <View style={[row ? styles.row : styles.stack, style]}>
      <Button3D
        label={INVITE_WORDING.shareResult}
        accessibilityLabel={SHARE_LABEL}
        tone={share}
        icon={buttonIcon('camera', share)}
        onPress={() => open('main')}
        style={each}
      />
      <Button3D
        label={INVITE_WORDING.sendToFriends}
        accessibilityLabel={SEND_LABEL}
        tone={send}
        icon={buttonIcon('people', send)}
        onPress={() => open('friends')}
        style={each}
      />
      {sheet}
    </View>
  );
}

const styles = StyleSheet.create({
  stack: { gap: 8 },
  row: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
});

/*
 * Two flat tiles in the colour of the result, one for each way to pass it on. A table pairs a pane
 * of the sheet with its icon and words, and a press opens the one sheet at that pane. The spoken
 * labels are exported, so other share buttons can read out the same words.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import type { ResultShare } from './resultRecord';
import type { SharePane } from './share/ShareResultSheet';
import { useSharePane } from './useSharePane';

export const SHARE_LABEL = 'Share result card outside Quipzy';
export const SEND_LABEL = 'Send result card to Quipzy friends';

/**
 * The pane is also the React key, so no two entries may name the same one.
 */
const WAYS: readonly { pane: SharePane; icon: IconName; label: string; a11y: string }[] = [
  { pane: 'main', icon: 'camera', label: 'Share result', a11y: SHARE_LABEL },
  { pane: 'friends', icon: 'send', label: 'Send to friends', a11y: SEND_LABEL },
];

interface ShareSendRowProps {
  result: ResultShare;
  /** #RRGGBB */
  accent: string;
}

/**
 * Two hex digits are put after the accent as its opacity: #125FB5 becomes #125FB566, about 40%,
 * for the border and #125FB522, about 13%, for the fill. A three-digit or named colour would not
 * survive that.
 */
export function ShareSendRow({ result, accent }: ShareSendRowProps) {
  const { open, sheet } = useSharePane(result);
  return (
    <View style={styles.row}>
      {WAYS.map(({ pane, icon, label, a11y }) => (
        <PressScale
          key={pane}
          accessibilityLabel={a11y}
          scaleTo={0.95}
          onPress={() => open(pane)}
          style={[styles.tile, { borderColor: `${accent}66`, backgroundColor: `${accent}22` }]}
        >
          <Icon name={icon} size={18} color={C.white} weight="fill" />
          <Text {...fitOne(0.7)} style={styles.label}>
            {label}
          </Text>
        </PressScale>
      ))}
      {sheet}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', flexDirection: 'row', gap: 8 },
  tile: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
    paddingHorizontal: 8,
    borderRadius: 14,
    borderWidth: 1.5,
  },
  label: { flexShrink: 1, fontFamily: F.heavy, fontSize: 14, color: C.white },
});

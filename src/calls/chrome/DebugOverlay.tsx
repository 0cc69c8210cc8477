/*
 * Shows the diagnostics of a call as a panel of name and value lines, closed by a tap anywhere on
 * it. The values are turned into text on each render, from the props alone; the overlay measures
 * nothing itself. Before the first measurements it still shows all its rows, with a dash where a
 * number or path is missing.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { dense } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import type { CallDiagnostics } from '../rules/callStats';
import { CALL } from './callColors';

interface DebugOverlayProps {
  /**
   * Null leaves the connection, ice, signaling and turn rows filled, since those come from props
   * of their own.
   */
  d: CallDiagnostics | null;
  conn: string;
  ice: string;
  signaling: string;
  /** Whether a relay was there for the call. */
  turn: boolean;
  onClose: () => void;
}

const MISSING = '–';
/**
 * The loose comparison catches both null and undefined but not 0, so a stream at rest reads '0
 * kbps' and not a dash.
 */
const measured = (value: number | null | undefined, unit: string) => (value == null ? MISSING : `${value} ${unit}`);

/**
 * Types 'host' and 'relay' with protocol 'udp' read 'host → relay (udp)'. A single unknown type
 * becomes '?', and a missing protocol drops its brackets.
 */
function pathOf(d: CallDiagnostics | null): string {
  if (!d) return MISSING;
  const protocol = d.protocol ? ` (${d.protocol})` : '';
  return `${d.localType ?? '?'} → ${d.remoteType ?? '?'}${protocol}`;
}

/** How a call's media travels, for those who want to know. */
export function DebugOverlay({ d, conn, ice, signaling, turn, onClose }: DebugOverlayProps) {
  const { top } = useSafeAreaInsets();
  // The first entry of each pair is also the React key of its line, so the names must differ from
  // each other.
  const rows = [
    ['connection', conn],
    ['ice', ice],
    ['signaling', signaling],
    ['turn configured', turn ? 'yes' : 'no (STUN only)'],
    ['path', pathOf(d)],
    ['rtt', measured(d?.rttMs, 'ms')],
    ['in', measured(d?.inKbps, 'kbps')],
    ['out', measured(d?.outKbps, 'kbps')],
  ];
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} style={[styles.place, { top: top + 92 }]}>
      <Pressable role="button" aria-label="Close diagnostics" onPress={onClose} style={styles.panel}>
        <Text {...dense} style={styles.title}>
          Call diagnostics (tap to close)
        </Text>
        {rows.map(([key, value]) => (
          <Text key={key} {...dense} style={styles.row}>
            {key} {value}
          </Text>
        ))}
      </Pressable>
    </Animated.View>
  );
}

/**
 * Digits of equal width keep the lines from trembling as the numbers change.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', right: 16, left: 16 },
  panel: { gap: 3, padding: 14, borderRadius: 16, backgroundColor: CALL.panel },
  title: { marginBottom: 4, fontFamily: F.bold, fontSize: 13, color: CALL.white },
  row: { fontFamily: F.medium, fontSize: 13, color: CALL.dim, fontVariant: ['tabular-nums'] },
});

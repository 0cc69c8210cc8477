/*
 * Draws the strip at the top of a call: minimise on the left, name and progress in the middle,
 * more options on the right. The middle shows the status while there is one and otherwise hands
 * startedAt to CallTimer, so an empty status is what starts the timer's display. Each side button
 * appears only if its callback is given. Like the control bar, the strip stays mounted while
 * hidden and lets touches through.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CallIcon } from '@/art/CallIcon';
import { Icon } from '@/art/Icon';
import { dense, fitOne } from '@/ui/fitText';
import { outOfReach } from '@/ui/layers/outOfReach';
import { F, minTouch } from '@/ui/tokens';
import { CALL } from './callColors';
import { CallPress } from './CallPress';
import { CallTimer } from './CallTimer';
import { useBarFade } from './useBarFade';

interface TopInfoProps {
  name: string;
  /** In place of the running time. */
  status: string;
  /**
   * Matters only once status is empty; null then leaves the line out altogether, as CallTimer
   * draws nothing for it.
   */
  startedAt: number | null;
  /**
   * Shown as it comes, beside the lock icon.
   */
  kind: string;
  visible?: boolean;
  /**
   * Without it an empty slot of the same size stays in its place, so the name remains in the
   * middle; onMore works the same way.
   */
  onMinimise?: () => void;
  onMore?: () => void;
  /** A long press on the name. */
  onDebug?: () => void;
}

/** Who is on the other side, and how it goes. */
export function TopInfo({ name, status, startedAt, kind, visible = true, onMinimise, onMore, onDebug }: TopInfoProps) {
  // Added to the strip's padding, so its ground may reach under the status bar while the content
  // stays below it.
  const { top } = useSafeAreaInsets();
  const fading = useBarFade(visible, -24);
  return (
    <Animated.View pointerEvents={visible ? 'box-none' : 'none'} {...outOfReach(!visible)} style={[styles.strip, { paddingTop: top + 6 }, fading]}>
      {onMinimise ? (
        <CallPress label="Minimise call" onPress={onMinimise} style={styles.slot}>
          <CallIcon name="minimise" size={24} color={CALL.white} />
        </CallPress>
      ) : (
        <View style={styles.slot} />
      )}
      <Pressable disabled={!onDebug} accessibilityHint={onDebug && 'Long press for call diagnostics'} delayLongPress={600} onLongPress={onDebug} style={styles.centre}>
        <Text {...fitOne()} style={styles.name}>
          {name}
        </Text>
        {status ? (
          <Text {...dense} aria-live="polite" style={styles.status}>
            {status}
          </Text>
        ) : (
          <CallTimer startedAt={startedAt} style={styles.status} />
        )}
        <View style={styles.kind}>
          <Icon name="lock" active size={11} color={CALL.faint} />
          <Text {...dense} style={styles.small}>
            {kind}
          </Text>
        </View>
      </Pressable>
      {onMore ? (
        <CallPress label="More options: report or block" onPress={onMore} style={styles.slot}>
          <Icon name="more" size={22} color={CALL.white} />
        </CallPress>
      ) : (
        <View style={styles.slot} />
      )}
    </Animated.View>
  );
}

/**
 * Both slots have the fixed width minTouch and the centre takes the rest, so a long name can't
 * push the buttons off the edge.
 */
const styles = StyleSheet.create({
  strip: { position: 'absolute', top: 0, right: 0, left: 0, flexDirection: 'row', alignItems: 'flex-start', paddingHorizontal: 14 },
  slot: { width: minTouch, height: minTouch, alignItems: 'center', justifyContent: 'center', borderRadius: 24 },
  centre: { flex: 1, alignItems: 'center', gap: 2, paddingHorizontal: 8 },
  name: { fontFamily: F.display, fontSize: 20, color: CALL.white },
  status: { fontFamily: F.semi, fontSize: 14, color: CALL.dim, fontVariant: ['tabular-nums'] },
  kind: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  small: { fontFamily: F.medium, fontSize: 12, color: CALL.faint },
});

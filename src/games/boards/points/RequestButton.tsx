/*
 * Shows where a friend request to a stranger stands and lets a press change it. The status comes
 * from the entry and is never kept here, so the label changes only when the owner of the entries
 * passes a new one. Each press goes through useAlone, whose busy flag drives the dots and the
 * disabled state of the unsent button.
 */
import { Text } from 'react-native';
import type { PointsBoardEntry } from '@/core/play/pointsBoard';
import { dense } from '@/ui/fitText';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, slopFor } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { ThinkingDots } from '@/ui/ThinkingDots';
import { useAlone } from '@/ui/useAlone';

/**
 * Narrowed to one member of the union, so the handle, alias and status can be read without
 * checking the kind again.
 */
export type Stranger = Extract<PointsBoardEntry, { kind: 'stranger' }>;
/** Asks a stranger to connect, or takes that back. */
export type Ask = (e: Stranger) => Promise<void> | void;

/**
 * Shared by the pill's minimum height and the touch slop, so the two must change together.
 */
const HEIGHT = 34;

export function RequestButton({ e, onAsk }: { e: Stranger; onAsk: Ask }) {
  const styles = useStyles();
  const { onPrimarySoft } = useColors();
  const { busy, alone } = useAlone();
  // The async wrapper gives alone a promise even when onAsk returns nothing, and turns a
  // synchronous throw into a rejection.
  const ask = () => void alone(async () => onAsk(e));
  // Decided before busy is looked at, so the quiet pill keeps its text while a withdrawal is under
  // way.
  if (e.status === 'requested') {
    return (
      <PressScale accessibilityLabel="Requested. Tap to cancel your request" hitSlop={slopFor(HEIGHT)} onPress={ask} style={[styles.pill, styles.quiet]}>
        <Text {...dense} style={[styles.label, styles.quietLabel]}>
          Requested
        </Text>
      </PressScale>
    );
  }
  // A stranger who asked first is answered with "Add back"; any other status left here reads
  // "Request".
  const label = e.status === 'incoming' ? 'Add back' : 'Request';
  return (
    <PressScale
      accessibilityLabel={`${label} ${e.alias}`}
      accessibilityHint="They will see who you are. You will see them once they accept."
      disabled={busy}
      aria-busy={busy}
      hitSlop={slopFor(HEIGHT)}
      onPress={ask}
      style={styles.pill}
    >
      {busy ? (
        <ThinkingDots color={onPrimarySoft} />
      ) : (
        <Text {...dense} style={styles.label}>
          {label}
        </Text>
      )}
    </PressScale>
  );
}

/**
 * The minimum width of 78 limits how far the pill can shrink when dots replace the label.
 */
const useStyles = makeStyles((c) => ({
  pill: { minWidth: 78, minHeight: HEIGHT, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12, borderRadius: radius.pill, backgroundColor: c.primarySoft },
  quiet: { backgroundColor: c.surface2 },
  label: { fontFamily: F.heavy, fontSize: 13.5, color: c.onPrimarySoft },
  quietLabel: { color: c.textMuted },
}));

/*
 * Lays out the prizes as rows of buttons in the order claimChips gave them. A press hands the
 * prize's id to onClaim, and nothing changes here until new chips arrive. Colour, ink and pulse
 * follow from each chip's state, toned down where the player may not claim.
 */
import { StyleSheet, Text, View } from 'react-native';
import { fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { guardDoubleTap } from '@/ui/touch/DoubleTapGuard';
import { PressScale } from '@/ui/touch/PressScale';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { CLAIM_GAP, type ClaimChip, claimChipWidth, claimColumns } from '../claimChips';
import { PRIZE_LABELS } from '../tambolaRules';
import { ClaimPulse } from './ClaimPulse';

interface ClaimGridProps {
  chips: readonly ClaimChip[];
  /**
   * The full width of the page, from which the grid's own margins are still taken.
   */
  width: number;
  chipHeight: number;
  /**
   * Can also be called for an open prize, since only chips that are the player's own, gone or
   * blocked are disabled.
   */
  onClaim: (prize: ClaimChip['id']) => void;
}

/**
 * Both side margins together. The grid below sets half on each side, and the width sums rely on
 * the two agreeing.
 */
const PAD = 16;

export function ClaimGrid({ chips, width, chipHeight, onClaim }: ClaimGridProps) {
  // 480 wide leaves 464, which holds four columns of 111. With three gaps of 6 they take 462, so
  // rounding down keeps the fourth from wrapping.
  const chipWidth = claimChipWidth(width, claimColumns(width, PAD), PAD);
  // A call may put another prize under a finger that was on its way to a complete one.
  const moved = useArrivalTouch(chips.map(({ id }) => id).join());
  // The joined ids change only when chips change places or the prizes themselves change, not when
  // a chip merely gets a new state. Only open chips take the resulting pointerEvents, so a
  // complete prize stays open to touch.
  return (
    <View style={styles.grid}>
      {chips.map(({ id, state, sub, disabled }) => {
        const complete = state === 'ready' || state === 'tie';
        // Whoever may only watch isn't called to claim.
        const look = complete && disabled ? 'open' : state;
        // The ink goes by look, not state: a ready prize that is blocked gets the dark ground and
        // would be hard to read in dark letters.
        const ink = look === 'open' || look === 'gone' ? styles.light : styles.dark;
        return (
          <PressScale
            key={id}
            role="button"
            aria-label={`${PRIZE_LABELS[id]}, ${sub}`}
            aria-disabled={disabled}
            disabled={disabled}
            onPress={() => {
              guardDoubleTap();
              onClaim(id);
            }}
            style={[styles.chip, styles[look], { width: chipWidth, height: chipHeight }, state === 'open' && { pointerEvents: moved }, disabled && state !== 'mine' && styles.off]}
          >
            <Text {...fitOne(0.75)} style={[styles.label, ink]}>
              {PRIZE_LABELS[id]}
            </Text>
            <Text {...fitOne(0.75)} style={[styles.sub, ink]}>
              {sub}
            </Text>
            {complete && !disabled && <ClaimPulse />}
          </PressScale>
        );
      })}
    </View>
  );
}

/**
 * The player's own prize is disabled too, but is left out of the fading so that it stands out as
 * won.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: CLAIM_GAP, marginHorizontal: PAD / 2 },
  chip: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 2, borderRadius: 13, borderBottomWidth: 4 },
  ready: { backgroundColor: '#58CC02', borderColor: '#3A8A00' },
  tie: { backgroundColor: '#FF9A1F', borderColor: '#B96300' },
  open: { backgroundColor: '#3A2A55', borderColor: '#251A3A' },
  mine: { backgroundColor: '#FFC21A', borderColor: '#FFC21A' },
  gone: { backgroundColor: 'rgba(255,255,255,0.07)', borderColor: 'transparent' },
  off: { opacity: 0.7 },
  label: { fontFamily: F.black, fontSize: 13, lineHeight: 17, letterSpacing: -0.3 },
  sub: { fontFamily: F.heavy, fontSize: 11, lineHeight: 14 },
  dark: { color: '#081216' },
  light: { color: '#FFFFFF' },
});

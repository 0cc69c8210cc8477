/*
 * Offers the cinema occasions as a row of cards and hands the settings of the tapped one to
 * `onChoose`. It keeps no state: which card is lit is worked out from `current` on each render.
 */
import { StyleSheet, Text, View } from 'react-native';
import { dense } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F } from '@/ui/tokens';
import { applyCinemaPreset, CINEMA_OCCASIONS, cinemaPartyPreset, matchingOccasion } from './cinemaBrief';
import type { PartySettings } from './matchSettings';

interface CinemaPartySetupProps {
  /**
   * Goes into both the presets and the comparison, so the two have to be given the same limit for
   * a tapped card to light up.
   */
  maxRounds: number;
  /**
   * Without it no card is lit, and a tap gives a fresh preset instead of one applied to the
   * settings at hand.
   */
  current?: PartySettings;
  onChoose: (settings: PartySettings) => void;
}

/** Settings for an occasion, in one tap. */
export function CinemaPartySetup({ maxRounds, current, onChoose }: CinemaPartySetupProps) {
  // Compared anew each time, so settings changed by hand below move the mark or take it away.
  const chosen = current && matchingOccasion(current, maxRounds);
  return (
    <View style={styles.block}>
      <Text {...dense} role="heading" style={styles.heading}>
        {"WHO'S AT THE PARTY?"}
      </Text>
      <View style={styles.cards}>
        {CINEMA_OCCASIONS.map(({ id, label, desc }) => {
          const on = id === chosen;
          return (
            <PressScale
              key={id}
              feedback="tick"
              sound="tap"
              aria-selected={on}
              accessibilityLabel={`${label} preset. ${desc}`}
              onPress={() => onChoose(current ? applyCinemaPreset(current, id, maxRounds) : cinemaPartyPreset(id, maxRounds))}
              style={[styles.card, on && styles.on]}
            >
              <Text {...dense} style={[styles.label, on && styles.ink]}>
                {label}
              </Text>
              <Text {...dense} style={[styles.desc, on && styles.ink]}>
                {desc}
              </Text>
            </PressScale>
          );
        })}
      </View>
      <Text {...dense} style={styles.advice}>
        Choose a host to check answers. Mix film fans with beginners. Rotate the actor or clue-giver each turn; anyone can pass without pressure.
      </Text>
      <Text {...dense} style={styles.advice}>
        Presets fill the settings below. Adjust them for your group.
      </Text>
    </View>
  );
}

/**
 * Cards start at 96 wide and grow to fill their row. Three need 3 × 96 + 2 × 8 = 304; in a
 * narrower block the third wraps and takes a row of its own.
 */
const styles = StyleSheet.create({
  block: { gap: 8 },
  heading: { fontFamily: F.black, fontSize: 12, lineHeight: 16, letterSpacing: 1, color: C.yellow },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  card: { flexGrow: 1, flexBasis: 96, minHeight: 60, justifyContent: 'center', gap: 2, padding: 10, borderRadius: 16, backgroundColor: C.ink3 },
  on: { backgroundColor: C.yellow },
  label: { fontFamily: F.heavy, fontSize: 15, lineHeight: 19, color: C.white },
  desc: { fontFamily: F.semi, fontSize: 12, lineHeight: 16, color: 'rgba(255,255,255,0.78)' },
  ink: { color: C.ink },
  advice: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: 'rgba(255,255,255,0.72)' },
});

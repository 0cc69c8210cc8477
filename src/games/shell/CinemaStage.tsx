/*
 * Draws a ticket-like banner with a big tilted icon behind its text and, at full size, a
 * perforated strip below. The music flag picks the colours, the icon and the default kicker
 * together, so a caller sets one thing to switch from films to songs. It keeps no state; what it
 * shows follows from its props.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Icon } from '@/art/Icon';
import { dense, fitLines } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';

interface CinemaStageProps {
  title: string;
  /**
   * When missing, its row is left out and the spoken label is the title alone.
   */
  sub?: string;
  /** For songs. */
  music?: boolean;
  /**
   * Tightens the spacing, takes the title from 26 down to 20 and drops the strip, so a ticket
   * passed along with it is not shown.
   */
  compact?: boolean;
  kicker?: string;
  ticket?: string;
}

/**
 * Kept outside the component so that the gradient gets the same objects on each render; together
 * they run it from the top left to the bottom right.
 */
const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };

/** The head of a night at the cinema, torn from its ticket. */
export function CinemaStage({ title, sub, music = false, compact = false, kicker, ticket = 'MULTIPLAYER · PASS THE PHONE' }: CinemaStageProps) {
  // The banner is one element to a screen reader, which hears the title and sub but not the kicker
  // or the ticket.
  return (
    <LinearGradient
      accessible
      accessibilityRole="header"
      accessibilityLabel={sub ? `${title} ${sub}` : title}
      colors={music ? [C.purple, C.pink] : [C.orange, C.yellow]}
      start={START}
      end={END}
      style={[styles.stage, compact && styles.compact]}
    >
      <View style={styles.icon} {...HIDDEN_ART}>
        <Icon name={music ? 'music' : 'film'} size={120} color={C.ink} />
      </View>
      <Text {...dense} style={styles.kicker}>
        {kicker ?? (music ? 'THE LISTENING PARTY' : 'THE FAN CLUB SCREENING')}
      </Text>
      <Text {...fitLines(2, 0.75)} style={[styles.title, compact && styles.smaller]}>
        {title}
      </Text>
      {!!sub && (
        <Text {...dense} style={styles.sub}>
          {sub}
        </Text>
      )}
      {!compact && (
        <View style={styles.strip}>
          <Text {...dense} style={styles.kicker}>
            {ticket}
          </Text>
          <View style={styles.holes}>
            {Array.from({ length: 8 }, (_, i) => (
              <View key={i} style={styles.hole} />
            ))}
          </View>
        </View>
      )}
    </LinearGradient>
  );
}

/**
 * The icon hangs 14 over the top and 10 over the right edge, and the stage's hidden overflow cuts
 * it off there.
 */
const styles = StyleSheet.create({
  stage: { gap: 4, padding: 16, overflow: 'hidden', borderRadius: 22 },
  compact: { gap: 2, paddingVertical: 11, paddingHorizontal: 14, borderRadius: 18 },
  icon: { position: 'absolute', top: -14, right: -10, opacity: 0.09, transform: [{ rotate: '-18deg' }] },
  kicker: { fontFamily: F.black, fontSize: 11, lineHeight: 15, letterSpacing: 0.8, color: C.ink },
  title: { fontFamily: F.display, fontSize: 26, lineHeight: 30, letterSpacing: -0.7, color: C.ink },
  smaller: { fontSize: 20, lineHeight: 24 },
  sub: { fontFamily: F.bold, fontSize: 14, lineHeight: 19, color: C.ink },
  strip: { gap: 8, marginTop: 8, paddingTop: 9, borderTopWidth: 1.5, borderColor: 'rgba(14,26,31,0.35)' },
  holes: { flexDirection: 'row', justifyContent: 'space-between' },
  hole: { width: 14, height: 5, borderRadius: 3, backgroundColor: 'rgba(14,26,31,0.4)' },
});

/*
 * Lists the words spelt on this rack in a FlightPanel, under a line of counts by word length. It
 * reads the flight and changes nothing: a press on a word hands it to onPick, and the scrim and
 * the button both call onClose. Whether a pick closes the panel too is for the caller to decide.
 */
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { Button3D } from '@/ui/Button3D';
import { C, F, radius } from '@/ui/tokens';
import { FlightPanel } from './FlightPanel';
import { type FlightState, lengthCounts, RACK_SIZE } from './flightRules';

interface FoundPanelProps {
  flight: FlightState;
  onClose: () => void;
  onPick: (word: string) => void;
}

export function FoundPanel({ flight, onClose, onPick }: FoundPanelProps) {
  // Copied first, as sort works in place and used belongs to the flight. Longest first, then by
  // alphabet: cat, plane and ant come out as plane, ant, cat.
  const found = [...flight.used].sort((a, b) => b.length - a.length || (a < b ? -1 : 1));
  return (
    <FlightPanel title="WORDS ON THIS RACK" closeLabel="Close found words" onClose={onClose}>
      <Text style={styles.line}>{lengthCounts(flight).map(({ len, found: own, total }) => `${len}-letter ${own}/${total}`).join(' · ')}</Text>
      <ScrollView style={styles.list} contentContainerStyle={styles.words}>
        {found.length === 0 && <Text style={styles.line}>Nothing yet. Start with 3-letter words!</Text>}
        {found.map((word) => (
          <Pressable
            key={word}
            role="button"
            aria-label={`${word}, ${word.length} letters`}
            onPress={() => onPick(word)}
            style={[styles.word, word.length === RACK_SIZE && styles.gold, (flight.reveals[word] ?? 0) > 0 && styles.hinted]}
          >
            <Text style={[styles.text, word.length === RACK_SIZE && { color: C.ink }]}>{word.toUpperCase()}</Text>
          </Pressable>
        ))}
      </ScrollView>
      <Button3D label="BACK TO FLIGHT" onPress={onClose} />
    </FlightPanel>
  );
}

/**
 * A plain word has a transparent border, so the dashed one of a hinted word changes no size. Gold
 * sets the background and hinted the border, so a word can show both.
 */
const styles = StyleSheet.create({
  line: { fontFamily: F.bold, fontSize: 13, lineHeight: 18, color: 'rgba(255,255,255,0.8)' },
  list: { maxHeight: 190 },
  words: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  word: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12, borderRadius: radius.md, borderWidth: 2, borderColor: 'transparent', backgroundColor: 'rgba(255,255,255,0.12)' },
  gold: { backgroundColor: '#FFD54A' },
  hinted: { borderStyle: 'dashed', borderColor: '#7CC8FF' },
  text: { fontFamily: F.black, fontSize: 15, color: C.white },
});

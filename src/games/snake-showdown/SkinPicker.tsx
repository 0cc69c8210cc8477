/*
 * Lays the skins out as radio buttons and reports a press by its index, which also picks the
 * coin's colour and pattern.
 */
import { StyleSheet, View } from 'react-native';
import { PressScale } from '@/ui/touch/PressScale';
import { SS_SKINS } from './arena';
import { SkinCoin } from './SkinCoin';

interface SkinPickerProps {
  skin: number;
  onPick: (skin: number) => void;
}

/**
 * Colours serve as keys, so no two skins may share one.
 */
export const SkinPicker = ({ skin, onPick }: SkinPickerProps) => (
  <View role="radiogroup" aria-label="Your skin" style={styles.row}>
    {SS_SKINS.map((colour, i) => (
      <PressScale key={colour} role="radio" aria-label={`Skin ${i + 1}`} aria-checked={i === skin} feedback="tick" onPress={() => onPick(i)} style={styles.place}>
        <View style={[styles.ring, i === skin && styles.chosen]}>
          <SkinCoin skin={i} size={36} />
        </View>
      </PressScale>
    ))}
  </View>
);

/**
 * A width of 20% puts five in a row. The ring is there, transparent, before it is chosen, so
 * choosing shifts no neighbour.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 6 },
  place: { width: '20%', minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  ring: { padding: 2, borderRadius: 24, borderWidth: 3, borderColor: 'transparent' },
  chosen: { borderColor: '#FFFFFF', transform: [{ scale: 1.08 }] },
});

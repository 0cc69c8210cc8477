/*
 * Offers a short row of states that opens into the full list, keeps only that open flag itself,
 * and hands the picked state to the caller.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PickChip } from '../adda/PickChip';
import { STATES } from './cityStates';

const SHOWN = 2;

interface StateChipsProps {
  value: string | null;
  onPick: (state: string) => void;
}

/** The likely states, and all of them on demand. */
export function StateChips({ value, onPick }: StateChipsProps) {
  const [all, setAll] = useState(false);
  const likely = STATES.slice(0, SHOWN);
  // A picked state outside the first two is put in front so that it stays visible: Karnataka gives
  // Karnataka, Telangana, Andhra Pradesh, while Telangana leaves the two as they are.
  const shown = all ? STATES : value && !likely.includes(value) ? [value, ...likely] : likely;
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      {shown.map((name) => (
        <PickChip
          key={name}
          label={name}
          on={name === value}
          onPress={() => {
            onPick(name);
            setAll(false);
          }}
        />
      ))}
      {!all && <PickChip label="All states…" spoken="Show all states" on={false} onPress={() => setAll(true)} />}
    </View>
  );
}

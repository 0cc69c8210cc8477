/*
 * Lets somebody choose board, opponent and strength before a game, and shows the fitting record or
 * hint. The setup belongs to the parent: each choice goes up through `onChange` as a whole new
 * setup and comes back as a prop. Only `live` is kept here, and it decides whether the dock ends
 * in a Play button or in the door to a live room.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button3D } from '@/ui/Button3D';
import { dense } from '@/ui/fitText';
import { KeyboardRoom } from '@/ui/keyboard';
import { F } from '@/ui/tokens';
import { LiveDoor } from '../arcade/live/LiveDoor';
import { Segmented } from '../rooms/lobby/Choice';
import { RoomHead } from '../rooms/lobby/RoomHead';
import { recordOf, type XoxMode, type XoxSetup } from './useXoxMatch';
import { XoxApi } from './XoxApi';
import type { XoxLevel } from './xoxBot';
import { XoxVariantPicker } from './XoxVariantPicker';
import { XOX_META } from './xoxVariants';

/**
 * 'live' is a third choice on screen but no `XoxMode`, so it must not get into the setup.
 */
const MODES: { value: XoxMode | 'live'; label: string }[] = [
  { value: 'bot', label: 'Bot' },
  { value: 'local', label: 'One phone' },
  { value: 'live', label: 'Live room' },
];
const LEVELS: { value: XoxLevel; label: string; sub: string }[] = [
  { value: 'easy', label: 'Easy', sub: 'Warm-up' },
  { value: 'medium', label: 'Medium', sub: 'Blocks you' },
  { value: 'unbeatable', label: 'Unbeatable', sub: 'Good luck' },
];

interface XoxStartProps {
  setup: XoxSetup;
  onChange: (setup: XoxSetup) => void;
  onStart: () => void;
  onLeave: () => void;
}

/** Which board, against whom. */
export function XoxStart({ setup, onChange, onStart, onLeave }: XoxStartProps) {
  const { variant, level, mode } = setup;
  // The record is kept by variant and level for bot games, so it is shown in bot mode alone.
  const { w, l, d } = recordOf(setup);
  const [live, setLive] = useState(false);
  const { bottom } = useSafeAreaInsets();
  // For 'medium' with 3 won, 1 lost and none drawn this reads "Blocks you · 3 won, 1 lost, 0
  // drawn". Before the first counted game the sum is 0 and the hint stands alone.
  const note = live
    ? 'You on your phone, a friend on theirs.'
    : mode === 'local'
      ? 'Two people, one phone. X goes first.'
      : `${LEVELS.find(({ value }) => value === level)!.sub}${w + l + d > 0 ? ` · ${w} won, ${l} lost, ${d} drawn` : ''}`;
  return (
    <>
      <RoomHead title="XOX" sub="Four ways to outsmart somebody" onLeave={onLeave} />
      <KeyboardRoom restInset={bottom} enabled={live}>
        <ScrollView contentContainerStyle={styles.body} showsVerticalScrollIndicator={false} keyboardShouldPersistTaps="handled">
          <XoxVariantPicker value={variant} onPick={(next) => onChange({ ...setup, variant: next })} />
          <Text {...dense} style={[styles.note, styles.rule]}>
            {XOX_META[variant].rule}
          </Text>
        </ScrollView>
        <View style={styles.dock}>
          <Segmented
            label="Against whom"
            value={live ? 'live' : mode}
            options={MODES}
            onChange={(next) => {
              // Choosing the live room leaves `setup.mode` as it was. The check below also narrows
              // `next` to a mode that the setup can hold.
              setLive(next === 'live');
              if (next !== 'live') onChange({ ...setup, mode: next });
            }}
          />
          {!live && mode === 'bot' && <Segmented label="How strong" value={level} options={LEVELS} onChange={(next) => onChange({ ...setup, level: next })} />}
          <Text {...dense} style={styles.note}>
            {note}
          </Text>
          {live ? <LiveDoor game="xox" create={() => XoxApi.create(variant)} /> : <Button3D label="Play" size="lg" onPress={onStart} />}
        </View>
      </KeyboardRoom>
    </>
  );
}

const styles = StyleSheet.create({
  body: { flexGrow: 1, justifyContent: 'center', gap: 12, width: '100%', maxWidth: 520, alignSelf: 'center', padding: 14 },
  dock: { width: '100%', maxWidth: 520, alignSelf: 'center', gap: 8, paddingHorizontal: 14, paddingBottom: 12 },
  /** Two lines, so that the boards stay where they are. */
  rule: { minHeight: 36 },
  note: { fontFamily: F.bold, fontSize: 13, lineHeight: 18, textAlign: 'center', color: 'rgba(255,255,255,0.8)' },
});

/*
 * Lets a new squad name be typed and sent. The field keeps the raw text, while the counter, the
 * button and `save` work from a cleaned copy.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { cutAt } from '@/core/cutAt';
import { Button3D } from '@/ui/Button3D';
import { haptic } from '@/ui/touch/haptic';
import { TypingInput } from '@/ui/TypingInput';
import { G, GT } from '../../rooms/lobby/gameLook';
import { renameSquad } from '../squadActions';
import { sayReconnecting } from '../sayReconnecting';
import { sheetField } from './sheetField';
import { SquadSheetFrame } from './SquadSheetFrame';

/**
 * Handed to `cutAt` on each change, before the spaces are cleaned; cleaning can shorten the text
 * but not lengthen it.
 */
const LONGEST = 24;

/** For the host. */
export function RenameSheet({ current, onClose }: { current: string; onClose: () => void }) {
  // `current` just fills the field at first. A later change of it does not overwrite what is being
  // typed.
  const [name, setName] = useState(current);
  // "  Chai   Gang " becomes "Chai Gang", counted as 9. Cleaning the field itself would swallow
  // the space between two words as it is typed.
  const clean = name.replace(/\s+/g, ' ').trim();
  const savable = clean.length >= 2 && clean !== current;
  const save = (close: () => void) => {
    // Needed for the keyboard's submit key, which the disabled button does not stop.
    if (!savable) return;
    // A falsy result means the name was not sent, so the sheet stays open with the text kept.
    if (!renameSquad(clean)) return sayReconnecting();
    haptic.success();
    close();
  };
  return (
    <SquadSheetFrame title="Name your squad" sub="Everyone in the squad sees this" onClose={onClose}>
      {(close) => (
        <>
          <TypingInput
            aria-label="Squad name"
            placeholder="Chai Gang 42"
            placeholderTextColor={G.faint}
            autoCorrect={false}
            autoFocus
            selectTextOnFocus
            returnKeyType="done"
            value={name}
            onChangeText={(typed) => setName(cutAt(typed, LONGEST))}
            onSubmitEditing={() => save(close)}
            style={sheetField.field}
          />
          <Text style={[GT.label, { textAlign: 'right' }]}>{clean.length}/{LONGEST}</Text>
          <Button3D label="Save name" accessibilityLabel="Save squad name" size="lg" disabled={!savable} onPress={() => save(close)} />
        </>
      )}
    </SquadSheetFrame>
  );
}

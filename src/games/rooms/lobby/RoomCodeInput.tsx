import type { ComponentProps } from 'react';
import { TypingInput } from '@/ui/TypingInput';
import { dense } from '@/ui/fitText';
import { roomCodeInput } from '../roomCodes';

/** Takes the code of a friend's room, typed or out of a pasted link. */
export const RoomCodeInput = ({ onChangeText, ...input }: ComponentProps<typeof TypingInput>) => (
  <TypingInput
    aria-label="Room code"
    placeholder="ROOM CODE"
    autoCapitalize="characters"
    autoCorrect={false}
    {...dense}
    returnKeyType="go"
    {...input}
    onChangeText={(typed) => onChangeText?.(roomCodeInput(typed))}
  />
);

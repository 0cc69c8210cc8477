/*
 * Sets the speaker button's tone to suit the couples theme.
 */
import { SpeakerButton } from '@/games/shell/voice/SpeakerButton';
import { useCT } from './theme';

export const CardSpeaker = ({ text }: { text: string }) => <SpeakerButton text={text} tone={useCT().dark ? 'dark' : 'light'} />;

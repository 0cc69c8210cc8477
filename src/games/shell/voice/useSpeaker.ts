import { useEffect } from 'react';
import { useNavFocused } from '@/ui/activity';
import { type SpeakerState, speakText, stopSpeaking, useSpeakerStore } from './readAloud';
import { spokenText } from './speechText';

/** The reading of one text, or of any. It ends when its screen is left. */
export function useSpeaker(text?: string): { state: SpeakerState; speak: typeof speakText; stop: () => void } {
  const key = text === undefined ? undefined : spokenText(text);
  const state = useSpeakerStore((reading) => (key === undefined || reading.key === key ? reading.state : 'idle'));
  const focused = useNavFocused();
  useEffect(() => (focused ? stopSpeaking : undefined), [focused]);
  return { state, speak: speakText, stop: stopSpeaking };
}

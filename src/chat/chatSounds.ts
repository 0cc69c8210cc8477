import { audioIsForeground } from '@/ui/sound/audioFocus';
import { usePrefs } from '@/ui/prefs';
import { sfx } from '@/ui/sound/sfx';

const REMEMBERED = 128;

/** A message sounds once, however often it arrives; one that came silently stays silent. */
const heard = new Set<string>();

function play(name: string, volume: number): void {
  if (usePrefs.getState().chatSounds && audioIsForeground()) sfx.play(name, volume);
}

function playOnce(messageId: string, name: string): void {
  if (!messageId || heard.has(messageId)) return;
  heard.add(messageId);
  const [oldest] = heard;
  if (heard.size > REMEMBERED) heard.delete(oldest!);
  play(name, 0.45);
}

export const chatSounds = {
  sent: () => play('messageSent', 0.5),
  /** In the open chat. */
  received: (messageId: string) => playOnce(messageId, 'messageReceived'),
  /** Anywhere else. */
  banner: (messageId: string) => playOnce(messageId, 'messageBanner'),
};

/*
 * Opens the host's action sheet, with the voice switch and an early end to the auction. Ending
 * goes through a second, confirming sheet before anything is sent.
 */
import { sheet } from '@/ui/layers/sheetQueue';
import type { AuctionLiveRoom } from './useAuctionRoom';

export function hostMenu({ room, voiceOn, toggleVoice, send }: AuctionLiveRoom): void {
  // Three or more players vote; with two, or without a room, the texts promise no voting.
  const votes = (room?.players.length ?? 0) > 2;
  const end = async () => {
    const message = `Unsold lots stay unsold. ${votes ? 'Everyone votes on squads.' : 'The better squad wins.'}`;
    // Declining sends nothing and leaves the auction running.
    if (await sheet.confirm({ title: 'End the auction?', message, confirmLabel: 'End', destructive: true })) send({ type: 'end' });
  };
  sheet.actions({
    title: 'Auctioneer controls',
    options: [
      { label: voiceOn ? 'Mute auctioneer voice' : 'Turn on auctioneer voice', icon: voiceOn ? 'speaker-off' : 'speaker', onPress: toggleVoice },
      { label: votes ? 'End auction now (go to voting)' : 'End auction now', icon: 'close', destructive: true, onPress: end },
    ],
  });
}

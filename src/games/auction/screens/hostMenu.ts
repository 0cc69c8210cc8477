import { sheet } from '@/ui/layers/sheetQueue';
import type { AuctionLiveRoom } from './useAuctionRoom';

export function hostMenu({ voiceOn, toggleVoice, send }: AuctionLiveRoom): void {
  const end = async () => {
    const message = 'Unsold lots stay unsold. Everyone votes on squads.';
    if (await sheet.confirm({ title: 'End the auction?', message, confirmLabel: 'End', destructive: true })) send({ type: 'end' });
  };
  sheet.actions({
    title: 'Auctioneer controls',
    options: [
      { label: voiceOn ? 'Mute auctioneer voice' : 'Turn on auctioneer voice', icon: voiceOn ? 'speaker-off' : 'speaker', onPress: toggleVoice },
      { label: 'End auction now (go to voting)', icon: 'close', destructive: true, onPress: end },
    ],
  });
}

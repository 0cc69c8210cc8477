/*
 * Shows the entry form of the auction: a choice of what is sold, set inside the shared PartyLobby
 * with its texts and callbacks. The chosen mode is local state and leaves this screen only through
 * the create callback.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { Choice } from '@/games/rooms/lobby/Choice';
import { s } from '@/games/rooms/lobby/matte';
import { PartyLobby } from '@/games/rooms/lobby/PartyLobby';
import { AuctionApi } from '../AuctionApi';
import { AUCTION_HOW, MODES } from './auctionHow';
import type { AuctionMode } from '../auctionView';

/** Where a room of the player auction is opened or joined. */
export function AuctionLobby() {
  // The create arrow closes over this value, so a new room gets whatever is selected at that
  // render, 'ipl' if nobody touched the choice. Joining takes no mode from here.
  const [mode, setMode] = useState<AuctionMode>('ipl');
  return (
    <PartyLobby
      game="auction"
      title="IPL Auction."
      subtitle="Play money, real grudges"
      kicker="🔨 LIVE · 2–12 PLAYERS · 15 MIN"
      tagline="125 cricketers, one purse each. Raise your paddle, build your squad, then let the room judge it. Or sell samosas and campus legends."
      how={AUCTION_HOW}
      create={() => AuctionApi.create(mode)}
      join={AuctionApi.join}
      footnote="🛡️ Play money only: nothing to buy, nothing to withdraw. Ratings are opinions. Argue about them."
    >
      <Text accessibilityRole="header" style={s.label}>
        What is sold?
      </Text>
      <Choice label="What is sold" value={mode} options={MODES} onChange={setMode} />
    </PartyLobby>
  );
}

/*
 * Builds the bar at the bottom of the auction floor: the purse, the tools and one action that fits
 * the moment. BidDock reads the room for the frame and the host's tools, while action picks the
 * single row or note for this player. Presses go back through play and bid of the live object, and
 * nothing about the lot is stored here.
 */
import type { ReactNode } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { BlockedRow, DockNote, DockShell, DockTool, LeadPill, OpenRow, RaiseRow, WatchNote } from '@/games/auction-kit/DockRows';
import { JuicyButton } from '@/motion/JuicyButton';
import { DOUBLE_TAP_MS, UNDERWAY_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { fmt } from '../auctionView';
import { hostMenu } from './hostMenu';
import type { AuctionLiveRoom } from './useAuctionRoom';

interface BidDockProps {
  live: AuctionLiveRoom;
  bottom: number;
  onLayout: (event: LayoutChangeEvent) => void;
}

export function BidDock({ live, bottom, onLayout }: BidDockProps) {
  const { isHost, play, voiceOn, toggleVoice } = live;
  const room = live.room!;
  const { mode, auctioneer } = room.settings;
  // False both without a lot and with a lot nobody has bid on, while a bid of 0 would count.
  // Together with the presence of a lot it makes the key below, which runs from "false/false" over
  // "true/false" to "true/true" and changes exactly when the buttons are swapped.
  const hasBid = typeof room.live?.bid === 'number';
  // Whoever taps twice to open a lot must not bid for it. Whoever bids a blink after the first must not pass: that button lies there by now.
  const pointerEvents = useArrivalTouch(`${room.live !== null}/${hasBid}`, hasBid ? UNDERWAY_MS : DOUBLE_TAP_MS);
  return (
    <DockShell
      purse={room.me ? fmt(mode, room.me.purse) : undefined}
      purseSub={`max bid ${fmt(mode, room.me?.maxBid ?? 0)}`}
      bottom={bottom}
      onLayout={onLayout}
      tools={
        <>
          <DockTool label={voiceOn ? '🔊' : '🔇'} accessibilityLabel="Auctioneer voice" checked={voiceOn} onPress={toggleVoice} />
          {isHost && auctioneer === 'host' && room.live?.stage === 'open' && (
            <DockTool label="🔨 Hammer" accessibilityLabel="Bring the hammer down" onPress={() => play({ type: 'hammer' })} />
          )}
          {isHost && <DockTool label="•••" accessibilityLabel="Auctioneer controls" onPress={() => hostMenu(live)} />}
        </>
      }
    >
      <View style={{ pointerEvents }}>{action(live)}</View>
    </DockShell>
  );
}

/**
 * The first match wins, so the order is the rule: no lot, then the closed stages, then the viewer,
 * then the player's own state. Needs a room.
 */
function action({ room, myId, isHost, play, bid }: AuctionLiveRoom): ReactNode {
  const { live: lot, me, settings } = room!;
  const money = (amount: number) => fmt(settings.mode, amount);
  const pass = () => void play({ type: 'pass' });
  if (!lot) {
    // With an automatic auctioneer even the host just waits; the button to open a lot needs both
    // the host and the 'host' setting.
    if (!isHost || settings.auctioneer !== 'host') return <DockNote>Next lot on the way…</DockNote>;
    return <JuicyButton label="OPEN NEXT LOT 🔨" tone="yellow" size="lg" onPress={() => play({ type: 'next' })} />;
  }
  const leads = lot.leader === myId;
  if (lot.stage === 'rtm') {
    if (!lot.rtmCandidates.includes(myId)) return <DockNote>Right to Match window… 🃏</DockNote>;
    return <JuicyButton label={`🃏 USE RTM · MATCH ${money(lot.bid ?? 0)}`} tone="blue" size="lg" onPress={() => play({ type: 'rtm' })} />;
  }
  if (lot.stage === 'sold') return <DockNote>{`Sold to ${leads ? 'you' : (lot.leaderName ?? '')} 🔨`}</DockNote>;
  if (lot.stage === 'unsold') return <DockNote>Unsold. Back in the pool.</DockNote>;
  // Comes after the stages, so a watcher without a player's state still sees how a lot ended.
  // Below this line me is certain.
  if (!me) return <WatchNote />;
  // Tested before passed and block, so whoever leads sees the pill and gets no button to raise
  // their own bid.
  if (leads) return <LeadPill />;
  if (me.passed) return <DockNote>You passed on this one. 👀</DockNote>;
  if (me.block) return <BlockedRow note={me.block} onPass={pass} />;
  // The first bid is taken at the base price, so the raise is 0.
  if (lot.bid === null) return <OpenRow label={`OPEN AT ${money(lot.base)}`} accessibilityLabel={`Bid ${money(lot.base)}`} onOpen={() => bid(0)} onPass={pass} />;
  // A const keeps the number type inside the map callback, where the null check on lot.bid would
  // no longer count.
  const price = lot.bid;
  // A raise may reach maxBid but not exceed it: at price 200 with maxBid 225, a step of 25 is
  // allowed and a step of 50 is disabled.
  return (
    <RaiseRow
      onPass={pass}
      raises={lot.incs.map((step) => ({
        key: String(step),
        big: `+${money(step)}`,
        sub: money(price + step),
        disabled: price + step > me.maxBid,
        // Sends the step, not the new total.
        onPress: () => bid(step),
        accessibilityLabel: `Raise by ${money(step)} to ${money(price + step)}`,
      }))}
    />
  );
}

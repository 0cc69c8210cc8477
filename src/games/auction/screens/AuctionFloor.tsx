/*
 * Draws the bidding floor: the lot under the hammer or a waiting card, then the bidders, the
 * player's own squad and the latest sales, with the bid dock after the scrolling part. Everything
 * shown is derived on each render from the room inside the live prop; the one piece of local state
 * is the dock's height, which the dock reports back through its layout event. Lot draws the card
 * of the current lot, ringOf picks the word for the countdown ring, and Roles sums up a squad by
 * role. Amounts go through fmt with the room's mode, so one floor serves both currencies.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { AUCTION, floor } from '@/games/auction-kit/auctionLook';
import { BidderStrip } from '@/games/auction-kit/BidderStrip';
import { BidStatus, RING_SIGN } from '@/games/auction-kit/BidStatus';
import { BidHistory, DimText, OwnRow, SectionTitle, WaitCard } from '@/games/auction-kit/FloorCards';
import { LotArt } from '@/games/auction-kit/LotArt';
import { LotCard } from '@/games/auction-kit/LotCard';
import { C, radius } from '@/ui/tokens';
import { type AuctionLive, type AuctionRoom, fmt, type Role, ROLE_LABEL, ROLES } from '../auctionView';
import { verdictOf } from './auctionCues';
import { BidDock } from './BidDock';
import { CricketerArt } from './CricketerArt';
import type { AuctionLiveRoom } from './useAuctionRoom';

/**
 * Bids needed before an open lot is marked as a bid war; the fifth one is enough.
 */
const WAR = 5;
const SKY = ['#5CCBFF', '#1A5FB4'] as const;
const SHORT = { WK: 'WK', BAT: 'BAT', AR: 'AR', BOWL: 'BOWL' };

/**
 * The stage outranks the call, so a lot sold after going twice shows its sold sign and not
 * 'TWICE'. An open lot with no call yet gives undefined, which leaves the ring without a word.
 */
const ringOf = ({ stage, call }: AuctionLive) => {
  if (stage === 'sold' || stage === 'unsold') return RING_SIGN[stage];
  if (stage === 'rtm') return 'RTM';
  return call === 2 ? 'TWICE' : call === 1 ? 'ONCE' : undefined;
};

export function AuctionFloor({ live, bottom }: { live: AuctionLiveRoom; bottom: number }) {
  const { myId, isHost, offset, hammer } = live;
  // The caller must mount this only once the room has arrived, because the destructuring below
  // throws on a missing room.
  const room = live.room!;
  // From here on lot is the live record with its bids and stage, and the item on sale is lot.lot.
  // It is null between lots.
  const { live: lot, players, seats, former, squad, hostId, sales, upNext } = room;
  const { mode, auctioneer, rtm, resetMs } = room.settings;
  // A first guess, replaced by the measured height once the dock has been laid out. The page's
  // bottom padding is this plus 16, so the last row can scroll clear of a dock that grows or
  // shrinks.
  const [dock, setDock] = useState(bottom + 214);
  const money = (amount: number) => fmt(mode, amount);
  // The player's own id wins, then the name kept in former for that id, and only then the name
  // sent with the entry.
  const nameOf = (id: string, name: string) => (id === myId ? 'you' : (former.find((gone) => gone.id === id)?.name ?? name));
  // Undefined for somebody who only watches. The squad heading then shows 0 and the role chips are
  // left out.
  const mine = players.find(({ id }) => id === myId);
  const waiting = auctioneer === 'auto' ? 'Next lot coming up…' : isHost ? 'Your hammer. Open the next lot.' : 'Auctioneer is picking the next lot…';
  const leaderLine = lot?.leader ? `🙋 ${nameOf(lot.leader, lot.leaderName ?? '')}` : 'Open at base. Paddles up!';
  // End times are the server's, so offset is taken off to get device time: 105000 with an offset
  // of 2000 ends at 103000. In the 'rtm' stage the stage's own end applies. The runKey changes
  // with the lot, each bid and each stage, as from "a/3/open" to "a/4/open". With no bid the base
  // price is shown, greyed. History and sales arrive oldest first here and are cut to the last
  // four and six, then turned round; slice and toReversed both copy, so the room's arrays stay as
  // they were.
  return (
    <View style={styles.fill}>
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: dock + 16 }]}>
        {lot ? (
          <>
            <Lot lot={lot} mode={mode} />
            <BidStatus
              total={resetMs / 1000}
              endsAt={(lot.stage === 'rtm' ? lot.stageEndsAt : lot.endsAt) - offset}
              runKey={`${lot.lot.id}/${lot.bids}/${lot.stage}`}
              running={lot.stage === 'open' || lot.stage === 'rtm'}
              ringColor={lot.stage === 'rtm' ? C.blue : AUCTION.gold}
              urgentAt={lot.stage === 'open' ? 2 : 0}
              ring={ringOf(lot)}
              kicker={lot.bid === null ? 'NO BIDS YET' : lot.stage === 'sold' ? 'SOLD TO' : 'CURRENT BID'}
              amount={money(lot.bid ?? lot.base)}
              amountColor={lot.bid === null ? 'rgba(255,255,255,0.6)' : AUCTION.gold}
              leader={leaderLine + (lot.snipes ? `  ·  ⏱️×${lot.snipes}` : '')}
            />
            <BidHistory
              lines={lot.history
                .slice(-4)
                .toReversed()
                .map(({ userId, name, amount, at }) => ({ key: `${userId}${at}`, text: `${nameOf(userId, name)} · ${money(amount)}` }))}
            />
          </>
        ) : (
          <WaitCard slam={hammer.slam} title={waiting} sub={upNext.length ? `Up next: ${upNext.map(({ emoji, title }) => `${emoji} ${title}`).join(' · ')}` : undefined} />
        )}
        <SectionTitle>Bidders</SectionTitle>
        <BidderStrip
          bidders={players.map(({ id, name, purse, count, rtmLeft }) => ({
            id,
            photo: seats.find((seat) => seat.id === id)?.photo,
            up: lot?.leader === id && lot.stage !== 'unsold',
            bump: hammer.bumps[id] ?? 0,
            dim: lot?.passed.includes(id) ?? false,
            name: nameOf(id, name) + (id === hostId ? ' 👑' : ''),
            purse: money(purse),
            count: `${count}/${squad}${rtm && rtmLeft ? ' 🃏' : ''}`,
          }))}
        />
        <SectionTitle>
          {mode === 'ipl' ? 'Your squad' : 'Your haul'} · {mine?.count ?? 0}/{squad}
        </SectionTitle>
        {mode === 'ipl' && mine && <Roles player={mine} />}
        {mine?.won.length ? (
          mine.won.map(({ lot, price, rtm: matched }, i) => (
            <OwnRow key={lot.id} index={i} thumb={<Thumb {...lot} />} title={lot.title + (matched ? ' 🃏' : '')} price={money(price)} />
          ))
        ) : (
          <DimText>{room.me ? 'Nothing yet. Raise that paddle.' : 'Your wallet rests while you watch.'}</DimText>
        )}
        {sales.length > 0 && <SectionTitle>Sold so far</SectionTitle>}
        {sales
          .slice(-6)
          .toReversed()
          .map(({ lot, userId, name, price }) => (
            <OwnRow key={lot.id} thumb={<Thumb {...lot} />} title={`${lot.title} → ${nameOf(userId, name)}`} price={money(price)} />
          ))}
      </ScrollView>
      <BidDock live={live} bottom={bottom} onLayout={({ nativeEvent }) => setDock(nativeEvent.layout.height)} />
    </View>
  );
}

/**
 * The role decides, not the mode: a lot with one gets the drawn cricketer, any other its emoji.
 * Callers spread a whole lot into it.
 */
const Thumb = ({ emoji, role }: { emoji: string; role: Role | null }) =>
  role ? (
    <View style={styles.thumb}>
      <CricketerArt role={role} size={26} />
    </View>
  ) : (
    <Text style={styles.emoji}>{emoji}</Text>
  );

function Lot({ lot: { lot, n, round, stage, bids, base, bid }, mode }: { lot: AuctionLive; mode: AuctionRoom['settings']['mode'] }) {
  const ipl = mode === 'ipl';
  // Tied to the open stage, so the war marking disappears as soon as the lot is sold, unsold or up
  // for rtm.
  const war = stage === 'open' && bids >= WAR;
  const { role, overseas, rating, sub, value } = lot;
  // A cricketer reads like "Batter · ✈️ Overseas · ⭐ 88", with the parts that don't apply left
  // out. Without a role this is just the subtitle.
  const about = role ? ROLE_LABEL[role] + (overseas ? ' · ✈️ Overseas' : '') + (rating === null ? '' : ` · ⭐ ${rating}`) : sub;
  // The subtitle gets a line of its own only beside a role; otherwise the first line already holds
  // it and it would show twice. The emoji's length counts UTF-16 units, so a plain 🏏 is 2 and
  // keeps size 84, while a flag is 4 and shrinks to 76 in 'ipl'. The footer waits until the lot is
  // sold and both value and bid are known. Paying exactly the value still counts as green: 900 for
  // 900 is green, 901 is red.
  return (
    <LotCard
      lotKey={`${n} ${lot.id}`}
      war={war}
      art={<LotArt emoji={lot.emoji} drawn={role && <CricketerArt role={role} size={56} />} size={ipl && lot.emoji.length > 2 ? 76 : 84} colors={ipl ? SKY : undefined} />}
      kicker={`LOT ${n}${round === 2 ? ' · UNSOLD ROUND' : ''}${war ? ' · 🔥 BID WAR' : ''}`}
      title={lot.title}
      lines={[sub && about, role && sub, lot.by && `Lot by ${lot.by}`]}
      base={`Base ${fmt(mode, base)}`}
      footer={
        stage === 'sold' && value !== null && bid !== null ? (
          <Animated.Text entering={FadeIn.delay(450)} style={[floor.strong, { color: value >= bid ? '#8BE04A' : '#FF8A8A' }]}>
            Market value {fmt(mode, value)} · {verdictOf(value, bid)}
          </Animated.Text>
        ) : null
      }
    />
  );
}

function Roles({ player: { won, rating } }: { player: AuctionRoom['players'][number] }) {
  // An overseas player counts twice, under the role and under the plane. Two batters, one of them
  // from overseas, give WK 0, BAT 2, AR 0, BOWL 0 and ✈️ 1. The texts serve as React keys, which
  // works because each starts with a different label.
  const chips = [...ROLES.map((role) => `${SHORT[role]} ${won.filter(({ lot }) => lot.role === role).length}`), `✈️ ${won.filter(({ lot }) => lot.overseas).length}`];
  return (
    <View style={styles.chips}>
      {chips.map((text) => (
        <Text key={text} maxFontSizeMultiplier={1.3} style={[floor.strong, styles.chip]}>
          {text}
        </Text>
      ))}
      {rating !== null && (
        <Text maxFontSizeMultiplier={1.3} style={[floor.strong, styles.chip, styles.gold]}>
          ⭐ {rating}
        </Text>
      )}
    </View>
  );
}

/**
 * Thumb and emoji share a width of 30 so that titles line up whichever is drawn. The chip hides
 * its overflow because iOS doesn't round a Text's background without it. Gold must follow chip in
 * a style array, or chip's background would win.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { gap: 8, paddingHorizontal: 12, paddingTop: 4 },
  thumb: { width: 30, alignItems: 'center' },
  emoji: { width: 30, fontSize: 21, textAlign: 'center' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: { paddingHorizontal: 10, paddingVertical: 5, borderRadius: radius.sm, overflow: 'hidden', backgroundColor: AUCTION.card2 },
  gold: { color: '#0E1A1F', backgroundColor: AUCTION.gold },
});

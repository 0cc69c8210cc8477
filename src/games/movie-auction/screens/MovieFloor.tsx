/*
 * Draws the auction while lots are being bid for: the lot and its clock, the last bids, the
 * bidders, one's own films, the line-up and what has been sold. Nearly all of it is worked out
 * afresh from live.room at each render, so a new room state is enough to move the screen on. The
 * one piece of local state is the height of the dock, which MovieDock reports and the scrolling
 * page leaves free beneath its content. The room must have arrived before this is mounted.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { floor } from '@/games/auction-kit/auctionLook';
import { BidderStrip } from '@/games/auction-kit/BidderStrip';
import { BidStatus, RING_SIGN } from '@/games/auction-kit/BidStatus';
import { BidHistory, DimText, OwnRow, SectionTitle, WaitCard } from '@/games/auction-kit/FloorCards';
import { LotCard } from '@/games/auction-kit/LotCard';
import { dense } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { maFmt } from '../maMoney';
import type { MaLotView } from '../movieAuctionView';
import { MA } from './maLook';
import { MovieDock } from './MovieDock';
import { MoviePoster } from './MoviePoster';
import type { MovieAuctionLive } from './useMovieAuction';

/**
 * The mark appears with the fifth bid on a lot, since the comparison includes the number itself,
 * and goes as soon as the stage is no longer open.
 */
const WAR = 5;
/**
 * A film with status 'next' has no entry here: the line-up prints its title instead, so that case
 * must be tested before the lookup.
 */
const MARKS = { sold: 'SOLD', unsold: 'UNSOLD', live: 'LIVE' };

/**
 * A missing bid is tested first, so the wording for a price is reached only when there is one. The
 * test is for null and not for a falsy value.
 */
function kickerOf({ bid, stage }: MaLotView): string {
  if (bid === null) return stage === 'reveal' ? 'GET READY' : 'NO BIDS YET';
  return stage === 'sold' ? 'SOLD TO' : 'CURRENT BID';
}

/**
 * A leader wins over the stage: while somebody leads, the line names them whether the lot is open
 * or closed. The two invitations are for a lot without a leader.
 */
function leaderLine({ leader, leaderName, stage }: MaLotView, myId: string): string {
  if (leader) return `🙋 ${leader === myId ? 'you' : leaderName}`;
  return stage === 'reveal' ? 'Get your paddle ready…' : 'Open at the opening bid. Paddles up!';
}

/** The film under the hammer, who bids for it, and all that has gone before. */
export function MovieFloor({ live, bottom }: { live: MovieAuctionLive; bottom: number }) {
  const { myId, offset, hammer } = live;
  const { me, lot, players, seats, former, lineup, actor, totalLots, timerMs, hostId } = live.room!;
  // A first guess, used until MovieDock has been laid out and gives its real height. With bottom
  // at 34 the guess is 248, and the page keeps 264 free; a measured dock of 230 then makes that
  // 246, so the last row can still be scrolled clear of it.
  const [dock, setDock] = useState(bottom + 214);
  // One's own id comes first, then the name kept in the list of former members, and last the name
  // handed in by the caller.
  const nameOf = (id: string, name: string) => (id === myId ? 'you' : (former.find((gone) => gone.id === id)?.name ?? name));
  // Whoever is not among the players gets an empty list, so the collection section needs no case
  // of its own for watchers; `me` merely picks the wording shown when it is empty.
  const mine = players.find(({ id }) => id === myId)?.movies ?? [];
  const war = lot?.stage === 'open' && lot.bids >= WAR;
  // Films from the end of the line-up come first. toReversed works on a copy, so the room's own
  // order stays as it is. The cut to six comes after films without a buyer have dropped out;
  // cutting earlier would let those use up places.
  const sold = lineup
    .filter(({ status }) => status === 'sold')
    .toReversed()
    .flatMap((movie) => {
      // The line-up does not say who bought a film, so the buyer is found by looking for its id in
      // the players' collections.
      const buyer = players.find(({ movies }) => movies.some(({ id }) => id === movie.id));
      // An empty array makes flatMap drop the film. The price comes from the buyer's own entry,
      // which must exist because the buyer was found through that same id.
      return buyer ? [{ ...movie, buyer: nameOf(buyer.id, buyer.name), price: buyer.movies.find(({ id }) => id === movie.id)!.price }] : [];
    })
    .slice(0, 6);
  // The lot's index is the poster's key, so each lot mounts a new poster and its reveal plays
  // again. The clock's runKey joins index, bid count and stage, so it changes with any of them:
  // third lot, four bids, open gives "2/4/open". Until somebody bids, the opening price stands in
  // the amount's place in a paler colour. A year of 0 counts as unknown and is left out of the
  // card.
  return (
    <View style={styles.fill}>
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: dock + 16 }]}>
        {lot ? (
          <>
            <LotCard
              lotKey={lot.idx}
              war={war}
              art={<MoviePoster key={lot.idx} uri={lot.movie.posterUrl} title={lot.movie.title} width={116} round={14} reveal label />}
              kicker={`MOVIE ${lot.idx + 1}/${totalLots}${war ? ' · 🔥 BID WAR' : ''}`}
              title={lot.movie.title}
              lines={[
                [lot.movie.year !== 0 && lot.movie.year, actor && `🎬 ${actor.name}`].filter(Boolean).join(' · '),
                lot.stage === 'reveal' && 'Bidding opens in a sec…',
              ]}
              base={`Opening ${maFmt(lot.opening)}`}
            />
            <BidStatus
              total={timerMs / 1000}
              endsAt={lot.stageEndsAt - offset}
              runKey={`${lot.idx}/${lot.bids}/${lot.stage}`}
              running={lot.stage === 'open'}
              urgentAt={lot.stage === 'open' ? 3 : 0}
              ring={lot.stage === 'open' ? undefined : RING_SIGN[lot.stage]}
              kicker={kickerOf(lot)}
              amount={maFmt(lot.bid ?? lot.opening)}
              amountColor={lot.bid === null ? 'rgba(255,255,255,0.6)' : MA.gold}
              leader={leaderLine(lot, myId)}
            />
            <BidHistory
              lines={lot.history.slice(0, 4).map(({ userId, name, amount, at }) => ({ key: `${userId}${at}`, text: `${nameOf(userId, name)} · ${maFmt(amount)}` }))}
            />
          </>
        ) : (
          <WaitCard slam={hammer.slam} title="Next movie coming up…" />
        )}
        <SectionTitle>Bidders</SectionTitle>
        <BidderStrip
          bidders={players.map(({ id, name, budget, count }) => ({
            id,
            photo: seats.find((seat) => seat.id === id)?.photo,
            up: lot?.leader === id && lot.stage !== 'unsold',
            bump: hammer.bumps[id] ?? 0,
            dim: lot?.passed.includes(id) ?? false,
            name: nameOf(id, name) + (id === hostId ? ' 👑' : ''),
            purse: maFmt(budget),
            count: `🎬 ${count}`,
          }))}
        />
        <SectionTitle>Your collection · {mine.length}</SectionTitle>
        {mine.length ? (
          mine.map(({ id, title, year, posterUrl, price }, i) => (
            <OwnRow
              key={id}
              index={i}
              thumb={<MoviePoster uri={posterUrl} title={title} width={28} round={6} />}
              title={year ? `${title} (${year})` : title}
              price={maFmt(price)}
            />
          ))
        ) : (
          <DimText>{me ? 'Nothing yet. Raise that paddle.' : 'Your wallet rests while you watch.'}</DimText>
        )}
        <SectionTitle>Line-up</SectionTitle>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.lineup}>
          {lineup.map(({ id, title, posterUrl, status }, i) => (
            <View key={`${id}${i}`} style={styles.film}>
              <MoviePoster
                uri={posterUrl}
                title={title}
                width={64}
                round={10}
                style={[status === 'next' && styles.next, status === 'live' && styles.live]}
              />
              <Text numberOfLines={1} {...dense} style={[styles.mark, status === 'sold' && styles.sold, status === 'live' && styles.gold]}>
                {status === 'next' ? title : MARKS[status]}
              </Text>
            </View>
          ))}
        </ScrollView>
        {sold.length > 0 && <SectionTitle>Sold so far</SectionTitle>}
        {sold.map(({ id, title, posterUrl, buyer, price }) => (
          <OwnRow key={id} thumb={<MoviePoster uri={posterUrl} title={title} width={24} round={5} />} title={`${title} → ${buyer}`} price={maFmt(price)} />
        ))}
      </ScrollView>
      <MovieDock live={live} bottom={bottom} onLayout={({ nativeEvent }) => setDock(nativeEvent.layout.height)} />
    </View>
  );
}

/**
 * A film's column is as wide as its poster, 64, so a long title is cut to one line beneath it
 * instead of pushing its neighbours apart.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { gap: 8, paddingHorizontal: 12, paddingTop: 4 },
  lineup: { gap: 8 },
  film: { width: 64, gap: 3 },
  next: { opacity: 0.55 },
  live: { borderWidth: 2.5, borderColor: MA.gold },
  mark: { fontFamily: F.heavy, fontSize: 11, lineHeight: 15, textAlign: 'center', color: floor.dim.color },
  sold: { color: '#8BE04A' },
  gold: { color: MA.gold },
});

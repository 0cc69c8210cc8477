/*
 * Draws the auction room from one live object that useAuctionRoom supplies, and hands the same
 * object down to settings, floor, vote and final result. RoomPage frames it all, and receives the
 * settings as lobby children and the result as a callback. Between those, the phase picks the
 * body: SquadVote during 'vote', the floor in any other case. The stamp, the particles and the
 * banner are laid over that body and fire from triggers held in the live object.
 */
import { StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AUCTION, floor } from '@/games/auction-kit/auctionLook';
import { AwardRow } from '@/games/auction-kit/AwardRow';
import { SectionTitle } from '@/games/auction-kit/FloorCards';
import { SoldStamp } from '@/games/auction-kit/SoldStamp';
import { ReactionTray } from '@/games/rooms/chat/ReactionTray';
import { withRoomGate } from '@/games/rooms/entry/withRoomGate';
import { faceIn } from '@/games/rooms/page/faceIn';
import { RoomPage } from '@/games/rooms/page/RoomPage';
import { RoomResult } from '@/games/rooms/page/RoomResult';
import { useStanding } from '@/games/rooms/page/useStanding';
import { ComboBanner } from '@/motion/ComboBanner';
import { ParticleBurst } from '@/motion/particles/ParticleBurst';
import { fmt, lotWords } from '../auctionView';
import { AuctionFloor } from './AuctionFloor';
import { AUCTION_RULES } from './auctionHow';
import { AuctionSettings } from './AuctionSettings';
import { SquadVote } from './SquadVote';
import { type AuctionLiveRoom, useAuctionRoom } from './useAuctionRoom';

/**
 * Room is a function declaration and therefore hoisted, which is why it can be passed here above
 * its own body. As a const arrow it would throw when the module loads.
 */
export const AuctionRoomScreen = withRoomGate('auction', Room);

/**
 * Goes to both RoomPage and RoomResult, so the two share one lamp colour.
 */
const LAMP = '#5A3212';
/** Then the card below can be read again: it says what the lot was worth. */
const STAMP_MS = 1500;

/**
 * The room may still be null on a render here, so each read before the inner check is optional and
 * the body is drawn only once there is a room.
 */
function Room() {
  const { bottom } = useSafeAreaInsets();
  const live = useAuctionRoom();
  const { room, myId, path, send, hammer: { burst, shaking, stamp }, banner } = live;
  const lot = room?.live;
  // Order matters: an unsold lot is tested first, then a matched one, and 'sold' is what remains.
  // That remainder also covers an open lot or none at all, which does no harm because the stamp is
  // shown only in the stages 'sold' and 'unsold'.
  const stamped = lot?.stage === 'unsold' ? ('unsold' as const) : lot?.rtmBy ? ('rtm' as const) : ('sold' as const);
  // The line under the title exists only in the auction phase. With lotNo 3 and queueLeft 20 it
  // reads "Lot 3 · 20 to come"; before the first lot, when lotNo is falsy, it gives the total
  // instead. The stamp compares the bid with null and not by truthiness, so a price of 0 would
  // still be printed.
  return (
    <RoomPage
      live={live}
      emoji="🔨"
      rules={AUCTION_RULES}
      oneWay
      lamp={LAMP}
      ground={AUCTION.bg}
      sub={room?.phase === 'auction' ? (room.lotNo ? `Lot ${room.lotNo} · ${room.queueLeft} to come` : `${room.totalLots} lots`) : undefined}
      lobby={{ minPlayers: 2, maxPlayers: 12, mode: room?.settings.mode, startLabel: 'START AUCTION', children: room && <AuctionSettings live={live} /> }}
      result={(leave) => <Final live={live} onLeave={leave} />}
    >
      {room && (
        <Animated.View style={[styles.fill, shaking]}>
          <ReactionTray path={path} send={send} size={26} style={styles.tray} />
          {room.phase === 'vote' ? <SquadVote live={live} bottom={bottom} /> : <AuctionFloor live={live} bottom={bottom} />}
          <SoldStamp
            trigger={stamp}
            show={lot?.stage === 'sold' || lot?.stage === 'unsold'}
            hold={STAMP_MS}
            text={stamped === 'unsold' ? 'UNSOLD' : stamped === 'rtm' ? 'MATCHED!' : 'SOLD!'}
            sub={lot?.stage === 'sold' && lot.bid !== null ? `${lot.leader === myId ? 'You' : lot.leaderName} · ${fmt(room.settings.mode, lot.bid)}` : undefined}
            tone={stamped}
          />
          <ParticleBurst ref={burst} />
          <ComboBanner trigger={banner.n} text={banner.text} sub={banner.sub} colors={banner.colors} style={styles.banner} />
        </Animated.View>
      )}
    </RoomPage>
  );
}

/**
 * Needs a room: the assertions below throw without one, so render it only from the result callback
 * of a loaded room. Standings supply rank, rating, money and votes, while the lots each player won
 * come from useStanding and are joined by id.
 */
function Final({ live, onLeave }: { live: AuctionLiveRoom; onLeave: () => void }) {
  const { room, myId } = live;
  const { awards, settings } = room!;
  const { players } = useStanding(room!);
  // An id without a known face still gets a name, so awards and standings never print a blank for
  // somebody who cannot be found.
  const nameOf = (id: string) => faceIn(room!, id)?.name ?? 'Somebody';
  // Copies each row and keeps the order, since the standings carry ids and RoomResult is given
  // names as well.
  const standings = room!.standings.map((each) => ({ ...each, name: nameOf(each.id) }));
  // Undefined for a viewer who is not in the standings. The subtitle is then left out, and the
  // headline for a losing place falls to its last case.
  const mine = standings.find(({ id }) => id === myId);
  const haul = settings.mode === 'ipl' ? 'squad' : 'haul';
  const money = (amount: number) => fmt(settings.mode, amount);
  // Votes appear in the subtitle only with three or more in the standings, as two players do not
  // vote. A profit of 0 or none adds nothing to the spending line; 50 reads "worth … more" and -50
  // reads "lost …", with the sign dropped by Math.abs because the word already tells it.
  return (
    <RoomResult
      live={live}
      emoji="🔨"
      accent={AUCTION.gold}
      lamp={LAMP}
      kicker={settings.mode === 'ipl' ? 'IPL AUCTION · FINAL' : 'AUCTION · FINAL'}
      headline={(place) => (place === 1 ? 'The owner’s box is all yours' : !place ? 'The hammer rests' : mine?.lots ? `Great ${haul}. On paper` : 'Bought nothing. Bold.')}
      sub={mine && `Your ${haul}: ${mine.rating ?? 0} of 100${standings.length > 2 ? ` · votes: ${mine.votes}` : ''}`}
      players={standings}
      onLeave={onLeave}
    >
      <View style={styles.more}>
        {awards.length > 0 && <SectionTitle>Awards</SectionTitle>}
        {awards.map(({ id, emoji, label, userId, detail }, i) => (
          <AwardRow key={id} index={i} emoji={emoji} label={label} name={userId === myId ? 'You' : nameOf(userId)} detail={detail} />
        ))}
        <SectionTitle>{haul === 'squad' ? 'Squads' : 'Hauls'}</SectionTitle>
        {standings.map(({ id, name, spent, profit, rating }) => (
          <View key={id} style={[floor.card, styles.squad]}>
            <Text numberOfLines={1} style={floor.section}>
              {id === myId ? 'You' : name} · ⭐ {rating}
            </Text>
            <Text style={floor.line}>{lotWords(players.find((player) => player.id === id)?.won ?? [])}</Text>
            <Text style={floor.dim}>
              Spent {money(spent)}
              {!!profit && ` · ${profit >= 0 ? 'worth' : 'lost'} ${money(Math.abs(profit))}${profit >= 0 ? ' more' : ''}`}
            </Text>
          </View>
        ))}
      </View>
    </RoomResult>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  tray: { flexGrow: 0 },
  // Above the price and its clock.
  banner: { top: '12%' },
  more: { gap: 8, paddingHorizontal: 12, paddingVertical: 14 },
  squad: { gap: 3 },
});

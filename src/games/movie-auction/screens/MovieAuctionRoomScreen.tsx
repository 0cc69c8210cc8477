/*
 * Puts a whole Movie Auction room on screen, from lobby to result. useMovieAuction supplies the
 * room, the way to send moves and the triggers for the effects; RoomPage receives the lobby, the
 * floor and the result as pieces. The stamp, the particles and the banner lie after the floor in
 * the same shaking view, so they are drawn over it and move with it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Gavel } from '@/games/auction-kit/Gavel';
import { SoldStamp } from '@/games/auction-kit/SoldStamp';
import { ReactionTray } from '@/games/rooms/chat/ReactionTray';
import { withRoomGate } from '@/games/rooms/entry/withRoomGate';
import { RoomPage } from '@/games/rooms/page/RoomPage';
import { ComboBanner } from '@/motion/ComboBanner';
import { juice } from '@/motion/juice';
import { ParticleBurst } from '@/motion/particles/ParticleBurst';
import { toast } from '@/ui/layers/toastStore';
import { C } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { maFmt } from '../maMoney';
import { MA } from './maLook';
import { MA_RULES } from './movieAuctionHow';
import { MovieFloor } from './MovieFloor';
import { MovieLobby } from './MovieLobby';
import { MovieResult } from './MovieResult';
import { useMovieAuction } from './useMovieAuction';

/**
 * Room can be used above its own definition because function declarations are hoisted; as a const
 * it would not be ready here.
 */
export const MovieAuctionRoomScreen = withRoomGate('movie-auction', Room);

const LAMP = '#5A3212';
const UP: [string, string] = [C.orange, C.red];

function Room() {
  const { bottom } = useSafeAreaInsets();
  const live = useMovieAuction();
  const { room, myId, path, send, hammer: { burst, shaking, slam, stamp }, banner } = live;
  // Remembers that this screen has seen the auction run. It stays true once the phase is final and
  // becomes the result's premiere, so someone who opens a finished room gets false.
  const [watched, setWatched] = useState(false);
  // Setting state while rendering is allowed here only because of the `!watched` guard; without it
  // the screen would render without end.
  if (room?.phase === 'auction' && !watched) setWatched(true);

  // Checks on the device what would stop a start, so the player gets a hint at once. The whoosh is
  // heard only if send reports that the message went out.
  const start = () => {
    if (!room) return;
    // The missing hero is named before the missing players. An empty array leaves problem
    // undefined, which means that the match may start.
    const [problem, emoji] = !room.settings.actorId ? ['Pick a hero first.', '🦸'] : room.seats.length < 2 ? ['Need at least 2 players. Invite a friend!', '👥'] : [];
    if (problem) {
      haptic.warn();
      toast.info(problem, emoji);
    } else if (send({ type: 'start' })) juice.whoosh();
  };

  const lot = room?.lot;
  // The stamp shows while the lot is sold or unsold and goes when the next lot arrives. A sold lot
  // with bid 250 led by this player adds You and the formatted price; an unsold one has no second
  // line.
  const closed = lot?.stage === 'sold' || lot?.stage === 'unsold';
  return (
    <RoomPage
      live={live}
      emoji="🎬"
      rules={MA_RULES}
      oneWay
      lamp={LAMP}
      ground={MA.bg}
      sub={room?.actor && room.phase === 'auction' ? `${room.actor.name} · ${room.totalLots} films` : undefined}
      icons={<Gavel slam={slam} size={36} style={styles.gavel} />}
      lobby={{ minPlayers: 2, maxPlayers: 4, startLabel: 'START AUCTION', onStart: start, children: room && <MovieLobby live={live} /> }}
      result={(leave) => room?.results && <MovieResult live={live} results={room.results} premiere={watched} onLeave={leave} />}
    >
      {room && (
        <Animated.View style={[styles.fill, shaking]}>
          <ReactionTray path={path} send={send} size={26} style={styles.tray} />
          <MovieFloor live={live} bottom={bottom} />
          <SoldStamp
            trigger={stamp}
            show={closed}
            text={lot?.stage === 'unsold' ? 'UNSOLD' : 'SOLD!'}
            sub={lot?.stage === 'sold' && lot.bid !== null ? `${lot.leader === myId ? 'You' : lot.leaderName} · ${maFmt(lot.bid)}` : undefined}
            tone={lot?.stage === 'unsold' ? 'unsold' : 'sold'}
          />
          <ParticleBurst ref={burst} />
          <ComboBanner trigger={banner.n} text="PADDLES UP!" sub={banner.sub} colors={UP} style={styles.banner} />
        </Animated.View>
      )}
    </RoomPage>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, tray: { flexGrow: 0 }, gavel: { marginTop: -10, marginRight: 4 }, banner: { top: '12%' } });

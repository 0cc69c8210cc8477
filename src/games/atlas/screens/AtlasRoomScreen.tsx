/*
 * Joins the live state of a room to the page around it: the lobby with its settings, the table
 * during play and the result at the end. One hook supplies the state, and the effects go the other
 * way, as that hook gets the callbacks that shake the table and throw sparkles. The table, the
 * result and the settings all read the same live object, so none of them keeps a copy of the room.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { withRoomGate } from '@/games/rooms/entry/withRoomGate';
import { RoomPage } from '@/games/rooms/page/RoomPage';
import { RoomResult } from '@/games/rooms/page/RoomResult';
import { whoPlayed } from '@/games/rooms/page/whoPlayed';
import { ComboBanner } from '@/motion/ComboBanner';
import { ParticleBurst, type ParticleBurstHandle } from '@/motion/particles/ParticleBurst';
import { useShake } from '@/motion/useShake';
import { SaveDeckButton } from '../../community-deck/SaveDeckButton';
import { ATLAS_RULES } from './atlasHow';
import { AtlasSettings } from './AtlasSettings';
import { AtlasTable } from './AtlasTable';
import { type AtlasLive, useAtlasRoom } from './useAtlasRoom';

/**
 * Room can be named here before it is written because function declarations are hoisted; as a
 * const arrow it would fail when the module loads.
 */
export const AtlasRoomScreen = withRoomGate('atlas', Room);

const LAMP = '#1E5A4A';

function Room() {
  // Null until ParticleBurst is mounted. The sparkle callback reads it only when called, so an
  // early call does nothing.
  const burst = useRef<ParticleBurstHandle>(null);
  const { style: shaking, shake } = useShake();
  const live = useAtlasRoom({ shake, sparkle: () => burst.current?.burst({ kind: 'sparkles', count: 14, power: 0.8, y: 260 }) });
  const { room, myId, banner } = live;
  return (
    <RoomPage
      live={live}
      emoji="🌍"
      rules={ATLAS_RULES}
      lamp={LAMP}
      myTurn={room?.turn === myId}
      counts
      oneWay
      lobby={{ minPlayers: 2, maxPlayers: 12, mode: room?.settings.mode, children: room && <AtlasSettings live={live} /> }}
      result={(leave) => <Final live={live} onLeave={leave} />}
    >
      <Animated.View style={[styles.fill, shaking]}>
        <AtlasTable live={live} />
        <ParticleBurst ref={burst} />
        <ComboBanner trigger={banner.n} text={banner.text} sub={banner.sub} />
      </Animated.View>
    </RoomPage>
  );
}

/**
 * Needs a loaded room, as the assertions on it check nothing at run time.
 */
function Final({ live, onLeave }: { live: AtlasLive; onLeave: () => void }) {
  const { room, myId } = live;
  const played = whoPlayed(room!.players, room!);
  // The rank is the place in the order that whoPlayed returns, not worked out from points: two
  // players with equal points still get 1 and 2.
  const players = played.map(({ id, name, points }, i) => ({ id, name, rank: i + 1, score: points }));
  // Undefined for somebody who isn't among those who played; the line below the headline then
  // leaves out their words.
  const mine = played.find(({ id }) => id === myId);
  return (
    <RoomResult
      live={live}
      emoji="🌍"
      accent="#7CD838"
      lamp={LAMP}
      kicker={`ATLAS · ${room!.chainLength} ${room!.chainLength === 1 ? 'WORD' : 'WORDS'}`}
      headline={(place) => (place === 1 ? 'The back bench bows to you' : place === 2 ? 'One more letter and it was yours' : 'What a chain')}
      sub={`Ranked by who lasted longest${mine ? ` · your words: ${mine.words}` : ''}`}
      players={players}
      onLeave={onLeave}
    >
      <View style={styles.keep}>
        <SaveDeckButton kind="atlas" cards={room!.chain.map(({ word }) => word)} players={players.length} emoji="🌍" />
      </View>
    </RoomResult>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, keep: { paddingHorizontal: 16, paddingBottom: 8 } });

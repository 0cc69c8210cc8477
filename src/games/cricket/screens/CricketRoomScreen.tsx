/*
 * Puts the cricket room together: settings in the lobby, the table during play and the result at
 * the end. useCricketRoom yields one live object, which is handed down to each of these parts,
 * while RoomPage takes the lobby, the result and the table and frames them. The burst and the
 * emoji rain lie over the table and are set off by values from the same hook.
 */
import { StyleSheet, Text, View } from 'react-native';
import { withRoomGate } from '@/games/rooms/entry/withRoomGate';
import { Segmented } from '@/games/rooms/lobby/Choice';
import { useRoomSettings } from '@/games/rooms/lobby/useRoomSettings';
import { RoomPage } from '@/games/rooms/page/RoomPage';
import { RoomResult } from '@/games/rooms/page/RoomResult';
import { ks } from '@/games/rooms/stage/stageLook';
import { EmojiRain } from '@/motion/EmojiRain';
import { fmtScore, OVERS } from '../cricketView';
import { CRICKET_RULES } from './cricketHow';
import { CricketTable } from './CricketTable';
import { ResultBurst } from './ResultBurst';
import { type CricketLive, useCricketRoom } from './useCricketRoom';

/**
 * Room is a function declaration and thus hoisted, so it can be wrapped above its definition. It
 * isn't exported itself, which leaves the gate as the only way in.
 */
export const CricketRoomScreen = withRoomGate('cricket', Room);

const LAMP = '#1F6B3A';
const RAIN = ['🏏', '🎉', '🔥', '✨'];
const LENGTHS = OVERS.map((value) => ({ value: value as number, label: `${value} ov` }));
/**
 * The control works with numbers here, so the multiplier flag is turned into 0 or 1 and back
 * again.
 */
const STREAKS = [
  { value: 0, label: 'Plain' },
  { value: 1, label: 'Streak bonus' },
];

function Room() {
  const live = useCricketRoom();
  const { room, myId, burst, rain, clearBurst } = live;
  // The key gives each burst a new component, so a second result starts its animation afresh even
  // if the first is still running. The room may not be there yet, hence the optional access.
  return (
    <RoomPage
      live={live}
      emoji="🏏"
      rules={CRICKET_RULES}
      lamp={LAMP}
      sub={room?.title}
      lobby={{ minPlayers: 2, maxPlayers: 50, mode: room?.mode, children: room && <Settings live={live} /> }}
      result={(leave) => <Final live={live} onLeave={leave} />}
    >
      <View style={styles.fill}>
        <CricketTable live={live} />
        {burst && <ResultBurst {...burst} key={burst.key} umpire={room?.umpire?.id === myId} onDone={clearBurst} />}
        <EmojiRain trigger={rain.n} count={rain.count} emojis={RAIN} />
      </View>
    </RoomPage>
  );
}

/**
 * Needs a loaded room, which Room checks before rendering it. Everybody sees the settings, but
 * only the host can change them.
 */
function Settings({ live }: { live: CricketLive }) {
  const { overs, multiplier, mode, title } = live.room!;
  // Each change returns just the field that was altered.
  const { settings, change } = useRoomSettings({ overs, multiplier }, live.send);
  return (
    <View style={[ks.card, styles.settings]}>
      <Text style={ks.h2}>{title}</Text>
      <Text style={ks.body}>{mode === 'live' ? 'An invented match, bowled ball by ball for this room.' : 'Watch a match together. The host is the umpire and says what happened.'}</Text>
      <Segmented label="Overs" value={settings.overs} options={LENGTHS} disabled={!live.isHost} onChange={(next) => change(() => ({ overs: next }))} />
      <Segmented label="Points" value={Number(settings.multiplier)} options={STREAKS} disabled={!live.isHost} onChange={(next) => change(() => ({ multiplier: next === 1 }))} />
    </View>
  );
}

function Final({ live, onLeave }: { live: CricketLive; onLeave: () => void }) {
  const { room, myId } = live;
  // Expects the room to be there by the time a result is asked for.
  const { leaderboard, placed, score, endReason } = room!;
  const players = leaderboard.map(({ id, name, points }) => ({ id, name, score: points }));
  // Where one alone has called, no places tell the umpire how it went.
  const told = placed.length === 1 ? placed[0]!.id : myId;
  // Stays undefined for somebody who isn't on the board, such as an umpire with several callers;
  // the line about right calls is then left out.
  const caller = leaderboard.find(({ id }) => id === told);
  // Places count from 0. The winner, or a player alone, reads why the match ended, with 'Stumps'
  // if no reason came; second place and the rest have lines of their own.
  return (
    <RoomResult
      live={live}
      emoji="🏏"
      accent="#58CC02"
      lamp={LAMP}
      kicker={`CRICKET · ${fmtScore(score)}`}
      headline={(place, all) => (place === 0 || all === 1 ? (endReason ?? 'Stumps') : place === 1 ? 'The commentary box wants you' : 'Stumped by a few, still standing')}
      sub={caller && `${caller.id === myId ? 'Right' : `${caller.name}’s right`} calls: ${caller.correct}`}
      players={players}
      onLeave={onLeave}
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, settings: { gap: 8, marginTop: 4 } });

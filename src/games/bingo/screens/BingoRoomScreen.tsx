/*
 * Puts the bingo room together: `RoomPage` gets the lobby settings, the running card and the final
 * result, and all three read the one `live` value made in `Room`. The menu for a new round is
 * there for the host alone. In the lobby everyone sees the card size and the goal, but the
 * controls are disabled for guests. Emoji rain lies over the card and is set off by `live.rain`.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { withRoomGate } from '@/games/rooms/entry/withRoomGate';
import { Segmented } from '@/games/rooms/lobby/Choice';
import { useRoomSettings } from '@/games/rooms/lobby/useRoomSettings';
import { faceIn } from '@/games/rooms/page/faceIn';
import { RoomPage } from '@/games/rooms/page/RoomPage';
import { RoomResult } from '@/games/rooms/page/RoomResult';
import { ks } from '@/games/rooms/stage/stageLook';
import { EmojiRain } from '@/motion/EmojiRain';
import { deckById } from '../bingoRules';
import { BingoCard } from './BingoCard';
import { BINGO_RULES } from './bingoHow';
import { CARD_SIZES } from './cardSizes';
import { bingoMenu } from './bingoMenu';
import { type BingoLive, useBingoRoom } from './useBingoRoom';

/**
 * Works above the definition because function declarations are hoisted. As a `const` arrow, `Room`
 * wouldn't be ready when this line runs.
 */
export const BingoRoomScreen = withRoomGate('bingo', Room);

const LAMP = '#6B3A5E';
const RAIN = ['🎉', '✨', '👑', '🪩'];
/**
 * Positions for a number control: 1 means `fullHouse`, 0 means a single line.
 */
const GOALS = [
  { value: 0, label: 'One line' },
  { value: 1, label: 'All squares' },
];

function Room() {
  const live = useBingoRoom();
  const { room, isHost, rain } = live;
  return (
    <RoomPage
      live={live}
      emoji="✅"
      rules={BINGO_RULES}
      lamp={LAMP}
      sub={room ? deckById(room.deckId).occasion : undefined}
      icons={
        isHost && (
          <Pressable role="button" aria-label="New round" onPress={() => bingoMenu(live)} style={styles.icon}>
            <Icon name="more" size={23} color="#FFFFFF" />
          </Pressable>
        )
      }
      lobby={{ minPlayers: 2, maxPlayers: 50, children: room && <Settings live={live} /> }}
      result={(leave) => <Final live={live} onLeave={leave} />}
    >
      <View style={styles.fill}>
        <BingoCard live={live} />
        <EmojiRain trigger={rain} count={32} emojis={RAIN} />
      </View>
    </RoomPage>
  );
}

function Settings({ live }: { live: BingoLive }) {
  // The parent draws this once there is a room, which is what `!` relies on. `custom` is a count
  // here, since the lobby is sent the number of own moments and not their words.
  const { size, fullHouse, deckId, custom } = live.room!;
  // The controls show `settings` from this hook, not the room's values directly, and each change
  // names just the one field it touches.
  const { settings, change } = useRoomSettings<{ size: 3 | 5; fullHouse: boolean }>({ size, fullHouse }, live.send);
  const deck = deckById(deckId);
  return (
    <View style={[ks.card, styles.settings]}>
      <Text style={ks.h2}>
        {deck.emoji} {deck.title}
      </Text>
      <Text style={ks.body}>
        {deck.blurb}
        {custom > 0 ? ` With ${custom} ${custom === 1 ? 'moment' : 'moments'} of your own.` : ''}
      </Text>
      <Segmented label="Card" value={settings.size as number} options={CARD_SIZES} disabled={!live.isHost} onChange={(next) => change(() => ({ size: next === 5 ? 5 : 3 }))} />
      <Segmented label="How to win" value={Number(settings.fullHouse)} options={GOALS} disabled={!live.isHost} onChange={(next) => change(() => ({ fullHouse: next === 1 }))} />
    </View>
  );
}

function Final({ live, onLeave }: { live: BingoLive; onLeave: () => void }) {
  const { room, myId } = live;
  const { players, winners, placed } = room!;
  // `findIndex` gives -1 for someone without a bingo, so 0 means no place and the first winner
  // gets 1. The headline and `happy` rely on 0 being falsy.
  const place = winners.findIndex(({ id }) => id === myId) + 1;
  // Falls back to 0 for someone who isn't among the players.
  const marked = players.find(({ id }) => id === myId)?.marked ?? 0;
  // Whoever comes when all is over never had a card.
  const played = placed.some(({ id }) => id === myId);
  // The headline tests the narrowest case first: first place, then any place, then having played.
  // In another order the first winner would get the general line.
  return (
    <RoomResult
      live={live}
      emoji="✅"
      accent="#FFC93C"
      lamp={LAMP}
      kicker="BINGO · FINAL"
      headline={place === 1 ? 'Nothing escapes you' : place ? 'Sharp eyes, good company' : played ? 'You were busy having fun' : 'Your card comes with the next game'}
      sub={played ? `You spotted ${marked} ${marked === 1 ? 'moment' : 'moments'}` : undefined}
      happy={place > 0}
      players={placed.map(({ id, rank, score }) => ({ id, rank, score, name: faceIn(room!, id)?.name ?? 'roaster' }))}
      onLeave={onLeave}
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  settings: { gap: 8, marginTop: 4 },
});

/*
 * Shows the final page of a chit game by filling the shared RoomResult with this mode's title,
 * emoji and headline. A mayhem MVP takes the headline before any placing; without one it depends
 * on the viewer's place, with a neutral line for someone who has none. Mayhem games also offer to
 * save the played chits as a deck.
 */
import { StyleSheet, View } from 'react-native';
import { SaveDeckButton } from '@/games/community-deck/SaveDeckButton';
import { faceIn } from '@/games/rooms/page/faceIn';
import { RoomResult } from '@/games/rooms/page/RoomResult';
import { CHIT_GAMES } from '../chitGames';
import { chitGameId } from '../chitModes';
import type { ChitLive } from './useChitRoom';

/** How the chits fell, and the way into the next game. */
export function ChitResult({ live, onLeave }: { live: ChitLive; onLeave: () => void }) {
  // Render this only once the room has arrived; the assertion does no check at run time.
  const { players, mode, mayhem } = live.room!;
  const { title, emoji } = CHIT_GAMES[mode];
  // Becomes the start of the headline, "You are" or "Zoya is", and stays null in the other modes.
  const mvp = mayhem?.mvp ? (mayhem.mvp === live.myId ? 'You are' : `${faceIn(live.room!, mayhem.mvp)?.name} is`) : null;
  return (
    <RoomResult
      live={live}
      gameId={chitGameId(mode)}
      emoji={emoji}
      accent="#FFC800"
      lamp="#7A3A1E"
      kicker={`${title.toUpperCase()} · FINAL`}
      headline={(place) => (mvp ? `${mvp} the MVP 🔥` : place === 1 ? 'Every chit was on your side' : place ? 'Blame the folding, not the chits' : 'All chits are on the table')}
      players={players}
      onLeave={onLeave}
    >
      {mayhem && (
        <View style={styles.keep}>
          <SaveDeckButton kind="chits" gameType="prompt_vote" title={`Our ${title}`} cards={mayhem.played} players={players.length} emoji={emoji} />
        </View>
      )}
    </RoomResult>
  );
}

const styles = StyleSheet.create({
  keep: { paddingHorizontal: 16, paddingBottom: 8 },
});

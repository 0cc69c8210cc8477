/*
 * Fills the time between two drawings, while the drawer chooses what to draw. The drawer gets a
 * card for each word on offer, the others a waiting figure, and both see the same timer. A tap
 * sends the word to the room, and the board moves on when the room's phase changes, not on the tap
 * itself. If the time runs out first, the room picks one of the offered words for a drawer who is
 * still here.
 */
import { StyleSheet, Text, View } from 'react-native';
import { BoardPage } from '@/games/rooms/stage/BoardPage';
import { ks } from '@/games/rooms/stage/stageLook';
import { TimerBar } from '@/games/rooms/stage/TimerBar';
import { WaitingFlame } from '@/games/rooms/stage/WaitingFlame';
import { DealIn } from '@/motion/DealIn';
import { fitOne } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { CHOOSE_MS } from '../partyModes';
import type { BoardProps } from '../room/usePartyRoom';

/** The drawer picks; the others wait. */
export function WordChoices({ room, me, offset, play }: BoardProps) {
  // Choices is an empty list for everybody but the drawer, so the words on offer never reach the
  // other phones.
  const { drawerId, turn, turns, choices } = room.doodle!;
  // Undefined once the drawer is no longer among the players, hence the fallback name in the
  // heading.
  const drawer = room.players.find(({ id }) => id === drawerId);
  const pick = (word: string) => {
    sfx.play('pop');
    // Sends the word itself and not its position; the room accepts it only if it is among this
    // turn's offers.
    play({ type: 'pick', word });
  };
  return (
    <BoardPage>
      <View style={[ks.card, styles.card]}>
        <Text style={ks.kicker}>
          TURN {turn}/{turns}
        </Text>
        <Text role="heading" style={ks.h1}>
          {drawerId === me ? 'Pick a word to draw' : `${drawer?.name ?? 'Someone'} is picking a word…`}
        </Text>
        <TimerBar endsAt={room.endsAt} totalMs={CHOOSE_MS} offset={offset} />
        {drawerId === me && (
          <>
            {choices.map((word, i) => (
              <DealIn key={word} index={i} fromY={180}>
                <PressScale aria-label={`Draw ${word}`} feedback="tap" onPress={() => pick(word)} style={styles.word}>
                  <Text {...fitOne(0.6)} style={styles.text}>
                    {word}
                  </Text>
                </PressScale>
              </DealIn>
            ))}
            <Text style={ks.body}>No letters or numbers in your drawing. That is cheating, bro.</Text>
          </>
        )}
      </View>
      {drawerId !== me && <WaitingFlame pose="adbhuta" />}
    </BoardPage>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  word: {
    minHeight: 60,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: radius.md,
    borderBottomWidth: 4,
    borderBottomColor: '#05090B',
    backgroundColor: '#2B434F',
  },
  text: { fontFamily: F.display, fontSize: 23, textTransform: 'capitalize', color: '#FFFFFF' },
});

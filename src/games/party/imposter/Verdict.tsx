/*
 * Shows how a game ended: the imposter's face and name, one line on the outcome, both words, the
 * votes each seat drew and the reader's own points. It reads the room's result and sends nothing
 * back. Names and faces go through one lookup by id, which lets a player who has left still be
 * named.
 */
import { StyleSheet, Text, View } from 'react-native';
import { faceIn } from '@/games/rooms/page/faceIn';
import { Chip } from '@/games/rooms/stage/Chip';
import { ks, P } from '@/games/rooms/stage/stageLook';
import { PopIn } from '@/motion/PopIn';
import { Avatar } from '@/ui/Avatar';
import { fitWords } from '@/ui/fitText';
import { F, radius } from '@/ui/tokens';
import type { PartyRoom } from '../room/usePartyRoom';

/** Who it was, with which word, and who pointed at whom. */
export function Verdict({ room, me }: { room: PartyRoom; me: string }) {
  // Both `imp` and `result` have to be set; the board mounts this only once there is a result.
  const { imposterId, word, odd, votes, caught, gained } = room.imp!.result!;
  const face = (id: string) => faceIn(room, id);
  const nameOf = (id: string) => (id === me ? 'You' : (face(id)?.name ?? 'Somebody'));
  // Seats without a vote are dropped rather than shown with a zero. The list is built anew in each
  // render, so sorting it in place further down disturbs nobody.
  const counts = room.seats.flatMap(({ id }) => {
    const count = Object.values(votes).filter((vote) => vote === id).length;
    return count ? [{ id, count }] : [];
  });
  const imposter = nameOf(imposterId);
  // Pointed at, though perhaps not by enough. In a 2 to 2 tie the imposter isn't caught but was
  // suspected, and reads "got away with it"; "nobody noticed" is kept for an imposter without a
  // single vote, on that player's own screen.
  const suspected = Object.values(votes).includes(imposterId);
  // Every full game has a winner.
  const brokenOff = Object.keys(gained).length === 0;
  const was = imposterId === me ? 'were' : 'was';
  // A game broken off also has `caught` false, so that case has to be asked first, or it would
  // read as a win for the imposter.
  return (
    <>
      <PopIn style={styles.head}>
        <Avatar seed={imposter} url={face(imposterId)?.photo} size={76} ring={caught ? ['#FF4B4B', '#FF9600'] : ['#FFC800', '#FFE066']} />
        <Text accessibilityRole="header" aria-live="polite" style={[ks.h1, styles.center]}>
          {imposter} {was} the imposter
        </Text>
        <Text style={[styles.verdict, { color: caught ? '#A5ED6E' : P.warn }]}>
          {brokenOff ? 'Somebody left, so nobody scores 👋' : caught ? 'Caught red-handed 🚨' : imposterId === me && !suspected ? 'And nobody noticed 😎' : 'And got away with it 😎'}
        </Text>
      </PopIn>
      <View style={styles.words}>
        <WordBox label="EVERYONE HAD" word={word} />
        <WordBox label="IMPOSTER HAD" word={odd} odd />
      </View>
      <View style={styles.counts}>
        {counts.sort((a, b) => b.count - a.count).map(({ id, count }) => (
          <Chip key={id} name={nameOf(id)} photo={face(id)?.photo} right={`${count} ${count === 1 ? 'vote' : 'votes'}`} />
        ))}
      </View>
      {gained[me] ? <Text style={[ks.h2, styles.center, { color: P.warn }]}>+{gained[me]} for you</Text> : null}
    </>
  );
}

/**
 * The two boxes share the row equally, so a long word is fitted to its box instead of pushing the
 * other aside.
 */
const WordBox = ({ label, word, odd = false }: { label: string; word: string; odd?: boolean }) => (
  <View style={[styles.box, odd && styles.odd]}>
    <Text style={styles.label}>{label}</Text>
    <Text {...fitWords(word, 0.5)} style={styles.word}>
      {word}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 6, paddingTop: 10 },
  center: { textAlign: 'center' },
  verdict: { fontFamily: F.black, fontSize: 16 },
  words: { flexDirection: 'row', gap: 8 },
  box: { flex: 1, minWidth: 0, alignItems: 'center', gap: 2, padding: 12, borderRadius: radius.md, backgroundColor: '#1C3E52' },
  odd: { backgroundColor: '#5A2440' },
  label: { fontFamily: F.black, fontSize: 11, letterSpacing: 0.8, color: 'rgba(255,255,255,0.78)' },
  word: { fontFamily: F.display, fontSize: 22, lineHeight: 26, textAlign: 'center', color: '#FFFFFF' },
  counts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 6 },
});

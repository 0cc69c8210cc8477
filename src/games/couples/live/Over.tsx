/*
 * Closes a session with the room's tally and the dates both of them liked. The figures come from v
 * and nothing is stored here. Playing on is a frame to the room, whereas ending only calls the
 * parent's onLeave.
 */
import { Text, View } from 'react-native';
import { Bloom } from '../kit/Bloom';
import { Body } from '../kit/Body';
import { Btn } from '../kit/Btn';
import { PrivacyNote } from '../kit/PrivacyNote';
import { Rise } from '../kit/Rise';
import { cpPlay } from '../kit/sounds';
import { useSSheet } from '../kit/theme';
import { likedDates } from '../rules/cardTexts';
import { Pill } from './Pill';
import type { CouplesRoomContext } from './roomContext';

/** The evening in a few words; they go with the room. */
export function Over({ v, tx, onLeave }: CouplesRoomContext & { onLeave: () => void }) {
  const s = useSSheet();
  // The played count is shown even at 0; matches and skipped get a pill only above 0. One match
  // reads "1 match", two read "2 matches".
  const { played, matches, skipped } = v.tally;
  // Turns what the room holds as liked into cards with title and detail. An empty list leaves out
  // the whole card, its heading and its closing line too.
  const loved = likedDates(v.liked);
  // Sends the wish and changes nothing on this screen; it stays until the room moves on.
  const again = () => {
    cpPlay('tap');
    tx({ type: 'again' });
  };
  // Sends no frame itself, so whatever leaving means for the room is up to onLeave.
  const end = () => {
    cpPlay('tap');
    onLeave();
  };
  return (
    <Body
      footer={
        <>
          <Btn label="Play another" onPress={again} />
          <Btn kind="ghost" label="End session" onPress={end} />
          <PrivacyNote text="No card or answer is saved. This summary disappears in about 20 minutes." />
        </>
      }
    >
      <Rise live style={[s.card, { flexGrow: 1, justifyContent: 'center' }]}>
        <Bloom size={150} warm />
        <Text role="heading" style={[s.title, s.centred]}>
          That was lovely, you two
        </Text>
        <View style={[s.wrap, { justifyContent: 'center' }]}>
          <Pill label={`${played} played`} />
          {matches > 0 && <Pill rose label={`${matches} ${matches === 1 ? 'match' : 'matches'}`} />}
          {skipped > 0 && <Pill label={`${skipped} skipped`} />}
        </View>
      </Rise>
      {loved.length > 0 && (
        <Rise delay={80} style={s.card}>
          <Text style={s.kicker}>Date ideas you both loved</Text>
          {loved.map(({ id, title, detail }) => (
            <View key={id}>
              <Text style={[s.title, { fontSize: 18, lineHeight: 23 }]}>{title}</Text>
              <Text style={s.small}>{detail}</Text>
            </View>
          ))}
          <Text style={s.small}>Write them down if you like. This list is gone when the session ends.</Text>
        </Rise>
      )}
    </Body>
  );
}

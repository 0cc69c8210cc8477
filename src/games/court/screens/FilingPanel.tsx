/*
 * Lets the judge choose a crime, drawn or self-written, and a player to accuse, then files both
 * with one act. The button and the deadline share the file function, so the check on the wording
 * holds for both. The drafts are local and start from room.case, which brings back an earlier
 * filing.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { quoted } from '@/core/quoted';
import { useLastMoment } from '@/games/rooms/stage/useLastMoment';
import { Button3D } from '@/ui/Button3D';
import { toast } from '@/ui/layers/toastStore';
import { TypingInput } from '@/ui/TypingInput';
import { ROAST_COURT_CASES } from '../courtDecks';
import { courtProtectedHit, pickAccused, randomCase } from '../courtRules';
import { Chip } from './Chip';
import { panel } from './panel';
import type { Court, CourtTable } from './useCourt';

interface FilingPanelProps {
  room: CourtTable;
  court: Court;
}

/** What the judge fills in: a crime and somebody who might have done it. */
export function FilingPanel({ room, court }: FilingPanelProps) {
  // Starts with the cases the room has tried and grows with those the judge passes over.
  const [seen, setSeen] = useState<readonly string[]>(room.tried);
  // Whoever was accused may have said no; the case stands.
  const { id: filed, text, custom } = room.case;
  // The initialiser runs once, so later renders don't draw again. An id of null matches no card
  // and leads to a random one.
  const [card, setCard] = useState(() => ROAST_COURT_CASES.find(({ id }) => id === filed) ?? randomCase(Math.random, seen));
  // Null means the drawn card is in use; any string, even an empty one, means the judge is
  // writing.
  const [own, setOwn] = useState(custom ? text : null);
  const [target, setTarget] = useState('');
  const able = room.players.filter(({ id, seat, okToTry }) => seat && okToTry && id !== court.myId);
  // Worked out at each render: if the chosen player leaves or can no longer be tried, the button
  // is disabled again though target still holds the id.
  const chosen = able.some(({ id }) => id === target);
  const typed = own?.trim() ?? '';

  const another = () => {
    // The new list is built first because setSeen shows only at the next render; drawing with the
    // old seen would leave out the current card.
    const known = [...seen, card.id];
    setSeen(known);
    setCard(randomCase(Math.random, known));
  };
  const file = (accused: string) => {
    const hit = courtProtectedHit(typed);
    if (hit) return toast.info(`Nobody goes on trial for “${hit}”. Accuse them of something they did.`, '⚖️');
    // Typed text wins; without it the drawn card is filed by its id.
    court.act('file', typed ? { text: typed, target: accused } : { caseId: card.id, target: accused });
  };
  // At the deadline a chosen player is accused. If there are only typed words, somebody is picked
  // for them; with neither, nothing is filed.
  useLastMoment(room.phaseEndsAt - court.offset, () => {
    const accused = chosen ? target : typed && pickAccused(able.map(({ id }) => id), court.myId, [], Math.random);
    if (accused) file(accused);
  });
  // While writing, blank text disables the button, so a tap can't file the card hidden behind the
  // field.
  return (
    <View style={panel.box}>
      {own === null ? (
        <View style={panel.paper}>
          <Text style={panel.crime}>{quoted(card.text)}</Text>
        </View>
      ) : (
        <TypingInput
          autoFocus
          aria-label="Your own case"
          placeholder="What did they do?"
          placeholderTextColor="rgba(255,255,255,0.6)"
          value={own}
          onChangeText={setOwn}
          maxLength={100}
          style={panel.field}
        />
      )}
      <View style={styles.row}>
        {own === null && <Chip label="Another case" on={false} onPress={another} />}
        <Chip label={own === null ? 'Write my own' : 'Draw a card'} on={false} onPress={() => setOwn(own === null ? '' : null)} />
      </View>
      <Text style={panel.label}>WHO DID IT?</Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled" style={styles.people} contentContainerStyle={styles.names}>
        {able.map(({ id, name }) => (
          <Chip key={id} label={name} on={id === target} onPress={() => setTarget(id)} />
        ))}
      </ScrollView>
      <Button3D label="File the case" size="lg" disabled={!chosen || (own !== null && !typed)} onPress={() => file(target)} />
    </View>
  );
}

/**
 * The list's margin of -12 cancels the page's padding, so names scroll to the screen's edge, and
 * names puts the same 12 back inside.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  people: { flexGrow: 0, marginHorizontal: -12 },
  names: { gap: 8, paddingHorizontal: 12 },
});

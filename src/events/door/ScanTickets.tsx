/*
 * Lets a host check guests in by camera, by typed code or from the guest list. The three ways meet
 * in one `useDoor`, which supplies the list, the last result and the `busy` flag, so an answer
 * appears in the same place whichever way was used. The screen itself only keeps the text being
 * typed. The head and its counter stand outside the scrolling part, and the counter waits until
 * the list has loaded.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { FocusScreen } from '@/ui/activity';
import { Avatar } from '@/ui/Avatar';
import { Button3D } from '@/ui/Button3D';
import { dense, fitOne } from '@/ui/fitText';
import { goBack } from '@/ui/goBack';
import { InputBox } from '@/ui/InputBox';
import { KeyboardScreen } from '@/ui/keyboard';
import { PressScale } from '@/ui/touch/PressScale';
import { F, minTouch, radius } from '@/ui/tokens';
import { SectionHeader } from '../kit/planMarks';
import { useM } from '../kit/planPalette';
import { EmptyBox, ErrorBox, ListSkeleton } from '../list/pieces';
import type { Attendee } from '../Plans';
import { ticketCode } from '../planWords';
import { DoorCamera } from './DoorCamera';
import { useDoor } from './useDoor';

/**
 * Length after cleaning. The field accepts 3 more, which leaves room for a '#' and two spaces, and
 * the button stays disabled below 8.
 */
const CODE_LENGTH = 8;

/** The host's place at the door: tickets are scanned or typed, and everybody's stands in a list. */
export function ScanTickets() {
  const m = useM();
  const { top, bottom } = useSafeAreaInsets();
  const { id = '' } = useLocalSearchParams<{ id?: string }>();
  // Shared by the typed code and the guests' buttons: while `busy` is set, 'CHECK IN' shows as
  // loading and every 'Let in' is disabled.
  const { list, result, busy, letIn, scan } = useDoor(id);
  // Kept just as typed, so the field doesn't change under the host's fingers; only `code` is
  // cleaned.
  const [typed, setTyped] = useState('');
  // Drops '#' and white space and raises the case, so '#a1b2 c3d4' becomes 'A1B2C3D4'. The list
  // shows codes with a '#', and one copied from there works too.
  const code = typed.replace(/[#\s]/g, '').toUpperCase();
  const { data, error } = list;

  const enter = async () => {
    // Emptied only when the guest was let in, so a refused code stays in the field to be
    // corrected.
    if (await letIn(code)) setTyped('');
  };
  // Chooses what stands under the 'Guests' heading: a skeleton, an error with a retry, an empty
  // note or the guests.
  const content = () => {
    // Data is looked at first, so guests already loaded stay in view even if there is an error as
    // well. Without data, a null error means that loading is still going on.
    if (!data) return error === null ? <ListSkeleton /> : <ErrorBox text={error} onRetry={() => void list.reload()} />;
    if (data.attendees.length === 0) return <EmptyBox emoji="🎟️" title="No tickets yet" body="Everybody who takes a spot shows up here." />;
    // Passes the whole `ticketId`, while typing passes the 8 characters of `code`, so `letIn` has
    // to take both forms.
    return data.attendees.map((guest) => <Guest key={guest.ticketId} guest={guest} busy={busy} onLetIn={() => void letIn(guest.ticketId)} />);
  };

  // The result is keyed by its text, so a different message is mounted anew and fades in, while
  // the same text twice in a row stays as it is. Its 'alert' role has screen readers speak it, as
  // the host may be looking at the guest and not at the phone.
  return (
    <FocusScreen style={[styles.screen, { paddingTop: top + 8, backgroundColor: m.bg }]}>
      <View style={styles.head}>
        <PressScale aria-label="Back" onPress={() => goBack({ pathname: '/event/[id]', params: { id } })} style={[styles.round, { backgroundColor: m.surface, borderColor: m.line }]}>
          <Icon name="back" size={20} color={m.text} />
        </PressScale>
        <View style={styles.words}>
          <Text {...dense} style={[styles.kicker, { color: m.sub }]}>
            AT THE DOOR
          </Text>
          <Text {...fitOne()} role="heading" style={[styles.title, { color: m.text }]}>
            Check guests in
          </Text>
        </View>
        {data && (
          <Text {...dense} aria-label={`${data.checkedIn} of ${data.total} are in`} style={[styles.count, { color: m.accentText, backgroundColor: m.surface, borderColor: m.line }]}>
            {data.checkedIn}/{data.total}
          </Text>
        )}
      </View>
      <KeyboardScreen contentContainerStyle={[styles.column, { paddingBottom: bottom + 28 }]}>
        <DoorCamera onCode={scan} />
        {result && (
          <Animated.View key={result.text} entering={FadeIn} role="alert" style={[styles.result, { backgroundColor: m.surface, borderColor: result.ok ? m.accent : m.danger }]}>
            <Icon name={result.ok ? 'check-circle' : 'warning'} size={20} color={result.ok ? m.accentText : m.danger} />
            <Text style={[styles.resultText, { color: m.text }]}>{result.text}</Text>
          </Animated.View>
        )}
        <View style={styles.typing}>
          <Text style={[styles.label, { color: m.body }]}>Or type the code under the QR</Text>
          <View style={styles.entry}>
            <InputBox
              aria-label="Ticket code"
              placeholder="A1B2C3D4"
              value={typed}
              onChangeText={setTyped}
              onSubmitEditing={() => void enter()}
              autoCapitalize="characters"
              autoCorrect={false}
              maxLength={CODE_LENGTH + 3}
              style={styles.field}
            />
            <Button3D label="CHECK IN" disabled={code.length < CODE_LENGTH} loading={busy} onPress={() => void enter()} />
          </View>
        </View>
        <SectionHeader title="Guests" count={data?.total} />
        {content()}
      </KeyboardScreen>
    </FocusScreen>
  );
}

interface GuestProps {
  guest: Attendee;
  /**
   * True while a check is running for anybody, not just for this guest.
   */
  busy: boolean;
  onLetIn: () => void;
}

/**
 * One guest in the list. `checkedIn` swaps the button for a plain 'In' badge, so somebody who is
 * in can't be let in again from here. The name in the button's label tells screen readers which of
 * the many 'Let in' buttons this is.
 */
function Guest({ guest: { username, avatar_url, ticketId, checkedIn }, busy, onLetIn }: GuestProps) {
  const m = useM();
  return (
    <View style={[styles.guest, { backgroundColor: m.surface, borderColor: m.line }]}>
      <Avatar seed={username} url={avatar_url} size={40} />
      <View style={styles.words}>
        <Text {...fitOne()} style={[styles.name, { color: m.text }]}>
          @{username}
        </Text>
        <Text {...dense} style={[styles.code, { color: m.sub }]}>
          #{ticketCode(ticketId)}
        </Text>
      </View>
      {checkedIn ? (
        <View style={[styles.in, { backgroundColor: m.accent }]}>
          <Icon name="check" size={14} color={m.accentInk} />
          <Text {...dense} style={[styles.pillText, { color: m.accentInk }]}>
            In
          </Text>
        </View>
      ) : (
        <PressScale aria-label={`Let @${username} in`} disabled={busy} onPress={onLetIn} style={[styles.letIn, { borderColor: m.accentText }]}>
          <Text {...dense} style={[styles.pillText, { color: m.accentText }]}>
            Let in
          </Text>
        </PressScale>
      )}
    </View>
  );
}

/**
 * In `count`, figures of equal width keep the counter from shifting as it rises, and `overflow:
 * 'hidden'` clips the background of the text to its round corners. `words` may shrink to nothing,
 * so a long username yields to the badge or button at the end of its row.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 18, paddingBottom: 12 },
  round: { width: 42, height: 42, alignItems: 'center', justifyContent: 'center', borderRadius: 21, borderWidth: 1 },
  words: { flex: 1, minWidth: 0 },
  kicker: { fontFamily: F.black, fontSize: 10.5, lineHeight: 14, letterSpacing: 1 },
  title: { fontFamily: F.display, fontSize: 22, lineHeight: 27 },
  count: { paddingHorizontal: 12, paddingVertical: 6, borderRadius: radius.pill, borderWidth: 1, overflow: 'hidden', fontFamily: F.black, fontSize: 14, fontVariant: ['tabular-nums'] },
  column: { gap: 12, paddingHorizontal: 18 },
  result: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 14, borderRadius: 18, borderWidth: 1.5 },
  resultText: { flex: 1, fontFamily: F.bold, fontSize: 15.5, lineHeight: 21 },
  typing: { gap: 8 },
  label: { fontFamily: F.bold, fontSize: 14, lineHeight: 19 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  field: { flex: 1 },
  guest: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 20, borderWidth: 1 },
  name: { fontFamily: F.heavy, fontSize: 15.5, lineHeight: 20 },
  code: { fontFamily: F.bold, fontSize: 11.5, lineHeight: 16, letterSpacing: 1 },
  in: { flexDirection: 'row', alignItems: 'center', gap: 5, paddingHorizontal: 12, paddingVertical: 7, borderRadius: radius.pill },
  letIn: { minHeight: minTouch - 6, justifyContent: 'center', paddingHorizontal: 14, borderRadius: radius.pill, borderWidth: 1.5 },
  pillText: { fontFamily: F.heavy, fontSize: 13.5, lineHeight: 18 },
});

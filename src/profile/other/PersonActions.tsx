/*
 * Draws the buttons on somebody else's profile according to the state of the friendship. A blocked
 * person leaves only Unblock; otherwise `friendCta` supplies the friend button, and `actionPlan`
 * decides whether Message is shown and which of the two leads. Friend requests are run by the
 * parent through `onHi` and `onDrop`, while unblocking goes straight to `unblock`.
 */
import type { Href } from 'expo-router';
import { StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import type { Profile } from '@/core/records/profile';
import { qs, route } from '@/core/rest/route';
import { hasScreen } from '@/nav/knownScreens';
import { pushOnce } from '@/nav/pushOnce';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { actionPlan } from './otherProfile';
import { PillButton } from '../PillButton';
import { unblock } from './profileMenu';
import { rmFor } from '../profilePalette';
import { friendCta } from '../profileRules';

const chatScreen = route`/dm/${'peerId'}`;

interface PersonActionsProps {
  person: Profile;
  /** A friend request is on its way. */
  busy: boolean;
  onHi: () => Promise<void>;
  onDrop: () => Promise<void>;
  /**
   * Passed on to `unblock`, which calls it once the block is lifted.
   */
  onChanged: () => unknown;
}

/** What the reader can do with somebody: become friends, write to them, or take it back. */
export function PersonActions({ person, busy, onHi, onDrop, onChanged }: PersonActionsProps) {
  const words = useWords();
  const { id, username, friendship, canMessage } = person;
  if (friendship === 'blocked') {
    return (
      <View style={styles.row}>
        <PillButton label="Unblock" tone="soft" icon={icons.block} onPress={() => void unblock(person, onChanged)} />
      </View>
    );
  }

  const { label, kind } = friendCta(friendship);
  // Adding and accepting both call `onHi`; with any other kind the same button calls `onDrop`.
  const asks = kind === 'add' || kind === 'accept';
  const chat = chatScreen(id);
  // Message needs the person's permission as well as a chat route that `hasScreen` knows. Being
  // friends alone doesn't put it in the lead.
  const { lead, showMessage } = actionPlan(friendship, canMessage && hasScreen(chat));
  const buttons = [
    <PillButton
      key="friend"
      label={label}
      tone={asks && lead === 'friend' ? 'primary' : 'ghost'}
      loading={busy}
      icon={icons[kind]}
      onPress={() => void (asks ? onHi() : onDrop())}
    />,
    showMessage && (
      <PillButton
        key="message"
        label="Message"
        tone={lead === 'message' ? 'primary' : 'ghost'}
        icon={icons.message}
        onPress={() => pushOnce(`${chat}?${qs({ name: username })}` as Href)}
      />
    ),
  ];
  // Reversing puts Message first. `toReversed` returns a new array, and the keys let React
  // recognise both buttons when their order changes.
  return (
    <View>
      <View style={styles.row}>{lead === 'message' ? buttons.toReversed() : buttons}</View>
      {friendship === 'pending_in' && !busy && (
        <PressScale feedback="tick" accessibilityLabel={`Decline @${username}'s request`} onPress={() => void onDrop()} style={styles.decline}>
          <Text style={words.decline}>Not now</Text>
        </PressScale>
      )}
    </View>
  );
}

/**
 * Gives back a function of the ink, so that the button can choose the colour when it draws the
 * icon.
 */
const drawn = (name: IconName) => (ink: string) => <Icon name={name} size={16} color={ink} />;
const icons = {
  friends: drawn('check'),
  requested: drawn('clock'),
  accept: drawn('people'),
  add: drawn('plus'),
  message: drawn('chat'),
  block: drawn('block'),
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  decline: { alignSelf: 'center', minHeight: 40, justifyContent: 'center', paddingHorizontal: 16 },
});
const useWords = makeStyles((_, scheme) => ({
  decline: { fontFamily: F.bold, fontSize: 14, color: rmFor(scheme).sub, textDecorationLine: 'underline' },
}));

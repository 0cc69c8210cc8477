/*
 * Offers two ways into a court: opening one in a joined group, or typing the code of an existing
 * room. Opening asks the server for a room and then enters it, and a group that already holds a
 * court leads to that one instead. A `channel` in the route starts the same opening without a tap.
 * A typed code is only checked for its form here before the room's screen is pushed.
 */
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useChannels } from '@/core/chat/useChannels';
import { failureText } from '@/core/failureText';
import { roomEntrance } from '@/games/rooms/entry/roomEntrance';
import { GamePicture } from '@/games/rooms/invites/GamePicture';
import { RoomCodeInput } from '@/games/rooms/lobby/RoomCodeInput';
import { roomRoute } from '@/nav/roomGames';
import { roomCodeProblem } from '@/games/rooms/roomCodes';
import { JuicyButton } from '@/motion/JuicyButton';
import { PopIn } from '@/motion/PopIn';
import { pushOnce } from '@/nav/pushOnce';
import { FocusScreen } from '@/ui/activity';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { KeyboardScreen } from '@/ui/keyboard';
import { toast } from '@/ui/layers/toastStore';
import { Skeleton } from '@/ui/Skeleton';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { useAlone } from '@/ui/useAlone';
import { CourtApi, CourtBusy } from '../CourtApi';

/**
 * The emoji is also the React key of its step, so each must differ.
 */
const STEPS = [
  ['📜', 'The judge files a case. The accused can say no.'],
  ['🧾', 'Prosecution throws evidence. Defence plays excuses.'],
  ['🗳️', 'Jury votes GUILTY or NOT GUILTY + Roast Meter.'],
  ['🔨', 'Gavel! Loser gets a suggested punishment (swap or skip).'],
] as const;

/** The squad's tab covers it. */
const EDGE = 22;

/** Where a court is opened in a group, or entered by its code. */
export function CourtHome() {
  const { channel } = useLocalSearchParams<{ channel?: string }>();
  const space = useHeaderSpace();
  const { data } = useChannels();
  // Undefined until the groups have loaded, which shows the skeletons; an empty list shows the way
  // to find a group instead.
  const joined = data?.channels.filter((group) => group.joined);
  const [code, setCode] = useState('');
  // Openings run through `alone`, and the group buttons are disabled while `busy` is set.
  const { busy, alone } = useAlone();

  const open = (channelId: string) =>
    alone(async () => {
      haptic.tap();
      // Obtained before the request and used for either outcome, a new room or the one already
      // held.
      const enter = roomEntrance();
      try {
        // Entering is inside the try as well, so a failure there also ends up in the catch below.
        await enter(roomRoute('court', (await CourtApi.create(channelId)).code));
      } catch (error) {
        // A busy court isn't an error for the player: the exception carries the code of the room
        // to enter.
        if (error instanceof CourtBusy) await enter(roomRoute('court', error.code));
        else toast.err(failureText(error, 'Could not open court'));
      }
    });
  // `open` is a new function on every render. As a dependency of the effect it would rerun it and
  // ask for a court again; the effect event calls the latest one without being a dependency.
  const openAsked = useEffectEvent((channelId: string) => void open(channelId));
  // Runs when the screen mounts with a channel, and again only if the channel in the route
  // changes.
  useEffect(() => {
    if (channel) openAsked(channel);
  }, [channel]);

  const join = () => {
    const problem = roomCodeProblem(code);
    // No problem means a well-formed code, not that such a room exists.
    if (!problem) return pushOnce(roomRoute('court', code) as never);
    haptic.warn();
    // The shared check speaks of room codes, so its wording is adapted; a message without that
    // phrase is shown unchanged.
    toast.info(problem.replace('Room codes', 'Court codes'), '⚖️');
  };
  // The header comes last so that it lies over the scrolling page, and the page's top padding
  // keeps the hero clear of it.
  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <KeyboardScreen contentContainerStyle={[styles.page, { paddingTop: space + 8 }]}>
        <View style={styles.hero}>
          <GamePicture game="court" emoji="⚖️" size={104} />
          <Text accessibilityRole="header" style={styles.title}>
            Roast Court
          </Text>
          <Text style={styles.line}>Put a friend on trial for their crimes against the group chat. All in fun, all with consent.</Text>
        </View>
        {STEPS.map(([emoji, words], i) => (
          <PopIn key={emoji} index={i}>
            <View style={styles.step}>
              <Text allowFontScaling={false} style={styles.emoji}>
                {emoji}
              </Text>
              <Text style={styles.words}>{words}</Text>
            </View>
          </PopIn>
        ))}
        <Text style={styles.label}>OPEN COURT IN A GROUP</Text>
        {!joined && [0, 1].map((i) => <Skeleton key={i} h={56} r={16} />)}
        {joined?.length === 0 && (
          <>
            <Text style={styles.line}>Join a group first. Courts happen where your people are.</Text>
            <PressScale role="button" aria-label="Find a group" onPress={() => pushOnce('/groups')} style={styles.group}>
              <Text style={styles.name}>Find a group ›</Text>
            </PressScale>
          </>
        )}
        {joined?.map(({ id, name, member_count }) => (
          <PressScale key={id} role="button" aria-label={`Open court in ${name}`} aria-disabled={busy} disabled={busy} onPress={() => void open(id)} style={styles.group}>
            <Text numberOfLines={1} style={styles.name}>
              #{name}
            </Text>
            <Text style={styles.members}>{member_count === 1 ? '1 member' : `${member_count} members`} · open ›</Text>
          </PressScale>
        ))}
        <Text style={styles.label}>GOT A COURT CODE?</Text>
        <View style={styles.row}>
          <RoomCodeInput
            aria-label="Court code"
            placeholder="ABC234"
            placeholderTextColor="rgba(255,255,255,0.5)"
            value={code}
            onChangeText={setCode}
            onSubmitEditing={join}
            style={styles.code}
          />
          <JuicyButton label="JOIN" tone="orange" onPress={join} style={styles.join} />
        </View>
        <Text style={styles.small}>One phone? Pass-and-play isn't supported yet: Roast Court needs everyone's own vote.</Text>
      </KeyboardScreen>
      <GlassHeader title="Roast Court" subtitle="Live with friends" tone="dark" />
    </FocusScreen>
  );
}

/**
 * `EDGE` pads the hero on both sides but the steps only on the right. In `code`, `minWidth: 0`
 * lets the input shrink to share a narrow row with the join button's fixed 100.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: '#140C1C' },
  page: { gap: 10, paddingHorizontal: 16, paddingBottom: 32 },
  hero: { alignItems: 'center', gap: 4, paddingHorizontal: EDGE, paddingBottom: 6 },
  title: { fontFamily: F.display, fontSize: 32, lineHeight: 38, color: '#FFFFFF' },
  line: { fontFamily: F.semi, fontSize: 15, lineHeight: 21, textAlign: 'center', color: 'rgba(255,255,255,0.82)' },
  step: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingRight: EDGE },
  emoji: { width: 32, fontSize: 22, lineHeight: 30 },
  words: { flex: 1, fontFamily: F.bold, fontSize: 14.5, lineHeight: 19, color: '#FFFFFF' },
  label: { marginTop: 10, fontFamily: F.black, fontSize: 12, letterSpacing: 0.8, color: '#FFD25A' },
  group: { minHeight: 56, justifyContent: 'center', paddingHorizontal: 14, paddingVertical: 8, borderRadius: 16, borderBottomWidth: 4, borderColor: '#251A3A', backgroundColor: '#3A2A55' },
  name: { fontFamily: F.heavy, fontSize: 16, color: '#FFFFFF' },
  members: { fontFamily: F.semi, fontSize: 13, color: 'rgba(255,255,255,0.75)' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  code: {
    flex: 1,
    minWidth: 0,
    height: 52,
    paddingHorizontal: 14,
    borderRadius: 16,
    borderWidth: 2,
    borderColor: 'rgba(255,255,255,0.3)',
    fontFamily: F.black,
    fontSize: 20,
    letterSpacing: 4,
    color: '#FFFFFF',
  },
  join: { width: 100 },
  small: { fontFamily: F.semi, fontSize: 12.5, lineHeight: 17, textAlign: 'center', color: 'rgba(255,255,255,0.65)' },
});

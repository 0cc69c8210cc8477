/*
 * Handles a squad link: it reads the code from the route, asks the server about it and ends in the
 * squad, on an invite card or on an error. Members are adopted straight away, a person who came by
 * invite may be joined without a tap, and everybody else gets the preview with a button. These
 * paths only set isIn; one effect turns that into navigation once the screen has focus. What is
 * found decides the body: null shows loading, a string is an error and an object is the preview.
 */
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { failureText } from '@/core/failureText';
import { FocusScreen, useNavFocused } from '@/ui/activity';
import { Avatar } from '@/ui/Avatar';
import { Button3D } from '@/ui/Button3D';
import { GlassHeader } from '@/ui/GlassHeader';
import { goBack } from '@/ui/goBack';
import { toast } from '@/ui/layers/toastStore';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { useKeyedState } from '@/ui/useKeyedState';
import { RoomLoading } from '../rooms/entry/RoomLoading';
import { withRoomGate } from '../rooms/entry/withRoomGate';
import { cameByInvite } from '../rooms/InvitesApi';
import { G, GT } from '../rooms/lobby/gameLook';
import { RoomBackdrop } from '../rooms/lobby/RoomBackdrop';
import { adoptSquad, joinSquad, openSquad } from './squadActions';
import { SquadApi, type SquadPreview } from './SquadApi';
import { useSquad } from './squadStore';
import { isSquadCode } from './squadView';

const back = () => goBack('/(tabs)/play' as never);

/**
 * Shared by the automatic join and the button. A failed join throws before the haptic and the
 * toast, so success is announced only after joinSquad has resolved, and each caller shows the
 * error in its own way.
 */
async function enter(code: string): Promise<void> {
  await joinSquad(code);
  haptic.success();
  toast.ok('You’re in the squad', '🛋️');
}

export const SquadJoin = withRoomGate('squad', Join);

/** Behind a squad's link. */
function Join() {
  // A missing param becomes an empty string, and a lower-case link such as abcdef is read as
  // ABCDEF.
  const code = String(useLocalSearchParams<{ code: string }>().code ?? '').toUpperCase();
  const valid = isSquadCode(code);
  // Counts the presses on Try again. It is part of the key below and a dependency of the loading
  // effect, so raising it from 0 to 1 starts a new read of the same code.
  const [attempt, setAttempt] = useState(0);
  // The key holds code and attempt, as in "ABCDEF 1", so a message belongs to one try at one link.
  // A code that fails the check starts with its error, as the effect below won't load it.
  const [found, setFound] = useKeyedState<SquadPreview | string | null>(`${code} ${attempt}`, () => (valid ? null : 'That squad link looks broken.'));
  const [joining, setJoining] = useState(false);
  // Keyed by the code alone: being in one squad says nothing about the next link opened on this
  // screen.
  const [isIn, setIn] = useKeyedState(code, false);
  // Whoever has gone to another screen meanwhile gets there on their return.
  const arrives = useNavFocused() && isIn;
  // Replaces this screen, so going back doesn't lead to the spent link. It runs when arrives turns
  // true, whether loading or focus came last.
  useEffect(() => {
    if (arrives) openSquad({ replace: true });
  }, [arrives]);
  // The squad this phone is in now, which may be another than the link's. It decides whether the
  // card warns about moving.
  const held = useSquad((squad) => squad.code);
  const { top } = useSafeAreaInsets();

  useEffect(() => {
    if (!valid) return;
    // Belongs to this run of the effect. The cleanup sets it, so an answer for an earlier code or
    // attempt, or for a screen that has gone, is dropped.
    let over = false;
    const load = async () => {
      try {
        const { member, view, preview } = await SquadApi.read(code);
        if (over) return;
        // Whoever took an invite has said yes; only leaving another squad is worth a question.
        if (!member && cameByInvite(code) && !useSquad.getState().code && !preview.full) {
          // Awaited inside the try, so a refused join ends as a message on this screen instead of
          // an unhandled rejection.
          await enter(code);
          return setIn(true);
        }
        // The preview stays on screen until the person presses Join squad.
        if (!member) return setFound(preview);
        // Adoption comes before isIn, so the store has been handed this view by the time the
        // effect opens the squad.
        adoptSquad(code, view);
        setIn(true);
      } catch (error) {
        // The text takes the place of the loading state, and a valid code also gets the Try again
        // button.
        if (!over) setFound(failureText(error, 'Could not load that squad.'));
      }
    };
    void load();
    return () => {
      over = true;
    };
  }, [code, valid, attempt, setFound, setIn]);

  const join = async () => {
    // Ignores a second tap once the joining state has been rendered; the button shows the same
    // flag as loading.
    if (joining) return;
    haptic.thud();
    setJoining(true);
    try {
      await enter(code);
      // Set only after the join succeeded. On failure the preview stays up, so the person can
      // press again.
      setIn(true);
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Could not join that squad'));
    }
    // Reached after success and failure alike, since the catch swallows the error.
    setJoining(false);
  };

  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <RoomBackdrop lamp="#5B2A7A" />
      {found === null ? (
        <RoomLoading paddingTop={top + 80} slots={3} />
      ) : typeof found === 'string' ? (
        <View style={styles.middle}>
          <Text accessibilityRole="header" style={[GT.title, styles.center]}>
            {found}
          </Text>
          <Text style={styles.text}>Ask your friend for a fresh invite.</Text>
          {valid && <Button3D label="Try again" size="lg" onPress={() => setAttempt(attempt + 1)} style={styles.wide} />}
          <Button3D label="Back" tone="ghost" size="lg" onPress={back} style={styles.wide} />
        </View>
      ) : (
        <View style={styles.middle}>
          <View style={styles.faces}>
            {found.members.slice(0, 6).map(({ id, name, avatarUrl }, i) => (
              <View key={id} style={[styles.face, i > 0 && styles.tucked]}>
                <Avatar seed={name} url={avatarUrl} size={54} />
              </View>
            ))}
          </View>
          <Text style={GT.label}>SQUAD INVITE</Text>
          <Text accessibilityRole="header" style={[GT.displayL, styles.center]}>
            {found.name || `@${found.hostName}’s squad`}
          </Text>
          <Text style={styles.text}>
            {found.count > 1 ? `@${found.hostName} + ${found.count - 1} more are in` : `@${found.hostName} is waiting for you`}. A squad hops between
            multiplayer games together, and anyone can pick the next one.
          </Text>
          {held !== null && held !== code && <Text style={styles.note}>Joining moves you out of your current squad.</Text>}
          {found.full ? (
            <Text style={styles.note}>This squad is full (8 max).</Text>
          ) : (
            <Button3D label="Join squad" size="lg" accessibilityLabel={`Join ${found.hostName}'s squad`} loading={joining} onPress={() => void join()} style={styles.wide} />
          )}
        </View>
      )}
      <GlassHeader title="Squad" tone="dark" fav={false} onBack={back} />
    </FocusScreen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: G.bgBottom },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, paddingHorizontal: 24 },
  center: { textAlign: 'center' },
  text: { fontFamily: F.semi, fontSize: 15, lineHeight: 21, textAlign: 'center', color: G.muted },
  note: { fontFamily: F.heavy, fontSize: 14, textAlign: 'center', color: G.gold },
  faces: { flexDirection: 'row' },
  face: { borderRadius: 30, borderWidth: 3, borderColor: G.bgBottom },
  tucked: { marginLeft: -14 },
  wide: { alignSelf: 'stretch' },
});

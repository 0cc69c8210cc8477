import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, FadeInUp } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { failureText } from '@/core/failureText';
import { closedRoomNotice } from '@/games/rooms/entry/closedRoomNotice';
import { s } from '@/games/rooms/lobby/matte';
import { roomCodeInput, roomCodeProblem } from '@/games/rooms/roomCodes';
import { useSingleFlight } from '@/games/rooms/entry/useSingleFlight';
import { Aurora } from '@/games/shell/Aurora';
import { ShakeToRoast } from '@/motion/ShakeToRoast';
import { WaveText } from '@/motion/WaveText';
import { FocusScreen } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { KeyboardScreen } from '@/ui/keyboard';
import { toast } from '@/ui/layers/toastStore';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { TypingInput } from '@/ui/TypingInput';
import { GuessApi } from '../GuessApi';
import { GUESS_PACKS, type GuessPackId } from '../guessPacks';
import { GUESS_HOW } from './guessHow';
import { PackCard } from './PackCard';

const enterRoom = (code: string) => {
  haptic.success();
  router.replace(`/guess/${code}`);
};

/** Where a room of Guess Anything is opened or joined. */
export function GuessLobby() {
  const top = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const [pack, setPack] = useState<GuessPackId>('office');
  const [code, setCode] = useState('');
  const [busy, setBusy] = useState<'create' | 'join' | null>(null);
  const [shake, setShake] = useState(0);
  const single = useSingleFlight();

  const host = single(async () => {
    setBusy('create');
    try {
      enterRoom((await GuessApi.create(pack)).code);
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Could not create a room'));
    }
    setBusy(null);
  });
  const join = single(async () => {
    const problem = roomCodeProblem(code);
    if (problem) {
      setShake((times) => times + 1);
      toast.info(problem, '🔢');
      return;
    }
    setBusy('join');
    try {
      if (!(await closedRoomNotice('guess', code))) {
        await GuessApi.join(code);
        enterRoom(code);
      }
    } catch (error) {
      setShake((times) => times + 1);
      toast.err(failureText(error, 'Could not join'));
    }
    setBusy(null);
  });

  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <Aurora palette="night" ambient={false} />
      <KeyboardScreen contentContainerStyle={[styles.page, { paddingTop: top, paddingBottom: bottom + 32 }]}>
        <Animated.Text entering={FadeInUp.duration(220)} style={s.kicker}>
          🎯 LIVE · 2–50 PLAYERS · 5 MIN
        </Animated.Text>
        <WaveText text="Guess Anything." accessibilityRole="header" style={StyleSheet.flatten([s.title, styles.title])} />
        <Animated.Text entering={FadeIn.delay(120)} style={s.sub}>
          The 5-minute room game for standups, Friday fun and the last 10 minutes of class. Host puts the code on screen, everyone plays on their
          phone.
        </Animated.Text>
        <Animated.View entering={FadeIn.delay(180)} style={s.howRow}>
          {GUESS_HOW.map(([emoji, text]) => (
            <View key={text} style={s.how}>
              <Text aria-hidden style={styles.emoji}>
                {emoji}
              </Text>
              <Text style={s.howText}>{text}</Text>
            </View>
          ))}
        </Animated.View>
        <Text accessibilityRole="header" style={s.label}>
          Pick a pack
        </Text>
        <View role="radiogroup" aria-label="Pick a pack" style={styles.packs}>
          {GUESS_PACKS.map((each, i) => (
            <PackCard key={each.id} pack={each} index={i} on={each.id === pack} onPress={() => setPack(each.id)} />
          ))}
        </View>
        <Button3D label="HOST A ROOM" size="lg" loading={busy === 'create'} disabled={busy !== null} onPress={() => void host()} style={styles.host} />
        <View style={s.orRow}>
          <View style={s.orLine} />
          <Text style={s.orText}>or join with a code</Text>
          <View style={s.orLine} />
        </View>
        <ShakeToRoast trigger={shake} announce="That room code did not work." flashColor={C.red} flashRadius={16}>
          <View style={s.codeRow}>
            <TypingInput
              aria-label="Room code"
              placeholder="ROOM CODE"
              placeholderTextColor="rgba(255,255,255,0.6)"
              autoCapitalize="characters"
              autoCorrect={false}
              returnKeyType="go"
              value={code}
              onChangeText={(typed) => setCode(roomCodeInput(typed))}
              onSubmitEditing={() => void join()}
              style={s.code}
            />
            <Button3D label="JOIN" tone="blue" loading={busy === 'join'} disabled={busy !== null} onPress={() => void join()} style={styles.join} />
          </View>
        </ShakeToRoast>
        <Text style={s.foot}>
          🛡️ Only your username is shown. Clues are about work, campus and India, never about people. Rude guesses are hidden.
        </Text>
      </KeyboardScreen>
      <GlassHeader tone="dark" title="Guess Anything" subtitle="Office · College · Desi" />
    </FocusScreen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: '#0A1215' },
  page: { paddingHorizontal: 16 },
  title: { fontFamily: F.display },
  emoji: { fontSize: 20 },
  packs: { gap: 10 },
  host: { marginTop: 20 },
  join: { width: 110 },
});

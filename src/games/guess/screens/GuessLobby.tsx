import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRoomEntry } from '@/games/rooms/entry/useRoomEntry';
import { GamePicture } from '@/games/rooms/invites/GamePicture';
import { JoinByCode } from '@/games/rooms/lobby/JoinByCode';
import { LobbyHero } from '@/games/rooms/lobby/LobbyHero';
import { s } from '@/games/rooms/lobby/matte';
import { LOBBY_SCRIM, RoomBackdrop } from '@/games/rooms/lobby/RoomBackdrop';
import { FocusScreen } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { KeyboardScreen } from '@/ui/keyboard';
import { GuessApi } from '../GuessApi';
import { GUESS_PACKS, type GuessPackId } from '../guessPacks';
import { GUESS_HOW } from './guessHow';
import { PackCard } from './PackCard';

/** Where a room of Guess Anything is opened or joined. */
export function GuessLobby() {
  const top = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const [pack, setPack] = useState<GuessPackId>('office');
  const { busy, create, join } = useRoomEntry('guess');

  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <RoomBackdrop />
      <KeyboardScreen contentContainerStyle={[styles.page, { paddingTop: top, paddingBottom: bottom + 32 }]}>
        <LobbyHero
          picture={<GamePicture game="guess" emoji="🎯" size={92} />}
          kicker="🎯 LIVE · 2–50 PLAYERS · 5 MIN"
          title="Guess Anything."
          line="The 5-minute room game for standups, Friday fun and the last 10 minutes of class. Host puts the code on screen, everyone plays on their phone."
        />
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
        <Button3D label="HOST A ROOM" size="lg" loading={busy === 'create'} disabled={busy !== null} onPress={() => void create(() => GuessApi.create(pack))} style={styles.host} />
        <JoinByCode busy={busy} onJoin={(code) => join(code, GuessApi.join)} />
        <Text style={s.foot}>
          🛡️ Only your username is shown. Clues are about work, campus and India, never about people. Rude guesses are hidden.
        </Text>
      </KeyboardScreen>
      <GlassHeader tone="dark" scrim={LOBBY_SCRIM} title="Guess Anything" subtitle="Office · College · Desi" />
    </FocusScreen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: '#0A1215' },
  page: { paddingHorizontal: 16 },
  emoji: { fontSize: 20 },
  packs: { gap: 10 },
  host: { marginTop: 20 },
});

import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FocusScreen } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { KeyboardScreen } from '@/ui/keyboard';
import { sfx } from '@/ui/sound/sfx';
import { TypingInput } from '@/ui/TypingInput';
import { enter } from '../entry/entrances';
import { useRoomEntry } from '../entry/useRoomEntry';
import { roomCodeInput } from '../roomCodes';
import type { HowStep } from './gameRules';
import { MATTE, s } from './matte';

interface PartyLobbyProps {
  /** Also the first piece of its rooms' paths. */
  game: string;
  title: string;
  subtitle?: string;
  kicker: string;
  tagline: string;
  how: readonly HowStep[];
  create: () => Promise<{ code: string }>;
  join?: (code: string) => Promise<unknown>;
  footnote?: string;
  /** The game's own settings. */
  children?: ReactNode;
}

/** Where a live party game is hosted or joined. */
export function PartyLobby({ game, title, subtitle, kicker, tagline, how, create, join, footnote, children }: PartyLobbyProps) {
  const top = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const entry = useRoomEntry(game);
  const [code, setCode] = useState('');
  const { busy } = entry;

  const host = (invite: boolean) => {
    const make = async () => {
      const room = await create();
      sfx.play('whoosh');
      return room;
    };
    void entry.create(make, 'create', invite);
  };
  const enterRoom = () => void entry.join(code, join);

  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <KeyboardScreen contentContainerStyle={[styles.page, { paddingTop: top, paddingBottom: bottom + 48 }]}>
        <Animated.Text entering={enter(0)} style={s.kicker}>
          {kicker}
        </Animated.Text>
        <Animated.Text entering={enter(40)} accessibilityRole="header" style={s.title}>
          {title}
        </Animated.Text>
        <Animated.Text entering={enter(80)} style={s.sub}>
          {tagline}
        </Animated.Text>
        <Animated.View entering={enter(120)} accessible accessibilityLabel={`How to play: ${how.map(([, text]) => text).join('. ')}`} style={s.howRow}>
          {how.map(([emoji, text], i) => (
            <View key={text} aria-hidden style={s.how}>
              <Text style={s.howStep}>{i + 1}</Text>
              <Text style={styles.emoji}>{emoji}</Text>
              <Text style={s.howText}>{text}</Text>
            </View>
          ))}
        </Animated.View>
        {children}
        <Button3D
          label="HOST A ROOM"
          size="lg"
          loading={busy === 'create'}
          disabled={busy !== null}
          onPress={() => host(false)}
          style={styles.host}
        />
        <Button3D
          label="INVITE FRIENDS"
          accessibilityLabel="Invite friends. Creates your room, then opens the friend picker"
          tone="ghost"
          disabled={busy !== null}
          onPress={() => host(true)}
          style={styles.invite}
        />
        <View style={s.orRow}>
          <View style={s.orLine} />
          <Text style={s.orText}>or join with a code</Text>
          <View style={s.orLine} />
        </View>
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
            onSubmitEditing={enterRoom}
            style={s.code}
          />
          <Button3D label="JOIN" tone="blue" loading={busy === 'join'} disabled={busy !== null} onPress={enterRoom} style={styles.join} />
        </View>
        {footnote && <Text style={s.foot}>{footnote}</Text>}
      </KeyboardScreen>
      <GlassHeader tone="dark" title={title.replace(/\.$/, '')} subtitle={subtitle} />
    </FocusScreen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: MATTE.bg },
  page: { paddingHorizontal: 16 },
  emoji: { fontSize: 20 },
  host: { marginTop: 24 },
  invite: { marginTop: 10 },
  join: { width: 110 },
});

import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Emoji } from '@/art/Emoji';
import { Icon } from '@/art/Icon';
import { FavouriteHeart } from '@/games/catalogue/favourites/FavouriteHeart';
import { enter } from '@/games/rooms/entry/entrances';
import { useRoomEntry } from '@/games/rooms/entry/useRoomEntry';
import { alpha, G, GR, GT } from '@/games/rooms/lobby/gameLook';
import type { HowStep } from '@/games/rooms/lobby/gameRules';
import { RoomBackdrop } from '@/games/rooms/lobby/RoomBackdrop';
import { roomCodeInput } from '@/games/rooms/roomCodes';
import { TabletopApi } from '@/games/rooms/TabletopApi';
import { FocusScreen } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { fitLines, fitOne } from '@/ui/fitText';
import { goBack } from '@/ui/goBack';
import { KeyboardScreen } from '@/ui/keyboard';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { TypingInput } from '@/ui/TypingInput';

interface TabletopEntryProps {
  /** Also the first piece of its rooms' paths. */
  game: string;
  title: string;
  emoji: string;
  tagline: string;
  how: readonly HowStep[];
  /** What a new room is asked for. */
  options?: Record<string, unknown>;
  optionsUi?: ReactNode;
  /** Offers a table against bots. */
  bots?: boolean;
  /** With three of them, not one. */
  botsFirst?: boolean;
  /** The board, in place of the emoji. */
  preview?: ReactNode;
}

const TABLES = [[1, 'Duel'], [2, 'Trio'], [3, 'Full table']] as const; // prettier-ignore

/** The door to a board game. */
export function TabletopEntry(props: TabletopEntryProps) {
  const { game, title, emoji, tagline, how, options = {}, optionsUi, bots = false, botsFirst = false, preview } = props;
  const { top, bottom } = useSafeAreaInsets();
  const calm = useCalm();
  const { busy, create, join } = useRoomEntry(game);
  const [code, setCode] = useState('');
  const [many, setMany] = useState(botsFirst ? 3 : 1);
  const [open, setOpen] = useState(false);

  const host = (invite: boolean) => void create(() => TabletopApi.create(game, options), 'create', invite);
  const quick = () => void create(() => TabletopApi.create(game, { ...options, solo: true, bots: many }), 'bots');
  const enterRoom = () => void join(code, (known) => TabletopApi.join(game, known));
  const others = (own: string) => busy !== null && busy !== own;

  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <RoomBackdrop />
      <KeyboardScreen contentContainerStyle={[styles.page, { paddingTop: top + 4, paddingBottom: bottom + 24 }]}>
        <View style={styles.head}>
          <PressScale aria-label="Back" onPress={() => goBack('/(tabs)/play' as never)} style={styles.back}>
            <Icon name="chevron-left" size={26} color={G.text} />
          </PressScale>
          <FavouriteHeart tone="glassDark" />
        </View>
        <Animated.View entering={calm ? undefined : enter()} style={styles.hero}>
          {preview ?? <Emoji e={emoji} size={64} />}
          <View style={styles.words}>
            <Text {...fitOne(0.7)} style={styles.kicker}>
              QUIPZY GAME NIGHT
            </Text>
            <Text {...fitLines(2, 0.6)} accessibilityRole="header" style={[GT.displayL, title.length > 8 && styles.long]}>
              {title}
            </Text>
            <Text style={styles.tagline}>{tagline}</Text>
          </View>
        </Animated.View>

        <Card label="PLAY WITH FRIENDS">
          <Button3D label="Create room" tone="game" size="lg" loading={busy === 'create'} disabled={others('create')} onPress={() => host(false)} />
          <Button3D
            label="Invite friends"
            accessibilityLabel="Invite friends. Creates your room, then opens the friend picker"
            tone="ghost"
            disabled={busy !== null}
            onPress={() => host(true)}
          />
          <View style={styles.row}>
            <TypingInput
              aria-label="Room code"
              placeholder="ROOM CODE"
              placeholderTextColor={G.muted}
              autoCapitalize="characters"
              autoCorrect={false}
              returnKeyType="go"
              value={code}
              onChangeText={(typed) => setCode(roomCodeInput(typed))}
              onSubmitEditing={enterRoom}
              style={styles.code}
            />
            <Button3D label="Join" tone="ghost" loading={busy === 'join'} disabled={others('join')} onPress={enterRoom} style={styles.join} />
          </View>
        </Card>

        {bots && (
          <Card label="QUICK PLAY · YOUR OWN TABLE">
            <View role="radiogroup" aria-label="Computer opponents" style={styles.row}>
              {TABLES.map(([n, word]) => (
                <PressScale
                  key={n}
                  role="radio"
                  aria-label={`${n} bot${n > 1 ? 's' : ''}`}
                  aria-checked={n === many}
                  feedback="tick"
                  onPress={() => setMany(n)}
                  style={[styles.table, n === many && styles.chosen]}
                >
                  <Text {...fitOne()} style={styles.seats}>
                    {n + 1}
                  </Text>
                  <Text {...fitOne(0.7)} style={styles.word}>
                    {word}
                  </Text>
                </PressScale>
              ))}
            </View>
            <Button3D label="Let’s play" tone="yellow" size="lg" loading={busy === 'bots'} disabled={others('bots')} onPress={quick} />
            <Text style={styles.small}>You + computer opponents · half XP · no invite needed</Text>
          </Card>
        )}

        {optionsUi && <Card label="CUSTOMIZE YOUR GAME">{optionsUi}</Card>}

        <Pressable role="button" aria-label="How to play" aria-expanded={open} onPress={() => (haptic.tap(), setOpen(!open))} style={styles.toggle}>
          <Text style={styles.toggleText}>How to play</Text>
          <Text style={styles.toggleText}>{open ? '−' : '+'}</Text>
        </Pressable>
        {open && (
          <View style={styles.card}>
            {how.map(([mark, text]) => (
              <View key={text} style={styles.step}>
                <Emoji e={mark} size={24} />
                <Text style={[GT.body, styles.words]}>{text}</Text>
              </View>
            ))}
          </View>
        )}
      </KeyboardScreen>
    </FocusScreen>
  );
}

const Card = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.card}>
    <Text style={GT.label}>{label}</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  screen: { backgroundColor: G.bgBottom },
  page: { gap: 12, paddingHorizontal: 12 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', marginLeft: -6 },
  hero: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 6, paddingBottom: 6 },
  words: { flex: 1, minWidth: 0 },
  kicker: { fontFamily: F.black, fontSize: 11, letterSpacing: 1, color: '#FFD25A' },
  long: { fontSize: 28, lineHeight: 31 },
  tagline: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, color: G.muted },
  card: { gap: 10, padding: 14, borderRadius: GR.card, borderWidth: 1, borderColor: G.stroke, backgroundColor: 'rgba(22,37,44,0.86)' },
  row: { flexDirection: 'row', gap: 8 },
  table: {
    flex: 1,
    minHeight: 58,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: GR.button,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: G.raised,
  },
  chosen: { borderColor: G.accent, backgroundColor: alpha(G.accent, 0x1f / 255) },
  seats: { fontFamily: F.display, fontSize: 22, lineHeight: 26, color: G.text },
  word: { fontFamily: F.heavy, fontSize: 12, lineHeight: 16, color: G.muted },
  small: { fontFamily: F.semi, fontSize: 12.5, textAlign: 'center', color: G.muted },
  code: {
    flex: 1,
    minWidth: 0,
    height: 48,
    paddingHorizontal: 14,
    borderRadius: GR.button,
    backgroundColor: G.raised,
    fontFamily: F.black,
    fontSize: 18,
    letterSpacing: 3,
    color: G.text,
  },
  join: { width: 96 },
  toggle: { minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 14, borderRadius: GR.button, backgroundColor: G.surface },
  toggleText: { fontFamily: F.heavy, fontSize: 15, color: G.text },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});

import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FocusScreen } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { KeyboardScreen } from '@/ui/keyboard';
import { sfx } from '@/ui/sound/sfx';
import { enter } from '../entry/entrances';
import { useRoomEntry } from '../entry/useRoomEntry';
import { GamePicture } from '../invites/GamePicture';
import { G } from './gameLook';
import type { HowStep } from './gameRules';
import { JoinByCode } from './JoinByCode';
import { LobbyHero } from './LobbyHero';
import { s } from './matte';
import { LOBBY_SCRIM, RoomBackdrop } from './RoomBackdrop';

interface PartyLobbyProps {
  /** Also the first piece of its rooms' paths. */
  game: string;
  /** Which of its games is chosen, for the picture. */
  mode?: string;
  title: string;
  /** Over the screen, where it isn't the title. */
  header?: string;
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
export function PartyLobby({ game, mode, title, header, subtitle, kicker, tagline, how, create, join, footnote, children }: PartyLobbyProps) {
  const top = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const entry = useRoomEntry(game);
  const { busy } = entry;

  const host = (invite: boolean) => {
    const make = async () => {
      const room = await create();
      sfx.play('whoosh');
      return room;
    };
    void entry.create(make, 'create', invite);
  };

  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <RoomBackdrop />
      <KeyboardScreen contentContainerStyle={[styles.page, { paddingTop: top, paddingBottom: bottom + 48 }]}>
        <LobbyHero picture={<GamePicture game={game} mode={mode} emoji="🎮" size={92} />} kicker={kicker} title={title} line={tagline} />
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
        <JoinByCode busy={busy} onJoin={(code) => entry.join(code, join)} />
        {footnote && <Text style={s.foot}>{footnote}</Text>}
      </KeyboardScreen>
      <GlassHeader tone="dark" scrim={LOBBY_SCRIM} title={header ?? title.replace(/\.$/, '')} subtitle={subtitle} />
    </FocusScreen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: G.bgBottom },
  page: { paddingHorizontal: 16 },
  emoji: { fontSize: 20 },
  host: { marginTop: 24 },
  invite: { marginTop: 10 },
});

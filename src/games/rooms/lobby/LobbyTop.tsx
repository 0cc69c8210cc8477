import { router } from 'expo-router';
import { type ComponentRef, type ReactNode, useEffect, useRef } from 'react';
import { type LayoutChangeEvent, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { useLoad } from '@/core/cache/useLoad';
import { unitFor } from '@/core/play/pointsText';
import type { Raw } from '@/core/records/readers';
import { Button3D } from '@/ui/Button3D';
import { fitOne } from '@/ui/fitText';
import { KeyboardScreen } from '@/ui/keyboard';
import { F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { useKeyedState } from '@/ui/useKeyedState';
import { usePoll } from '@/ui/usePoll';
import { InvitesApi } from '../InvitesApi';
import { CodeTiles } from '../invites/CodeTiles';
import { GamePicture } from '../invites/GamePicture';
import { InviteSeat } from '../invites/InviteSeat';
import { SquadLink } from '../invites/SquadLink';
import { useInviteSheet } from '../invites/useInviteSheet';
import type { SharedRoom } from '../invites/useRoomShare';
import { squadOffered } from '../roomLinks';
import { G } from './gameLook';
import {
  effectiveRoomSize,
  type LobbyPlayer,
  lobbyStatusLine,
  lobbyTop,
  pendingInvites,
  readyGate,
  sizePills,
  startButtonLabel,
} from './lobbyRules';
import { PlasticChair } from './PlasticChair';
import { PlayerRow } from './PlayerRow';
import { ReadyGate } from './ReadyGate';

export interface LobbyTopProps {
  me: string;
  hostId: string;
  minPlayers: number;
  maxPlayers: number;
  roomSize?: number | null;
  /** Whether the host chooses how many may sit down. */
  sizeable?: boolean;
  /** In the order of their seats. */
  players: readonly LobbyPlayer[];
  /** False when the frame didn't go out. */
  send: (frame: Raw) => unknown;
  onStart: () => void;
  startLabel?: string;
  onBots?: () => void;
  onKick?: (player: LobbyPlayer) => void;
  invite: SharedRoom;
  /** Opens with the sheet that invites friends. */
  inviting?: boolean;
  /** After a match: the host has come back for the settings, and sees them first. */
  again?: boolean;
  noReady?: boolean;
  allowForce?: boolean;
  tone?: 'dark' | 'light';
  /** The game's settings. */
  children?: ReactNode;
}

const MOST_IN_ROW = 5;
/** How soon one sees that somebody can't come. */
const ASK_MS = 5000;

/** The waiting room of every live game. It fills what its screen leaves below the head. */
export function LobbyTop(props: LobbyTopProps) {
  const { me, hostId, minPlayers, maxPlayers, sizeable = false, players, send, onBots, onKick, invite, again = false, noReady = false, children } = props;
  const { bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const mine = players.find(({ id }) => id === me);
  // Holds from the tap until the room has answered.
  const [meReady, setMeReady] = useKeyedState(mine?.ready, mine?.ready);
  const isHost = me === hostId;
  const seated = players.length;
  const size = sizeable ? effectiveRoomSize(props.roomSize, minPlayers, maxPlayers, seated) : (props.roomSize ?? maxPlayers);
  const rules = { ...props, meReady, noReady, roomSize: size };
  const state = lobbyTop(rules);
  const gate = readyGate(rules);
  // The host is one of those who are here, and ready.
  const hosts = seated - state.joined;
  const here = state.joined ? { joined: seated, ready: state.ready + hosts } : state;

  const invited = useLoad(`invites:sent:${invite.code}`, () => InvitesApi.sent(invite.game, invite.code), [seated]);
  // A room that still grows has a chair for whoever comes.
  const isFull = seated >= (props.roomSize ?? maxPlayers);
  const waiting = isFull ? [] : pendingInvites(invited.data ?? [], players.map(({ id }) => id));
  usePoll(invited.silent, ASK_MS, waiting.length > 0);
  const { open, share, sheet } = useInviteSheet(invite, { opens: props.inviting && isHost, onClosed: () => void invited.refresh() });
  // Asked for once: the lobby after the next match opens without it.
  useEffect(() => {
    if (props.inviting) router.setParams({ invite: undefined });
  }, [props.inviting]);

  const page = useRef<ComponentRef<typeof KeyboardScreen>>(null);
  const settled = useRef(!again || !isHost);
  const showSettings = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (!settled.current) page.current?.scrollTo({ y: layout.y, animated: false });
    settled.current = true;
  };
  const toggle = (on: boolean) => {
    if (send({ type: 'ready', on }) !== false) setMeReady(on);
  };
  const bot = isHost && onBots && state.open > 0 && (
    <PressScale aria-label="Add a bot" onPress={onBots} style={styles.bot}>
      <Icon name="plus" size={14} color="#FFFFFF" weight="bold" />
      <Text style={styles.botText}>Bot</Text>
    </PressScale>
  );
  // What the game still needs, beside the chair that is offered.
  const missing = Math.min(4, minPlayers - seated - Math.max(1, waiting.length));
  const pills = sizeable && isHost ? sizePills(minPlayers, maxPlayers, seated) : [];
  const perRow = Math.ceil(pills.length / Math.ceil(pills.length / MOST_IN_ROW));
  const sizeRows = pills.flatMap((_, i) => (i % perRow ? [] : [pills.slice(i, i + perRow)]));

  return (
    <View style={styles.fill}>
      <KeyboardScreen ref={page} style={styles.fill} contentContainerStyle={styles.page}>
        <View style={styles.top}>
          <View style={styles.code}>
            <Text style={styles.kicker}>ROOM CODE</Text>
            <CodeTiles code={invite.code} />
          </View>
          <View style={styles.art}>
            <GamePicture game={invite.game} mode={invite.mode} emoji={invite.emoji} size={76} />
          </View>
        </View>
        <View style={styles.calls}>
          <Button3D
            label="Invite friends"
            accessibilityLabel="Invite friends from Quipzy"
            tone="yellow"
            size="sm"
            icon={<Icon name="plus" size={18} color="#081216" weight="bold" />}
            onPress={open}
            style={styles.fill}
          />
          <Button3D
            label="Share"
            accessibilityLabel="Share the room's link"
            tone="ghost"
            size="sm"
            icon={<Icon name="share" size={17} color="#FFFFFF" />}
            onPress={() => void share()}
            style={styles.share}
          />
        </View>
        {squadOffered(invite.game) && <SquadLink game={invite.game} code={invite.code} color="#FFFFFF" />}
        <View style={styles.status}>
          <Text {...fitOne(0.7)} style={styles.line}>
            {lobbyStatusLine(here, noReady)}
          </Text>
          <Text style={styles.seats}>
            {seated}/{size} seated
          </Text>
        </View>
        {players.map((player, seat) => (
          <PlayerRow
            key={player.id}
            player={player.id === me ? { ...player, ready: meReady ?? player.ready } : player}
            seat={seat}
            isMe={player.id === me}
            isHost={player.id === hostId}
            noReady={noReady}
            onKick={isHost ? onKick : undefined}
          />
        ))}
        {waiting.slice(0, Math.max(1, state.open)).map(({ id, other }, i) => (
          <View key={id} style={styles.chair}>
            <PlasticChair />
            <View style={styles.words}>
              <Text numberOfLines={1} style={styles.saved}>
                Saved for {other.username}
              </Text>
              <Text numberOfLines={1} style={styles.seats}>
                Invited, still “on the way”
              </Text>
            </View>
            {i === 0 && bot}
          </View>
        ))}
        {waiting.length === 0 && state.open > 0 && seated < 6 && (
          <View style={styles.calls}>
            <InviteSeat {...invite} label={seated > 1 ? 'One more chair' : 'Who sits here?'} onPress={open} style={styles.fill} />
            {bot}
          </View>
        )}
        {height >= 800 && missing > 0 && (
          <View style={styles.calls}>
            {Array.from({ length: missing }, (_, i) => (
              <PressScale key={i} aria-label={`Invite somebody for empty chair ${i + 2}`} onPress={open} style={styles.empty}>
                <PlasticChair />
              </PressScale>
            ))}
          </View>
        )}
        {pills.length > 0 && (
          <View style={styles.sizes}>
            <Text maxFontSizeMultiplier={1.2} style={styles.sizesLabel}>
              SEATS
            </Text>
            <View style={styles.sizeRows}>
              {sizeRows.map((row) => (
                <View key={row[0]!.n} style={styles.sizeRow}>
                  {row.map(({ n, disabled }) => (
                    <PressScale
                      key={n}
                      role="radio"
                      aria-label={`${n} ${unitFor(n, 'seats')}`}
                      aria-checked={n === size}
                      aria-disabled={disabled}
                      disabled={disabled}
                      feedback="tick"
                      onPress={() => send({ type: 'settings', roomSize: n })}
                      style={[styles.size, n === size && styles.chosen, disabled && styles.off]}
                    >
                      <Text style={styles.sizeText}>{n}</Text>
                    </PressScale>
                  ))}
                  {Array.from({ length: perRow - row.length }, (_, i) => (
                    <View key={i} style={styles.fill} />
                  ))}
                </View>
              ))}
            </View>
          </View>
        )}
        <View onLayout={showSettings} style={styles.settings}>
          {children}
        </View>
      </KeyboardScreen>
      <View style={[styles.dock, { paddingBottom: Math.max(bottom, 6) }]}>
        {isHost ? (
          <>
            {!noReady && gate.mode === 'host-waiting' && <ReadyGate gate={gate} onToggle={toggle} />}
            <Button3D
              label={startButtonLabel(state, seated, props.startLabel)}
              size="lg"
              disabled={!state.canStart}
              onPress={() => {
                haptic.thud();
                props.onStart();
              }}
            />
          </>
        ) : noReady || !mine ? (
          <Text style={styles.wait}>The host starts the game in a moment.</Text>
        ) : (
          <ReadyGate gate={gate} onToggle={toggle} />
        )}
      </View>
      {sheet}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { gap: 8, paddingHorizontal: 12, paddingTop: 4, paddingBottom: 12 },
  settings: { gap: 8 },
  top: { flexDirection: 'row', alignItems: 'center' },
  code: { flex: 1, gap: 5 },
  kicker: { paddingLeft: 2, fontFamily: F.black, fontSize: 11, lineHeight: 14, letterSpacing: 0.9, color: '#FFD25A' },
  art: { marginTop: -6, marginBottom: -4 },
  calls: { flexDirection: 'row', gap: 8 },
  share: { width: 112 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  line: { flex: 1, fontFamily: F.display, fontSize: 16, lineHeight: 21, color: '#FFFFFF' },
  seats: { fontFamily: F.bold, fontSize: 12, lineHeight: 16, color: 'rgba(255,255,255,0.72)' },
  empty: { flex: 1, minHeight: 76, alignItems: 'center', justifyContent: 'center', borderRadius: 16, borderWidth: 2, borderStyle: 'dashed', borderColor: 'rgba(255,255,255,0.2)' },
  chair: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 9,
    minHeight: 54,
    paddingLeft: 8,
    paddingRight: 5,
    borderRadius: radius.md,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: 'rgba(16,185,129,0.6)',
  },
  words: { flex: 1, minWidth: 0 },
  saved: { fontFamily: F.heavy, fontSize: 15, lineHeight: 19, color: '#FFFFFF' },
  bot: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 5,
    height: 44,
    paddingHorizontal: 12,
    borderRadius: radius.sm,
    backgroundColor: G.raised,
  },
  botText: { fontFamily: F.black, fontSize: 13, color: '#FFFFFF' },
  sizes: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  sizeRows: { flex: 1, gap: 6 },
  sizeRow: { flexDirection: 'row', gap: 6 },
  sizesLabel: { minWidth: 44, fontFamily: F.black, fontSize: 11, letterSpacing: 0.9, color: 'rgba(255,255,255,0.72)' },
  size: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: radius.sm, backgroundColor: G.raised },
  chosen: { borderWidth: 2, borderColor: '#58CC02', backgroundColor: '#1D3319' },
  off: { opacity: 0.4 },
  sizeText: { fontFamily: F.black, fontSize: 14, color: '#FFFFFF' },
  dock: { gap: 6, paddingHorizontal: 12, paddingTop: 8 },
  wait: { minHeight: 44, fontFamily: F.bold, fontSize: 14, lineHeight: 44, textAlign: 'center', color: 'rgba(255,255,255,0.78)' },
});

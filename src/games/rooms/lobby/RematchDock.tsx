import { type ReactNode, useEffect, useRef } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { useActive } from '@/ui/activity';
import { Avatar } from '@/ui/Avatar';
import { Button3D } from '@/ui/Button3D';
import { sfx } from '@/ui/sound/sfx';
import { F } from '@/ui/tokens';
import { guardDoubleTap } from '@/ui/touch/DoubleTapGuard';
import { haptic } from '@/ui/touch/haptic';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { type LobbyPlayer, rematchTally } from './lobbyRules';

interface RematchDockProps {
  players: readonly LobbyPlayer[];
  /** Ids of those who asked. */
  rematch: readonly string[];
  /** How many have only watched. */
  watchers?: number;
  /** Names of the others who have gone on to another game. */
  movedOn?: readonly string[];
  me: string;
  onRematch: () => void;
  onLeave: () => void;
  /** For the host: back to the lobby. */
  onSettings?: () => void;
  /** In place of the button's own words. */
  label?: string;
  /** Another way on, next to the button. */
  beside?: ReactNode;
}

/** Wider than a small phone in the usual size. */
const LONG = 24;

const NOBODY: readonly string[] = [];
const names = (all: readonly string[]) => (all.length > 2 ? `${all[0]} and ${all.length - 1} more` : all.join(' and '));

/** Under every live result: once more with the same people. */
export function RematchDock({ players, rematch, watchers = 0, movedOn = NOBODY, me, onRematch, onLeave, onSettings, label, beside }: RematchDockProps) {
  const { bottom } = useSafeAreaInsets();
  const asked = rematch.includes(me);
  // The vote is for those who played; whoever came later sits down with them.
  const plays = players.some(({ id }) => id === me);
  const { waiting } = rematchTally(players, rematch, me);
  const eager = plays ? players.filter(({ id }) => id !== me && rematch.includes(id)) : [];
  const others = waiting.filter((name) => name !== 'You');
  // Bots never go; everybody else may come back while their seat is kept.
  const last = players.every(({ id, online }) => id === me || online === false);
  const company = last && plays && watchers > 0;
  const alone = last && !company;
  const news = () => {
    if (movedOn.length > 0) return `${names(movedOn)} ${movedOn.length > 1 ? 'have' : 'has'} gone ahead to the next game`;
    if (alone && !plays) return 'This match is over';
    if (alone) return players.length > 1 ? 'Everybody else is away' : 'Everybody else has left';
    if (!plays) return 'You play if they go on';
    if (company && !asked) return watchers > 1 ? `${watchers} are here for the next match` : 'Somebody is here for the next match';
    if (asked) return others.length > 0 ? `Waiting for ${names(others)}` : 'Here we go';
    return eager.length > 0 ? `${names(eager.map(({ name }) => name))} ${eager.length > 1 ? 'want' : 'wants'} one` : '';
  };
  useNudge(rematch, me);
  useNudge(movedOn, me);
  // A match that ends under a busy finger isn't left by it.
  const pointerEvents = useArrivalTouch();
  return (
    <View style={[styles.dock, { paddingBottom: Math.max(bottom, 2), pointerEvents }]}>
      <View style={styles.ways}>
        <Button3D
          label={label ?? (asked ? 'You’re in' : 'Rematch')}
          accessibilityLabel={asked ? 'You asked for a rematch' : (label ?? 'Rematch with the same players')}
          size={label ? (label.length > LONG ? 'sm' : 'md') : 'lg'}
          icon={label ? undefined : <Icon name={asked ? 'check' : 'reroast'} size={21} color="#081216" weight="bold" />}
          disabled={asked || alone || !plays}
          onPress={onRematch}
          style={styles.again}
        />
        {beside}
      </View>
      <View style={styles.row}>
        <View style={styles.who}>
          {eager[0] && !asked && <Avatar seed={eager[0].name} url={eager[0].photo} size={24} />}
          <Text numberOfLines={2} aria-live="polite" style={styles.line}>
            {news()}
          </Text>
        </View>
        {onSettings && <Quiet label="Settings" onPress={onSettings} />}
        <Quiet label="Leave room" onPress={onLeave} />
      </View>
    </View>
  );
}

/** Somebody else wants another one, or another game. */
function useNudge(asked: readonly string[], me: string): void {
  const active = useActive();
  const before = useRef({ asks: asked.length, mine: asked.includes(me) });
  useEffect(() => {
    const { asks, mine } = before.current;
    const now = asked.includes(me);
    before.current = { asks: asked.length, mine: now };
    if (!active || asked.length <= asks || (now && !mine)) return;
    sfx.play('nudge', 0.6);
    haptic.tick();
  }, [asked, me, active]);
}

function Quiet({ label, onPress }: { label: string; onPress: () => void }) {
  const press = () => {
    // The lobby's start button comes to lie there.
    guardDoubleTap();
    haptic.tap();
    onPress();
  };
  return (
    <Pressable role="button" onPress={press} style={styles.quiet}>
      <Text style={styles.quietText}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  dock: { paddingHorizontal: 12, paddingTop: 8 },
  ways: { flexDirection: 'row', gap: 8 },
  again: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 44, paddingHorizontal: 6 },
  who: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 7 },
  line: { flexShrink: 1, fontFamily: F.heavy, fontSize: 13, color: '#A5ED6E' },
  quiet: { minHeight: 44, justifyContent: 'center' },
  quietText: { fontFamily: F.heavy, fontSize: 13, color: 'rgba(255,255,255,0.78)' },
});

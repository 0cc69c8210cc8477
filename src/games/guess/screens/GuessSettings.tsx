import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { Segmented } from '@/games/rooms/lobby/Choice';
import { useRoomSettings } from '@/games/rooms/lobby/useRoomSettings';
import { toast } from '@/ui/layers/toastStore';
import { fitOne } from '@/ui/fitText';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { GUESS_PACKS, ROUND_CHOICES, TIMER_CHOICES } from '../guessPacks';
import { CustomQuestions } from './CustomQuestions';
import type { GuessRoom } from './useGuessRoom';

interface GuessSettingsProps {
  room: GuessRoom;
  /** The host; everybody else only looks. */
  mayChange: boolean;
  send: (frame: Record<string, unknown>) => boolean;
  /** The host's own questions as they are written. */
  own: string;
  onOwn: (text: string) => void;
}

const ROUNDS = ROUND_CHOICES.map((value) => ({ value, label: String(value) }));
const TIMERS = TIMER_CHOICES.map((value) => ({ value, label: `${value / 1000} s` }));

/** What the next match asks, how often and how fast. */
export function GuessSettings({ room, mayChange, send, own, onOwn }: GuessSettingsProps) {
  const { settings, change } = useRoomSettings(room.settings, send);
  const [writing, setWriting] = useState(false);
  const { packs, rounds, timerMs, teams } = settings;

  const toggle = (pack: string) =>
    change((now) => {
      const next = now.packs.includes(pack) ? now.packs.filter((id) => id !== pack) : [...now.packs, pack];
      return { packs: next };
    });
  const press = (pack: string) => {
    if (packs.length === 1 && packs[0] === pack) toast.info('Keep at least one pack.', '📦');
    else toggle(pack);
  };

  return (
    <View style={styles.box}>
      <View style={styles.packs}>
        {GUESS_PACKS.map(({ id, emoji, title, colors }) => {
          const on = packs.includes(id);
          return (
            <PressScale
              key={id}
              role="checkbox"
              aria-label={`${emoji} ${title}`}
              aria-checked={on}
              aria-disabled={!mayChange}
              disabled={!mayChange}
              feedback="tick"
              sound="tap"
              onPress={() => press(id)}
              style={[styles.pack, on && { backgroundColor: colors[0], borderColor: colors[1] }]}
            >
              <Text numberOfLines={2} style={[styles.packText, on && styles.packOn]}>
                {emoji} {title}
              </Text>
            </PressScale>
          );
        })}
      </View>
      {packs.length > 1 && <Text style={styles.mixed}>Questions from {packs.length === 2 ? 'both' : 'all'} packs, mixed.</Text>}
      <Row label="ROUNDS">
        <Segmented label="Rounds" value={rounds} options={ROUNDS} onChange={(value) => change(() => ({ rounds: value }))} disabled={!mayChange} />
      </Row>
      <Row label="TIMER">
        <Segmented label="Seconds a question" value={timerMs} options={TIMERS} onChange={(value) => change(() => ({ timerMs: value }))} disabled={!mayChange} />
      </Row>
      <View style={styles.packs}>
        <PressScale
          role="switch"
          aria-label="Two teams"
          aria-checked={teams}
          aria-disabled={!mayChange}
          disabled={!mayChange}
          feedback="tick"
          sound="tap"
          onPress={() => change((now) => ({ teams: !now.teams }))}
          style={[styles.extra, teams && styles.extraOn]}
        >
          <Icon name="people" size={17} color="#FFFFFF" active={teams} />
          <Text numberOfLines={1} style={styles.extraText}>
            {teams ? 'Two teams' : 'No teams'}
          </Text>
        </PressScale>
        {mayChange && (
          <PressScale aria-label="Your own questions" onPress={() => setWriting(true)} style={styles.extra}>
            <Icon name="edit" size={17} color="#FFFFFF" />
            <Text numberOfLines={1} style={styles.extraText}>
              {room.customCount > 0 ? `${room.customCount} of yours` : 'Add your own'}
            </Text>
          </PressScale>
        )}
      </View>
      {teams && room.seats.length % 2 === 1 && <Text style={styles.mixed}>One team will be smaller. Its points count more.</Text>}
      {writing && <CustomQuestions code={room.code} text={own} onText={onOwn} held={room.customCount} onClose={() => setWriting(false)} />}
    </View>
  );
}

function Row({ label, children }: { label: string; children: React.ReactNode }) {
  return (
    <View style={styles.row}>
      <Text {...fitOne()} style={styles.label}>{label}</Text>
      <View style={styles.fill}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 8, marginTop: 4 },
  fill: { flex: 1 },
  packs: { flexDirection: 'row', gap: 6 },
  pack: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: radius.sm,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: '#213641',
  },
  packText: { fontFamily: F.heavy, fontSize: 13, lineHeight: 17, textAlign: 'center', color: 'rgba(255,255,255,0.78)' },
  packOn: { color: '#081216' },
  mixed: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, textAlign: 'center', color: 'rgba(255,255,255,0.78)' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { width: 62, fontFamily: F.black, fontSize: 11, letterSpacing: 0.9, color: 'rgba(255,255,255,0.72)' },
  extra: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
    minHeight: 44,
    paddingHorizontal: 8,
    borderRadius: radius.sm,
    backgroundColor: '#213641',
  },
  extraOn: { borderWidth: 2, borderColor: '#58CC02', backgroundColor: '#1D3319' },
  extraText: { flexShrink: 1, fontFamily: F.heavy, fontSize: 13.5, color: '#FFFFFF' },
});

import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { Avatar } from '@/ui/Avatar';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import type { InviteFriend } from '../roomRecords';
import { ago } from '../roomTexts';

const TONES = { yes: '#A5ED6E', wait: '#FFB066', no: '#FF9A99', dim: 'rgba(255,255,255,0.66)' };

function statusOf({ inRoom, inviteStatus, playedAt, lastChatAt }: InviteFriend): { text: string; tone: keyof typeof TONES } | null {
  if (inRoom) return { text: 'In the room', tone: 'yes' };
  if (inviteStatus === 'accepted') return { text: 'Accepted · joining', tone: 'yes' };
  if (inviteStatus === 'pending') return { text: 'Invited · waiting', tone: 'wait' };
  if (inviteStatus === 'declined') return { text: 'Can’t make it', tone: 'no' };
  if (lastChatAt && lastChatAt > (playedAt ?? '')) return { text: `Chatted ${ago(lastChatAt)}`, tone: 'dim' };
  return playedAt ? { text: `Played together ${ago(playedAt)}`, tone: 'dim' } : null;
}

/** Whoever is here or has been asked can't be asked again. */
export const isLocked = ({ inRoom, inviteStatus }: InviteFriend): boolean =>
  inRoom || inviteStatus === 'pending' || inviteStatus === 'accepted';

interface FriendRowProps {
  f: InviteFriend;
  on: boolean;
  onToggle: (id: string) => void;
}

export const FriendRow = memo(function FriendRow({ f, on, onToggle }: FriendRowProps) {
  const status = statusOf(f);
  const locked = isLocked(f);
  return (
    <PressScale
      role="checkbox"
      aria-checked={on || locked}
      aria-disabled={locked}
      aria-label={`@${f.username}${status ? `. ${status.text}` : ''}`}
      disabled={locked}
      feedback="tick"
      onPress={() => onToggle(f.id)}
      style={styles.row}
    >
      <Avatar seed={f.username} url={f.avatarUrl} size={44} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          @{f.username}
        </Text>
        {status && <Text style={[styles.status, { color: TONES[status.tone] }]}>{status.text}</Text>}
      </View>
      <View style={[styles.mark, on && styles.on, locked && styles.locked]}>
        {(on || locked) && <Icon name="check" size={16} color="#081216" weight="bold" />}
      </View>
    </PressScale>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 60, paddingHorizontal: 16 },
  words: { flex: 1, minWidth: 0 },
  name: { fontFamily: F.heavy, fontSize: 16, color: '#FFFFFF' },
  status: { fontFamily: F.bold, fontSize: 12.5, lineHeight: 17 },
  mark: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    borderWidth: 2,
    borderColor: 'rgba(255,255,255,0.4)',
  },
  on: { borderColor: C.green, backgroundColor: C.green },
  locked: { borderColor: '#8A979C', backgroundColor: '#8A979C' },
});

/*
 * Draws the top of a chat: a way back, the person with their current state, and whatever buttons
 * the owner adds. `DmHeader` combines the live typing state with the presence it is given into one
 * subtitle, used both on screen and in the spoken label. `ChatBar` is the bare bar around it,
 * exported so that the search bar can take the header's place in the same frame.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { IconChevronLeft } from '@/art/glyphs';
import { VerifiedBadge } from '@/art/VerifiedBadge';
import type { DmPeer } from '@/core/records/conversation';
import { openProfile } from '@/profile/openProfile';
import { Avatar } from '@/ui/Avatar';
import { dense, fitOne } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { F, minTouch, postType } from '@/ui/tokens';
import { usePeerTyping } from '../inbox/inboxStore';
import { openChatInfo } from '../kit/openChatInfo';
import { type DmPresence, presenceLabel } from '../messages/chatTimes';
import { leaveChat } from './chatScreens';

const AVATAR = 34;

interface DmHeaderProps {
  peerId: string;
  name: string;
  /**
   * May be null: the name comes separately, so title and profile link work without it, and just
   * the picture and the badge are missing.
   */
  peer: DmPeer | null;
  presence: DmPresence | null;
  /** At its end. */
  children: ReactNode;
}

/** Whom one is talking to, and what they are doing. */
export function DmHeader({ peerId, name, peer, presence, children }: DmHeaderProps) {
  const styles = useStyles();
  const { text, accent, primary } = useColors();
  const typing = usePeerTyping(peerId);
  // Typing outranks presence. Without either, the screen shows "tap for chat settings", while the
  // spoken label leaves the state out, as it already ends with "Opens chat settings".
  const subtitle = typing ? 'typing…' : presenceLabel(presence);
  // The settings Pressable fills the middle part and lies beneath the avatar, which keeps its own
  // tap to the profile. The words ignore touches so that taps on them reach it. The children stand
  // outside that part, so their buttons are not covered.
  return (
    <ChatBar>
      <Pressable role="button" aria-label="Back" onPress={pressBack} style={styles.back}>
        <IconChevronLeft size={24} color={text} />
      </Pressable>
      <View style={styles.peer}>
        <Pressable
          role="button"
          aria-label={`@${name}${subtitle ? `, ${subtitle}` : ''}. Opens chat settings`}
          accessibilityHint="Profile, disappearing messages and screenshot protection"
          onPress={() => openChatInfo('dm', peerId, name)}
          style={({ pressed }) => [StyleSheet.absoluteFill, styles.touch, pressed && styles.pressed]}
        />
        <Pressable role="link" aria-label={`Open @${name}'s profile`} hitSlop={7} onPress={() => openProfile(name)}>
          <Avatar seed={name} url={peer?.avatarUrl} size={AVATAR} ring={[accent, primary]} />
          {presence?.online && <View style={styles.dot} />}
        </Pressable>
        <View {...HIDDEN_ART} style={styles.words}>
          <View style={styles.line}>
            <Text {...dense} numberOfLines={1} style={styles.name}>
              @{name}
            </Text>
            {peer?.verified && <VerifiedBadge size={14} />}
          </View>
          <Text {...fitOne()} style={[styles.subtitle, (typing || presence?.online) && styles.here]}>
            {subtitle ?? 'tap for chat settings'}
          </Text>
        </View>
      </View>
      {children}
    </ChatBar>
  );
}

/**
 * Stands outside the component because it needs none of its props, and so stays the same function
 * between renders.
 */
function pressBack(): void {
  haptic.tap();
  leaveChat();
}

/** The bar at the top of a conversation. */
export function ChatBar({ children }: { children: ReactNode }) {
  const styles = useStyles();
  // The inset is padding of the bar itself, so its background reaches up behind the status bar
  // while the content stays below.
  const { top } = useSafeAreaInsets();
  return <View style={[styles.bar, { paddingTop: top }]}>{children}</View>;
}

/**
 * `back` and `peer` share `minTouch + 8` as their height. The search field comes to the same, so
 * switching between the two doesn't make the bar jump. `minWidth: 0` lets a long name shrink
 * instead of pushing the buttons out.
 */
const useStyles = makeStyles((c) => ({
  bar: { flexDirection: 'row', alignItems: 'center', paddingRight: 4, borderBottomWidth: 1, borderColor: c.divider, backgroundColor: c.surface },
  back: { width: minTouch - 4, height: minTouch + 8, alignItems: 'center', justifyContent: 'center' },
  peer: { flex: 1, minWidth: 0, minHeight: minTouch + 8, flexDirection: 'row', alignItems: 'center', gap: 9, paddingVertical: 4 },
  touch: { borderRadius: 14 },
  pressed: { backgroundColor: c.pressed },
  dot: { position: 'absolute', right: 0, bottom: 0, width: 13, height: 13, borderRadius: 7, borderWidth: 2.5, borderColor: c.surface, backgroundColor: c.primary },
  words: { flex: 1, minWidth: 0, pointerEvents: 'none' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { ...postType.name, flexShrink: 1, color: c.text },
  subtitle: { ...postType.meta, color: c.textMuted },
  here: { fontFamily: F.bold, color: c.success },
}));

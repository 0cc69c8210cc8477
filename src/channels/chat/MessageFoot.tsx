/*
 * Draws the line under a bubble in one of two forms, chosen by the message's delivery. A failed
 * message gets its two ways out, onRetry and onDiscard, which receive the message itself; any
 * other gets a time or 'Sending…' beside the badge for disappearing.
 */
import { Pressable, Text, View } from 'react-native';
import { DisappearingBadge } from '@/chat/kit/DisappearingBadge';
import { makeStyles } from '@/ui/theme';
import { F, slopFor } from '@/ui/tokens';
import { useTimeAgo } from '@/ui/useTimeAgo';
import type { BubbleProps } from './Bubble';

/**
 * Serves as the line height of the failed line's texts and as the size from which slopFor works
 * out their touch area, so both change together.
 */
const LINE = 18;

/** Below a message: how old it is and how long it has left, or how its sending goes. */
export function MessageFoot({ m, mine, onRetry, onDiscard }: Pick<BubbleProps, 'm' | 'mine' | 'onRetry' | 'onDiscard'>) {
  const styles = useStyles();
  // Runs even for a failed message that shows no age, since a hook may not come after a
  // conditional return.
  const age = useTimeAgo(m.created_at);
  if (m.delivery === 'failed') {
    return (
      <View style={[styles.line, styles.mine]}>
        <Text style={styles.failed}>Not sent</Text>
        <Pressable role="button" hitSlop={slopFor(LINE)} onPress={() => onRetry(m)}>
          <Text style={styles.action}>Try again</Text>
        </Pressable>
        <Pressable role="button" hitSlop={slopFor(LINE)} onPress={() => onDiscard(m)}>
          <Text style={styles.action}>Delete</Text>
        </Pressable>
      </View>
    );
  }
  // Failure is dealt with above, so any delivery still set here reads as 'Sending…'; without one
  // the age shows. The failed line always sits at the right, this one just for the user's own
  // messages.
  return (
    <View style={[styles.line, mine && styles.mine]}>
      <Text style={styles.time}>
        {m.delivery ? 'Sending…' : age}
        {m.expires_at && '  '}
      </Text>
      <DisappearingBadge expiresAt={m.expires_at} mode={m.disappear_mode} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginTop: 2, paddingHorizontal: 4 },
  mine: { justifyContent: 'flex-end' },
  time: { fontFamily: F.bold, fontSize: 10.5, lineHeight: 15, color: c.textMuted },
  failed: { fontFamily: F.heavy, fontSize: 12, lineHeight: LINE, color: c.danger },
  action: { marginLeft: 12, fontFamily: F.heavy, fontSize: 12, lineHeight: LINE, color: c.link },
}));

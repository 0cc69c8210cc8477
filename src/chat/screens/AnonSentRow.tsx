/*
 * Shows one pending request under its alias, with a button that cancels it. Cancelling is
 * optimistic: after the user confirms, the parent is told at once, then the server is asked, and a
 * refusal is reported back through onFailed. The handle identifies the request and seeds the
 * avatar, while the alias is what the user reads.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { Leaderboard, type LeaderboardRequest } from '@/core/play/leaderboard';
import { sameSession } from '@/core/session/epoch';
import { failureText } from '@/core/failureText';
import { confirmsCancel } from '@/home/requests/requestActions';
import { Button3D } from '@/ui/Button3D';
import { haptic } from '@/ui/touch/haptic';
import { RankAvatar } from '@/ui/RankAvatar';
import { makeStyles } from '@/ui/theme';
import { postType, typo } from '@/ui/tokens';
import { toast } from '@/ui/layers/toast';

interface AnonSentRowProps {
  x: LeaderboardRequest;
  /**
   * Called before the server has answered, so it doesn't mean that the request is gone there.
   */
  onCancelled: (handle: string) => void;
  /**
   * Gets no handle, so the parent can't tell from the call alone which request it concerns.
   */
  onFailed: () => void;
}

/** No place among the first three, whose pictures would tell who it is. */
const UNRANKED = 99;

/** Somebody from the leaderboard who was asked and still has no name. */
export const AnonSentRow = memo(function AnonSentRow({ x: { handle, alias }, onCancelled, onFailed }: AnonSentRowProps) {
  const styles = useStyles();
  const cancel = async () => {
    if (!(await confirmsCancel())) return;
    // Taken before the request goes out: if the session changes meanwhile, the answer brings no
    // toast, haptic or callback, whether it succeeded or failed.
    const stillSigned = sameSession();
    onCancelled(handle);
    try {
      await Leaderboard.cancel(handle);
      if (!stillSigned()) return;
      haptic.tap();
      toast.ok('Request cancelled', '✋');
    } catch (failure) {
      if (!stillSigned()) return;
      // Undoing comes before the haptic and the toast, so the parent has been told by the time the
      // user reads of the failure.
      onFailed();
      haptic.error();
      toast.err(failureText(failure, 'Could not cancel. Try again.'));
    }
  };
  return (
    <View style={styles.row}>
      <RankAvatar rank={UNRANKED} size={48} seed={handle} anonymous />
      <View style={styles.words}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.name}>
            {alias}
          </Text>
          <Button3D
            size="sm"
            tone="white"
            label="Requested ✓"
            accessibilityLabel={`Requested ${alias}. Tap to cancel`}
            onPress={() => void cancel()}
          />
        </View>
        <Text style={styles.note}>🏆 from the leaderboard · name unlocks when they accept</Text>
      </View>
    </View>
  );
});

/**
 * Wrapping lets the button drop below a long alias, and flexShrink keeps an alias wider than the
 * whole line inside it, where it is cut to one line.
 */
const useStyles = makeStyles((c) => ({
  row: { minHeight: 72, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 24, paddingVertical: 10 },
  words: { flex: 1, minWidth: 0, gap: 4 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', columnGap: 10, rowGap: 4 },
  name: { ...postType.name, flexShrink: 1, color: c.text },
  note: { ...typo.caption, color: c.textMuted },
}));

/*
 * Takes the place of a post that was hidden, muted, archived or marked as not interesting, says
 * what happened and offers to undo it. Undo hands the kind and the whole post to feedControls.
 * When the row goes away after being on screen long enough, its cleanup tells feedControls to fold
 * it, so that the post leaves no row behind next time.
 */
import { useEffect } from 'react';
import { Pressable, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Icon, type IconName } from '@/art/Icon';
import type { Post } from '@/core/records/post';
import { useCalm } from '@/ui/calm';
import { fitOne } from '@/ui/fitText';
import { makeStyles, useColors } from '@/ui/theme';
import { F, feedTokens, radius } from '@/ui/tokens';
import { type ControlKind, placeholderText } from './feedControlRules';
import { foldNow, undo } from './feedControls';

/**
 * Typed as a full Record, so a new ControlKind won't compile until it has an icon here.
 */
const ICONS: Record<ControlKind, IconName> = {
  hide: 'eye-off',
  not_interested: 'not-interested',
  mute: 'speaker-off',
  archive: 'archive',
};

/** A row that was there for less has only been laid out anew. */
const SEEN_MS = 600;

interface FeedControlRowProps {
  kind: ControlKind;
  post: Post;
}

/** Stands in a post's place, with the way back. Once scrolled away it doesn't return. */
export function FeedControlRow({ kind, post }: FeedControlRowProps) {
  const styles = useStyles();
  const { textMuted, link } = useColors();
  const calm = useCalm();
  const { id, user_id, username } = post;
  // The cleanup runs on unmount and also when kind, id or user_id changes, and then still folds
  // the entry of the old values. A row taken down after 400 ms stays unfolded; after 5 seconds it
  // is folded.
  useEffect(() => {
    const shownAt = Date.now();
    return () => {
      // A mute is kept under the person and the other kinds under the post, so the target must
      // match the kind or the wrong entry would be looked up.
      if (Date.now() - shownAt > SEEN_MS) foldNow(kind === 'mute' ? { user: user_id } : { post: id });
    };
  }, [kind, id, user_id]);

  // Shared by the visible line and the button's label, so a screen reader hears what the undo is
  // about, as in "Undo. Post archived".
  const text = placeholderText(kind, username);
  return (
    <Animated.View entering={calm ? undefined : FadeIn.duration(180)} accessibilityLiveRegion="polite" style={styles.row}>
      <View style={styles.disc}>
        <Icon name={ICONS[kind]} size={18} color={textMuted} />
      </View>
      <Text {...fitOne(0.8)} style={styles.text}>
        {text}
      </Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Undo. ${text}`}
        hitSlop={10}
        onPress={() => void undo(kind, post)}
        style={({ pressed }) => [styles.undo, pressed && styles.pressed]}
      >
        <Icon name="undo" size={15} color={link} />
        <Text {...fitOne(0.8)} style={styles.undoText}>
          Undo
        </Text>
      </Pressable>
    </Animated.View>
  );
}

const useStyles = makeStyles((c) => ({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: feedTokens.padX,
    marginVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: c.border,
    backgroundColor: c.surface,
  },
  disc: { width: 30, height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center', backgroundColor: c.surface2 },
  text: { flex: 1, fontFamily: F.bold, fontSize: 15, color: c.textBody },
  undo: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 4 },
  pressed: { opacity: 0.75 },
  undoText: { fontFamily: F.heavy, fontSize: 15, color: c.link },
}));

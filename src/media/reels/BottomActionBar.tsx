/*
 * Lays a row of buttons along the bottom of a full-screen post, with a short note and the "more"
 * menu above it. The post passed in is swapped for its live record, from which the counts and the
 * saved and reroasted marks are drawn. Presses go through the actions built by `makeBarActions`,
 * except for the like button, which acts by itself, and reroasting, which opens its sheet
 * directly. Opening the menu is reported through `onPin`, and closing it reports the opposite.
 */
import { type ReactNode, memo, useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { getPost, useLivePost } from '@/core/posts/livePosts';
import { type Post, sameUser } from '@/core/records/post';
import { useMeLite } from '@/core/session/SessionProvider';
import { LikeButton } from '@/feed/reactions/LikeButton';
import { togglePrivate } from '@/feed/reactions/reactionActions';
import { openReroastSheet } from '@/feed/reroast';
import { PressScale } from '@/ui/touch/PressScale';
import { compact } from '@/ui/format';
import { haptic } from '@/ui/touch/haptic';
import { useSheetBack } from '@/ui/layers/overlay';
import { usePrefs } from '@/ui/prefs';
import { DENSE_MAX_SCALE } from '@/ui/textScale';
import { F, mediaTokens } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { makeBarActions } from './barActions';
import { vc } from '../videoStyles';
import { BarMenu } from './BarMenu';
import { NotePill } from './NotePill';
import { menuRows } from './menuRows';
import { claimChromeTouch } from './chromeClaim';
import { useNote } from './useNote';

interface BottomActionBarProps {
  post: Post;
  bottomInset: number;
  onComment: (postId: string) => void;
  /** Called before it leads away from the viewer. */
  onLeave?: () => void;
  /** Its menu opened or closed. */
  onPin?: (open: boolean) => void;
}

/** The least height of the row. */
export const BAR_H = 52;

/**
 * Fills the like callbacks that `makeBarActions` is given, so a like isn't carried out or felt a
 * second time here.
 */
const nothing = () => {};

/** What one can do with a full-screen post. */
export const BottomActionBar = memo(function BottomActionBar({
  post: loaded,
  bottomInset,
  onComment,
  onLeave,
  onPin,
}: BottomActionBarProps) {
  // Read the post from here on, not `loaded`: the prop is what the parent had, and its counts may
  // have moved on since.
  const post = useLivePost(loaded.id, loaded);
  const me = useMeLite();
  const videoQuality = usePrefs((prefs) => prefs.videoQuality);
  const autoAdvance = usePrefs((prefs) => prefs.autoAdvance);
  const { id, comment_count, reroast_count, reroasted } = post;
  const saved = post.mine.includes('save');
  const { note, say } = useNote(id);

  // Keyed by the post's id, so an open menu belongs to one post and not to whichever the bar shows
  // next.
  const [menuOpen, setMenuOpen] = useKeyedState(id, false);
  const closeMenu = () => setMenuOpen(false);
  useSheetBack(menuOpen, closeMenu);
  // As an effect event it calls the latest `onPin` without being a dependency. Otherwise a parent
  // that passes a new function on each render would unpin and pin again each time.
  const pin = useEffectEvent((open: boolean) => onPin?.(open));
  useEffect(() => {
    // A closed menu reports nothing on mount. Once `pin(true)` has run, the cleanup sends
    // `pin(false)` both when the menu closes and when the bar unmounts with it open, so the parent
    // isn't left pinned.
    if (!menuOpen) return;
    pin(true);
    return () => pin(false);
  }, [menuOpen]);

  const actions = makeBarActions(id, {
    // The like button acts by itself.
    like: nothing,
    openComments: onComment,
    openShare: (postId) => void togglePrivate(postId, 'share', true, true),
    // Toggles from the current state rather than the rendered one, so the same button opens and
    // closes the menu.
    openMenu: () => setMenuOpen((open) => !open),
    // Looks the post up at the moment of asking, so the answer doesn't depend on the last render.
    // A post that isn't found counts as not saved.
    isSaved: (postId) => getPost(postId)?.mine.includes('save') ?? false,
    toggleSave: (postId) => void togglePrivate(postId, 'save', undefined, true),
    toast: say,
    haptic: { like: nothing, light: haptic.tap, success: haptic.success },
  });
  // Order matters: the cover comes first and so lies under the note, the menu and the bar, which
  // stay pressable while it catches taps elsewhere. It closes as soon as a finger lands; `onPress`
  // is there too because a screen reader can activate it without a press-in, and closing twice
  // does no harm.
  return (
    <View style={[vc.cover, styles.layer]}>
      {menuOpen && <Pressable role="button" aria-label="Close menu" onPressIn={closeMenu} onPress={closeMenu} style={vc.cover} />}
      {note !== null && <NotePill note={note} onLeave={onLeave} />}
      {menuOpen && (
        <BarMenu
          rows={menuRows({ post, mine: sameUser(post.user_id, me?.id), videoQuality, autoAdvance, say, onLeave })}
          onClose={closeMenu}
        />
      )}
      <View onTouchStart={() => claimChromeTouch()} style={[styles.bar, { paddingBottom: bottomInset }]}>
        <View style={styles.slot}>
          <LikeButton postId={id} fallback={post} variant="bar" />
        </View>
        <BarButton icon="chat" size={25} label={`Replies, ${comment_count}`} count={comment_count} onPress={actions.comment} />
        <BarButton
          icon="reroast"
          label={`Reroast or quote, ${reroast_count}`}
          count={reroast_count}
          selected={reroasted}
          onPress={() => openReroastSheet(post, me?.id)}
        />
        <BarButton icon="send" label="Share post" onPress={actions.share} />
        <BarButton
          icon="bookmark"
          size={25}
          label={saved ? 'Saved. Remove from saved' : 'Save post'}
          selected={saved}
          filled={saved}
          onPress={actions.save}
        />
        <BarButton icon="more" label="More options" onPress={actions.menu} />
      </View>
    </View>
  );
});

/**
 * `selected` turns the button to the accent colour, `filled` also draws the icon in its active
 * form. A saved post gets both, a reroasted one just the colour.
 */
interface BarButtonProps {
  icon: IconName;
  size?: number;
  label: string;
  count?: number;
  selected?: boolean;
  filled?: boolean;
  onPress: () => void;
  children?: ReactNode;
}

/**
 * A count of 0 is not drawn, which is also how the share and "more" buttons, which pass none, stay
 * without a number.
 */
function BarButton({ icon, size = 24, label, count = 0, selected, filled, onPress }: BarButtonProps) {
  const color = selected ? mediaTokens.accent : mediaTokens.fg;
  return (
    <View style={styles.slot}>
      <PressScale scaleTo={0.92} feedback="none" aria-label={label} aria-selected={selected} hitSlop={6} onPress={onPress} style={styles.button}>
        <Icon name={icon} size={size} color={color} active={filled} />
        {count > 0 && (
          <Text numberOfLines={1} maxFontSizeMultiplier={DENSE_MAX_SCALE} style={[styles.count, vc.digits, { color }]}>
            {compact(count)}
          </Text>
        )}
      </PressScale>
    </View>
  );
}

/**
 * The layer covers the screen but lets touches through wherever it has no child, so the post
 * behind can still be tapped and dragged. Equal `flex` keeps the buttons evenly spaced however
 * wide a count gets.
 */
const styles = StyleSheet.create({
  layer: { justifyContent: 'flex-end', pointerEvents: 'box-none' },
  bar: { minHeight: BAR_H, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 6 },
  slot: { flex: 1, alignItems: 'center' },
  button: { minWidth: 44, minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  count: { fontFamily: F.heavy, fontSize: 14, lineHeight: 18 },
});

/*
 * Shows the sheet of choices for one message: a tray of reactions, a list of actions and a cancel
 * button. `OpenSheet` owns the frame and one piece of state, whether deleting for everyone is
 * being confirmed, and swaps `Choices` for the question when it is. Each choice closes the sheet
 * first and then calls back to the parent, except "Delete for everyone", which leads to the
 * question and acts after a second press. The parent controls `visible`, so `onClose` has to turn
 * it off.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { type PostReaction, REACTION_META } from '@/core/posts/reactionRules';
import { ReactionIcon } from '@/feed/ReactionIcon';
import { haptic } from '@/ui/touch/haptic';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { makeStyles, useColors } from '@/ui/theme';
import { F, typo } from '@/ui/tokens';
import { ChatSheet } from './ChatSheet';
import { DM_MASCOT_TRAY, isMyMascot, MASCOT_REACTION_KEY } from './mascotReactions';

interface MessageActionsProps {
  visible: boolean;
  /** A line about the message. */
  preview: string;
  /**
   * Null when the user has given none. The matching tray button is shown as selected.
   */
  myReaction: string | null;
  canReact: boolean;
  /**
   * The reactions on offer, in this order. `DM_MASCOT_TRAY` when left out.
   */
  tray?: readonly PostReaction[];
  canReply: boolean;
  canCopy: boolean;
  /**
   * This and the next one double as switches: without the callback there is no row for it.
   */
  onCopyLink?: () => void;
  onShowReactions?: () => void;
  /**
   * True when left out, unlike the other switches, which have to be given or are off.
   */
  canDelete?: boolean;
  canDeleteForEveryone: boolean;
  /** The message exists on this phone alone. */
  localOnly: boolean;
  onClose: () => void;
  /** Null takes the reaction back. */
  onReact: (emoji: string | null) => void;
  onReply: () => void;
  onCopy: () => void;
  onDeleteForMe: () => void;
  onDeleteForEveryone: () => void;
}

/** What can be done with a message, after a long press on it. */
export function MessageActions({ visible, ...sheet }: MessageActionsProps) {
  // Mounts the sheet for each opening instead of hiding it, so a question left open is forgotten
  // on closing and the next opening begins with the choices.
  return visible && <OpenSheet {...sheet} />;
}

/**
 * `onDeleteForEveryone` is taken out of the rest on purpose: `Choices` gets `ask` under that name,
 * so its row can't delete directly.
 */
function OpenSheet({ preview, onClose, onDeleteForEveryone, ...choices }: Omit<MessageActionsProps, 'visible'>) {
  const styles = useStyles();
  const [confirming, setConfirming] = useState(false);
  // It lies where "Delete for everyone" was tapped.
  const pointerEvents = useArrivalTouch(confirming, DOUBLE_TAP_MS);
  // Only turns the sheet to the question; nothing is deleted and nothing closes yet.
  const ask = () => {
    haptic.tick();
    setConfirming(true);
  };
  // Runs from the second, confirming press. Closing comes first here as well, so the parent sees
  // the same order for every action.
  const deleteForEveryone = () => {
    onClose();
    haptic.thud();
    onDeleteForEveryone();
  };
  // The two cancels differ: the one beside the question goes back to the choices, the one in
  // `Choices` closes the sheet. `pointerEvents` sits on the list of answers alone, so the backdrop
  // can be pressed right away.
  return (
    <ChatSheet closeLabel="Close message actions" onClose={onClose}>
      <Text numberOfLines={2} style={styles.preview}>
        {preview}
      </Text>
      {confirming ? (
        <>
          <Text accessibilityLiveRegion="polite" style={styles.question}>
            Delete for everyone? It&apos;ll show as &quot;This message was deleted&quot; for both of you.
          </Text>
          <View style={[styles.list, { pointerEvents }]}>
            <ActionRow first label="Delete for everyone" icon="trash" danger onPress={deleteForEveryone} />
            <ActionRow label="Cancel" onPress={() => setConfirming(false)} />
          </View>
        </>
      ) : (
        <Choices {...choices} onClose={onClose} onDeleteForEveryone={ask} />
      )}
    </ChatSheet>
  );
}

function Choices({
  myReaction,
  canReact,
  tray = DM_MASCOT_TRAY,
  canReply,
  canCopy,
  onCopyLink,
  onShowReactions,
  canDelete = true,
  canDeleteForEveryone,
  localOnly,
  onClose,
  onReact,
  onReply,
  onCopy,
  onDeleteForMe,
  onDeleteForEveryone,
}: Omit<MessageActionsProps, 'visible' | 'preview'>) {
  const styles = useStyles();
  // Makes a press handler that closes the sheet and then acts: `closing(onReply)` calls `onClose`,
  // then `onReply`.
  const closing = (act?: () => void) => () => {
    onClose();
    act?.();
  };
  // Each entry is a row or something falsy, and the filter keeps the rows in this order. The last
  // one skips `closing`, since the sheet has to stay open for the question. Labels also serve as
  // React keys, so no two rows may share one. The cast is needed for the icons, which the bare
  // array would type as plain strings.
  const rows = [
    canReply && { label: 'Reply', icon: 'chat', onPress: closing(onReply) },
    canCopy && { label: 'Copy', icon: 'copy', onPress: closing(onCopy) },
    onCopyLink && { label: 'Copy link', icon: 'check', onPress: closing(onCopyLink) },
    onShowReactions && { label: 'See reactions', icon: 'chat', onPress: closing(onShowReactions) },
    canDelete && { label: localOnly ? 'Delete' : 'Delete for me', icon: 'trash', danger: true, onPress: closing(onDeleteForMe) },
    canDeleteForEveryone && { label: 'Delete for everyone', icon: 'trash', danger: true, onPress: onDeleteForEveryone },
  ].filter((row) => !!row) as Omit<ActionRowProps, 'first'>[];
  // Tray and list are left out when they have nothing to show, the list so that no empty box
  // remains. Cancel is there in any case.
  return (
    <>
      {canReact && (
        <View aria-label="React" style={styles.tray}>
          {tray.map((kind) => (
            <TrayButton
              key={kind}
              kind={kind}
              selected={isMyMascot(myReaction, kind)}
              onPress={(emoji) => {
                // Same order as `closing`, written out because the emoji has to be passed along.
                onClose();
                haptic.tick();
                onReact(emoji);
              }}
            />
          ))}
        </View>
      )}
      {rows.length > 0 && (
        <View style={styles.list}>
          {rows.map((row, place) => (
            <ActionRow key={row.label} first={place === 0} {...row} />
          ))}
        </View>
      )}
      <Pressable role="button" onPress={onClose} style={({ pressed }) => [styles.cancel, pressed && styles.pressed]}>
        <Text style={styles.cancelLabel}>Cancel</Text>
      </Pressable>
    </>
  );
}

interface TrayButtonProps {
  kind: PostReaction;
  selected: boolean;
  /**
   * Gets null when the selected reaction is pressed again.
   */
  onPress: (emoji: string | null) => void;
}

/**
 * Works as a toggle. With 😍 as the user's reaction, the Love button reads "Remove Love reaction"
 * and sends null; the LOL button reads "React LOL" and sends 😂 from `MASCOT_REACTION_KEY`.
 */
function TrayButton({ kind, selected, onPress }: TrayButtonProps) {
  const styles = useStyles();
  const word = REACTION_META[kind].label;
  return (
    <Pressable
      role="button"
      aria-label={selected ? `Remove ${word} reaction` : `React ${word}`}
      aria-selected={selected}
      aria-pressed={selected}
      onPress={() => onPress(selected ? null : MASCOT_REACTION_KEY[kind])}
      style={({ pressed }) => [styles.kind, selected && styles.mine, pressed && styles.shrunk]}
    >
      <ReactionIcon r={kind} size={36} />
    </Pressable>
  );
}

interface ActionRowProps {
  label: string;
  icon?: IconName;
  danger?: boolean;
  /**
   * Drops the dividing line above the row, which would otherwise run along the top edge of the
   * list.
   */
  first?: boolean;
  onPress: () => void;
}

function ActionRow({ label, icon, danger = false, first = false, onPress }: ActionRowProps) {
  const styles = useStyles();
  const colors = useColors();
  // One colour for icon and label, so a dangerous row is marked as a whole.
  const ink = danger ? colors.danger : colors.text;
  return (
    <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.row, !first && styles.divided, pressed && styles.pressed]}>
      {icon && <Icon name={icon} size={22} color={ink} />}
      <Text style={[styles.label, { color: ink }]}>{label}</Text>
    </Pressable>
  );
}

/**
 * `kind` has a transparent border of 2 from the start: `mine` then only colours it, and selecting
 * a reaction doesn't shift the icon. The list clips its rows, so a pressed first or last row keeps
 * within the rounded corners.
 */
const useStyles = makeStyles((c) => ({
  preview: { ...typo.caption, fontSize: 14, lineHeight: 19, paddingHorizontal: 4, color: c.textMuted },
  tray: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: -8 },
  kind: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    borderWidth: 2,
    borderColor: 'transparent',
  },
  mine: { borderColor: c.green, backgroundColor: c.greenSoft },
  shrunk: { transform: [{ scale: 0.88 }] },
  question: { fontFamily: F.heavy, fontSize: 16, lineHeight: 22, paddingHorizontal: 4, color: c.text },
  list: { overflow: 'hidden', borderRadius: 18, backgroundColor: c.surface2 },
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 16, paddingVertical: 10 },
  divided: { borderTopWidth: 1, borderColor: c.border },
  pressed: { backgroundColor: c.pressed },
  label: { flex: 1, fontFamily: F.heavy, fontSize: 16 },
  cancel: { minHeight: 50, alignItems: 'center', justifyContent: 'center', borderRadius: 18 },
  cancelLabel: { fontFamily: F.heavy, fontSize: 16, color: c.textMuted },
}));

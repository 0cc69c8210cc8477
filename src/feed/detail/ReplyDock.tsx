/*
 * Lays out everything needed to write a reply: mention suggestions, the line naming who is
 * answered, tags and the text field. The text, caret, tags and sending state all live in the draft
 * that is passed in, and the parts below read and change that one draft. The parent gets hold of
 * the field through the ref, to focus it when somebody chooses what to answer.
 */
import type { Ref } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { BuzzTagRow } from '@/compose/buzzTags/BuzzTagRow';
import { DetectChip } from '@/compose/buzzTags/DetectChip';
import { MentionSuggest } from '@/compose/MentionSuggest';
import { ReplyComposer, type ReplyComposerHandle } from '@/compose/reply/ReplyComposer';
import { useSession } from '@/core/session/SessionProvider';
import { makeStyles, useColors, useKeyboardAppearance } from '@/ui/theme';
import { feedTokens, typo } from '@/ui/tokens';
import type { ReplyDraft } from './useReplyDraft';

/**
 * Suggestions and composer share this limit, so that both work to the same length when a picked
 * mention is put into the text.
 */
const MAX_REPLY = 500;

/** Stays at the foot of a post, ready for a comeback. */
export function ReplyDock({ ref, draft }: { ref?: Ref<ReplyComposerHandle>; draft: ReplyDraft }) {
  const styles = useStyles();
  const { textMuted } = useColors();
  const keyboardAppearance = useKeyboardAppearance();
  const { bottom } = useSafeAreaInsets();
  const { me } = useSession();
  // The draft belongs to the caller, which also sets whom it answers when a reply in the list is
  // chosen.
  const { text, setText, caret, setCaret, buzz, answering, setAnswering, sending, send } = draft;
  // An inset of 34 gives 34 below the field, and an inset of 0 still leaves 4.
  return (
    <View style={[styles.dock, { paddingBottom: Math.max(bottom, 4) }]}>
      <MentionSuggest
        text={text}
        caret={caret}
        max={MAX_REPLY}
        buzz
        onPick={(changed, at, page) => {
          // Text and caret are set together: the position given belongs to the changed text, not
          // to the one before it.
          setText(changed);
          setCaret(at);
          // Not every pick comes with a page; one without it changes only the text.
          if (page) buzz.addPick(page);
        }}
      />
      {answering && (
        <View style={styles.answering}>
          <Text numberOfLines={1} style={styles.to}>
            Replying to <Text style={styles.name}>@{answering.username}</Text>
          </Text>
          <Pressable role="button" aria-label="Reply to the post instead" hitSlop={14} onPress={() => setAnswering(null)}>
            <Icon name="close" size={16} color={textMuted} />
          </Pressable>
        </View>
      )}
      <DetectChip text={text} tagged={buzz.tagged} onAdd={buzz.attach} />
      <BuzzTagRow tagged={buzz.tagged} onRemove={buzz.remove} />
      <ReplyComposer
        ref={ref}
        text={text}
        onChangeText={setText}
        caret={caret}
        onCaret={setCaret}
        max={MAX_REPLY}
        meAvatar={{ seed: me?.username ?? '', url: me?.avatar_url ?? null }}
        placeholder="Your comeback"
        keyboardAppearance={keyboardAppearance}
        sending={sending}
        onSubmit={send}
      />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  dock: { gap: 6, paddingTop: 8, paddingHorizontal: feedTokens.padX, borderTopWidth: 1, borderColor: c.divider, backgroundColor: c.surface },
  answering: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  to: { ...typo.caption, flexShrink: 1, color: c.textMuted },
  name: { ...typo.captionStrong, color: c.link },
}));

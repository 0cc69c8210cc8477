/*
 * Gathers the Buzz pages of a post from suggestions, detection, the pick sheet and newly created
 * pages. `useComposerBuzz` holds the tags, and an effect copies their ids to `entities` in the
 * writing store. While the post is anonymous, only the suggestions remain on the screen.
 */
import { useEffect, useState } from 'react';
import { Pressable, Text } from 'react-native';
import { useStore } from 'zustand';
import { Icon } from '@/art/Icon';
import { onBuzzCreated } from '@/buzz/buzzCreated';
import { MAX_POST_ENTITIES } from '@/buzz/buzzRules';
import { dense } from '@/ui/fitText';
import { haptic } from '@/ui/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { F, minTouch, radius } from '@/ui/tokens';
import type { AidProps } from './aids';
import { BuzzPickSheet } from './BuzzPickSheet';
import { BuzzTagRow } from './BuzzTagRow';
import { DetectChip } from './DetectChip';
import { MentionSuggest } from './MentionSuggest';
import { useComposerBuzz } from './useComposerBuzz';
import { putText } from './writing';

/** Mentions for the word at the caret, and the Buzz pages that the post is about. */
export function BuzzAid({ writing, max }: AidProps) {
  const styles = useStyles();
  const { textMuted } = useColors();
  const { text, caret, anonymous } = useStore(writing);
  // Read once at mount: this is the page that the post starts with, and a later change in the
  // store attaches nothing.
  const [about] = useState(() => writing.getState().about);
  const buzz = useComposerBuzz(text, { attached: about ? [about] : [] });
  const [picking, setPicking] = useState(false);

  // One string lets the effect compare ids by content: 'a' and 'b' give 'a,b' however often the
  // array is made anew. This component follows the whole store, so a write after each render would
  // render it again and again.
  const ids = buzz.ids.join();
  // With no ids the split is skipped, since it would give a list of one empty id.
  useEffect(() => writing.setState({ entities: ids ? ids.split(',') : [] }), [writing, ids]);
  // A page that the writer has just opened from a suggestion.
  const { attach } = buzz;
  // What `onBuzzCreated` returns is the effect's cleanup, so a new `attach` takes the place of the
  // old one.
  useEffect(() => onBuzzCreated(attach), [attach]);

  return (
    <>
      <MentionSuggest
        text={text}
        caret={caret}
        max={max}
        tags
        buzz
        allowCreate
        onPick={(changed, at, page) => {
          // The changed text and the caret go in together. A pick may come without a page, and
          // then nothing is tagged.
          putText(writing, changed, at);
          if (page) buzz.addPick(page);
        }}
      />
      {!anonymous && (
        <>
          <DetectChip text={text} tagged={buzz.tagged} onAdd={attach} />
          <BuzzTagRow tagged={buzz.tagged} onRemove={buzz.remove} />
          {buzz.tagged.length < MAX_POST_ENTITIES && (
            <Pressable
              role="button"
              onPress={() => {
                haptic.tap();
                setPicking(true);
              }}
              style={styles.tag}
            >
              <Icon name="search" size={18} color={textMuted} />
              <Text {...dense} style={styles.tagText}>
                Tag a film, brand or place
              </Text>
            </Pressable>
          )}
          <BuzzPickSheet visible={picking} onClose={() => setPicking(false)} onPick={attach} taggedIds={buzz.tagged.map(({ id }) => id)} />
        </>
      )}
    </>
  );
}

const useStyles = makeStyles((c) => ({
  tag: {
    minHeight: minTouch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    borderRadius: radius.md,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: c.border,
  },
  tagText: { flex: 1, fontFamily: F.heavy, fontSize: 14, color: c.textMuted },
}));

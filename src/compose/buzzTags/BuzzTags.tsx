import { useEffect, useState } from 'react';
import { Pressable, Text } from 'react-native';
import { Icon } from '@/art/Icon';
import { onBuzzCreated } from '@/buzz/buzzCreated';
import { MAX_POST_ENTITIES } from '@/buzz/buzzRules';
import { dense } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { F, minTouch, radius } from '@/ui/tokens';
import { BuzzPickSheet } from './BuzzPickSheet';
import { BuzzTagRow } from './BuzzTagRow';
import { DetectChip } from './DetectChip';
import type { ComposerBuzz } from './useComposerBuzz';

/** The Buzz pages that a new post is about, and ways to more of them. */
export function BuzzTags({ text, buzz }: { text: string; buzz: ComposerBuzz }) {
  const styles = useStyles();
  const { textMuted } = useColors();
  const [picking, setPicking] = useState(false);
  const { tagged, attach, remove } = buzz;

  // A page that the writer has just opened from a suggestion.
  useEffect(() => onBuzzCreated(attach), [attach]);

  return (
    <>
      <DetectChip text={text} tagged={tagged} onAdd={attach} />
      <BuzzTagRow tagged={tagged} onRemove={remove} />
      {tagged.length < MAX_POST_ENTITIES && (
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
      <BuzzPickSheet visible={picking} onClose={() => setPicking(false)} onPick={attach} taggedIds={tagged.map(({ id }) => id)} />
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

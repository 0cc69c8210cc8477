/*
 * Draws a heading with an optional icon before it and an optional button after it. The title is
 * split first, and the heading and the button's label both use the text that remains.
 */
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';
import { BuzzIcon, type BuzzIconName, splitLeadIcon } from '@/art/BuzzIcon';
import { IconChevronRight } from '@/art/glyphs';
import { makeStyles } from '@/ui/theme';
import { F, typo } from '@/ui/tokens';
import { useBoardInk } from './useBoardInk';

interface BoardHeadProps {
  /** An emoji in front becomes its icon. */
  title: string;
  /**
   * Wins over an icon found in the title, whose text is still the split one.
   */
  icon?: BuzzIconName;
  /**
   * Without it there is no button. A function made anew on each render of the parent defeats the
   * memo.
   */
  onSeeAll?: () => void;
}

/** The title of a stretch of a board. */
export const BoardHead = memo(function BoardHead({ title, icon, onSeeAll }: BoardHeadProps) {
  const styles = useStyles();
  const { ink } = useBoardInk();
  const split = splitLeadIcon(title);
  const shown = icon ?? split.icon;
  return (
    <View style={styles.head}>
      {shown && <BuzzIcon name={shown} size={20} color={ink} />}
      <Text role="heading" numberOfLines={1} style={styles.title}>
        {split.text}
      </Text>
      {onSeeAll && (
        <Pressable role="button" aria-label={`See all ${split.text}`} hitSlop={4} onPress={onSeeAll} style={styles.all}>
          <Text maxFontSizeMultiplier={1.3} style={[styles.allText, { color: ink }]}>
            See all
          </Text>
          <IconChevronRight size={16} color={ink} />
        </Pressable>
      )}
    </View>
  );
});

/**
 * The head is at least as tall as the button, so rows with and without one line up. The title's
 * flex pushes the button to the far end and lets a long title be cut short.
 */
const useStyles = makeStyles((c) => ({
  head: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 12 },
  title: { ...typo.title3, flex: 1, color: c.text },
  all: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 2 },
  allText: { fontFamily: F.heavy, fontSize: 14 },
}));

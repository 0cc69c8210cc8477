/*
 * Puts a heading and the caller's content into a bottom sheet that can be dragged. `onClose` goes
 * to `useDraggedSheet` alone; the content receives the sheet's own `close` and should call that,
 * since calling `onClose` directly would skip the slide.
 */
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { makeStyles } from '@/ui/theme';
import { typo } from '@/ui/tokens';

interface AddaSheetProps {
  title: string;
  onClose: () => void;
  /** `close` lets the sheet slide away before its owner hears of it. */
  children: (close: () => void) => ReactNode;
}

/** A titled sheet above the keyboard. */
export function AddaSheet({ title, onClose, children }: AddaSheetProps) {
  const styles = useStyles();
  const frame = useDraggedSheet(onClose);
  // Passed as `head`, apart from the content, so callers supply only the title's text.
  const head = (
    <Text role="heading" maxFontSizeMultiplier={1.3} style={styles.title}>
      {title}
    </Text>
  );
  return (
    <BottomSheet sheet={frame} closeLabel="Close" head={head}>
      {children(frame.close)}
    </BottomSheet>
  );
}

const useStyles = makeStyles((c) => ({
  title: { ...typo.title3, paddingHorizontal: 16, paddingTop: 4, paddingBottom: 12, color: c.text },
}));

/*
 * Gives the squad's sheets a shared head, body and way of closing. The content is a function that
 * receives `close`, so buttons inside can shut the sheet through its animation and still have
 * something run afterwards.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { F } from '@/ui/tokens';
import { G, GT } from '../../rooms/lobby/gameLook';

interface SquadSheetFrameProps {
  title: string;
  sub: string;
  /**
   * Tells the parent to drop the sheet; the content should call the `close` it is given instead.
   */
  onClose: () => void;
  /** Gets what closes the sheet; `then` runs once it has gone. */
  children: (close: (then?: () => void) => void) => ReactNode;
}

/** The frame of the squad's small sheets. */
export function SquadSheetFrame({ title, sub, onClose, children }: SquadSheetFrameProps) {
  // `onClose` goes to the hook along with half the window's height, which follows rotation and
  // resizing.
  const sheet = useDraggedSheet(onClose, useWindowDimensions().height * 0.5);
  const close = (then?: () => void) => {
    if (!then) return sheet.close();
    // `onClose` comes first, so the parent has let go of the sheet before `then` navigates or
    // opens something else.
    sheet.closeThen(() => {
      onClose();
      then();
    });
  };
  return (
    <BottomSheet
      sheet={sheet}
      closeLabel="Close"
      grabber={G.faint}
      style={styles.sheet}
      head={
        <View style={styles.head}>
          <Text accessibilityRole="header" style={GT.title}>
            {title}
          </Text>
          <Text style={styles.sub}>{sub}</Text>
        </View>
      }
    >
      <View style={styles.body}>{children(close)}</View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: G.surface },
  head: { alignItems: 'center', gap: 2, paddingHorizontal: 20, paddingTop: 6, paddingBottom: 14 },
  sub: { fontFamily: F.semi, fontSize: 14, lineHeight: 19, textAlign: 'center', color: G.muted },
  body: { gap: 14, paddingHorizontal: 20, paddingBottom: 6 },
});

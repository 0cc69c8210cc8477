/*
 * The bar at the bottom of a composer: an optional media button on the left and the send button on
 * the right. It keeps no state of its own, since the kind only picks the send label and both
 * presses go straight to the caller's callbacks.
 */
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { Button3D } from '@/ui/Button3D';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { minTouch } from '@/ui/tokens';
import type { PostKind } from './postKinds';

/**
 * The Record type asks for a label for every PostKind, so a new kind doesn't compile until it has
 * one here.
 */
const SEND: Record<PostKind, string> = { roast: 'Roast it', text: 'Post it', poll: 'Ask it' };

interface ComposeFooterProps {
  kind: PostKind;
  sending: boolean;
  /** Missing where no media can be added. */
  onAddMedia?: () => void;
  onSend: () => void;
}

export function ComposeFooter({ kind, sending, onAddMedia, onSend }: ComposeFooterProps) {
  const styles = useStyles();
  const c = useColors();
  const { bottom } = useSafeAreaInsets();
  // The larger of the two paddings wins, they aren't added: an inset of 34 gives 34, an inset of 0
  // gives 8. The growing gap keeps the send button at the right even without the media button.
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, 8) }]}>
      {onAddMedia && (
        <PressScale aria-label="Add photos or a video" onPress={onAddMedia} style={styles.tool}>
          <Icon name="image" size={26} color={c.textBody} />
        </PressScale>
      )}
      <View style={styles.gap} />
      <Button3D label={SEND[kind]} onPress={onSend} loading={sending} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: 8,
    paddingLeft: 8,
    paddingRight: 16,
    borderTopWidth: 1,
    borderTopColor: c.divider,
    backgroundColor: c.elevated,
  },
  tool: { width: minTouch, height: minTouch, alignItems: 'center', justifyContent: 'center' },
  gap: { flex: 1 },
}));

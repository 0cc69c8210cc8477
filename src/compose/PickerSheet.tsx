import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';

interface OpenSheetProps {
  onClose: () => void;
  /** What a tap beside the sheet does, for those who listen. */
  closeLabel: string;
  /** Stays above what scrolls. The sheet is dragged by it. */
  head: ReactNode;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A sheet over a composer. Every opening begins anew. */
export const PickerSheet = ({ visible, ...sheet }: OpenSheetProps & { visible: boolean }) => (visible ? <OpenSheet {...sheet} /> : null);

function OpenSheet({ onClose, ...sheet }: OpenSheetProps) {
  const frame = useDraggedSheet(onClose);
  return <BottomSheet sheet={frame} {...sheet} />;
}

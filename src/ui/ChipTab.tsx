/*
 * Makes a Chip tappable and announces it as a tab. It keeps no state: the parent says which one is
 * selected and changes that in onPress.
 */
import { type LayoutChangeEvent, Pressable } from 'react-native';
import { Chip } from './Chip';
import { haptic } from './touch/haptic';

interface ChipTabProps {
  label: string;
  selected: boolean;
  onPress: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** One of a row of chips, of which one is chosen. */
export const ChipTab = ({ label, selected, onPress, onLayout }: ChipTabProps) => (
  <Pressable
    role="tab"
    aria-selected={selected}
    aria-label={label}
    hitSlop={8}
    onLayout={onLayout}
    onPress={() => {
      // Also felt when the tab is already selected, as the press is passed on in that case too.
      haptic.tick();
      onPress();
    }}
  >
    <Chip label={label} active={selected} />
  </Pressable>
);

import { type ComponentRef, type ReactNode, type Ref, createContext, use } from 'react';
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { GestureDetector, type PanGesture, useNativeGesture } from 'react-native-gesture-handler';

/** The swipe of the pager around a page, so that what scrolls sideways inside can go first. */
export const InnerPagerCtx = createContext<PanGesture | undefined>(undefined);

/** The native gesture of a sideways scroller: the pager around it waits until it has failed. */
export function useRailGesture() {
  const pager = use(InnerPagerCtx);
  // A thumb that drifts off the row goes on scrolling it; the pager would take over from a row that had let go.
  return useNativeGesture({ block: pager, shouldCancelWhenOutside: false });
}

interface HRailProps {
  style?: StyleProp<ViewStyle>;
  outerStyle?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  children?: ReactNode;
  scrollRef?: Ref<ComponentRef<typeof ScrollView>>;
}

/** A row that scrolls sideways and never turns the page that it lies on. */
export function HRail({ style, outerStyle, accessibilityLabel, children, scrollRef }: HRailProps) {
  return (
    <GestureDetector gesture={useRailGesture()}>
      <ScrollView
        ref={scrollRef}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={outerStyle}
        contentContainerStyle={style}
        accessibilityLabel={accessibilityLabel}
      >
        {children}
      </ScrollView>
    </GestureDetector>
  );
}

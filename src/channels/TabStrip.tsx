/*
 * Shows a row of chips that scrolls sideways and keeps the chosen one in view. Each chip reports
 * its place when it is laid out; reveal reads that place to scroll the rail. The choice itself
 * belongs to the parent, through value and onChange.
 */
import { type ComponentRef, useRef } from 'react';
import { type ScrollView, View } from 'react-native';
import { BarFade } from '@/ui/BarFade';
import { ChipTab } from '@/ui/ChipTab';
import { useHeaderSpace } from '@/ui/GlassHeader';
import { HRail } from '@/ui/HRail';

interface TabStripProps<Key extends string> {
  tabs: readonly { key: Key; label: string }[];
  value: Key;
  onChange: (tab: Key) => void;
}

/** What stays in sight of the tab before the chosen one. */
const BEFORE = 72;

/** Under a glass header: the parts of a screen, of which one is on show. */
export function TabStrip<Key extends string>({ tabs, value, onChange }: TabStripProps<Key>) {
  const rail = useRef<ComponentRef<typeof ScrollView>>(null);
  // Kept in a ref because places are only read when scrolling, so storing one needs no render.
  const places = useRef(new Map<Key, number>());
  // A chip at x 300 scrolls the rail to 228, leaving 72 of what precedes it visible.
  const reveal = (tab: Key) => rail.current?.scrollTo({ x: (places.current.get(tab) ?? 0) - BEFORE });
  return (
    <View style={{ zIndex: 1, paddingTop: useHeaderSpace() }}>
      <BarFade side="below" />
      <HRail scrollRef={rail} outerStyle={{ flexGrow: 0 }}>
        <View role="tablist" style={{ flexDirection: 'row', gap: 6, paddingHorizontal: 16, paddingVertical: 8 }}>
          {tabs.map(({ key, label }) => (
            <ChipTab
              key={key}
              label={label}
              selected={key === value}
              onLayout={({ nativeEvent }) => {
                places.current.set(key, nativeEvent.layout.x);
                // A chosen tab can't be revealed before its place is known, so the first scroll
                // waits for this layout.
                if (key === value) reveal(key);
              }}
              onPress={() => {
                reveal(key);
                onChange(key);
              }}
            />
          ))}
        </View>
      </HRail>
    </View>
  );
}

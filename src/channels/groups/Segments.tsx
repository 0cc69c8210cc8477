import { Pressable } from 'react-native';
import type { Channel } from '@/core/records/channel';
import { Chip } from '@/ui/Chip';
import { haptic } from '@/ui/touch/haptic';
import { HRail } from '@/ui/HRail';
import { matchesSeg, type Segment, SEGMENTS } from './channelList';

interface SegmentsProps {
  channels: readonly Channel[];
  value: Segment;
  onChange: (seg: Segment) => void;
}

/** Kinds of groups; those of which there are none aren't offered. */
export function Segments({ channels, value, onChange }: SegmentsProps) {
  const shown = SEGMENTS.filter(({ key }) => key === 'all' || key === value || channels.some((c) => matchesSeg(c, key)));
  return (
    <HRail style={{ gap: 8, paddingHorizontal: 16, paddingVertical: 4 }} accessibilityLabel="Kinds of groups">
      {shown.map(({ key, label }) => (
        <Pressable
          key={key}
          role="tab"
          aria-selected={key === value}
          aria-label={label}
          hitSlop={8}
          onPress={() => {
            haptic.tick();
            onChange(key);
          }}
        >
          <Chip label={label} active={key === value} />
        </Pressable>
      ))}
    </HRail>
  );
}

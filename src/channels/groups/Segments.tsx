/*
 * Offers the segments as chips and reports the pressed one; the parent holds the choice and passes
 * it back as the value.
 */
import type { Channel } from '@/core/records/channel';
import { ChipTab } from '@/ui/ChipTab';
import { HRail } from '@/ui/HRail';
import { matchesSeg, type Segment, SEGMENTS } from './channelList';

interface SegmentsProps {
  channels: readonly Channel[];
  value: Segment;
  onChange: (seg: Segment) => void;
}

/** Kinds of groups; those of which there are none aren't offered. */
export function Segments({ channels, value, onChange }: SegmentsProps) {
  // The selected chip stays even when its last group is gone, or the list would be filtered with
  // no chip showing why.
  const shown = SEGMENTS.filter(({ key }) => key === 'all' || key === value || channels.some((c) => matchesSeg(c, key)));
  return (
    <HRail style={{ gap: 8, paddingHorizontal: 16, paddingVertical: 4 }} accessibilityLabel="Kinds of groups">
      {shown.map(({ key, label }) => (
        <ChipTab key={key} label={label} selected={key === value} onPress={() => onChange(key)} />
      ))}
    </HRail>
  );
}

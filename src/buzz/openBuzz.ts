import { prepareBuzz } from '@/nav/prepare';
import type { BuzzCardData } from './buzzRecords';
import type { SectionSource } from './buzzSections';

/** Cards hand the page back; the screen decides what to report and where to go. */
export type OpenBuzz = (entity: BuzzCardData, position: number, source: SectionSource) => void;

export interface PlacedBuzz {
  e: BuzzCardData;
  /** Its place in the list or rail. */
  position: number;
  source: SectionSource;
  onOpen: OpenBuzz;
}

/** The presses of a card: the page is warm by the time that the finger lifts, and whoever opens it answers with a tick. */
export const pressesOf = ({ e, position, source, onOpen }: PlacedBuzz) => ({
  feedback: 'none' as const,
  onPressIn: () => prepareBuzz(e.slug, e.cover_url),
  onPress: () => onOpen(e, position, source),
});

import type { BuzzRef } from '@/buzz/buzzRecords';
import { trackBuzz } from '@/buzz/buzzEvents';
import { buzzPath } from '@/buzz/buzzLinks';
import { pushOnce } from '@/nav/pushOnce';

/** Opens a Buzz page from a row of the profile, and has it counted where that was. */
export function openBuzzPage({ id, slug, type }: BuzzRef, row: 'following' | 'mine', position: number): void {
  trackBuzz('buzz_result_clicked', { slug, props: { source: `profile:${row}`, entity_id: id, entity_type: type, position } });
  pushOnce(buzzPath(slug));
}

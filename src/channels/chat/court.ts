import { route } from '@/core/rest/route';
import { failureText } from '@/core/failureText';
import { toRoom } from '@/nav/toRoom';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toastStore';
import type { ChannelInfo } from '../channelRecords';

/** Gives the code of a new Roast Court, or of the one that the group has already. */
type OpenCourt = (channelId: string) => Promise<{ code: string }>;

let openCourt: OpenCourt | null = null;

/** Roast Court plugs in here at start-up; without it no group offers one. */
export const plugCourt = (open: OpenCourt): void => {
  openCourt = open;
};

export const hasCourt = (): boolean => openCourt !== null;

const court = route`/court/${'code'}`;
export const enterCourt = (code: string): void => void toRoom(court(code));

export async function startCourt({ id, joined }: Pick<ChannelInfo, 'id' | 'joined'>): Promise<void> {
  if (!openCourt) return;
  if (!joined) return toast.info('Join the group to open court.', '⚖️');
  haptic.tap();
  try {
    enterCourt((await openCourt(id)).code);
  } catch (error) {
    toast.err(failureText(error, 'Could not open court'));
  }
}

import type { LoadResult } from '@/core/cache/useLoad';
import type { Channel, ChannelList } from '@/core/records/channel';
import { Api } from '@/core/rest/Api';
import { failureText } from '@/core/failureText';
import { celebrate } from '@/motion/Confetti';
import { haptic } from '@/ui/touch/haptic';
import { sfx } from '@/ui/sound/sfx';
import { toast } from '@/ui/layers/toastStore';

/** Joins a group, or asks to. The list shows it at once, and takes it back when the server says no. */
export async function joinGroup(
  { id, name, approval_required: asks }: Channel,
  { mutate, silent }: Pick<LoadResult<ChannelList>, 'mutate' | 'silent'>,
): Promise<void> {
  const show = (joined: boolean, pending: boolean, more: number) =>
    mutate((list) => ({
      ...list,
      channels: list.channels.map((c) =>
        c.id === id ? { ...c, joined, pending, member_count: c.member_count + more } : c,
      ),
    }));

  show(!asks, asks, asks ? 0 : 1);
  try {
    const { status } = await Api.joinChannel(id);
    if (status === 'requested') {
      show(false, true, 0);
      if (!asks) void silent(); // It wanted no request before; its count was raised for nothing.
      haptic.success();
      toast.ok('Request sent. An admin will approve it soon.', '📨');
      return;
    }
    if (asks) show(true, false, 1);
    haptic.party();
    sfx.play('pop');
    celebrate({ emojis: ['🎉', '✨'], count: 20 });
    toast.ok(`Joined #${name}`, '🎉');
  } catch (error) {
    show(false, false, asks ? 0 : -1);
    haptic.error();
    toast.err(failureText(error, 'Could not join'));
  }
}

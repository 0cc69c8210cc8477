import { patchCached } from '@/core/cache/responseCache';
import { useLoad } from '@/core/cache/useLoad';
import { failureText } from '@/core/failureText';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toast';
import { usePoll } from '@/ui/usePoll';
import type { LiveChat } from '../adda/addaRecords';
import { ZereZaz } from '../ZereZaz';

const CHATTING_MS = 4000;
const WAITING_MS = 30_000;

/** The live chat of a page, kept up to date while somebody looks. */
export function useLiveChat(slug: string) {
  const key = `buzz:live:${slug}`;
  const load = useLoad(key, () => ZereZaz.live(slug));
  usePoll(load.silent, load.data?.is_live ? CHATTING_MS : WAITING_MS);

  /** Answers whether it went out. */
  const send = async (text: string): Promise<boolean> => {
    try {
      const message = await ZereZaz.sendLive(slug, text);
      patchCached([key], (chat: LiveChat) => ({ ...chat, messages: [...chat.messages.filter(({ id }) => id !== message.id), message] }));
      void load.silent(); // An answer that is still on its way doesn't know of it.
      return true;
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, "Couldn't send it. Try again."));
      return false;
    }
  };
  return { ...load, send };
}

import { copyText } from './clipboard';
import type { ShareOutcome } from './share';

export async function shareText(message: string, title?: string): Promise<ShareOutcome> {
  if (navigator.share) {
    try {
      await navigator.share({ text: message, title });
      return 'shared';
    } catch (error) {
      if (error instanceof DOMException && error.name === 'AbortError') return 'dismissed';
    }
  }
  if (await copyText(message)) return 'copied';
  throw new Error('This browser can neither share nor copy.');
}

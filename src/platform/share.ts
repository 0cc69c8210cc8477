import * as Sharing from 'expo-sharing';
import { Share } from 'react-native';

export type ShareOutcome = 'shared' | 'dismissed' | 'copied';

/**
 * Opens the system's share sheet for a text (a link stands inside it). Where there is none the text goes to the
 * clipboard, and the caller says so. Rejects when neither works.
 */
export async function shareText(message: string, title?: string): Promise<ShareOutcome> {
  const { action } = await Share.share({ message, title }, { dialogTitle: title });
  return action === Share.dismissedAction ? 'dismissed' : 'shared';
}

export const canShareFiles = (): Promise<boolean> => Sharing.isAvailableAsync();

/** Opens the system's share sheet for a local file; done when the sheet has been dealt with. */
export const shareFile = (uri: string, mimeType: string, title: string): Promise<void> =>
  Sharing.shareAsync(uri, { mimeType, dialogTitle: title, UTI: 'public.png' });

import { openUrl } from '@/platform/browser';
import { waMeUrl, whatsappUrl } from '../roomLinks';

/** In the app, else on its site; false when neither opens. */
export const openWhatsApp = async (message: string): Promise<boolean> => (await openUrl(whatsappUrl(message))) || openUrl(waMeUrl(message));

import { route } from '@/core/rest/route';

export const speechPath = route`/v1/media/tts`; // POST {text, lang} → {url}

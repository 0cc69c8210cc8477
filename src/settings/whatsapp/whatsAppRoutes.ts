import { route } from '@/core/rest/route';

export const whatsAppOptInPath = route`/v1/whatsapp/opt-in`; // GET, POST {phone, consent}, DELETE → {optedIn, phone, available}

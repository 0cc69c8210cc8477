export const EMAIL_RE = /^\S+@\S+\.\S+$/;
export const RESEND_COOLDOWN_S = 60;
const GMAIL_WEB = 'https://mail.google.com/mail/u/0/#inbox';

const CODE_LENGTH = { least: 6, most: 8 };

export const normEmail = (text: string): string => text.trim().toLowerCase();

export const cleanCode = (text: string): string => text.replace(/[^0-9]/g, '').slice(0, CODE_LENGTH.most);
export const codeReady = (text: string): boolean => cleanCode(text).length >= CODE_LENGTH.least;

/** Whole seconds until the same e-mail may be sent again. */
export function cooldownLeft(sentAt: number | null | undefined, now: number, cooldown = RESEND_COOLDOWN_S): number {
  return sentAt ? Math.max(0, Math.ceil(cooldown - (now - sentAt) / 1000)) : 0;
}

/** Addresses that open a mail app, the best first. */
export const mailAppUrls = (platform: string): string[] =>
  platform === 'ios' ? ['googlegmail://', 'message://', GMAIL_WEB] : [GMAIL_WEB];

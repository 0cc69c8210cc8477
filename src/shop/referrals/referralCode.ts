/*
 * Keeps an invitation code in storage and later sends it to the server with an id made for this
 * install. A claim takes the stored code first and turns to the shared page only when no code
 * waits. What was claimed is forgotten once the server has taken or refused it; after another
 * failure it stays for a later try. Two module variables keep callers that overlap from sending
 * the same claim twice.
 */
import type { Raw } from '@/core/records/readers';
import { Api } from '@/core/rest/Api';
import { post } from '@/core/rest/calls';
import { isRefusal } from '@/core/rest/recovery';
import { WEB_URL } from '@/core/rest/request';
import { claimReferralPath } from '@/core/rest/routes';
import { readText, removeStored, writeText } from '@/core/storedJson';
import { randomBytes } from '@/platform/random';
import { storage } from '@/platform/storage';
import { dropShareRef, pendingShareRef } from './shareRef';

/** By whose invitation somebody came. It waits on the phone, across restarts and sign-ins, until it has been claimed. */

const CODE_KEY = 'referral.pending';
const DEVICE_KEY = 'referral.device';
/**
 * Neither 0 nor 1 fits, and a code has 6 to 10 characters.
 */
const CODE = /^[A-Z2-9]{6,10}$/;
const DEVICE_LENGTH = 24;

export function savePendingReferral(text: string | null | undefined): string | null {
  // ' ab3k9x ' becomes 'AB3K9X' and fits; null and undefined don't, so they leave storage as it
  // was. A later code that fits replaces the one that waits.
  const code = text?.trim().toUpperCase() ?? '';
  if (!CODE.test(code)) return null;
  writeText(CODE_KEY, code);
  return code;
}

export const pendingReferral = (): string | null => readText(CODE_KEY);

/** One for each install; empty when the phone can't keep one. */
export function deviceId(): string {
  try {
    const known = storage.getItem(DEVICE_KEY);
    if (known) return known;
    // Each byte gives one character of 0-9 or a-z: 71 % 36 is 35, which is 'z'.
    const made = Array.from(randomBytes(DEVICE_LENGTH), (byte) => (byte % 36).toString(36)).join('');
    // If this write throws, the new id is dropped, so the caller never gets one that wasn't kept.
    storage.setItem(DEVICE_KEY, made);
    return made;
  } catch {
    return '';
  }
}

async function claim(send: () => Promise<Raw>, forget: () => void): Promise<Raw | null> {
  try {
    const answer = await send();
    forget();
    return answer;
  } catch (error) {
    if (isRefusal(error)) forget();
    return null;
  }
}

let claimingCode: Promise<unknown> | null = null;
let claimingShare = false;

async function claimShareRef(): Promise<Raw | null> {
  const ref = pendingShareRef();
  if (!ref || claimingShare) return null;
  claimingShare = true;
  const answer = await claim(() => post(claimReferralPath(), { ...ref, deviceId: deviceId() || undefined }), dropShareRef);
  claimingShare = false;
  return answer;
}

/** Claims the code that waits, else the page that somebody shared; the server's answer if it took it. */
export async function claimPendingReferral(): Promise<Raw | null> {
  const code = pendingReferral();
  if (!code) return claimShareRef();
  // A second caller waits for the running claim but gets null, so one caller alone hears the
  // answer.
  if (claimingCode) return claimingCode.then(() => null);
  // Another code may have been saved while the request ran; the comparison leaves that one
  // waiting.
  const claiming = claim(() => Api.claimReferral(code, deviceId()), () => pendingReferral() === code && removeStored(CODE_KEY));
  claimingCode = claiming;
  const answer = await claiming;
  claimingCode = null;
  return answer;
}

export const shareLinks = (code: string): { https: string; app: string } => ({ https: `${WEB_URL}/?ref=${code}`, app: `quipzy://ref/${code}` });

import { qs } from '@/core/rest/route';
import type { CallSession } from '../callStore';

const CODE = /^[A-Z2-9]{6}$/;

export const isCallCode = (value: unknown): value is string => typeof value === 'string' && CODE.test(value);

/** Where a call is on screen. */
export const callPath = (code: string, { video, role, group, name }: Partial<Omit<CallSession, 'code'>>): `/call/${string}` =>
  `/call/${code}?${qs({ video: video ? 1 : null, group: group ? 1 : null, in: role === 'callee' ? 1 : null, name })}`;

const LONGEST_WAY_MS = 10_000;

/** When a ring began. It comes live: one that seems older was dated by a clock that differs from the phone's. */
export function ringStartedAt(frameAt: unknown, now: number): number {
  const at = typeof frameAt === 'string' ? Date.parse(frameAt) : Number(frameAt ?? NaN);
  return at <= now && at > now - LONGEST_WAY_MS ? at : now;
}

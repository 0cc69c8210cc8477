import { makeThemed } from '@/ui/theme';

/** The colours of a call that was taken, and of one that wasn't. */
export const useTones = makeThemed((c) => ({
  ok: { fg: c.success, soft: c.successSoft },
  bad: { fg: c.danger, soft: c.dangerSoft },
}));

/*
 * Loads the privacy info of one chat at mount and sends changes to the server one at a time. After
 * a failed change it loads again, so that `info` follows what the server holds.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import type { ChatPrivacy } from '@/core/chat/chatPrivacy';
import { sameSession } from '@/core/session/epoch';
import { failureText } from '@/core/failureText';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toast';
import { type DmPrivacyInfo, PrivacyApi } from '../PrivacyApi';

/** What the server says about one chat's privacy, and the way to change it. The settings themselves are in the privacy store. */
export function useThreadPrivacy(peerId: string) {
  // Null until the first answer, and until then `change` does nothing.
  const [info, setInfo] = useState<DmPrivacyInfo | null>(null);
  const [error, setError] = useState<string | null>(null);
  const [saving, setSaving] = useState(false);

  const load = () => {
    const stillSigned = sameSession();
    PrivacyApi.dm(peerId).then(
      (answer) => {
        if (!stillSigned()) return;
        setInfo(answer);
        setError(null);
      },
      (failure: unknown) => {
        // An `info` that came earlier is kept beside the error.
        if (stillSigned()) setError(failureText(failure, 'Could not load'));
      },
    );
  };
  const open = useEffectEvent(load);
  // Runs at mount only, so each chat needs its own mount.
  useEffect(() => open(), []);

  const change = async (wanted: Partial<ChatPrivacy>) => {
    if (!info?.canChange || saving) return;
    haptic.tick();
    setSaving(true);
    try {
      await PrivacyApi.setDm(peerId, wanted);
      haptic.success();
    } catch (failure) {
      haptic.error();
      toast.err(failureText(failure, 'Could not save'));
      load();
    }
    // Reached after success and failure alike, since the catch throws nothing on; otherwise
    // `change` would stay shut.
    setSaving(false);
  };

  return { info, error, saving, load, change };
}

/*
 * Shows whether this phone can receive notifications and offers the step that is needed next. The
 * permission is checked on mount, after asking, and when the app becomes active again, and each
 * check also starts registration if the phone is allowed but not yet registered. The permission
 * lives in the component's state, whereas the progress of registration comes from the shared
 * `usePushReg` store.
 */
import { useEffect, useState } from 'react';
import {
  askOsPermission,
  fullScreenCallsAllowed,
  openFullScreenSettings,
  openOsSettings,
  osStatus,
  pushBuilt,
  registerPush,
  usePushReg,
} from '@/core/push/push';
import { REG_REASON_TEXT } from '@/core/push/pushRules';
import { useSession } from '@/core/session/SessionProvider';
import { onAppState } from '@/platform/appState';
import type { PushPermission } from '@/platform/pushToken';
import { Group } from '@/ui/Group';
import { Divider } from '../Divider';
import { InfoRow } from '../InfoRow';
import { NavRow } from '../NavRow';

/** Asks what the phone allows, and registers it as soon as it may ring. */
async function checkPhone(uid: string | null): Promise<PushPermission> {
  const permission = await osStatus();
  // Not awaited: the permission can be shown while registration runs, and its progress reaches the
  // screen through the store. The store is read after the await, so the state is current.
  if (permission.status === 'granted' && usePushReg.getState().status.state !== 'ok') void registerPush(uid);
  return permission;
}

/** It may have changed whenever the app comes back. */
function usePhoneState(uid: string | null) {
  // Null until the phone has first answered, which counts as not allowed.
  const [permission, setPermission] = useState<PushPermission | null>(null);
  // Passed as a function, so React calls it for the first render and not again on later ones.
  const [fullScreenOk, setFullScreenOk] = useState(fullScreenCallsAllowed);
  useEffect(() => {
    void checkPhone(uid).then(setPermission);
    // What `onAppState` returns is handed to React as the cleanup, so a new `uid` swaps the
    // listener instead of adding a second one.
    return onAppState((state) => {
      if (state !== 'active') return;
      // The user may have been to the phone's settings in between, so both answers are taken anew.
      setFullScreenOk(fullScreenCallsAllowed());
      void checkPhone(uid).then(setPermission);
    });
  }, [uid]);
  const askPermission = async () => {
    await askOsPermission(uid);
    // Checks again after the dialog instead of relying on its result, which also registers the
    // phone if the user has just agreed.
    setPermission(await checkPhone(uid));
  };
  return { permission, fullScreenOk, askPermission };
}

/**
 * A failure offers a forced retry. States other than 'failed' and 'ok' share the "Registering"
 * row, including 'idle' before registration has begun.
 */
function Registration({ uid }: { uid: string | null }) {
  const { status } = usePushReg();
  if (status.state === 'failed') {
    return (
      <NavRow
        icon="refresh"
        title="Couldn't register this phone"
        value={`${REG_REASON_TEXT[status.reason]}. Tap to retry`}
        onPress={() => void registerPush(uid, true)}
      />
    );
  }
  return status.state === 'ok' ? (
    <InfoRow icon="check" title="Registered ✓" sub="This phone gets calls, DMs and invites." />
  ) : (
    <InfoRow icon="check" title="Registering this phone…" />
  );
}

/** Whether notices reach this phone, and what to do when they don't. */
export function PhoneNotices() {
  const uid = useSession().me?.id ?? null;
  const { permission, fullScreenOk, askPermission } = usePhoneState(uid);
  const allowed = permission?.status === 'granted';

  function state() {
    if (!pushBuilt()) {
      return (
        <InfoRow
          icon="bell"
          title="Push is not set up in this build"
          sub="Update Quipzy to get calls and DMs when the app is closed."
        />
      );
    }
    if (allowed) {
      return (
        <>
          <InfoRow icon="bell" title="Notifications are on" sub="You can also fine-tune sounds per type in Android settings." />
          <Divider />
          <Registration uid={uid} />
        </>
      );
    }
    // Only an explicit false leads to the phone's settings, where asking in the app is no longer
    // possible. While `permission` is null or asking is still allowed, the row asks.
    return permission?.canAskAgain === false ? (
      <NavRow icon="bell" title="Notifications are blocked" value="Open phone settings to allow them" onPress={openOsSettings} />
    ) : (
      <NavRow
        icon="bell"
        title="Turn on notifications"
        value="Calls, DMs and invites even when the app is closed"
        onPress={() => void askPermission()}
      />
    );
  }
  // The full-screen row stands outside `state()`, so a build without push still offers it once
  // notifications are allowed.
  return (
    <Group title="ON THIS PHONE">
      {state()}
      {allowed && !fullScreenOk && (
        <>
          <Divider />
          <NavRow
            icon="phone"
            title="Full-screen incoming calls"
            value="Allow so calls ring on the lock screen"
            onPress={() => void openFullScreenSettings()}
          />
        </>
      )}
    </Group>
  );
}

import type { NotificationRequest, NotificationResponse } from 'expo-notifications';

export type PushPermission = { status: 'granted' | 'denied' | 'undetermined'; canAskAgain: boolean };

export type Push = {
  permission(): Promise<PushPermission>;
  askPermission(): Promise<PushPermission>;
  /** Rejects when the phone's push service gives none. */
  deviceToken(): Promise<string>;
  onTokenChange(listener: () => void): () => void;
  /** Called with the data of each notification that the user taps, the one that started the app included. */
  onNotificationTap(listener: (data: Record<string, unknown>) => void): () => void;
};

/** As it was sent: the library takes a message that reads like JSON for the notice's own data. */
const sentWith = ({ trigger, content }: NotificationRequest): Record<string, unknown> =>
  (trigger && 'remoteMessage' in trigger ? trigger.remoteMessage?.data : content.data) ?? {};

async function load(): Promise<Push | null> {
  const push = await import('expo-notifications').catch(() => null);
  if (!push) return null;
  return {
    permission: () => push.getPermissionsAsync(),
    askPermission: () =>
      push.requestPermissionsAsync({ ios: { allowAlert: true, allowBadge: true, allowSound: true } }),
    deviceToken: async () => String((await push.getDevicePushTokenAsync()).data ?? ''),
    onTokenChange(listener) {
      const subscription = push.addPushTokenListener(() => listener());
      return () => subscription.remove();
    },
    onNotificationTap(listener) {
      // The tap that started the app may also reach the subscription.
      let last: string | undefined;
      const tapped = ({ notification: { request, date } }: NotificationResponse) => {
        push.clearLastNotificationResponse();
        // A chat's notices all have one identifier.
        const tap = `${request.identifier} ${date}`;
        if (tap !== last) listener(sentWith(request));
        last = tap;
      };
      const first = push.getLastNotificationResponse();
      if (first) tapped(first);
      const subscription = push.addNotificationResponseReceivedListener(tapped);
      return () => subscription.remove();
    },
  };
}

let loaded: Promise<Push | null> | undefined;

/** The phone's notifications, loaded on first use; null in a build without them. */
export const loadPush = (): Promise<Push | null> => (loaded ??= load());

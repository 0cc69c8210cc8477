import { create } from 'zustand';
import type { IconName } from '@/art/Icon';
import { onSignOutReset } from '@/core/session/signOutResets';

export interface SheetOption {
  label: string;
  icon?: IconName;
  /** Drawn apart from the others. */
  destructive?: boolean;
  onPress: () => unknown;
}
export interface ActionsData {
  title: string;
  message?: string;
  options: readonly SheetOption[];
}

export interface ConfirmData {
  title: string;
  message?: string;
  confirmLabel?: string;
  /** Null leaves one button. */
  cancelLabel?: string | null;
  destructive?: boolean;
}

export interface ChoiceButton<Id extends string = string> {
  id: Id;
  label: string;
  tone: 'primary' | 'ghost' | 'danger';
  a11y?: string;
  icon?: IconName;
}
export interface ChoiceData<Id extends string = string> {
  title: string;
  message?: string;
  buttons: readonly ChoiceButton<Id>[];
}

export type SheetRequest = { id: number } & (
  | { kind: 'actions'; data: ActionsData }
  | { kind: 'confirm'; data: ConfirmData; resolve: (confirmed: boolean) => void }
  | { kind: 'choice'; data: ChoiceData; resolve: (id: string | null) => void }
);

/** Questions wait here until the ones before them have gone, and until the host is mounted. */
export const useSheetQueue = create<{ requests: readonly SheetRequest[] }>()(() => ({ requests: [] }));

let lastId = 0;
function ask(request: DistributiveOmit<SheetRequest, 'id'>): void {
  lastId += 1;
  const added = { ...request, id: lastId };
  useSheetQueue.setState(({ requests }) => ({ requests: [...requests, added] }));
}
type DistributiveOmit<T, K extends PropertyKey> = T extends unknown ? Omit<T, K> : never;

/** The first question has left the screen; the next one takes its place. */
export const finishSheet = (): void => useSheetQueue.setState(({ requests }) => ({ requests: requests.slice(1) }));

function leaveOpen(request: SheetRequest): void {
  if (request.kind === 'confirm') request.resolve(false);
  else if (request.kind === 'choice') request.resolve(null);
}
/** For whoever goes elsewhere: what was asked counts as closed without an answer. */
export function dropQuestions(): void {
  const { requests } = useSheetQueue.getState();
  useSheetQueue.setState({ requests: [] });
  requests.forEach(leaveOpen);
}
/** What was asked no longer makes sense: that question alone closes without an answer. False when it had one already. */
export function withdrawQuestion(data: ConfirmData | ChoiceData): boolean {
  const { requests } = useSheetQueue.getState();
  const asked = requests.find((request) => request.data === data);
  if (!asked) return false;
  useSheetQueue.setState({ requests: requests.filter((request) => request !== asked) });
  leaveOpen(asked);
  return true;
}
/** Leads elsewhere. Whoever waited for an answer goes first: an ended room is left then, and not what opens now. */
export function pastQuestions(open: () => void): void {
  dropQuestions();
  setTimeout(open);
}
/** What one user was asked isn't for the next to answer. */
onSignOutReset(dropQuestions);

/** Asks the user something from anywhere, without a screen of its own. */
export const sheet = {
  actions: (data: ActionsData): void => ask({ kind: 'actions', data }),
  /** True only for the confirm button. */
  confirm: (data: ConfirmData): Promise<boolean> => new Promise((resolve) => ask({ kind: 'confirm', data, resolve })),
  /** The pressed button's id, or null when the dialog was closed another way. */
  choose: <Id extends string>(data: ChoiceData<Id>): Promise<Id | null> =>
    new Promise((resolve) => ask({ kind: 'choice', data, resolve: (id) => resolve(id as Id | null) })),
  alert: async (title: string, message?: string, confirmLabel = 'Got it'): Promise<void> => {
    await sheet.confirm({ title, message, confirmLabel, cancelLabel: null });
  },
};

/** What the system answers when a facility needs the user's consent. */
export type Permission = { granted: boolean; canAskAgain: boolean };

export const GRANTED: Permission = { granted: true, canAskAgain: true };
export const REFUSED: Permission = { granted: false, canAskAgain: false };

/** Whether something may be used. The user is asked for as long as an answer may help. */
export async function allowed(now: () => Promise<Permission>, ask: () => Promise<Permission>): Promise<boolean> {
  const { granted, canAskAgain } = await now();
  return granted || (canAskAgain !== false && (await ask()).granted);
}

/** What the system answers when a facility needs the user's consent. */
export type Permission = { granted: boolean; canAskAgain: boolean };

export const GRANTED: Permission = { granted: true, canAskAgain: true };
export const REFUSED: Permission = { granted: false, canAskAgain: false };

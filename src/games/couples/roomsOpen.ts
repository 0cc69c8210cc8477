/** Whether two phones can meet in a room of their own in this version. */
export const ROOMS_OPEN: boolean = true;

/** The system's own picker shows only what the user picks, so there is nothing to ask. */
export const libraryAccess = async (): Promise<{ granted: boolean }> => ({ granted: true });

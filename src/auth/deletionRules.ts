/** Whether the profile waits for its deletion. */
export const pendingDeletion = (profile: { deletion_scheduled_for?: unknown } | null | undefined): boolean => {
  const date = profile?.deletion_scheduled_for;
  return typeof date === 'string' && !Number.isNaN(Date.parse(date));
};

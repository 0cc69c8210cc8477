/** Asked when a page of profile details is left with changes on it. */
export const UNSAVED = {
  title: 'Leave without saving?',
  message: 'What you changed here will be lost.',
  confirmLabel: 'Leave',
  cancelLabel: 'Keep editing',
};

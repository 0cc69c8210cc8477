/** What can be wrong with a page. */
export const REPORT_REASONS = [
  'Wrong person or info',
  'Wrong or offensive photo',
  'Harassment or defamation',
  'Private info (doxxing)',
  'Sexual content about a real person',
  'Duplicate page',
] as const;

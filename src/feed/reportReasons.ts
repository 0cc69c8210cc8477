/*
 * Asks why something is reported, in a sheet of fixed reasons, and hands the words of the chosen
 * one to the caller's `send`.
 */
import { sheet } from '@/ui/layers/sheetQueue';

export const REPORT_REASONS = [
  'Harassment or bullying',
  'Hate or slurs',
  'Sexual content',
  'Spam or scam',
  'Something else',
] as const;

export const chooseReportReason = (title: string, send: (reason: string) => unknown): void =>
  sheet.actions({
    title,
    message: 'What is wrong with it?',
    options: REPORT_REASONS.map((reason) => ({ label: reason, onPress: () => send(reason) })),
  });

import { sheet } from '@/ui/layers/sheet';
import { MATCH_REPORT_REASONS } from '../matchRules';

/** Asks why somebody is reported. */
export const askReportReason = (who: string, report: (reason: string) => unknown): void =>
  sheet.actions({
    title: `Report ${who}`,
    message: 'Reports are anonymous. Our team reviews every one.',
    options: MATCH_REPORT_REASONS.map((reason) => ({ label: reason, onPress: () => report(reason) })),
  });

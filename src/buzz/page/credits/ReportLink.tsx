/*
 * Lets a reader report a Buzz page. An underlined link only passes its press on to the caller,
 * while a separate function opens an action sheet with one option for each report reason. Picking
 * an option sends the reason with the page's slug, and a toast tells how it went.
 */
import { Pressable, Text } from 'react-native';
import { dense } from '@/ui/fitText';
import { toast } from '@/ui/layers/toast';
import { sheet } from '@/ui/layers/sheetQueue';
import { makeStyles } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { F } from '@/ui/tokens';
import { CreditsApi } from './CreditsApi';
import { REPORT_REASONS } from './reportReasons';

interface Reported {
  slug: string;
  type: string;
  name: string;
}

/** Asks what is wrong with a page, and tells the team. */
export function reportPage({ slug, type, name }: Reported): void {
  // Both outcomes are handled in one then, so a failed request ends in the error toast and not in
  // an unhandled rejection. The reason sent is the very text shown in the sheet, so rewording a
  // reason also changes what the API receives.
  const send = (reason: (typeof REPORT_REASONS)[number]) =>
    CreditsApi.report(slug, reason).then(
      () => toast.ok('Thanks, the team will take a look'),
      () => toast.err('Could not send the report. Try again.'),
    );
  haptic.tap();
  sheet.actions({
    title: 'Report this page',
    message: type === 'person' ? `${name} is a real person. Tell us what's wrong and the team will review it.` : `What's wrong with ${name}?`,
    options: REPORT_REASONS.map((reason) => ({ label: reason, onPress: () => send(reason) })),
  });
}

export function ReportLink({ onPress }: { onPress: () => void }) {
  const styles = useStyles();
  return (
    <Pressable role="button" hitSlop={8} onPress={onPress} style={styles.link}>
      <Text {...dense} style={styles.text}>
        Report this page
      </Text>
    </Pressable>
  );
}

const useStyles = makeStyles((c) => ({
  link: { alignSelf: 'flex-start', minHeight: 32, justifyContent: 'center' },
  text: { fontFamily: F.semi, fontSize: 13, textDecorationLine: 'underline', color: c.textMuted },
}));

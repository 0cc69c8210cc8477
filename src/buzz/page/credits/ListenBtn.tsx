/*
 * A button that opens a music link through the platform's browser helper and shows a toast when
 * that doesn't work.
 */
import { Text } from 'react-native';
import { Icon } from '@/art/Icon';
import { openUrl } from '@/platform/browser';
import { dense } from '@/ui/fitText';
import { toast } from '@/ui/layers/toast';
import { makeStyles } from '@/ui/theme';
import { PressScale } from '@/ui/touch/PressScale';
import { F, minTouch, radius } from '@/ui/tokens';
import { buzzWarm } from '../../buzzWarm';

/** Leads to a page's music elsewhere; `label` names the service. */
export function ListenBtn({ label, url }: { label: string; url: string }) {
  const styles = useStyles();
  // `openUrl` resolves to whether the link was opened, so the failure is told from its result. The
  // press handler doesn't wait for it.
  const open = async () => {
    if (!(await openUrl(url))) toast.err('Could not open the link');
  };
  return (
    <PressScale accessibilityRole="link" aria-label={`Listen on ${label}`} onPress={() => void open()} style={styles.chip}>
      <Icon name="music" size={18} color={styles.text.color} />
      <Text {...dense} style={styles.text}>
        Listen on {label}
      </Text>
    </PressScale>
  );
}

/**
 * The icon reads its colour from `text`, so that style has to keep a `color` or the two will
 * differ.
 */
const useStyles = makeStyles((c, scheme) => ({
  chip: {
    minHeight: minTouch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: radius.pill,
    borderColor: buzzWarm(scheme, c).line,
  },
  text: { fontFamily: F.heavy, fontSize: 14.5, color: c.text },
}));

/*
 * Shows a page role as a small pill, or nothing if the role has no label. It is memoised on a
 * single string, so it is skipped while the role stays the same.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { dense } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { pageRoleLabel } from './pageRoles';

/** What somebody does for a Buzz page, beside the name. */
export const RoleBadge = memo(function RoleBadge({ role }: { role?: string | null }) {
  // Called before the early return, because hooks must run on every render.
  const styles = useStyles();
  const label = pageRoleLabel(role);
  // Callers can hand over a null or unknown role unchecked.
  if (!label) return null;
  return (
    <View accessible aria-label={label} style={styles.pill}>
      <Text {...dense} numberOfLines={1} style={styles.label}>
        {label}
      </Text>
    </View>
  );
});

const useStyles = makeStyles((c) => ({
  pill: { minHeight: 20, flexShrink: 0, justifyContent: 'center', paddingHorizontal: 8, borderRadius: radius.pill, backgroundColor: c.blueSoft },
  label: { fontFamily: F.black, fontSize: 11, color: c.onBlueSoft },
}));

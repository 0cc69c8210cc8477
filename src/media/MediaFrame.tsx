import type { ComponentRef, ReactNode, Ref } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { makeStyles } from '@/ui/theme';
import { vc } from './videoStyles';

interface MediaFrameProps extends ViewProps {
  width: number;
  height: number;
  radius: number;
  children?: ReactNode;
  ref?: Ref<ComponentRef<typeof View>>;
}

/** Holds the place of pictures while they load. Its line lies over them, so that none loses an edge. */
export function MediaFrame({ width, height, radius, children, ...props }: MediaFrameProps) {
  const styles = useStyles();
  return (
    <View {...props} style={[styles.frame, { width, height, borderRadius: radius }]}>
      {children}
      <View style={[vc.cover, vc.untouched, styles.line, { borderRadius: radius }]} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  frame: { overflow: 'hidden', backgroundColor: c.mediaPlaceholder },
  line: { borderWidth: StyleSheet.hairlineWidth, borderColor: c.border },
}));

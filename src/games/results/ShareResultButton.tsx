/*
 * One raised button that opens the share sheet of a result at its main pane. The hook returns the
 * opener together with the sheet, which is rendered beside the button.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { Button3D, type ButtonTone } from '@/ui/Button3D';
import type { ResultShare } from './resultRecord';
import { buttonIcon } from './ShareResultRow';
import { useSharePane } from './useSharePane';

interface ShareResultButtonProps {
  result: ResultShare;
  label?: string;
  tone?: ButtonTone;
  style?: StyleProp<ViewStyle>;
}

/**
 * A camera emoji at the end of the label is cut off, as the icon already draws one.
 */
export function ShareResultButton({ result, label = 'Share result', tone = 'white', style }: ShareResultButtonProps) {
  const { open, sheet } = useSharePane(result);
  return (
    <>
      <Button3D
        label={label.replace(/\s*📸\s*$/u, '')}
        accessibilityLabel="Share result card"
        tone={tone}
        icon={buttonIcon('camera', tone)}
        onPress={() => open('main')}
        style={style}
      />
      {sheet}
    </>
  );
}

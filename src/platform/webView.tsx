import { type Ref, useImperativeHandle, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import NativeWebView from 'react-native-webview';

/** A page of another site, or one of our own that runs as if it came from `baseUrl`. */
export type PageSource = { uri: string; headers?: Record<string, string> } | { html: string; baseUrl: string };

export type WebViewHandle = {
  /** Runs a script in the page; false where the platform doesn't let the app into it. */
  run(script: string): boolean;
};

export type WebViewProps = {
  ref?: Ref<WebViewHandle>;
  source: PageSource;
  style?: StyleProp<ViewStyle>;
  title?: string;
  /** Runs once the page has loaded. */
  script?: string;
  /** What the page posts with `window.ReactNativeWebView.postMessage(text)`. */
  onMessage?: (text: string) => void;
  onLoad?: () => void;
  /** The page failed to load, or was answered with an HTTP error. */
  onFail?: () => void;
  /** Asked before the page itself (no frame inside it) goes to another address. */
  allowNavigation?: (url: string) => boolean;
};

/** A web page inside the app, for playing media: no other windows, no scrolling, black until it draws. */
export function WebView({ ref, source, style, script, onMessage, onLoad, onFail, allowNavigation }: WebViewProps) {
  const view = useRef<NativeWebView<object>>(null);
  useImperativeHandle(ref, () => ({
    run(text) {
      view.current?.injectJavaScript(`${text}\n;true;`);
      return view.current !== null;
    },
  }));
  return (
    <NativeWebView<object>
      ref={view}
      source={source}
      style={[{ backgroundColor: 'black' }, style]}
      injectedJavaScript={script && `${script}\n;true;`}
      onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
      onLoadEnd={onLoad}
      onError={onFail}
      onHttpError={({ nativeEvent }) => nativeEvent.statusCode >= 400 && onFail?.()}
      // Android asks about the page alone, and doesn't say so.
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => isTopFrame === false || (allowNavigation?.(url) ?? true)}
      originWhitelist={['https://*', 'about:*']}
      javaScriptEnabled
      domStorageEnabled
      allowsInlineMediaPlayback
      allowsFullscreenVideo
      allowsPictureInPictureMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      setSupportMultipleWindows={false}
      allowsLinkPreview={false}
      scrollEnabled={false}
      bounces={false}
      overScrollMode="never"
    />
  );
}

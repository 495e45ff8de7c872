import { WebView } from 'react-native-webview';
import { locate } from '../http';
import type { WebPageProps } from './types';

/** A web page that fills its parent. */
export const WebPage = ({ uri, title }: WebPageProps) => (
  <WebView source={{ uri: locate(uri) }} accessibilityLabel={title} style={{ flex: 1 }} />
);

import { WebView } from 'react-native-webview';
import { addressOf, locate } from '../http';
import type { WebPageProps } from './types';

/** Without them, links of the app's own kind would leave the page. */
const ANY = ['*'];

/** A web page that fills its parent. */
export const WebPage = ({ uri, title, onNavigate }: WebPageProps) => (
  <WebView
    source={{ uri: locate(uri) }}
    accessibilityLabel={title}
    {...(onNavigate && {
      originWhitelist: ANY,
      onNavigationStateChange: ({ url }: { url: string }) => onNavigate(addressOf(url)),
    })}
    style={{ flex: 1 }}
  />
);

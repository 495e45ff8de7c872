import { addressOf, locate } from '../http';
import type { WebPageProps } from './types';

/** Where the frame is now. Of another site's page the browser tells nothing. */
function readAddress({ contentWindow }: HTMLIFrameElement): string {
  try {
    return contentWindow?.location.href ?? '';
  } catch {
    return '';
  }
}

export const WebPage = ({ uri, title, onNavigate }: WebPageProps) => (
  <iframe
    src={locate(uri)}
    title={title}
    onLoad={({ currentTarget }) => onNavigate?.(addressOf(readAddress(currentTarget)))}
    style={{ flex: 1, width: '100%', border: 0 }}
  />
);

import { locate } from '../http';
import type { WebPageProps } from './types';

export const WebPage = ({ uri, title }: WebPageProps) => (
  <iframe src={locate(uri)} title={title} style={{ flex: 1, width: '100%', border: 0 }} />
);

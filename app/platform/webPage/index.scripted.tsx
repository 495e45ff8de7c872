import { createElement } from 'react';
import { View } from 'react-native';
import type { WebPageProps } from './types';

/** The page that shows; tests call its `onNavigate`. */
export const shown: { page?: WebPageProps } = {};

export const WebPage = (page: WebPageProps) => {
  shown.page = page;
  return createElement(View, { accessibilityLabel: page.title, accessibilityHint: page.uri });
};

import { createElement } from 'react';
import { View } from 'react-native';
import type { WebPageProps } from './types';

export const WebPage = ({ uri, title }: WebPageProps) =>
  createElement(View, { accessibilityLabel: title, accessibilityHint: uri });

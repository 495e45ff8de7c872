import type { Ref } from 'react';
import type { View, ViewProps } from 'react-native';

export interface CoverableProps extends ViewProps {
  isCovered: boolean;
  ref?: Ref<View>;
}

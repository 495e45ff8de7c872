import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

/** Turns while something is under way. */
export const Spinner = (props: ActivityIndicatorProps) => (
  <ActivityIndicator accessible accessibilityLabel="Loading" {...props} />
);

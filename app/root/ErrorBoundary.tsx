import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { NullScreenContent } from '@/ui/components/nullscreen/NullScreenContent';
import { errorPage } from '@/ui/texts/errorPage';

interface Props {
  onError: (error: unknown) => void;
  children: ReactNode;
}

/** Milliseconds. Mostly the app has started anew before. */
const TIME_TO_RESTART = 2000;

type Stage = 'drawing' | 'failed' | 'stuck';

/** Hands over an error thrown while drawing, which restarts the app. If that fails as well, the user can try again. */
export class ErrorBoundary extends Component<Props, { stage: Stage }> {
  override state: { stage: Stage } = { stage: 'drawing' };
  timer: ReturnType<typeof setTimeout> | undefined;

  static getDerivedStateFromError = () => ({ stage: 'failed' });

  override componentDidCatch(error: unknown): void {
    this.props.onError(error);
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.setState({ stage: 'stuck' }), TIME_TO_RESTART);
  }

  override componentWillUnmount(): void {
    clearTimeout(this.timer);
  }

  override render(): ReactNode {
    if (this.state.stage === 'drawing') return this.props.children;
    if (this.state.stage === 'failed') return null;
    return (
      <View style={styles.page}>
        <NullScreenContent
          size="large"
          title={errorPage.title}
          text={errorPage.description}
          action={() => this.setState({ stage: 'drawing' })}
          actionText={errorPage.button}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({ page: { flex: 1 } });

import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { leave } from '@/services/navigation';
import { CONST } from '@/base/CONST';
import { LoadFailed } from '@/ui/LoadFailed';
import { backButton, NavBar } from '@/ui/NavBar';
import { loadFailedAgain } from './WhileLoading';

type Props = {
  children: ReactNode;
  /** A tab has nothing to go back to. */
  isTab?: boolean;
  onFail?: () => void;
};

/** Whatever fails in a screen takes down that screen alone. React hands such errors to classes only. */
export class SafeScreen extends Component<Props, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidCatch() {
    this.props.onFail?.();
  }

  /** Builds the screen anew. */
  retry = () => {
    loadFailedAgain();
    this.setState({ hasFailed: false });
  };

  render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <View style={styles.failed}>
        <NavBar leftButton={this.props.isTab ? undefined : { ...backButton, onPress: leave }} />
        <LoadFailed text="哎呀，这个页面没能打开" onRetry={this.retry} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  failed: { flex: 1, paddingTop: CONST.statusheight, backgroundColor: colors.white },
});

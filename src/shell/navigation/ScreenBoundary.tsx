import { Component, type ReactNode } from 'react';
import { log } from '../../core/log';
import { PlainPage } from './PlainPage';

/** Without it, one screen that can't draw leaves the parent with a white app. */
export class ScreenBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidCatch(error: Error) {
    log(`A screen failed: ${error?.message}`, {}, 'error');
  }

  render() {
    if (!this.state.hasFailed) return this.props.children;
    const retry = () => this.setState({ hasFailed: false });
    return <PlainPage message="This page couldn't load." button="Try again" onPress={retry} />;
  }
}

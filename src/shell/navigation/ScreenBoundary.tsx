import { Component, type ReactNode } from 'react';
import { log } from '../../core/log';
import { fetchedDropped } from '../../state/coreSlices';
import { store } from '../../state/store';
import { PlainPage } from './PlainPage';

/**
 * Without it, one screen that can't draw leaves the parent with a white app. As a rule it was given data that it can't
 * draw, and these outlive the app: they are dropped, and the screen starts once more before the parent is told.
 */
export class ScreenBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  state = { hasFailed: false };
  private isSecondTry = false;

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidCatch(error: Error) {
    log(`A screen failed: ${error?.message}`, {}, 'error');
    if (!this.isSecondTry) this.retry();
  }

  retry = () => {
    this.isSecondTry = true;
    store.dispatch(fetchedDropped());
    this.setState({ hasFailed: false });
  };

  render() {
    if (!this.state.hasFailed) return this.props.children;
    return <PlainPage message="This page couldn't load." button="Try again" onPress={this.retry} />;
  }
}

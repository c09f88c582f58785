import {Component, type ErrorInfo, type ReactNode} from 'react';

export type FailureBoundaryProps = {
  children?: ReactNode;
  onFailure?: (error: unknown, info: ErrorInfo) => void;
  /** Draws a replacement for the broken part; `retry` draws the part again. */
  renderFailure?: (retry: () => void) => ReactNode;
};

/**
 * Keeps a part of the screen that can't be drawn from taking the rest with it. Without `renderFailure` its place stays
 * empty.
 */
export class FailureBoundary extends Component<FailureBoundaryProps, {hasFailed: boolean}> {
  override state = {hasFailed: false};

  static getDerivedStateFromError() {
    return {hasFailed: true};
  }

  override componentDidCatch(error: unknown, info: ErrorInfo) {
    // Without `onFailure` the error is reported as an uncaught one.
    (this.props.onFailure ?? reportError)(error, info);
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return this.props.renderFailure?.(() => this.setState({hasFailed: false})) ?? null;
  }
}

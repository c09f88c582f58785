import {Component, type ErrorInfo, type ReactNode} from 'react';

export type FailureBoundaryProps = {
  children?: ReactNode;
  onFailure?: (error: unknown, info: ErrorInfo) => void;
};

/** Keeps a part of the screen that can't be drawn from taking the rest with it. It stays empty. */
export class FailureBoundary extends Component<FailureBoundaryProps, {hasFailed: boolean}> {
  override state = {hasFailed: false};

  static getDerivedStateFromError() {
    return {hasFailed: true};
  }

  override componentDidCatch(error: unknown, info: ErrorInfo) {
    // Without a listener of its own it counts as uncaught.
    (this.props.onFailure ?? reportError)(error, info);
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}

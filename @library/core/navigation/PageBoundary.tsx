import {Component, type ReactNode} from 'react';
import {hostServices} from '../hostServices';

/** One broken page leaves the others, and the way back, as they are. */
export class PageBoundary extends Component<{page: string; children: ReactNode}, {isBroken: boolean}> {
  override state = {isBroken: false};

  static getDerivedStateFromError() {
    return {isBroken: true};
  }

  override componentDidCatch(error: unknown) {
    hostServices.reportError(error, {position: 'OstrelApp', page: this.props.page});
  }

  override render() {
    return this.state.isBroken ? null : this.props.children;
  }
}

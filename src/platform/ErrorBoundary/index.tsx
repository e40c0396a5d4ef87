import { Component, type ComponentType, type ErrorInfo, type ReactNode } from 'react';

export interface FallbackProps {
  error: Error;
  info: ErrorInfo;
  /** Draws the children again. */
  clearError: () => void;
}

interface Props {
  FallbackComponent: ComponentType<FallbackProps>;
  onError?: () => void;
  children: ReactNode;
}

interface State {
  failure?: { error: Error; info: ErrorInfo };
}

/** Draws the fallback in place of children that failed to draw. */
export class ErrorBoundary extends Component<Props, State> {
  override state: State = {};

  override componentDidCatch(error: Error, info: ErrorInfo) {
    this.setState({ failure: { error, info } });
    this.props.onError?.();
  }

  clearError = () => this.setState({ failure: undefined });

  override render() {
    const { failure } = this.state;
    const { FallbackComponent, children } = this.props;
    return failure ? <FallbackComponent {...failure} clearError={this.clearError} /> : children;
  }
}

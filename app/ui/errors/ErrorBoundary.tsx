import { Component, type ErrorInfo, type ReactElement, type ReactNode } from 'react';
import { ErrorView } from './ErrorView';
import { reportDrawingFailure } from './report';

interface ErrorBoundaryProps {
  /** Written to the console when it catches. */
  name?: string;
  renderError?: (error: unknown) => ReactNode;
  errorView?: ReactElement;
  /** The text of the usual view. */
  errorText?: string;
  children?: ReactNode;
}

/** Keeps a failure while drawing to itself. To start clean for another item, give it that item's key. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasError: boolean; error?: unknown }> {
  state: { hasError: boolean; error?: unknown } = { hasError: false };

  static getDerivedStateFromError(error: unknown) {
    return { hasError: true, error };
  }

  componentDidCatch(error: unknown, info: ErrorInfo) {
    void reportDrawingFailure(error, info, this.props.name);
  }

  render() {
    const { children, errorText, errorView, renderError } = this.props;
    if (!this.state.hasError) return children;
    if (renderError) return renderError(this.state.error);
    return errorView ?? <ErrorView text={errorText} />;
  }
}

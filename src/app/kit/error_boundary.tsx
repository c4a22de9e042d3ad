import { Component, type ReactNode } from 'react';

interface ErrorBoundaryProps {
  /** What to show in place of a part that failed while it was drawn. */
  fallback: (error: unknown) => ReactNode;
  children: ReactNode;
}

/** Keeps a failure while drawing from taking the whole application down. React offers this to classes alone. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { failed: boolean; error: unknown }> {
  override state = { failed: false, error: null };

  static getDerivedStateFromError(error: unknown) {
    return { failed: true, error };
  }

  override render(): ReactNode {
    return this.state.failed ? this.props.fallback(this.state.error) : this.props.children;
  }
}

import { Children, Component, type ReactNode } from 'react';
import { TryAgain } from './TryAgain';

interface MishapProps {
  /** Another address: a screen that failed for one subject may show the next. */
  subject: unknown;
  /** Nothing stands in the place of what failed. */
  quiet?: boolean;
  children: ReactNode;
}

interface MishapState {
  failed: boolean;
  subject: unknown;
}

/** A screen that fails while it is drawn takes no other with it: the way back stays. */
export class Mishap extends Component<MishapProps, MishapState> {
  override state: MishapState = { failed: false, subject: this.props.subject };

  static getDerivedStateFromError = () => ({ failed: true });

  static getDerivedStateFromProps = ({ subject }: MishapProps, state: MishapState) =>
    subject === state.subject ? null : { failed: false, subject };

  /** Failure reports hear it as any other. */
  override componentDidCatch(error: unknown) {
    reportError(error);
  }

  override render() {
    if (!this.state.failed) return this.props.children;
    if (this.props.quiet) return null;
    const again = () => this.setState({ failed: false });
    return <TryAgain message="Something went wrong on this page." load={again} isScreen />;
  }
}

/** Pieces of one page: a value that one of them can't draw leaves that one out, until there is another `subject`. */
export const Apart = ({ subject, children }: { subject: unknown; children: ReactNode }) =>
  Children.map(children, piece => (
    <Mishap subject={subject} quiet>
      {piece}
    </Mishap>
  ));

import { Component, type ReactNode } from 'react';
import { goBack } from '../../core/address';
import { t } from '../../core/text/text';

interface MishapProps {
  /** Another address: a screen that failed for one subject may show the next. */
  subject: unknown;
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
    return (
      <div className="not-fetched" role="alert">
        <p>{t('Something went wrong on this page.')}</p>
        <button type="button" className="button solid" onClick={() => this.setState({ failed: false })}>
          {t('Try again')}
        </button>
        <button type="button" className="button clear" onClick={goBack}>
          {t('Back')}
        </button>
      </div>
    );
  }
}

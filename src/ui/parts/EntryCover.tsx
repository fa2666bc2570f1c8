import { useT } from '../../core/text/text';
import './EntryCover.css';

/** Shown while the app finds out where a link leads. */
export const EntryCover = ({ message }: { message: string }) => (
  <main className="entry-cover" role="status">
    <div className="line-spinner" />
    {useT()(message)}
  </main>
);

import { useT } from '../../../core/text/text';
import './CenteredMessage.css';

export const CenteredMessage = ({ message }: { message: string }) => (
  <h1 className="centered-message">{useT()(message)}</h1>
);

import { useT } from '../../../core/text/text';
import { useSpokenHeading } from '../../screens/useSpoken';
import './CenteredMessage.css';

export const CenteredMessage = ({ message }: { message: string }) => (
  <h1 ref={useSpokenHeading()} className="centered-message">
    {useT()(message)}
  </h1>
);

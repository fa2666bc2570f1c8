import './CenteredMessage.css';

export const CenteredMessage = ({ message }: { message: string }) => <h1 className="centered-message">{message}</h1>;

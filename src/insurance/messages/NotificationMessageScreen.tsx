import { Page } from '../../ui/kit/page/Page';
import { useGiven } from '../../ui/screens/ScreenStack';

interface Given {
  src?: string;
  message?: string;
}

/** The picture and the words that it was opened with. */
export default function NotificationMessageScreen() {
  const { src, message } = useGiven<Given>();
  return (
    <Page className="ground">
      <div className="card stack">
        <img src={src} alt="state src" width={60} height={60} />
        <h1>{message}</h1>
      </div>
    </Page>
  );
}

import { Page } from '../kit/page/Page';
import { Skeleton } from '../kit/page/Skeleton';

const places = [1, 2, 3, 4, 5];

/** In the place of a form whose record is on its way: `<Awaited waiting={<FormWaiting />} …>`. */
export const FormWaiting = () => (
  <Page>
    <div className="stack">
      {places.map(place => (
        <Skeleton key={place} height={56} />
      ))}
    </div>
  </Page>
);

import { useEffect, useRef } from 'react';
import { CenteredMessage } from '../../ui/kit/page/CenteredMessage';
import { useHere } from '../../ui/screens/ScreenStack';
import { readHandOver } from './handOver';
import { closedLink } from './linkRequest';

/** Hands the browser over to the lender's own pages, which are entered by a form that brings his tokens. */
export default function PiramalJourneyFormScreen() {
  const { params, place } = useHere();
  const form = useRef<HTMLFormElement>(null);
  useEffect(() => form.current?.submit(), []);

  const handOver = readHandOver(params.res, place.search);
  if (!handOver) return <CenteredMessage message={closedLink} />;
  return (
    <form ref={form} method="post" action={handOver.target} hidden>
      {Object.entries(handOver.fields).map(([name, value]) => (
        <input key={name} type="hidden" name={name} value={value} />
      ))}
    </form>
  );
}

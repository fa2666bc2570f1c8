import type { Call } from '../../backend';

/** A page of the lender's, or of a service that it uses, where a customer does something and comes back. */
export const outsidePage = ({ headers }: Call, name: string, back: string) =>
  `http://${headers.host}/sandbox/pages/${name}?back=${encodeURIComponent(back)}`;

import { daysAgo } from '../daysAgo';

/** How a customer's bureau consent is revoked. */
export interface Revocation {
  /** Names the revocation in the customer's link. */
  id: string;
  trackingId: string;
  fullName: string;
  pan: string;
  mobile: string;
  email: string;
  date: string;
  /** The customer has entered the code that was sent to him. */
  confirmed?: true;
  revoked?: true;
}

export const revocations = (): Revocation[] => [
  {
    id: 'rv-9041',
    trackingId: 'VR41KA',
    fullName: 'Neelam Deshpande',
    pan: 'BQKPD4821F',
    mobile: '9822041178',
    email: 'neelam.deshpande@example.in',
    date: daysAgo(2).slice(0, 10),
  },
  {
    id: 'rv-9032',
    trackingId: 'VR32MN',
    fullName: 'Farhan Qureshi',
    pan: 'AXHPQ7310L',
    mobile: '9890317742',
    email: 'farhan.q@example.in',
    date: daysAgo(16).slice(0, 10),
    confirmed: true,
    revoked: true,
  },
];

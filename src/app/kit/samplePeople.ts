/*
 * Stands in for a server's list of people: it builds 5,000 records once, when the module loads,
 * and wraps the local answer as an API thunk, so a list can search and page through it like a real
 * request.
 */
import type { ApiMethod } from '../../core/http/client';
import { createApiThunk } from '../../core/http/createApiThunk';

export interface SamplePerson {
  id: number;
  name: string;
  status?: string;
  product: string;
  city: string;
  manager: string;
  mobile: number;
  amount: number;
}

const names = [
  'kavita sawant',
  'Ramesh Pawar',
  'Venkatanarasimharajuvaripeta Subrahmanyam',
  'Imran Shaikh',
  'Harpreet Kaur',
];
const stages = ['Under Process', 'Login', 'Application Fulfillment', undefined, 'Sanctioned', 'Disbursed'];
const products = ['Home Loan', 'Business Loan', 'Loan Against Property', 'Personal Loan'];
const cities = ['Pune', 'Pimpri-Chinchwad', 'Thiruvananthapuram', 'Nashik', 'Mumbai', 'Chandigarh', 'Nagpur'];

/**
 * Starts again at the end of the list: with five names, at 7 gives the third.
 */
const pick = <Entry>(list: readonly Entry[], at: number) => list[at % list.length] as Entry;

/**
 * Ids fall from 9999 to 5000, and amounts run from 150,000 to 4,600,000 before repeating after 90
 * people.
 */
const people = Array.from(
  { length: 5000 },
  (_, at): SamplePerson => ({
    id: 9999 - at,
    name: pick(names, at),
    status: pick(stages, at),
    product: pick(products, at),
    city: pick(cities, at),
    manager: pick(['Neha Sharma', 'Anil Deshpande', 'Pooja Menon'], at),
    mobile: 9820000000 + at,
    amount: 50_000 * ((at % 90) + 3),
  }),
);

/** Answers on the device: "pageId size search", with a list of 5,000. */
async function answer(path: string) {
  const { pageId, size, search = '' } = Object.fromEntries(new URLSearchParams(path));
  await new Promise(done => setTimeout(done, 300));
  const found = people.filter(({ name }) => name.toLowerCase().includes(search.toLowerCase()));
  // Pages count from 1: page 3 of size 10 starts at 20. Past the end, slice gives an empty list.
  const start = (Number(pageId) - 1) * Number(size);
  return { status: true, list: found.slice(start, start + Number(size)) };
}

export const getSamplePeople = createApiThunk<{ list: SamplePerson[] }>(
  'kit/people',
  Object.assign(answer, { method: 'GET' }) as unknown as ApiMethod,
  '',
);

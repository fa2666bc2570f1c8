/*
 * Pins the query texts that the list and PAN helpers build, and the filter on city names. The
 * tables pair a built query with its literal text, and `toBe` makes the order and encoding of
 * parameters count as well as their values. Filters are spread over copies of the stores' initial
 * states, so no case changes what another one starts from.
 */
import { expect, test } from 'vitest';
import { dma } from '../store/dma';
import { lead } from '../store/lead';
import { leadListQuery } from './leads';
import { realCities } from './lookups';
import { employeePan, partnerPan } from './registration';
import { esignedDmaQuery, teamDmaQuery } from './teams';

const leads = lead.getInitialState();
const dmas = dma.getInitialState();

test('the lead list asks for a page of one stage, and filters only by what is set', () => {
  // The last two filters stand for unset ones: neither the empty `status` nor the undefined
  // `dmaOwner` may appear in the query. The comma in `12,7` stays bare, while the search text `R&D
  // <Rao>` has to be encoded.
  const filters = { followUpDate: '2026-01-05', locationType: '12,7', lender: 595, status: '', dmaOwner: undefined };
  // Stage 52 is asked as 54 for a partial disbursal but stays 52 for a full one. `CUSTOMER`
  // becomes 10 and empties `product_id`, even though the case passes product 1; with no product
  // given, 1 is the default.
  const cases: [query: string, asked: string][] = [
    [leadListQuery(leads, { stage: '50' }, 1), '?pageId=1&size=10&searchItem=&lead_status=50&product_id=1'],
    [
      leadListQuery({ ...leads, ...filters }, { stage: 'all', productId: 4, search: 'R&D <Rao>' }, 3),
      '?pageId=3&size=10&searchItem=R%26D%20%3CRao%3E&lead_status=all&product_id=4&date=2026-01-05&locationType=12,7&lender_id=595',
    ],
    [
      leadListQuery(leads, { stage: '52', disbursal: 'PARTIAL' }, 1),
      '?pageId=1&size=10&searchItem=&lead_status=54&product_id=1&type=PARTIAL',
    ],
    [
      leadListQuery(leads, { stage: '52', disbursal: 'FULL' }, 1),
      '?pageId=1&size=10&searchItem=&lead_status=52&product_id=1&type=FULL',
    ],
    [
      leadListQuery(leads, { stage: 'CUSTOMER', productId: 1 }, 1),
      '?pageId=1&size=10&searchItem=&lead_status=10&product_id=',
    ],
  ];
  for (const [query, asked] of cases) expect(query).toBe(asked);
});

test('the partner lists ask for their bucket, a manager for that of his junior as well', () => {
  // `payoutfrom` is 0 on purpose: it counts as set and must give `from=0`, so dropping filters by
  // truthiness would fail here.
  const filters = { dmaType: 'gold,silver', payoutProduct: 7, payoutfrom: 0, payoutto: '20', dmafrom: '2026-01-01' };
  const rest = { dmato: '2026-01-31', dmaRel: 'parent', dmaRm: 201, dmaCity: '4' };
  const cases: [query: string, asked: string][] = [
    [teamDmaQuery(dmas, { code: '73', role: 'BM' }, 1), '?pageId=1&size=10&status=72,73&searchItem='],
    [teamDmaQuery(dmas, { code: '73', role: 'BUH' }, 1), '?pageId=1&size=10&status=73&searchItem='],
    [
      teamDmaQuery({ ...dmas, ...filters, ...rest }, { code: '80', isPelto: true }, 1),
      '?pageId=1&size=10&status=80&searchItem=&dmaType=gold,silver&subproduct=7&from=0&to=20&fromDate=2026-01-01&toDate=2026-01-31&dmaParentChild=parent&reportingManager=201&locationType=4&ispelto=1',
    ],
    [
      esignedDmaQuery({ ...dmas, dmaCity: '4' }, { code: '76', search: 'Asha K' }, 2),
      '?searchItem=Asha%20K&status=80&pageId=2&size=10&Is_expired_agreement=1&locationType=4',
    ],
    [esignedDmaQuery(dmas, { code: '75' }, 1), '?searchItem=&status=80&pageId=1&size=10&Is_expired_agreement=0'],
  ];
  for (const [query, asked] of cases) expect(query).toBe(asked);
});

test('a PAN is checked in capitals, for the partner being added or for the user himself', () => {
  expect(employeePan('abcde1234f')).toBe('?GetEmpConfType=ABCDE1234F&pelto_employee=true');
  // Stops before the last number, where the two calls differ: a given partner's mobile is used,
  // and a missing one falls back to the user's own.
  const asked = '?GetEmpConfType=ABCDE1234F&pelto_employee=false&mobile_no=9876500011&DMA_mobile=';
  expect(partnerPan('abcde1234f', 9876500011, 9876500003)).toBe(`${asked}9876500003`);
  expect(partnerPan('abcde1234f', 9876500011)).toBe(`${asked}9876500011`);
});

test('a city named "unknown" is no choice', () => {
  // The names at 1 and 2 differ in case alone; both must go, and the others keep their order.
  const cities = ['Pune', 'Unknown', 'UNKNOWN', 'Nagpur'].map((name, id) => ({ id, name }));
  expect(realCities(cities).map(city => city.name)).toEqual(['Pune', 'Nagpur']);
});

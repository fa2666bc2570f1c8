/*
 * Starts the real sandbox and checks over HTTP that what was saved comes back with later reads.
 * One server runs for the whole file, so the tests share its world and changes stay. The first
 * test follows a single application until it is handed in. The second runs the same round of read,
 * save and read again on two backends whose replies differ in shape.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startSandbox } from './server';
import { tokenFor } from './tokens';

let sandbox: Awaited<ReturnType<typeof startSandbox>>;
beforeAll(async () => {
  // No port is given, so the system picks a free one and `sandbox.url` tells which.
  sandbox = await startSandbox({ app: 'dist-sandbox' });
});
afterAll(() => sandbox.close());

async function send(
  method: string,
  path: string,
  body?: object,
  { user, role }: { user: number; role?: string } = { user: 101 },
) {
  const headers = { authorization: `Bearer ${tokenFor(user)}`, userid: String(user), ...(role && { role }) };
  // Without a body `JSON.stringify` returns undefined and nothing is sent, which GET needs:
  // `fetch` throws on a GET with a body.
  const reply = await fetch(`${sandbox.url}/${path}`, { method, headers, body: JSON.stringify(body) });
  return reply.json();
}

test('a lender’s form goes on at its step with all that was saved, and the last step hands it in', async () => {
  const applications = async () => (await send('GET', 'crm/lead/product/getLeadAppData/4996')).data;
  const [{ id }] = await applications();
  const save = (step: string, values: object, isNewLead = true) =>
    send('POST', 'crm/lead/save_lender_specific_details', {
      lead_application_id: id,
      lead_id: 4996,
      lender_name: 'aadhar_hl',
      step,
      isNewLead,
      lender_spf_details: values,
    });
  const resume = async () =>
    (await send('POST', 'crm/lead/get_lender_specific_details', { lead_application_id: id })).data;

  // Before the first save there is nothing to go on with.
  expect(await resume()).toBeUndefined();
  await save('step2', { pan: 'ABCPD1234E' });
  await save('step2', { city: 'Pune' }, false);
  // The second save adds to the first: `pan` comes from one and `city` from the other.
  expect(await resume()).toMatchObject({ step: 'step2', lender_spf_details: { pan: 'ABCPD1234E', city: 'Pune' } });
  // Two saves alone don't hand the form in, so the application still has no status.
  expect((await applications())[0].status).toBeUndefined();
  await save('step2', { city: 'Nashik' });
  expect((await applications())[0]).toMatchObject({ status: '50', bank_app_no: expect.stringMatching(/^AAD/) });
  // The lead has to follow its application to the same status.
  expect((await send('GET', 'crm/lead/lead_details/4996')).leads.lead_status).toBe('50');
});

interface Backend {
  base: string;
  ids: Record<string, number>;
  read: string;
  /**
   * The paths for the basic details and for the address, in the order in which `sections` returns
   * the two.
   */
  saves: [string, string];
  // biome-ignore lint/suspicious/noExplicitAny: each backend has its own shape
  sections: (data: any) => { id: number; profileId: number }[];
  found: object;
  /**
   * Whom the requests are sent as; the role becomes a header only where one is given.
   */
  as: { user: number; role?: string };
}

test.each<Backend>([
  {
    base: 'insurance-api/insurance',
    ids: { applicationId: 6020 },
    read: 'getapplicationdetails',
    saves: ['updatebasicdetailstemp', 'updateaddressdetailstemp'],
    sections: ({ proposer }) => [proposer.basicDetails, proposer.addressMaster.current],
    found: { proposer: { basicDetails: { first_name: 'Rahul', pan: 'ABCPD1234E' }, addressMaster: { current: {} } } },
    as: { user: 301, role: 'IFA' },
  },
  {
    base: 'realestate-api/realestate',
    ids: { leadId: 7020 },
    read: 'lead_details',
    saves: ['updatebasicdetails', 'updateaddressdetails'],
    // `toMatchObject` wants lists of equal length, so `found` names two addresses and leaves the
    // second open with `{}`.
    sections: ({ basicDetails, addressMaster }) => [basicDetails, addressMaster[0]],
    found: { basicDetails: { firstName: 'Aditya', pan: 'ABCPD1234E' }, addressMaster: [{ city: 'Pune' }, {}] },
    as: { user: 101 },
  },
])(
  '$base: a section that was saved comes with the next read',
  async ({ base, ids, read, saves, sections, found, as }) => {
    const whole = async () => (await send('POST', `${base}/${read}`, ids, as)).data;
    // The sections are read first, because each is sent back whole with one field changed and so
    // keeps its own ids.
    const [basic, address] = sections(await whole());
    await send('PUT', `${base}/${saves[0]}`, { ...basic, pan: 'ABCPD1234E' }, as);
    await send('PUT', `${base}/${saves[1]}`, { ...address, city: 'Pune' }, as);
    expect(await whole()).toMatchObject(found);
    // Sends the profile without a name and with an empty PAN; the refusal shows in the body's
    // `status`.
    const nameless = await send('PUT', `${base}/${saves[0]}`, { profileId: basic?.profileId, pan: '' }, as);
    expect(nameless.status).toBe(false);
  },
);

import type { Values } from '../../core/base/values';
import { leaveApp } from '../../core/device/browser';
import { ask, askHere } from '../../core/http/ask';
import type { Reply } from '../../core/http/createApiThunk';
import { paths } from '../../core/paths';
import type { LoanApplication } from '../../core/records/application';
import { fetchLenderLeadStatus } from '../../core/requests/lenderForms';
import {
  checkHdfcEkycStatus,
  startHdfcEkyc,
  startHdfcIncomeVerification,
  verifyHdfcPanGst,
} from '../../core/requests/lenders/hdfc';
import { isYes } from '../../core/text/numbers';
import { textOf } from '../../core/text/words';
import { aboutNow } from '../lenderForm';
import { endByRefusal } from '../saveLenderForm';
import { bankIds, keepDetails, saveDetails } from './bankRecord';
import { type Check, papersIn } from './proofs';

/** What the customer has filled in by now: each check that succeeds saves it, too. */
type Read = () => Values;

const save = (read: Read) => saveDetails(papersIn(read(), aboutNow().saved));

/** What the bank has found out counts wherever the customer is by now; it is saved for the application in hand. */
async function pass(application: LoanApplication, check: Check, read: Read, details?: Values) {
  keepDetails(application, { ...details, [check]: true });
  if (aboutNow().application.id === application.id) await save(read);
}

/** The reason of a refusal takes the page's place, until the customer tries again. */
const refuse = (reply?: Reply<unknown>) => endByRefusal(aboutNow().application, reply);

/** The bank's servers name the page: nothing but a web page is opened. */
const visit = (page?: string) => /^https?:/i.test(textOf(page)) && leaveApp(page);

const returnAddress = (query = '') => location.origin + paths.customerLenderFormLink + query;

export async function verifyPan(read: Read) {
  const { application } = aboutNow();
  const reply = await ask(verifyHdfcPanGst, { data: bankIds(), refusals: true });
  if (reply?.status) await pass(application, 'is_pan_gst_verified', read, reply.body?.lender_spf_details);
  else endByRefusal(application, reply);
}

export async function verifyIncome() {
  const data = { ...bankIds(), return_url: returnAddress('?income=completed') };
  const reply = await askHere(startHdfcIncomeVerification, { data, refusals: true });
  if (reply?.status) visit(reply.data?.responseString?.perfiosURL);
  else refuse(reply);
}

async function checkIncome(read: Read) {
  const { lead_application_id, lender_name } = bankIds();
  const { application, category } = aboutNow();
  const { product_category_id = category } = application;
  const data = { lead_application_id, product_category_id, lender_name, expectedStep: 'Perfios_Status' };
  if (await askHere(fetchLenderLeadStatus, { data })) await pass(application, 'is_income_verified', read);
}

async function checkEkyc(encStr: unknown, read: Read) {
  const { application } = aboutNow();
  const reply = await askHere(checkHdfcEkycStatus, { data: { ...bankIds(), encStr } });
  if (reply) await pass(application, 'is_ekyc_completed', read, reply.body?.lender_spf_details);
}

export async function verifyIdentity(read: Read) {
  const { encStr } = aboutNow().saved;
  if (encStr) return checkEkyc(encStr, read);
  const reply = await askHere(startHdfcEkyc, { data: { ...bankIds(), return_url: returnAddress() }, refusals: true });
  if (reply?.status) visit(reply.data?.responseString?.url);
  else refuse(reply);
}

/** Takes up what the bank has found out meanwhile, and what its pages have added to the address. */
export async function arrive(search: string, read: Read) {
  const { application, saved } = aboutNow();
  const query = new URLSearchParams(search);
  // In an address a plus reads as a blank.
  const encStr = query.get('pay')?.replaceAll(' ', '+');
  if (encStr) keepDetails(application, { encStr });
  if (isYes(saved.panEnquiryFlag) && !isYes(saved.is_pan_gst_verified)) await save(read);
  if (query.get('income')) await checkIncome(read);
  if (encStr) await checkEkyc(encStr, read);
}

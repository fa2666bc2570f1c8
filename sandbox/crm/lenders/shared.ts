/*
 * Answers requests that are not tied to one lender's form: customer links, OTPs, offers, product
 * codes, companies and pin codes. Sending an OTP makes sure that a saved form exists, verifying it
 * moves that form on, and submitting an offer hands the application in. The lender hfcl_pl leaves
 * this path and has its offer taken by takeHeroOffer. Codes build on each other, so sub-products
 * are asked for with a product's code and loan purposes with a sub-product's code.
 */
import {
  checkLenderPincode,
  fetchCustomerLinkToken,
  fetchLenderIndustries,
  fetchLenderLoanPurposes,
  fetchLenderOffers,
  fetchLenderProductTypes,
  fetchLenderSubIndustries,
  fetchLenderSubProducts,
  searchLenderCompanies,
  searchLenderIfsc,
  sendCustomerJourneyLink,
  sendLenderOtp,
  submitLenderOffer,
  verifyLenderOtp,
} from '../../../src/core/requests/lenders/shared';
import { Regex } from '../../../src/core/tables/patterns';
import { ok, on, refuse } from '../../backend';
import { places, unserved } from '../../demo/places';
import { isOtp, sendOtp } from '../../otp';
import { tokenFor } from '../../tokens';
import { companiesLike } from '../lookups';
import { heroOffers, takeHeroOffer } from './heroFincorp';
import { formOf, handIn, moveForm, nextFormId } from './savedForms';

/**
 * The code leads those of the sub-products, numbered by position: HLRI gives HLRI1 to HLRI3, and
 * the first loan purpose under HLRI2 is HLRI2P1. Inserting a name before others therefore changes
 * their codes.
 */
const products: Record<string, [code: string, subProducts: string[]]> = {
  'Home Loans (Resident Indian)': ['HLRI', ['Purchase of a Flat', 'Self Construction', 'Plot and Construction']],
  'Home Loans (Informal Income)': ['HLII', ['Purchase of a Flat', 'Resale']],
  'Non-Home Loans (Resident Indian)': ['NHRI', ['Loan Against Property', 'Commercial Purchase']],
};

/**
 * The same three are offered whatever the sub-product is; only the front of their codes differs.
 */
const purposes = ['Own Use', 'Investment', 'Repairs and Renovation'];

/**
 * The keys are listed as industries and come back as industry_name. The mcc_code starts again at
 * 5010 for each industry, so Auto Parts and Transport share one, and the code alone does not tell
 * them apart.
 */
const industries: Record<string, string[] | undefined> = {
  Manufacturing: ['Auto Parts', 'Textiles', 'Food Processing'],
  Trading: ['Wholesale of Groceries', 'Hardware and Paints'],
  Services: ['Transport', 'Health', 'Education'],
};

/**
 * The processing fee is the same for each band; amounts, rate and tenor are the caller's.
 */
const band = (min_amount: number, max_amount: number, roi: number, min_tenor: number, max_tenor: number) => ({
  min_amount,
  max_amount,
  roi,
  min_tenor,
  max_tenor,
  processing_fee_percentage: 2.5,
});

export const answers = [
  on(fetchCustomerLinkToken, ({ user }) => ok({ access_token: tokenFor(user.id, 'access', 1) })),
  on(sendCustomerJourneyLink, ({ world, body: { mobile_no, lender_full_name, link } }) => {
    const text = `Please complete your application with ${lender_full_name}:`;
    // New messages go to the front, so the latest one is read first.
    world.messages.unshift({ to: String(mobile_no), text, link });
    return ok({ message: 'The link was sent to the customer' });
  }),
  on(sendLenderOtp, ({ world, body }) => {
    const { lender_id, lead_id } = body;
    const key = String(body.lead_application_id);
    // This is used only when the application has no form yet, so asking for another OTP keeps the
    // form's id and step. The id depends on how many forms are stored: the first is 31001, and its
    // OTP reference is OTP31001.
    const anew = { id: nextFormId(world), step: 'step1', lender_id, lead_id };
    const form = formOf(world, key) ?? anew;
    // A form that formOf took from the begun demo forms enters the map here. Without this,
    // searches by form id, which look only in the map, would miss it.
    world.lenderForms.set(key, form);
    sendOtp(world, body.mobile_no, 6);
    return ok({ message: 'OTP sent', data: { otpRefNo: `OTP${form.id}`, lead_spf_detail_id: form.id } });
  }),
  on(verifyLenderOtp, call =>
    isOtp(call.body.otp)
      ? ok({ message: 'OTP verified', body: { lender_spf_details: moveForm(call) } })
      : refuse('Invalid OTP'),
  ),
  on(fetchLenderOffers, ({ world, body }) => {
    const bands = { offer: [band(100000, 500000, 19, 12, 24), band(500000, 1200000, 18, 24, 36)] };
    // The saved form decides first; the two general bands, which meet at 500000, stand in when
    // heroOffers has nothing for it.
    return ok({ data: { offer_details: heroOffers(formOf(world, body.lead_application_id)) ?? bands } });
  }),
  on(submitLenderOffer, call => {
    const { lead_application_id, lender_name } = call.body;
    // This has to come before the lines below, which would hand the application in under a number
    // made here.
    if (lender_name === 'hfcl_pl') return takeHeroOffer(call);
    // The first three letters of the lender's name lead the number: "xyz_bl" with application 42
    // gives XYZ42.
    const pelto_id = `${String(lender_name).slice(0, 3).toUpperCase()}${lead_application_id}`;
    handIn(call, lead_application_id, pelto_id);
    return ok({ data: { pelto_id, data: { url: `https://${lender_name}.example/journey/${pelto_id}` } } });
  }),
  on(fetchLenderIndustries, () => ok({ data: Object.keys(industries).map(industry_name => ({ industry_name })) })),
  on(fetchLenderSubIndustries, ({ query }) =>
    ok({
      data: (industries[query.get('industry_name') ?? ''] ?? []).map((sub_industry_name, at) => ({
        sub_industry_name,
        mcc_code: String(5010 + at),
      })),
    }),
  ),
  on(searchLenderIfsc, ({ query }) =>
    Regex.IFSC.test(query.get('searchItem') ?? '')
      ? ok({ data: { result: { bank: 'State Bank of India', branch: 'Pune Main', micr: '411002002' } } })
      : refuse('Invalid IFSC code'),
  ),
  on(searchLenderCompanies, ({ query }) =>
    ok({
      companyListData: companiesLike(query).map((company, at) => ({
        ...company,
        company_id: 700 + at,
        value: 'CAT A',
        delisted: 'false',
      })),
    }),
  ),
  on(fetchLenderProductTypes, () =>
    ok({ data: Object.entries(products).map(([product_type, [product_code]]) => ({ product_code, product_type })) }),
  ),
  on(fetchLenderSubProducts, ({ body }) => {
    // An unknown product code is not refused but answered with an empty list. The search compares
    // the codes, not the product names that are the keys.
    const [code, names] = Object.values(products).find(([known]) => known === body.product_code) ?? ['', []];
    return ok({ data: names.map((name, at) => ({ sub_product_code: `${code}${at + 1}`, sub_product_type: name })) });
  }),
  on(fetchLenderLoanPurposes, ({ body }) =>
    ok({
      data: purposes.map((name, at) => ({
        loan_purpose_code: `${body.sub_product_code}P${at + 1}`,
        loan_purpose: name,
      })),
    }),
  ),
  on(checkLenderPincode, ({ body: { pincode } }) =>
    pincode === unserved
      ? refuse('The lender does not serve this pin code')
      : ok({ data: { responseObj: pincode in places ? [{ pincode }] : [] } }),
  ),
];

/*
 * Follows a real estate lead from the choice of product to its customer's details, the code by
 * SMS, the tabs that complete it and a request for another product. An agent signs in first, while
 * a customer comes by a service link. The form steps build on each other, so the helpers fill them
 * in order and the tests differ in where they leave, reload or are refused. What matters
 * throughout is which entries survive: those of a failed try must stay, those of a finished lead
 * or of another customer must go.
 */
import { serviceLink } from '../../sandbox/demo/messages';
import { bodiesTo, enterOtp, expect, type Page, signIn, test, unlock } from '../app';
import { button, field, shown } from '../shown';
import { pick, refuse, tapAgain } from './room';

/** From the product to the customer's details. */
async function begin(page: Page, mobile: string, link?: string) {
  // A link takes the place of signing in, so the two never meet in one run. Both ways go through
  // the same choices and end on the form with the customer's number, before a city is chosen.
  if (!link) await signIn(page, 'DMA');
  await page.goto(link ?? '/select-lead-product');
  for (const choice of [/^Real Estate/, 'Residential']) await button(page, choice).click();
  await field(page, 'Buy').check();
  await button(page, 'Proceed').click();
  await field(page, 'Customer Mobile Number *').fill(mobile);
}

/**
 * Leaves out the pin code, which each test adds itself: it brings the city, and the tests wait for
 * that before they go on.
 */
async function fillInCustomer(page: Page) {
  await field(page, 'First Name (as per Aadhaar) *').fill('Meenal');
  await field(page, 'Last Name (as per Aadhaar) *').fill('Joshi');
  await button(page, 'Female').click();
  await field(page, 'Date of Birth').fill('1990-05-15');
  await field(page, 'Email *').fill('meenal@example.in');
}

const section = (page: Page, title: string) => expect(shown(page).getByRole('heading', { name: title })).toBeVisible();

test('a lead is created, verified, completed and turned into a cross-sell request', async ({ page, sandbox }) => {
  // Typed with country code and spaces, the number has to be sent as the bare ten digits
  // 9822012345.
  await begin(page, '+91 98220 12345');
  await button(page, 'Website').click();
  // A full set of choices is made in Mumbai first. The change to Pune has to drop property, team
  // and owner together, or the lead would be created with a team that doesn't belong to its
  // property.
  await pick(page, 'Property City *', 'Mumbai');
  await pick(page, 'Property Name', 'Green Meadows');
  await button(page, 'Site Sales').click();
  await pick(page, 'Lead Owner', 'Anil Deshpande');
  // What was chosen in Mumbai is none in Pune.
  await pick(page, 'Property City *', 'Pune');
  await expect(button(page, 'Site Sales')).toHaveCount(0);
  await pick(page, 'Property Name', 'Sahyadri Heights');
  await expect(button(page, 'Launch Desk')).toHaveCount(0);
  await button(page, 'Channel Partners').click();
  await pick(page, 'Lead Owner', 'Neha Sharma');
  await button(page, 'Proceed').click();

  await fillInCustomer(page);
  // This pin code offers a place to choose; the next one replaces it, and the body below must
  // carry 400001 and Mumbai with nothing of Baner.
  await field(page, 'Pin Code *').fill('411045');
  await button(page, 'Baner, Maharashtra').click();
  // Another pin code has a city of its own.
  await field(page, 'Pin Code *').fill('400001');
  await expect(field(page, 'City')).toHaveValue('Mumbai');
  // The lead is created before the SMS is asked for. A refused SMS therefore doesn't undo it: the
  // page still goes on to the code, and the agent isn't left on a form that would create the lead
  // twice.
  await refuse(sandbox, 'POST', 'realestate/generateotp', 'The customer gets no SMS');
  await button(page, 'Create Lead').click();
  await expect(page.getByText('The customer gets no SMS')).toBeVisible();
  const [created] = await bodiesTo(sandbox, 'realestate/generate_lead');
  // A PAN left empty is sent as null, and so is the pin code of the second address, which has not
  // been filled in yet. Team and owner are those chosen in Pune.
  expect(created).toMatchObject({
    leadMaster: { propertyTypeId: 41, propertyPurposeId: 61 },
    applicationMaster: { appStatusId: 2, leadSourceId: 1, propertyId: 451, teamId: 2, leadOwnerId: 201 },
    basicDetails: { mobileNumber: '9822012345', dateOfBirth: '1990-05-15', pan: null },
    addressMaster: [{ pincode: '400001', city: 'Mumbai' }, { pincode: null }],
  });
  // The last question for projects names Pune, so the change of city did fetch its own projects.
  expect((await bodiesTo(sandbox, 'project/projectdetails')).at(-1)).toEqual({
    cityName: 'Pune',
    projectName: '',
    projectType: 41,
  });

  await expect(shown(page).getByText('Please Enter OTP')).toBeVisible();
  await enterOtp(page, '9999');
  await expect(page.getByText('Invalid OTP')).toBeVisible();
  // After a wrong code the right one is put into the first box as a whole, as a paste would do it.
  await field(page, 'OTP 1').fill('1234');
  await tapAgain(button(page, /^Verify/));
  await expect(shown(page).getByText('Basic Info')).toBeVisible();

  // From here each Update saves one tab and opens the next, and the heading is awaited before the
  // next entry. Otherwise fields of the same name, such as Pin Code, could be filled on the tab
  // that is about to go.
  await section(page, 'Basic Info');
  await button(page, 'Update').click();
  await section(page, 'Property Details');
  // The lead was begun with Buy, so the purpose can't be changed to Rent here.
  await expect(button(page, 'Rent')).toBeDisabled();
  await button(page, 'Ready to move').click();
  await field(page, 'Budget').fill('6500000');
  await button(page, 'Update').click();
  await section(page, 'Permanent Address Details');
  // The choices made at creation have to come along unchanged, since this request carries them
  // again next to the new ones. The budget goes out as a number, and what was never touched as
  // null.
  expect((await bodiesTo(sandbox, 'realestate/updateapplicationdetails')).at(-1)).toEqual({
    applicationId: 7021,
    leadId: 7021,
    appStatusId: 18,
    leadSourceId: 1,
    cityId: expect.any(Number),
    propertyId: 451,
    teamId: 2,
    leadOwnerId: 201,
    propertyStatusId: 28,
    budget: 6500000,
    purchaseTimeframe: null,
    priority: null,
    qualified: null,
  });
  await field(page, 'Line 1 *').fill('14, Sai Krupa');
  await field(page, 'Pin Code *').fill('411001');
  await expect(field(page, 'City')).toHaveValue('Pune');
  await button(page, 'Update').click();
  await section(page, 'Current Address Details');
  await field(page, 'Copy from saved permanent address').check();
  await expect(field(page, 'Line 1 *')).toHaveValue('14, Sai Krupa');
  await button(page, 'Update').click();

  await section(page, 'Occupation Info');
  // The bank is chosen as Salaried and the occupation then changed to Business. The body below
  // still has HDFC Bank, along with the business details; `3+` is sent as the number 3.
  await button(page, 'Salaried').click();
  await button(page, 'Bank Transfer').click();
  await field(page, 'Salary Account Bank Name').click();
  await page.getByRole('dialog').getByRole('searchbox').fill('hdfc');
  await page.getByRole('dialog').getByRole('button', { name: 'HDFC Bank' }).click();
  await button(page, 'Business').click();
  await field(page, 'GST Number').fill('27ABCPJ1234K1Z5');
  await button(page, '3+').click();
  await refuse(sandbox, 'PUT', 'realestate/updateoccupationdetails', 'Try later');
  await button(page, 'Generate Cross Sell Requests').click();
  await expect(page.getByText('Try later')).toBeVisible();
  await section(page, 'Occupation Info');
  const crossSell = button(page, /^Generate Cross Sell Requests/);
  // The occupation is saved this time, but the request for another product stops for want of a
  // PAN. That is why the way leads back to Basic Details, where the PAN is accepted in lower case.
  await tapAgain(crossSell);
  await expect(page.getByText('Please provide PAN before proceeding ahead')).toBeVisible();
  expect((await bodiesTo(sandbox, 'realestate/updateoccupationdetails')).at(-1)).toMatchObject({
    occupation_type: 'business',
    gstNumber: '27ABCPJ1234K1Z5',
    itrFiledInYears: 3,
    annual_income: null,
    bankName: 'HDFC Bank',
  });
  await button(page, 'Basic Details').click();
  await field(page, 'PAN').fill('abcpj1234k');
  await button(page, 'Update').click();
  await section(page, 'Property Details');
  await button(page, 'Occupation Details').click();
  await button(page, 'Generate Cross Sell Requests').click();

  // A loan request is filled in and never sent. After the switch to insurance both category and
  // owner have to be asked for again, though the same person is then picked as owner.
  await button(page, 'Generate Loan Request').click();
  await button(page, 'Home Loan').click();
  await button(page, 'Home Purchase').click();
  await pick(page, 'Lead Owner', 'Neha Sharma');
  // A loan's category and owner are none of an insurance.
  await button(page, 'Generate Insurance Request').click();
  await button(page, 'Generate Request').click();
  for (const text of ['Category Selection is required', 'Lead Owner is required'])
    await expect(shown(page).getByText(text)).toBeVisible();
  await button(page, 'Health Insurance').click();
  await button(page, 'Individual').click();
  await pick(page, 'Lead Owner', 'Neha Sharma');
  await button(page, 'Spouse').click();
  await tapAgain(button(page, /^Generate Request/));
  await expect(page.getByText('Insurance request generated successfully')).toBeVisible();
  // One request and no more: the insurance. Neither the abandoned loan nor the refused first try
  // may have sent anything.
  expect(await bodiesTo(sandbox, 'realestate/loan_insurance')).toEqual([
    {
      lead_id: 7021,
      productId: 2,
      propertyCategoryId: 22,
      propertyPurposeId: 54,
      leadOwnerId: 201,
      policyProposedFor: 'spouse',
    },
  ]);
  await expect(page).toHaveURL('/dashboard/lead');
});

test('without a property a lead is a draft, and a refused one keeps what was typed', async ({ page, sandbox }) => {
  // Installed before the first page opens, so the page's timers run on this clock from the start.
  await page.clock.install();
  await begin(page, '9822012346');
  await pick(page, 'Property City *', 'Pune');
  await button(page, 'Proceed').click();
  await fillInCustomer(page);
  await field(page, 'Pin Code *').fill('411001');
  await expect(field(page, 'City')).toHaveValue('Pune');
  // A step back and forward again has to keep the form, here shown by the city.
  await page.goBack();
  await unlock(page);
  await button(page, /^Proceed/).click();
  await expect(field(page, 'City')).toHaveValue('Pune');
  await refuse(sandbox, 'POST', 'realestate/generate_lead', 'This customer is known');
  await button(page, 'Create Lead').click();
  await expect(page.getByText('This customer is known')).toBeVisible();
  await expect(field(page, 'First Name (as per Aadhaar) *')).toHaveValue('Meenal');
  await unlock(page);
  await button(page, /^Create Lead/).click();
  await expect(page).toHaveURL('/verify-otp-real-estate');
  // The refused try is among the bodies too, so the last one is checked. Without a property the
  // lead starts at status 25, where the first test's lead had 2, and no team is sent.
  expect((await bodiesTo(sandbox, 'realestate/generate_lead')).at(-1).applicationMaster).toMatchObject({
    appStatusId: 25,
    propertyId: null,
    teamId: null,
  });
  // The next lead begins with nothing of this one.
  await page.goBack();
  await expect(field(page, 'Customer Mobile Number *')).toHaveValue('');
});

test('a lead can be completed as soon as it is confirmed, whatever its customer is called', async ({
  page,
  sandbox,
}) => {
  await begin(page, '9822012347');
  await pick(page, 'Property City *', 'Pune');
  await pick(page, 'Property Name', 'Sahyadri Heights');
  await button(page, 'Channel Partners').click();
  await button(page, 'Proceed').click();
  await fillInCustomer(page);
  // An apostrophe and several words have to pass the form's check and reach the server unaltered,
  // as the last check of this test shows.
  await field(page, 'Last Name (as per Aadhaar) *').fill("D'Cruz e Pinto");
  await field(page, 'Pin Code *').fill('411001');
  await expect(field(page, 'City')).toHaveValue('Pune');
  await button(page, 'Create Lead').click();
  await enterOtp(page);
  await section(page, 'Basic Info');

  // No save takes back what a colleague has moved meanwhile.
  const data = { applicationMaster: { appStatusId: 13 } };
  // Set when the tabs are already open, so the page knows an older status than the server. The
  // save has to send the 13 that it reads anew and not the one it started with.
  await sandbox.reply({
    backend: 'realestate',
    path: 'realestate/lead_details',
    body: { status: true, code: 200, data },
  });
  await button(page, 'Property Details').click();
  await button(page, 'Update').click();
  await section(page, 'Permanent Address Details');
  expect((await bodiesTo(sandbox, 'realestate/updateapplicationdetails'))[0]).toMatchObject({ appStatusId: 13 });
  await button(page, 'Basic Details').click();
  await button(page, 'Update').click();
  await section(page, 'Property Details');
  expect((await bodiesTo(sandbox, 'realestate/updatebasicdetails'))[0]).toMatchObject({ lastName: "D'Cruz e Pinto" });
  // A single step back leaves the tabs altogether, although two of them were opened after the
  // code.
  await page.goBack();
  await expect(page).toHaveURL('/dashboard/lead');
});

test('a customer who came by a link finds his lead again after a reload', async ({ page }) => {
  await begin(page, '9822012349', serviceLink('agent_id=101'));
  await pick(page, 'Property City *', 'Pune');
  await pick(page, 'Property Name', 'Sahyadri Heights');
  await button(page, 'Channel Partners').click();
  await button(page, 'Proceed').click();
  await fillInCustomer(page);
  await field(page, 'Pin Code *').fill('411001');
  await expect(field(page, 'City')).toHaveValue('Pune');
  await button(page, 'Create Lead').click();
  await expect(page).toHaveURL('/verify-otp-real-estate');
  // The reload wipes what the page held in memory, yet the code still has to be checked for the
  // right lead. The second reload, on a tab, asks the same of the details.
  await page.reload();
  await enterOtp(page);
  await button(page, 'Property Details').click();
  await page.reload();
  await section(page, 'Property Details');
  // Nobody asks the customer for another code.
  await page.goBack();
  await section(page, 'Basic Info');
});

test('who opens a link that many share finds nothing of the last customer, also by his number', async ({ page }) => {
  // The second round does the real work: same browser, link and number, and the PAN typed in the
  // first round was never sent. Finding it in the field would hand one customer's entry to the
  // next.
  for (const _ of [1, 2]) {
    await begin(page, '9822012350', serviceLink('agent_id=101'));
    await pick(page, 'Property City *', 'Pune');
    await button(page, 'Proceed').click();
    await expect(field(page, 'PAN')).toHaveValue('');
    await field(page, 'PAN').fill('ABCPJ1234K');
  }
});

test('whoever leaves before a lead is created is told of it, and finds no form to create it again', async ({
  page,
}) => {
  await begin(page, '9822012348');
  await pick(page, 'Property City *', 'Mumbai');
  await button(page, 'Proceed').click();
  await fillInCustomer(page);
  await field(page, 'Pin Code *').fill('400001');
  await expect(field(page, 'City')).toHaveValue('Mumbai');
  // The request is held while the agent steps back, so the lead is created with its form already
  // gone. The message has to reach him on the page before it.
  await page.route('**/generate_lead', async route => {
    await page.goBack();
    await route.continue();
  });
  await button(page, 'Create Lead').click();
  await expect(page.getByText('Lead created successfully')).toBeVisible();
  await expect(page).toHaveURL('/real-estate-lead-owner-selection');
  await tapAgain(button(page, /^Proceed/));
  // The lead exists now, so its entries have to be gone. After a refusal they stay, as another
  // test here checks; a success clears them even when nobody waited for it.
  await expect(field(page, 'First Name (as per Aadhaar) *')).toHaveValue('');
});

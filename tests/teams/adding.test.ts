/*
 * Brings people in by three roads: a partner by mobile number and OTP, a team member by a
 * partner's invitation, an employee by PAN. On the first road verify picks up where enterMobile
 * ends, and register needs the registration form open, reached that way or by its address. What
 * the screen cannot show is read from the sandbox, which lists requests in order of arrival. Such
 * a read does not wait, so it follows a visible effect of the request or is polled.
 */
import { partners } from '../../sandbox/demo/partners';
import { DmaStatus } from '../../src/core/tables/dmaStatus';
import { button, enterOtp, expect, field, type Page, signIn, test } from '../app';
import { choosePan, fill, person, verifyEmail } from '../auth/registering';
import { asPhone } from '../phone';

/**
 * Loads the address anew, so it can be called from whatever page the test has reached, also for a
 * second partner.
 */
async function enterMobile(page: Page, mobile: string) {
  await page.goto('/add-dma');
  await field(page, 'Mobile Number *').fill(mobile);
  await button(page, 'Proceed').click();
}

async function verify(page: Page) {
  await expect(page).toHaveURL('/verify-dma');
  await enterOtp(page);
}

/**
 * The pin code stands after the spread, so it replaces the one that person may hold. It decides
 * where the form leads: 411001 goes on to KYC, 744301 to the page for places that are not served.
 */
async function register(page: Page, pincode = '411001') {
  await choosePan(page, 'ABCPV1234F', 'Individual');
  await fill(page, { ...person, 'Pin Code *': pincode });
  await verifyEmail(page);
  await page.getByRole('checkbox').check();
  await button(page, 'Proceed').click();
  await button(page, 'Agree & Continue').click();
}

test('a partner is added and registered in one sitting, then one who was blacklisted', async ({ page, sandbox }) => {
  await signIn(page, 'BM');
  await enterMobile(page, '9822044777');
  await expect(page).toHaveURL('/verify-dma');
  // A wrong code has to leave the page usable: the fields are emptied and Verify is enabled again,
  // so that verify can type the right code without a reload.
  await enterOtp(page, '1111');
  await expect(page.getByText('Invalid OTP')).toBeVisible();
  await expect(field(page, 'OTP 1')).toHaveValue('');
  await expect(button(page, 'Verify')).toBeEnabled();
  await verify(page);
  await expect(page.getByText('+91 XXXXXX4777')).toBeVisible();
  await register(page);
  await expect(button(page, 'Proceed with KYC')).toBeVisible();
  await button(page, 'Continue Later').click();

  const blacklisted = partners().find(({ user_status }) => user_status === DmaStatus.BLACKLISTEDFIRM);
  await enterMobile(page, blacklisted?.mobile ?? '');
  await verify(page);
  await expect(page).toHaveURL('/blacklisted-dma-approval');
  const reason = page.getByRole('textbox', { name: 'DMA Onboarding Reason *' });
  // These 34 characters are too many, while the 19 of the next text are accepted.
  await reason.fill('He brings many customers, and more');
  await expect(reason).toHaveAccessibleDescription('Maximum Length Exceeded');
  await reason.fill('He brings customers');
  await button(page, 'Continue with BUH approval').click();
  await register(page);
  await expect(page.getByText('Note: Sent to the business head for approval')).toBeVisible();
  // The reason is sent along with the change of status, under the id of the record that already
  // exists.
  const [asked] = await sandbox.received(`user/update_dma_status/${blacklisted?.id}?status=15`);
  expect(asked?.body).toEqual({ remark: 'He brings customers' });
  // The first registration was that of the new partner. The second carries the id of the
  // blacklisted one in its path, so his record is updated and no other is made.
  const [, other] = await sandbox.received('user/partner/user_registration');
  expect(other).toMatchObject({ path: `user/partner/user_registration/${blacklisted?.id}` });
});

test('whoever waits for a decision is turned back, and who is a partner may get a payout', async ({ page }) => {
  await signIn(page, 'BM');
  const waiting = partners().find(({ user_status }) => user_status === DmaStatus.BLACKLISTED);
  // His number passes the OTP like any other. Only then is he turned back to the Teams tab,
  // without a form for a reason.
  await enterMobile(page, waiting?.mobile ?? '');
  await verify(page);
  await expect(page).toHaveURL('/dashboard/teams');
  // The first partner of the demo data is already active. For him no code is asked: the payout is
  // offered right after the number.
  const [active] = partners();
  await enterMobile(page, active?.mobile ?? '');
  await button(page, 'Add Proposed Payout').click();
  await expect(page).toHaveURL('/proposed-payout');
  await expect(page.getByText('Personal Loan')).toBeVisible();
});

test('a manager who adds somebody from where nobody is served is still signed in', async ({ page, sandbox }) => {
  await signIn(page, 'BM');
  await enterMobile(page, '9822044777');
  await verify(page);
  await register(page, '744301');
  await expect(page).toHaveURL('/ogl-soft-code');
  await button(page, 'Close').click();
  await expect(page).toHaveURL('/dashboard/teams');
  // By its address the page is nobody's.
  await page.goto('/ogl-soft-code');
  // Loads the page once more, as a reload keeps the state of the history entry and a fresh visit
  // has none. Neither may end the session.
  await page.reload();
  await page.goto('/add-dma');
  await expect(field(page, 'Mobile Number *')).toBeVisible();
  // Read last, when the form for the next partner is already on the screen. Asked earlier, a count
  // of zero could pass before a call had left.
  expect(await sandbox.received('user/partner/deactivate_user')).toHaveLength(0);
  expect(await sandbox.received('user/logout')).toHaveLength(0);
});

// The same pin code and the same Close button as for the manager, but here the account being
// registered is the user's own: it is deactivated once and he lands on the login page.
test('whoever registers himself there loses his account', async ({ page, sandbox }) => {
  await signIn(page, '9876500003');
  await page.goto('/register-yourself');
  await register(page, '744301');
  await expect(page.getByText("The selected Pin Code is out of Quillmere's serviceable location.")).toBeVisible();
  await button(page, 'Close').click();
  await expect(page).toHaveURL('/login');
  expect(await sandbox.received('user/partner/deactivate_user')).toHaveLength(1);
});

test('a phone fills in the code of the SMS', async ({ page }) => {
  // The message brings 1234 and nobody types. Once the fourth field holds 4, the code has been
  // spread over the fields and Verify can be pressed.
  await asPhone(page, {
    SmsRetriever: { getAppHash: { hash: 'a1b2' }, startWatching: { Message: 'OTP:1234 FA+9Hash' } },
  });
  await signIn(page, 'BM');
  await enterMobile(page, '9822044777');
  await expect(field(page, 'OTP 4')).toHaveValue('4');
  await button(page, 'Verify').click();
  await expect(page).toHaveURL('/register-yourself');
});

test('a partner invites a team member, and once more', async ({ page, sandbox }) => {
  await signIn(page, 'DMA');
  await page.goto('/teams-invite-dma-member');
  // Written carelessly on purpose. The request further down shows what becomes of it: names get
  // one capital, the PAN is in capitals, and +91 98220 66778 is sent as the number 9822066778.
  const member = {
    'First Name (as per Aadhaar) *': 'sana',
    'Last Name (as per Aadhaar) *': 'QURESHI',
    'Pan *': 'abcpq1234f',
    'Mobile Number *': '+91 98220 66778',
    'Email *': 'sana@example.in',
    'Pin Code *': '411001',
  };
  await fill(page, member);
  // This reply is used up by the first invitation. The second, with the same details, reaches the
  // sandbox's own answer and leads to the list of invitees.
  await sandbox.reply({ path: 'user/invite', body: { status: false, message: 'User Already Exists with us' } });
  await button(page, 'Invite').click();
  await expect(page).toHaveURL('/dashboard/teams');
  await page.goto('/teams-invite-dma-member');
  await fill(page, member);
  await button(page, 'Invite').click();
  await expect(page).toHaveURL('/invitee-list');
  await expect(page.getByText('Sana Qureshi')).toBeVisible();
  await button(page, 'Resend Invite').click();
  // Resending leaves the page as it is, so the count is polled: one refused invitation, one
  // accepted, one sent again.
  await expect.poll(async () => (await sandbox.received('user/invite')).length).toBe(3);
  const [, invited, again] = await sandbox.received('user/invite');
  expect(invited?.body).toEqual({
    first_name: 'Sana',
    middle_name: '',
    last_name: 'Qureshi',
    pan: 'ABCPQ1234F',
    mobile: 9822066778,
    email: 'sana@example.in',
    pincode: '411001',
    state: 'Maharashtra',
    city: 'Pune',
  });
  // Sending again uses the path of the invitation, but the mobile number is all it carries.
  expect(again?.body).toEqual({ mobile: 9822066778 });
});

test('an employee is invited with what the records lack', async ({ page, sandbox }) => {
  await signIn(page, 'BM');
  await page.goto('/invite-employee');
  await field(page, 'PAN *').fill('zzzpe2222e');
  await button(page, 'Proceed').click();
  // The PAN has filled in what the records know. The email is missing there and is asked for; the
  // mobile number is known and cannot be changed.
  await expect(field(page, 'Email')).toHaveAccessibleDescription('Email is Required.');
  await expect(field(page, 'Mobile')).not.toBeEditable();
  await field(page, 'Email').fill('rakesh@example.in');
  await page.getByLabel('Designation *').selectOption('Team Leader');
  await field(page, 'Pin Code *').fill('411001');
  await page.getByLabel('Both').check();
  const total = 'Total of Self and DMA percentages cannot be greater than 100';
  // The two shares have to make up 100: 60 and 30 bring the message, 60 and 40 take it away.
  await field(page, 'Self *').fill('60');
  await field(page, 'DMA *').fill('30');
  await expect(field(page, 'Self *')).toHaveAccessibleDescription(total);
  await field(page, 'DMA *').fill('40');
  await expect(field(page, 'Self *')).toHaveAccessibleDescription('');
  await button(page, 'Invite').click();
  await expect(page).toHaveURL('/invitee-list');
  // The default gives an undefined body when no request was received, so the comparison below
  // fails with a readable message instead of the destructuring throwing.
  const [{ body } = {}] = await sandbox.received('user/partner/invite_pelto_employee');
  expect(body).toMatchObject({
    ECode: 'QM2077',
    Designation: 2,
    business_type: '2',
    self: 60,
    dma: 40,
    MiddleName: '',
  });
  await button(page, 'Resend Invite').click();
  await expect.poll(async () => (await sandbox.received('user/partner/reinvite_pelto_employee')).length).toBe(1);
});

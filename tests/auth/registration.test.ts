/*
 * Walks partners, firms and their managers through registration in a browser, and checks both what
 * the screens show and what the sandbox server received. A typical run signs in, chooses a PAN,
 * fills the details, verifies the email and agrees to the terms, which posts to
 * `user/partner/user_registration`. A scripted `sandbox.reply` has to stand before the tap that is
 * to meet it, while `sandbox.received` is read once the screen shows a result. Drafts, reloads and
 * steps back are mixed in, because typed values have to outlive them without passing to another
 * partner.
 */
import { decryptText } from '../../src/core/base/cipher';
import { button, expect, field, signIn, test } from '../app';
import { asPhone } from '../phone';
import { asSent, choosePan, fill, person, verifyEmail } from './registering';

test('an individual corrects his address after stepping back, is refused once, and is a partner then', async ({
  page,
  sandbox,
}) => {
  await signIn(page, '9876500003');
  await page.goto('/');
  // The PAN is typed carelessly on purpose. Without the space, in capitals and cut to ten
  // characters, 'abcpv 1234f9' becomes 'ABCPV1234F', which is what the field and the request hold
  // further down.
  await choosePan(page, 'abcpv 1234f9', 'Individual');
  await expect(page).toHaveURL('/add-your-details');

  await fill(page, person);
  await page.getByRole('checkbox').check();
  await expect(button(page, 'Proceed')).toBeDisabled();
  // `click()` would wait for the button to become enabled, so the event is dispatched directly.
  // The tap on a disabled Proceed has to lead the user to the email, which is not verified yet.
  await button(page, 'Proceed').dispatchEvent('click');
  await expect(field(page, 'Email *')).toBeFocused();
  await verifyEmail(page);
  await expect(field(page, 'Email *')).not.toBeEditable();
  // The connection is cut before Proceed, so the step to the terms has to work without the server.
  // The frame inside is then left with the browser's own error page.
  await page.context().setOffline(true);
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/terms-conditions');
  // What the partner agrees to comes with the network.
  await expect.poll(() => page.frames().at(-1)?.url()).toContain('chrome-error');
  // Nothing is reloaded by hand after this: the return of the network alone has to fill the frame.
  await page.context().setOffline(false);
  await expect(page.frameLocator('iframe').getByText('A page outside the app.')).toBeVisible();
  await page.getByText('Internet Available').click();

  await page.goBack();
  await expect(field(page, 'First Name (as per Aadhaar) *')).toHaveValue('Deepak');
  // `fill` waits until a field is editable. The address was locked after its verification, so this
  // line also proves that stepping back has opened it again.
  await field(page, 'Email *').fill('');
  await button(page, 'Verify your email address').click();
  await expect(field(page, 'Email *')).toHaveAccessibleDescription('Email is Required');
  // Still one request, from the first verification: the tap with an empty address showed an error
  // and sent nothing. The count has to be taken before the second verification adds its own.
  expect(await sandbox.received('user/auth/send-email-otp')).toHaveLength(1);
  await field(page, 'Email *').fill('verma@example.in');
  await verifyEmail(page);
  await button(page, 'Proceed').click();

  const message = 'Our servers are being looked after. Please try again later';
  // The refusal comes as a body with `status: false`. It meets the first attempt; the later one
  // gets the sandbox's usual answer.
  await sandbox.reply({ path: 'user/partner/user_registration', body: { status: false, message } });
  await expect(page.getByRole('status')).toHaveCount(0);
  await button(page, 'Agree & Continue').click();
  await expect(page.getByText(message)).toBeVisible();
  await expect(button(page, 'Agree & Continue')).toBeEnabled();
  await expect(page).toHaveURL('/terms-conditions');
  // A refused registration is still unfinished, so the start page leads back to the first screen,
  // with the PAN already in place.
  await page.goto('/');
  await expect(page).toHaveURL('/register-yourself');
  await expect(field(page, 'Enter PAN *')).toHaveValue('ABCPV1234F');

  await page.goto('/terms-conditions');
  await button(page, 'Agree & Continue').click();
  await expect(page.getByText('VNTDMA2026-4303')).toBeVisible();
  // Requests come back in the order they were sent, and a path also finds longer ones that begin
  // with it. That is how the accepted request, which ends in /103, is found here.
  const [refused, accepted] = await sandbox.received('user/partner/user_registration');
  expect(accepted).toMatchObject({ path: 'user/partner/user_registration/103', body: refused?.body });
  // The whole body is compared, so an extra field with a value fails as well. Keys after the
  // spread win over those in `asSent`, which makes the corrected address the expected one.
  expect(accepted?.body).toEqual({
    ...asSent,
    email: 'verma@example.in',
    entityType: 'individual',
    pan: 'ABCPV1234F',
    mangerId: 103,
    languageId: 1,
    continueLater: false,
  });
  await button(page, 'Start Earning Now').click();
  await expect(page).toHaveURL('/dashboard/home');
  await page.goto('/');
  await expect(page).toHaveURL('/dashboard/home');
});

test('whoever taps twice, reads his mail in between and steps back registers once', async ({ page, sandbox }) => {
  await signIn(page, '9876500003');
  await page.goto('/register-yourself');
  await choosePan(page, 'ABCPV1234F', 'Individual');
  await fill(page, person);
  await button(page, 'Verify your email address').click();
  await expect(field(page, 'OTP 1')).toBeFocused();
  // A reload throws away what the page holds in memory, as happens when a user leaves for his
  // mail. The name and pin code can only return from what was kept outside it. The code asked for
  // before is never entered.
  await page.reload();
  await expect(field(page, 'First Name (as per Aadhaar) *')).toHaveValue('Deepak');
  await expect(field(page, 'Pin Code *')).toHaveValue('411001');
  await page.getByRole('checkbox').check();
  await verifyEmail(page);

  // All motion is slowed down, so that the second tap comes in time on a busy machine, too.
  const motion = await page.context().newCDPSession(page);
  // The speed is set through the DevTools protocol, which only Chromium browsers speak. At a rate
  // of 0.05 an animation lasts twenty times as long: 300 ms become 6 seconds.
  await motion.send('Animation.enable');
  await motion.send('Animation.setPlaybackRate', { playbackRate: 0.05 });
  // The place is measured before the first tap, since the button is on its way out afterwards.
  // Both taps go to this same point, 100 pixels right of the button's left edge and 20 below its
  // top.
  const { x, y } = (await button(page, 'Proceed').boundingBox()) ?? { x: 0, y: 0 };
  await page.touchscreen.tap(x + 100, y + 20);
  await expect(page).toHaveURL('/terms-conditions');
  // A tap by coordinates waits for no element and hits whatever lies there now. It must not
  // register anything through the page that is just arriving.
  await page.touchscreen.tap(x + 100, y + 20);
  // Normal speed has to be back before the next `click()`, which waits until its button has
  // stopped moving.
  await motion.send('Animation.setPlaybackRate', { playbackRate: 1 });
  await button(page, 'Agree & Continue').click();
  await expect(page.getByText('VNTDMA2026-4303')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL('/partner-soft-code');
  // One request in all, after the double tap, the reload and the step back from the code screen.
  expect(await sandbox.received('user/partner/user_registration')).toHaveLength(1);
  await button(page, 'Start Earning Now').click();
  await page.goto('/add-your-details');
  await expect(page).toHaveURL('/dashboard/home');
});

test('a firm registers with the type chosen last, and its contact person', async ({ page, sandbox }) => {
  await signIn(page, '9876500010');
  await page.goto('/register-yourself');
  // The list of firm types fails once, so the choice has to offer a second attempt that loads it.
  await sandbox.reply({ method: 'GET', path: 'user/constitution', status: 500 });
  await button(page, 'Firm').click();
  await expect(page.getByText('Our servers are having trouble. Please try again in a few minutes.')).toBeVisible();
  await button(page, 'Try again').click();
  await button(page, 'LLP').click();
  await field(page, 'Enter PAN *').fill('AAKFM7719Q');
  // A complete PAN is not enough here: the referral manager is still to be chosen.
  await expect(button(page, 'Continue')).toBeDisabled();
  await button(page, 'Select Referral Manager').click();
  await button(page, 'Neha Sharma').click();
  await button(page, 'Partnership').click();
  // Another firm type empties the PAN that was typed for the LLP. The field was emptied by the app
  // and not by the user, so no error may appear beside it.
  await expect(field(page, 'Enter PAN *')).toHaveValue('');
  await expect(page.getByText('PAN No. is Required.')).toHaveCount(0);
  await choosePan(page, 'AAKFM7719Q');

  // Three kinds of input meet here. 'Mehta & Sons' is refused, 'mehta and sons' is sent as 'Mehta
  // and sons', and the later ' Mehta Sons ' loses its outer spaces.
  await fill(page, {
    'Name of Firm*': 'Mehta & Sons',
    'Name as Per PAN*': 'mehta and sons',
    'Firm Email Address*': 'office@example.in',
    'Pin Code*': '411045',
  });
  await expect(field(page, 'Name of Firm*')).toHaveAccessibleDescription('Please Enter Valid Input.');
  await field(page, 'Name of Firm*').fill(' Mehta Sons ');
  await page.getByRole('checkbox').check();
  await verifyEmail(page);
  // This pin code does not settle the city by itself. Everything else is done, and Proceed stays
  // disabled until Baner is pressed.
  await expect(button(page, 'Proceed')).toBeDisabled();
  await button(page, 'Baner').click();
  await button(page, 'Proceed').click();

  await expect(page).toHaveURL('/contact-person-details');
  // The consent given for the firm must not count for the contact person, who has a page and a
  // checkbox of his own.
  await expect(page.getByRole('checkbox')).not.toBeChecked();
  await fill(page, {
    'First Name (as per Aadhaar) *': 'Priya',
    'Last Name (as per Aadhaar) *': 'Mehta',
    'Mobile Number *': '+91 98765 11202',
    'Email Address *': 'priya@example.in',
  });
  await page.getByRole('checkbox').check();
  await verifyEmail(page);
  await button(page, 'Proceed').click();
  await button(page, 'Agree & Continue').click();
  await expect(page.getByText('VNTDMA2026-4310')).toBeVisible();

  // A firm is saved twice: once on leaving its own page, with `continueLater: true`, and once
  // after the terms, with the contact person added.
  const [saved, sent] = await sandbox.received('user/partner/user_registration');
  // These values have to be the same in both requests. The constitution belongs to Partnership,
  // the type chosen last, and not to the LLP tried before.
  const firm = {
    entityType: 'firm',
    pan: 'AAKFM7719Q',
    mangerId: 201,
    constitution_id: 2,
    firm_name: 'Mehta Sons',
    name_per_pan: 'Mehta and sons',
    firm_email: 'office@example.in',
    city: 'Baner',
  };
  expect(saved?.body).toMatchObject({ ...firm, status: '3', continueLater: true });
  const contact = { first_name: 'Priya', contact_person_mobile: '9876511202', isEmailVerified: true };
  expect(sent?.body).toMatchObject({ ...firm, ...contact, continueLater: false });
  // Each email is verified on its own, and the type tells the server whose code it is: the firm's
  // first, then the contact person's.
  const codes = await sandbox.received('user/auth/send-email-otp');
  expect(codes.map(({ body }) => body.type)).toEqual(['firm', 'firm-contact-person']);
});

test('a manager adds a partner in two sittings, with nothing of the partner before', async ({ page, sandbox }) => {
  // Data of another partner, 110, lies in the stored state while the manager works on 109. The
  // empty first name below shows that nothing of Ravi gets into the form.
  const other = { dmaId: 110, entityType: 'firm', pan: 'AAKFM7719Q', first_name: 'Ravi', email: 'ravi@example.in' };
  await signIn(page, 'BM', { users: { dmaFlow: { dmaId: 109, dmaMobile: '9876500009' }, registerUser: other } });
  await page.goto('/register-yourself');
  await expect(page.getByText('Enter PAN linked with Mobile +91 XXXXXX0009')).toBeVisible();
  await choosePan(page, 'ABCPV1234F', 'Individual');
  await expect(field(page, 'First Name (as per Aadhaar) *')).toHaveValue('');
  // Later keys win over `person`, so the email is one that cannot be valid. A draft may be
  // incomplete, but what it does contain has to be right before it is saved.
  await fill(page, { ...person, 'Middle Name (as per Aadhaar)': 'Kumar', 'Email *': 'deepak' });
  await button(page, 'Continue Later').click();
  await expect(page.getByText('Please fix above errors')).toBeVisible();
  await field(page, 'Email *').fill('deepak@example.in');
  await verifyEmail(page);
  await page.getByRole('button', { name: 'Continue Later' }).click();
  await expect(page).toHaveURL('/dashboard/teams');
  // The path carries the partner's id, 109, and not that of the manager who types.
  const [draft] = await sandbox.received('user/partner/user_registration/109');
  const known = { entityType: 'individual', pan: 'ABCPV1234F', mangerId: 201, languageId: 1 };
  // A draft needs no consent, so `acceptTerms` is false. Its status is '2' here, while the firm's
  // first save above carries '3'.
  const draftOf = { ...asSent, ...known, middle_name: 'Kumar', acceptTerms: false, continueLater: true, status: '2' };
  expect(draft?.body).toEqual(draftOf);

  // A form that could not be loaded must still let the manager leave. On the next visit the saved
  // draft has to be there again.
  await sandbox.reply({ method: 'GET', path: 'user/partner/regi_detail', status: 500 });
  await page.goto('/add-your-details');
  await expect(page.getByText('Our servers are having trouble. Please try again in a few minutes.')).toBeVisible();
  await button(page, 'Continue Later').click();
  await expect(page).toHaveURL('/dashboard/teams');

  await page.goto('/add-your-details');
  await expect(field(page, 'Date Of Birth*')).toHaveValue('1990-05-17');
  // The verification belongs to the draft, so the second sitting asks for no new code.
  await expect(page.getByText('Email Verified Successfully.')).toBeVisible();
  await field(page, 'Last Name (as per Aadhaar) *').fill('Sharma');
  await field(page, 'Middle Name (as per Aadhaar)').fill('');
  await page.getByRole('checkbox').check();
  await button(page, 'Proceed').click();
  await button(page, 'Agree & Continue').click();
  await expect(page.getByText('XXXXXXXXXXX4309')).toBeVisible();
  // The draft went to the same path, so the finished registration is the last request. The emptied
  // middle name must arrive as '', as `toMatchObject` would fail if the key were left out.
  const sent = (await sandbox.received('user/partner/user_registration/109')).at(-1);
  expect(sent?.body).toMatchObject({
    ...asSent,
    middle_name: '',
    last_name: 'Sharma',
    pan: 'ABCPV1234F',
    mobile: '9876500009',
  });
  await button(page, 'Proceed with KYC').click();
  await expect(page).toHaveURL('/kyc');

  // A save of the old form would throw the finished partner back.
  await page.goBack();
  await expect(page).toHaveURL('/dashboard/teams');
});

// One test for each role and outcome. `as const` keeps the literal types, so that a role is not
// widened to a plain string when it is handed to `signIn`.
for (const [role, status, question] of [
  ['BM', 'rejected', 'Are you sure you want to reject ?'],
  ['BUH', 'revised', 'Would you like to initiate a revision request for this?'],
] as const)
  test(`${role}: a partner is ${status}, and his registration is closed`, async ({ page, sandbox }) => {
    await signIn(page, role, { users: { dmaFlow: { dmaId: 109, dmaMobile: '9876500009' } } });
    await page.goto('/register-yourself');
    await choosePan(page, 'ABCPV1234F', 'Individual');
    await field(page, 'First Name (as per Aadhaar) *').fill('Deepak');
    await button(page, 'Reject').click();
    await field(page, 'Add Comment *').fill('Works for <another> firm');
    await button(page, 'Submit').click();
    await expect(page.getByText(question)).toBeVisible();
    await button(page, 'Yes').click();
    await expect(page).toHaveURL('/dashboard/teams');
    const [decision] = await sandbox.received('user/reject_revise_users/109');
    // The angle brackets of the comment travel as entities, so the remark arrives as text and not
    // as a tag.
    expect(decision?.body).toEqual({ remark: 'Works for &lt;another&gt; firm', status });
    // The registration is closed, so a step back must not open its form again.
    await page.goBack();
    await expect(page).toHaveURL('/dashboard/teams');
  });

test('a corrected PAN, and steps back and forward, leave what was typed, and his end leaves nothing', async ({
  page,
}) => {
  await signIn(page, 'BM', { users: { dmaFlow: { dmaId: 109, dmaMobile: '9876500009' } } });
  await page.goto('/register-yourself');
  await choosePan(page, 'ABCPV1234F', 'Individual');
  const first = field(page, 'First Name (as per Aadhaar) *');
  await first.fill('Deepak');
  await page.goBack();
  await page.goForward();
  await expect(first).toHaveValue('Deepak');
  await page.goBack();
  // Only the last letter of the PAN differs. The partner is still 109, so the typed first name has
  // to survive the correction.
  await field(page, 'Enter PAN *').fill('ABCPV1234G');
  await button(page, 'Continue').click();
  await expect(first).toHaveValue('Deepak');
  await button(page, 'Reject').click();
  await field(page, 'Add Comment *').fill('Works for another firm');
  await button(page, 'Submit').click();
  await button(page, 'Yes').click();
  await expect(page).toHaveURL('/dashboard/teams');
  await page.reload();
  // The stored text is encrypted, so a search for the name in it would prove nothing. It is
  // fetched from the browser and decrypted here before the comparison.
  const kept = await page.evaluate(() => localStorage.getItem('typed.v1') ?? '');
  expect(decryptText(kept)).not.toContain('Deepak');
});

test('a phone reads the PAN off its card', async ({ page }) => {
  const photo = { webPath: '/images/icons/favicon.svg', uri: 'file:///photos/pan.jpg', metadata: { format: 'jpeg' } };
  // Of the three recognised lines only the last has the shape of a PAN: five letters, four digits,
  // one letter.
  const lines = ['INCOME TAX DEPARTMENT', 'DEEPAK VERMA', 'ABCPV1234F'].map(text => ({ text }));
  await asPhone(page, {
    Camera: { takePhoto: photo },
    Filesystem: { readFile: { data: 'cGhvdG8=' } },
    CapacitorPluginMlKitTextRecognition: { detectText: { blocks: [{ lines }] } },
  });
  await signIn(page, '9876500003');
  await page.goto('/register-yourself');
  await button(page, 'Individual').click();
  // A different PAN stands in the field first, so the scan has to replace it and not merely fill a
  // gap.
  await field(page, 'Enter PAN *').fill('ZZZPV9999Z');
  await button(page, 'Scan').click();
  await button(page, 'Take Photo').click();
  await expect(field(page, 'Enter PAN *')).toHaveValue('ABCPV1234F');
  await expect(button(page, 'Continue')).toBeEnabled();
});

// `approval` is a number because it also serves as a count. With 1, `1 - approval` expects no
// Continue Later button; with 0 it expects one.
for (const { title, pans, approval } of [
  { title: 'a blacklisted partner waits for a business head', pans: ['ZZZPB1111A'], approval: 1 },
  { title: 'the marks of a blacklisted PAN end with it', pans: ['ZZZPB1111A', 'ABCPV1234F'], approval: 0 },
])
  test(title, async ({ page, sandbox }) => {
    await signIn(page, 'BM', { users: { dmaFlow: { dmaId: 109, dmaMobile: '9876500009' } } });
    // The second case enters the blacklisted PAN and then an ordinary one for the same partner.
    // The first address must be the approval page, the second the details form.
    for (const pan of pans) {
      await page.goto('/register-yourself');
      await choosePan(page, pan, 'Individual');
      await expect(page).toHaveURL(pan === 'ZZZPB1111A' ? '/blacklisted-dma-approval' : '/add-your-details');
    }
    await page.goto('/add-your-details');
    await fill(page, person);
    await verifyEmail(page);
    await page.getByRole('checkbox').check();
    await button(page, 'Proceed').click();
    // Kept in one object because the same request is scripted twice and looked up later, query
    // included.
    const asked = { method: 'PUT', path: 'user/update_dma_status/109?status=15' };
    if (approval) await sandbox.reply({ ...asked, status: 500 });
    await button(page, 'Agree & Continue').click();
    await expect(page.getByText('XXXXXXXXXXX4309')).toBeVisible();

    await expect(button(page, 'Continue Later')).toHaveCount(1 - approval);
    // Ends the case without approval: the business head must not have been asked at all.
    if (!approval) return expect(await sandbox.received(asked.path)).toHaveLength(0);
    // The registration itself has succeeded and only the request for approval failed. The
    // automatic redirect has to wait, or the user would lose the chance to try again.
    await expect(page.getByText('The BUH could not be asked for approval.')).toBeVisible();
    await expect(page.getByText('It will be auto redirected in')).toBeHidden();
    await sandbox.reply({ ...asked, body: { status: false, message: 'He is on leave' } });
    await page.reload();
    await button(page, 'Try again').click();
    await expect(page.getByRole('paragraph').filter({ hasText: 'He is on leave' })).toBeVisible();
    await button(page, 'Try again').click();
    await expect(page.getByText('Note: Sent to the business head for approval')).toBeVisible();
    // Three attempts were made: a server error, a refusal and a success. The middle one is
    // skipped, and the last must repeat the first, although the page was reloaded in between.
    const [first, , last] = await sandbox.received(asked.path);
    expect(last?.body).toEqual(first?.body);
    expect(await sandbox.received('user/partner/user_registration')).toHaveLength(1);
    // The page moves on by itself after a countdown, hence the longer timeout.
    await expect(page).toHaveURL('/dashboard/teams', { timeout: 20_000 });
  });

test('a continued registration survives a load that fails, and ends where nobody is served', async ({
  page,
  sandbox,
}) => {
  const assisted = { isAssited: 'isAssited', id: 104 };
  await signIn(page, '9876500004', { users: { dmaFlow: assisted } });
  await page.goto('/add-your-details');
  await expect(field(page, 'First Name (as per Aadhaar) *')).toHaveValue('Imran');
  // For this pin code the city follows without a choice, as 'Car Nicobar' in the request shows.
  // The registration then ends on a different screen from the others.
  await field(page, 'Pin Code *').fill('744301');
  await page.getByRole('checkbox').check();
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/terms-conditions');
  await sandbox.reply({ method: 'GET', path: 'user/partner/user_details', status: 500, times: 0 });
  await page.goBack();
  await expect(page.getByText('Our servers are having trouble. Please try again in a few minutes.')).toBeVisible();
  // The form behind could not be loaded, yet the terms page must still send everything. The PAN
  // expected below was never typed here: it came with the first load.
  await page.goForward();
  await button(page, 'Agree & Continue').click();
  await expect(page).toHaveURL('/ogl-soft-code');
  const [sent] = await sandbox.received('user/partner/user_registration');
  expect(sent?.body).toMatchObject({ pan: 'BKSPS2468L', entityType: 'individual', mangerId: 201, city: 'Car Nicobar' });
});

test.describe('far from India', () => {
  // In Los Angeles it is still 11 in the morning of 4 March at the moment set below. An age
  // counted by the device's own date would refuse the birthday that has to pass.
  test.use({ timezoneId: 'America/Los_Angeles' });

  test('whoever turns eighteen in India today may register, not who does tomorrow', async ({ page }) => {
    // Half past midnight on 5 March in India.
    await page.clock.setFixedTime('2027-03-04T19:00:00Z');
    await signIn(page, '9876500003');
    await page.goto('/add-your-details');
    const birthday = field(page, 'Date Of Birth*');
    // Today is 5 March 2027 in India. Born on 2009-03-05 makes eighteen today, a day later is too
    // young. Today's own date is merely too young, and tomorrow's lies in the future.
    const errors = {
      '2009-03-06': 'Age must be 18 or older',
      '2009-03-05': '',
      '2027-03-05': 'Age must be 18 or older',
      '2027-03-06': 'Date cannot be in the future',
    };
    // The days are tried in the order written, so the valid one follows a refused one and proves
    // that the error goes away again.
    for (const [day, error] of Object.entries(errors)) {
      await birthday.fill(day);
      await expect(birthday).toHaveAccessibleDescription(error);
    }
  });
});

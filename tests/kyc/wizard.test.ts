/*
 * Fills in a partner's KYC in four steps, as the partner himself, as a manager on his behalf and
 * on a phone. The helpers fill one part each and leave it to the test to go on, so values typed in
 * one step can be looked for in the requests of a later one. Queued sandbox replies lose, refuse
 * or delay answers at chosen moments. Two rules run through the tests: what was typed or uploaded
 * stays with the partner it belongs to, and a stored record is not overwritten with something that
 * was never read.
 */
import { kycRecords } from '../../sandbox/demo/kyc';
import type { Values } from '../../src/core/base/values';
import { button, expect, field, giveFile, type Page, signIn, test, unlock } from '../app';
import { countCard, card as listed } from '../lists';
import { asPhone } from '../phone';

/**
 * Mobile numbers that signIn takes as the user. In the requests this partner appears as 111 and
 * the firm as 102.
 */
const newPartner = '9876500031';
const firm = '9876500002';
/**
 * The contents are mere words; name and type are what the tests turn on. The PAN takes both files,
 * the photo refuses the PDF.
 */
const card = { name: 'card.jpg', mimeType: 'image/jpeg', buffer: Buffer.from('card') };
const scan = { name: 'scan.pdf', mimeType: 'application/pdf', buffer: Buffer.from('scan') };

/**
 * Comes back when the file is handed over, not when it is stored. Callers wait for the held tiles
 * before they rely on it.
 */
async function upload(page: Page, name: string, file = card) {
  await button(page, name).click();
  await giveFile(button(page, 'Upload Document'), file);
}

/**
 * Tiles that hold a stored file. One that is still sending or has failed is not counted, so the
 * number shows how many uploads came through.
 */
const held = (page: Page) => page.locator('.upload-tile.held');

/**
 * Also serves as the wait after Continue, since the steps share button names and a click too early
 * would hit the step before.
 */
const atStep = (page: Page, step: number) =>
  expect(page.getByRole('img', { name: `${step}/4`, exact: true })).toBeVisible();

/** The address of a partner who lives where two cities share a pin code, and works alone. */
async function fillAddress(page: Page) {
  // Three fields share this label: current address first, permanent second, office last. The
  // locator looks them up anew at each use, so it survives redrawing.
  const pincode = field(page, 'Pin Code *');
  await field(page, 'Current Residential Address *').fill('12 MG Raod');
  await pincode.first().fill('411001');
  await page.getByLabel('Permanent Address is same as Current Address.').check();
  // What he corrects now is still the same.
  await field(page, 'Current Residential Address *').fill('12 MG Road');
  // An unfinished pin code between two full ones: the city of 411001 must not survive it. 411045
  // belongs to more than one city, so the form asks for a choice.
  await pincode.first().fill('4110');
  await pincode.first().fill('411045');
  await expect(page.getByText('City or State is not selected').first()).toBeVisible();
  await button(page, 'Baner').first().click();
  // One click, two buttons: the permanent address mirrors the current one as long as the box is
  // ticked, and its pin code is locked for the same reason.
  await expect(button(page, 'Baner')).toHaveCount(2);
  await expect(pincode.nth(1)).not.toBeEditable();
  await field(page, 'Office Address *').fill('Office 3');
  await pincode.last().fill('411001');
  // No file is uploaded in this step. The Aadhaar from step 2 serves as the proof, which is why
  // the request later carries card.jpg and AddressProof '1'.
  await page.getByRole('combobox').selectOption('Aadhaar Card');
  await expect(page.getByText('The Aadhaar previously uploaded is now automatically selected')).toBeVisible();
  await page.getByLabel('Finance', { exact: true }).check();
  await page.getByLabel('No', { exact: true }).check();
  await field(page, 'Nature of Business *').fill('Loans');
  // Typed carelessly on purpose: the request is expected to hold 'Sanjay' and '9822071145'.
  await field(page, 'Reference 1 Name *').fill('sanjay');
  await field(page, 'Reference 1 Mobile Number *').fill('+91 98220 71145');
}

async function fillAccount(page: Page) {
  await upload(page, 'Upload Cheque');
  await field(page, 'Account No . *').fill('50100012345');
  await field(page, 'IFSC Code *').fill('sbin0001234');
  // The branch is filled in by a lookup of the code. Waiting for it makes sure that bank and
  // branch are known before the step is sent.
  await expect(field(page, 'Branch Name')).toHaveValue('Pune Main');
}

// The path of a partner on his own, with a break in step 2 and a reload before he resumes. Each
// step's request is checked after the next step has appeared, when it must have been sent.
test('a partner fills in his KYC, leaves half-way and ends it later', async ({ page, sandbox }) => {
  await signIn(page, newPartner);
  await page.goto('/dashboard/home');
  // A function, because the button is clicked again after the reload.
  const resume = () => button(page, 'Complete KYC Process').click();
  await resume();
  await button(page, 'Get Started').click();
  await atStep(page, 1);
  await field(page, 'Middle Name (as per Aadhaar)').fill('RAO');
  await button(page, 'Continue').click();
  await atStep(page, 2);
  const [basic] = await sandbox.received('user/partner/basic_info_kyc/111');
  // 'RAO' becomes 'Rao', the mobile number goes out as a number, and an alternate number left
  // empty is sent as 0.
  expect(basic?.body).toMatchObject({ middle_name: 'Rao', mobile: 9876500031, alternate_mobile: 0, RW: false });

  await upload(page, 'Upload PAN', scan);
  // Has to be awaited before the next dialog is opened, and shows that a PDF is accepted for the
  // PAN.
  await expect(held(page)).toHaveCount(1);
  await upload(page, 'Upload Photo', scan);
  await expect(page.getByText('Uploaded file is invalid. Only JPG/JPEG and PNG files are allowed.')).toBeVisible();
  // What was refused is refused once more: the next tap asks for another file. A lost one goes out again.
  await sandbox.reply({ path: 'user/upload', status: 413 });
  await upload(page, 'Front View');
  await expect(page.getByText('This could not be accepted. Please check the details and try again.')).toBeVisible();
  // Unlike the refusal before, a lost upload keeps its file. The tap below sends it again without
  // a file being chosen, and the count of held tiles rises from one to two.
  await sandbox.reply({ path: 'user/upload', drop: true });
  await upload(page, 'Front View');
  await expect(page.getByText('This file could not be uploaded. Tap to try again.')).toBeVisible();
  await button(page, 'Front View').click();
  await expect(held(page)).toHaveCount(2);
  await field(page, 'Aadhaar Number *').fill('2345 6789 0123');
  await button(page, 'Continue Later').click();
  await expect(page).toHaveURL('/dashboard/home');
  const documents = await sandbox.received('user/partner/kyc_documents/111');
  // A draft keeps four places whatever is filled in. An empty object in the pattern matches any
  // object, so the last two entries are checked for their presence and not for their content.
  expect(documents[0]?.body).toMatchObject({
    continueLater: true,
    document: [{ Type: 'Pan' }, { Type: 'Aadhaar' }, {}, {}],
  });

  await page.reload();
  await resume();
  await atStep(page, 2);
  await expect(held(page)).toHaveCount(2);
  // Typed with spaces, kept without them.
  await expect(field(page, 'Aadhaar Number *')).toHaveValue('234567890123');
  await upload(page, 'Back View');
  await upload(page, 'Upload Photo');
  // PAN and front came back with the draft; back and photo are new, which makes four.
  await expect(held(page)).toHaveCount(4);
  // All capitals here turn into 'Lakshmi iyer' in the last step, where the name goes along with
  // the bank account.
  await field(page, 'Full Name (as per Aadhaar)*').fill('LAKSHMI IYER');
  await button(page, 'Continue').click();

  await atStep(page, 3);
  await fillAddress(page);
  await button(page, 'Continue').click();
  await atStep(page, 4);
  const [address] = await sandbox.received('user/partner/update_address/111');
  expect(address?.body).toMatchObject({
    Type: 'AddressProof',
    Url: expect.stringContaining('card.jpg'),
    continueLater: false,
  });
  // The ticked box makes the permanent address equal to the corrected current one, '12 MG Road'.
  // Questions left open are sent as well, with an empty list, an empty string or null according to
  // the field.
  expect(address?.body.Data).toMatchObject({
    CurrentCity: 'Baner',
    PermanentCity: 'Baner',
    PermanentAddress: '12 MG Road',
    CurrentPermanentAddressSame: true,
    AddressProof: '1',
    finance: true,
    DSAAssociation: false,
    Product: [],
    Income: '',
    Profession: null,
    ReferenceName1: 'Sanjay',
    ReferenceMobile1: '9822071145',
    RegisteredAs: 'individual',
  });

  await fillAccount(page);
  await button(page, 'Proceed').click();
  await expect(page.getByText('Your KYC has been Submitted Successfully')).toBeVisible();
  await expect(page).toHaveURL('/dashboard/home');
  const [bank] = await sandbox.received('user/partner/update_bank/111');
  // The code was typed in small letters and is sent in capitals; bank and branch come from the
  // lookup.
  expect(bank?.body).toMatchObject({
    Type: 'Bank',
    Data: { IFSC: 'SBIN0001234', BankName: 'State Bank of India', BranchName: 'Pune Main', name: 'Lakshmi iyer' },
  });
});

// The session names the partner, so the manager starts at step 1 with the partner's number filled
// in and not his own.
test('a manager does the same for a partner, and what he typed outlives a closed page', async ({ page, sandbox }) => {
  const dmaFlow = { dmaId: 111, dmaMobile: '9811122233' };
  await signIn(page, 'BM', { users: { dmaFlow, kycStep: 'KYC1', aadhaarName: 'Lakshmi iyer' } });
  await page.goto('/kyc');
  await expect(page.getByRole('heading', { name: 'DMA KYC' })).toBeVisible();
  await expect(field(page, 'Mobile Number *')).toHaveValue('9811122233');
  const other = field(page, 'Alternate Mobile Number');
  await other.fill('9811122233');
  await expect(page.getByText('Alternate Mobile No. should not be same as Mobile No.')).toBeVisible();
  // 'Continue Later' takes gaps but no errors: the same number in both fields holds it back.
  await button(page, 'Continue Later').click();
  await expect(page.getByText('Please fix above errors')).toBeVisible();
  await other.fill('9822071145');
  await button(page, 'Back').click();
  await expect(page).toHaveURL('/dashboard/teams');
  await page.goto('/kyc');
  // goto loads the page afresh, and no save has been sent, as the next check shows. The number can
  // therefore not come from the server.
  await expect(other).toHaveValue('9822071145');
  expect(await sandbox.received('user/partner/basic_info_kyc/')).toHaveLength(0);

  // A refusal in a proper reply must leave the user at step 1 with what he typed, ready to try
  // again.
  await sandbox.reply({ path: 'user/partner/basic_info_kyc/', body: { status: false, message: 'Please try later' } });
  await button(page, 'Continue').click();
  await expect(page.getByText('Please try later')).toBeVisible();
  await atStep(page, 1);
  await expect(other).toHaveValue('9822071145');
});

// Switches between two partners without saving in between. Each must find his own files and
// numbers, or none, both while the other is unfinished and after he is done.
test('a manager fills in all four steps for a partner whom he leaves half-way; the next one’s are empty', async ({
  page,
  sandbox,
}) => {
  test.slow();
  // Goes by the Teams list each time, so the partner is picked anew as a manager would do it and
  // not put into the session.
  const open = async (name: string) => {
    await page.goto('/dashboard/teams');
    await countCard(page, 'KYC').first().click();
    await listed(page, name).getByRole('button', { name }).click();
    await expect(page.getByText('Complete KYC of the Applicant')).toBeVisible();
    await button(page, 'Proceed').click();
  };
  await signIn(page, 'BM');
  await open('Lakshmi Iyer');
  await atStep(page, 1);
  await expect(field(page, 'Mobile Number *')).toHaveValue(newPartner);
  await button(page, 'Continue').click();

  await atStep(page, 2);
  // One after the other, as each upload goes through the same dialog button.
  for (const name of ['Upload PAN', 'Front View', 'Back View', 'Upload Photo']) await upload(page, name);
  // Waits for all four uploads before leaving, so the next partner is opened with nothing still on
  // its way.
  await expect(held(page)).toHaveCount(4);
  await field(page, 'Aadhaar Number *').fill('234567890123');
  await open('Rohan Mehta');
  await atStep(page, 2);
  // Checked once step 2 is showing. The number just typed for the first partner must not turn up
  // in the form of the second.
  await expect(held(page)).toHaveCount(0);
  await expect(field(page, 'Aadhaar Number *')).toHaveValue('');
  await open('Lakshmi Iyer');
  await atStep(page, 2);
  // Neither Continue nor 'Continue Later' was clicked, and still the files and the number are
  // back.
  await expect(held(page)).toHaveCount(4);
  await expect(field(page, 'Aadhaar Number *')).toHaveValue('234567890123');
  await field(page, 'Full Name (as per Aadhaar)*').fill('Lakshmi Iyer');
  await button(page, 'Continue').click();

  await atStep(page, 3);
  await fillAddress(page);
  await button(page, 'Continue').click();

  await atStep(page, 4);
  await fillAccount(page);
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/proposed-payout');
  // Takes all requests under 'user/' and keeps the saves, leaving out reads, uploads and lookups.
  const saved = (await sandbox.received('user/')).filter(({ path }) =>
    /basic_info_kyc|update_|kyc_documents/.test(path),
  );
  // The last part of a path is the partner's id: 'user/partner/update_bank/111' gives '111'. A
  // save aimed at the wrong partner would show up here with another number.
  expect(saved.map(({ path }) => path.split('/').pop())).toEqual(['111', '111', '111', '111', '111']);

  // Finishing the first partner must not leave his files behind for the second.
  await open('Rohan Mehta');
  await atStep(page, 2);
  await expect(held(page)).toHaveCount(0);
  await expect(field(page, 'Aadhaar Number *')).toHaveValue('');
});

// The session still names partner 101 with another number. The home page has to open the user's
// own record, so both the number shown and the one save must belong to 111.
test('a user’s own KYC is his, also after he has worked on another partner’s', async ({ page, sandbox }) => {
  await signIn(page, newPartner, { users: { dmaFlow: { dmaId: 101, dmaMobile: '9811122233' } } });
  await page.goto('/dashboard/home');
  // A success without data. The form stays away and 'Try again' is offered, until the second read
  // brings the record.
  await sandbox.reply({ method: 'GET', path: 'user/partner/basic_info/111/step1', body: { status: true, data: null } });
  await button(page, 'Complete KYC Process').click();
  await button(page, 'Get Started').click();
  // Half a reply is none: there is nothing to save over the record with.
  await button(page, 'Try again').click();
  await expect(field(page, 'Mobile Number *')).toHaveValue(newPartner);
  await button(page, 'Continue Later').click();
  await expect(page).toHaveURL('/dashboard/home');
  expect((await sandbox.received('user/partner/basic_info_kyc/')).map(({ path }) => path)).toEqual([
    'user/partner/basic_info_kyc/111',
  ]);
});

test('a photo that is on its way when the page is left is there afterwards', async ({ page, sandbox }) => {
  const data = { registerationstage: { nextScreen: 'KYC2', percentage: 50 } };
  // Kept for every read, as the home page is loaded at first and may ask again when the user comes
  // back; it sends him to step 2 each time.
  await sandbox.reply({ method: 'GET', path: 'user/homepage', body: { status: true, data }, times: 0 });
  await signIn(page, newPartner);
  await page.goto('/dashboard/home');
  await button(page, 'Complete KYC Process').click();
  // Long enough to leave the page while the file is under way. The address returned has a name of
  // its own, so the tile shows whether the answer was used.
  await sandbox.reply({ path: 'user/upload', delay: 1500, body: { status: true, url: 'Document/late.jpg' } });
  // Starts to listen before the upload begins, so that the response can't slip by.
  const stored = page.waitForResponse(/user\/upload/);
  await upload(page, 'Upload PAN');
  await expect(page.locator('.upload-tile.sending')).toBeVisible();
  // A step back would close the sheet, as long as it is there.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // The page is left while its upload is running; the result has to be kept for the partner even
  // though no tile is there to show it.
  await page.goBack();
  await expect(page.locator('.upload-tile')).toHaveCount(0);
  await stored;
  await button(page, 'Complete KYC Process').click();
  // With a list, toHaveText demands exactly one held tile. Its name is taken from the stored
  // address and not from card.jpg, the file that was chosen.
  await expect(held(page)).toHaveText(['late.jpg']);
});

test('one step of a known partner is updated by itself', async ({ page, sandbox }) => {
  await signIn(page, 'BM', { users: { dmaFlow: { dmaId: 101 }, kycStep: 'KYC1' } });
  await page.goto('/dashboard/teams');
  // goto can't hand over the state that names the single step. pushState sets address and state
  // without telling anyone, so popstate is sent by hand to make the router look. The page loaded
  // before is needed for that, as the app has to be running already.
  await page.evaluate(() => {
    const state = { from: 'update-details', nextScreen: 'KYC3', title: 'Professional Info' };
    history.pushState({ position: 1, state }, '', '/kyc');
    dispatchEvent(new PopStateEvent('popstate'));
  });
  await expect(page.getByRole('heading', { name: 'Professional Info' })).toBeVisible();
  await field(page, 'Office Address *').fill('Office 4');
  const isSame = page.getByLabel('Permanent Address is same as Current Address.');
  await isSame.check();
  // The second address may hear of its city before the first.
  const list = [{ Region: 'Mumbai', State: 'Maharashtra' }];
  // One lookup waits half a second while the other is answered at once, so the answers can arrive
  // in either order.
  await sandbox.reply({ path: 'user/partner/check_pincode', body: { status: true, list }, delay: 500 });
  await field(page, 'Pin Code *').first().fill('400001');
  // Both addresses show the city, and the box is still ticked: an early answer for the second must
  // not count as a difference between the two.
  await expect(button(page, 'Mumbai')).toHaveCount(2);
  await expect(isSame).toBeChecked();
  await button(page, 'Update').click();
  // Coming from the details of a known partner, Update leads back there and not on to step 4.
  await expect(page).toHaveURL('/update-details');
  const [saved] = await sandbox.received('user/partner/update_address/101');
  expect(saved?.body).toMatchObject({
    continueLater: false,
    Data: { OfficeAddress: 'Office 4', CurrentCity: 'Mumbai', PermanentCity: 'Mumbai' },
  });
});

// Step 4 opened by itself. Where a partner lands on the home page, a manager goes on to the
// payout.
test('the last step of a manager leads to the partner’s payout', async ({ page }) => {
  await signIn(page, 'BM', { users: { dmaFlow: { dmaId: 111 }, kycStep: 'KYC4' } });
  await page.goto('/kyc');
  await fillAccount(page);
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/proposed-payout');
});

// The first read is lost and the second brings a record whose kind of proof has left the list. The
// addresses of files and the product list fail throughout. None of this may change what is stored.
test('nothing is saved over a record that was not read, and an untouched one stays as it was', async ({
  page,
  sandbox,
}) => {
  // Shared by two replies, which are used up in the order they are queued: the first load is
  // dropped, 'Try again' gets the record.
  const step = { method: 'GET', path: 'user/partner/basic_info/101/step3' };
  await sandbox.reply({ ...step, drop: true });
  // The kind of proof is no longer offered.
  const { Url, Data } = kycRecords()[101]?.step3 ?? {};
  await sandbox.reply({
    ...step,
    body: { status: true, data: [{ Url, Data: { ...(Data as Values), AddressProof: '9' } }] },
  });
  await sandbox.reply({ path: 'user/url', body: { status: false }, times: 0 });
  await sandbox.reply({ method: 'GET', path: 'lead/product', drop: true, times: 0 });
  await signIn(page, 'DMA', { users: { kycStep: 'KYC3' } });
  await page.goto('/kyc');
  await expect(button(page, 'Try again')).toBeVisible();
  // Without the record there is nothing that could be saved, so the button to save is missing too.
  await expect(button(page, 'Continue Later')).toHaveCount(0);
  await button(page, 'Try again').click();
  await expect(button(page, 'Baner')).toBeVisible();
  // An option of a closed list does not count as visible, so its presence in the page is checked
  // instead.
  await expect(page.getByRole('option', { name: 'Passport' })).toBeAttached();
  // The stored proof counts as complete although its kind '9' is not on offer.
  await expect(button(page, 'Continue')).toBeEnabled();
  await button(page, 'Continue Later').click();
  await expect(page).toHaveURL('/dashboard/home');
  const [saved] = await sandbox.received('user/partner/update_address/101');
  // Saved without an edit, the record keeps its kind, file, city and income. The products stay
  // too, although their list could not be loaded.
  expect(saved?.body).toMatchObject({
    Url: 'Document/passport_asha_kulkarni.pdf',
    Data: {
      AddressProof: '9',
      CurrentCity: 'Baner',
      Product: ['Loans', 'Insurance'],
      Income: 4525000,
      DSAAssociation: true,
    },
  });

  // Another paper needs a kind that is offered.
  await page.goto('/kyc');
  await expect(button(page, 'Continue')).toBeEnabled();
  // The last button in the tile takes the stored file away, which makes room for the new one.
  await held(page).getByRole('button').last().click();
  await upload(page, 'Upload Proof');
  // The new file is stored, so what disables Continue below is the kind '9' and not a missing
  // paper.
  await expect(held(page)).toHaveCount(1);
  await expect(button(page, 'Continue')).toBeDisabled();
});

// A firm has a business proof besides the three papers of step 2, saved by a request of its own.
// Without a choice that request is not sent, and the draft holds the three papers alone.
test('a firm proves its business with one paper; until it has chosen nothing is sent of it', async ({
  page,
  sandbox,
}) => {
  await signIn(page, firm, { users: { kycStep: 'KYC2' } });
  await page.goto('/kyc');
  await button(page, 'Continue Later').click();
  await expect(page).toHaveURL('/dashboard/home');
  expect(await sandbox.received('user/update_gst')).toHaveLength(0);
  const [draft] = await sandbox.received('user/partner/kyc_documents/102');
  expect(draft?.body.document.map(({ Type }: { Type: string }) => Type)).toEqual(['Pan', 'Aadhaar', 'Photo']);

  await page.goto('/kyc');
  await page.getByRole('combobox').selectOption('Shop Act Licence');
  // The number belongs to the GST certificate and disappears when another kind is chosen.
  await expect(field(page, 'GST Certificate Number *')).toHaveCount(0);
  await upload(page, 'Upload Shop Act Licence');
  await expect(held(page)).toHaveCount(1);
  await page.getByRole('combobox').selectOption('GST Certificate');
  // A file belongs to the kind it was uploaded for. Changing the kind drops it, so a licence can't
  // go out as a certificate.
  await expect(held(page)).toHaveCount(0);
  await field(page, 'GST Certificate Number *').fill('27aakfm7719q1z5');
  await upload(page, 'Upload GST Certificate', scan);
  await expect(held(page)).toHaveCount(1);
  await unlock(page);
  await button(page, 'Continue Later').click();
  await expect(page).toHaveURL('/dashboard/home');
  const [proof] = await sandbox.received('user/update_gst/102');
  // The number was typed in small letters and is sent in capitals, together with the chosen kind
  // and the file uploaded last.
  expect(proof?.body).toMatchObject({
    data: { Type: 'GST Certificate', No: '27AAKFM7719Q1Z5', is_added: 0, Url: expect.stringContaining('scan.pdf') },
    continueLater: true,
  });
});

// On a phone the file comes from the camera and the code from text recognition. The second half
// has the recognition find nothing, which must not stop the upload.
test('a phone photographs the cheque and reads its code; a photo that can’t be read is stored all the same', async ({
  page,
  sandbox,
}) => {
  const photo = { webPath: 'data:image/jpeg;base64,Y2FyZA==', uri: 'file:///cheque.jpg', metadata: { format: 'jpeg' } };
  // Wraps a text the way recognition returns it, as blocks that hold lines.
  const lines = (text: string) => ({ blocks: [{ lines: [{ text }] }] });
  const phone = {
    Camera: { takePhoto: photo, chooseFromGallery: { results: [photo] } },
    Filesystem: { readFile: { data: 'Y2FyZA==' } },
    CapacitorPluginMlKitTextRecognition: { detectText: lines('HDFC0000007') },
  };
  // Has to come before the pages are opened, so that the app finds the phone's functions when it
  // starts.
  await asPhone(page, phone);
  await signIn(page, newPartner, { users: { kycStep: 'KYC4' } });
  await page.goto('/kyc');
  // A code typed by hand comes first, to show that the one read from the cheque replaces it.
  await field(page, 'IFSC Code *').fill('SBIN0001234');
  await expect(field(page, 'Branch Name')).toHaveValue('Pune Main');
  await button(page, 'Upload Cheque').click();
  await button(page, 'Take Photo').click();
  await expect(held(page)).toHaveCount(1);
  await expect(field(page, 'IFSC Code *')).toHaveValue('HDFC0000007');
  await expect(field(page, 'Branch Name')).toHaveValue('Pune Main');
  // The branch reads 'Pune Main' for both codes, so it can't tell whether the second was looked
  // up. The two requests in order can.
  expect((await sandbox.received('user/partner/check_ifsc_code')).map(({ body }) => body.ifsc_code)).toEqual([
    'SBIN0001234',
    'HDFC0000007',
  ]);

  const other = await page.context().newPage();
  // The same phone apart from a recognition result without any blocks.
  await asPhone(other, { ...phone, CapacitorPluginMlKitTextRecognition: { detectText: {} } });
  await signIn(other, newPartner, { users: { kycStep: 'KYC2' } });
  await other.goto('/kyc');
  await button(other, 'Upload PAN').click();
  await button(other, 'Take Photo').click();
  await expect(held(other)).toHaveCount(1);
});

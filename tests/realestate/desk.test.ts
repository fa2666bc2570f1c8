/*
 * Follows an agent through the real estate leads that exist already: finding and filtering them,
 * assigning them to projects and teams, opening one and moving it to another stage. The tests go
 * through the visible page and then compare the request bodies that the sandbox received, so both
 * the screen and what is sent are held to account. Replies and refusals are set just before the
 * step that should meet them, since earlier requests would otherwise use them up. Several tests
 * take a path that is easily broken, such as a reload, a step back or a second try.
 */
import { bodiesTo, expect, type Page, signIn, test } from '../app';
import { card, cards, countCard, openLeads, scrollTo } from '../lists';
import { button, field, shown } from '../shown';
import { refuse, tapAgain } from './room';

/**
 * Returns once a first card is there, so it suits only a stage that has leads; an empty list would
 * time out.
 */
async function openList(page: Page, stage = 'All Leads') {
  await openLeads(page, stage, 'Real Estate');
  await expect(cards(page).first()).toBeVisible();
}

/**
 * `fill` replaces the whole text, so an empty string takes the search back.
 */
const search = (page: Page, text: string) => shown(page).getByRole('searchbox').fill(text);

/** Narrows the list to projects in Pune. */
async function narrow(page: Page, project?: string) {
  // Type and city are chosen before the project. The last line needs at least one lead to match,
  // or it times out. Later tests show what these choices send: 41 for the property type and 4 for
  // the city.
  await button(page, 'Filter').click();
  await button(page, /^Property Type/).click();
  await button(page, 'Residential').click();
  await button(page, /^Project City/).click();
  await shown(page).getByText('Pune', { exact: true }).click();
  if (project) {
    await button(page, 'Project').click();
    await shown(page).getByText(project).click();
  }
  await button(page, 'Apply').click();
  await expect(cards(page).first()).toBeVisible();
}

test('leads of several pages are assigned at once, and never one that is out of sight', async ({ page, sandbox }) => {
  // Application ids are kept apart from lead ids: `rows(1, 10)` gives leads 1 to 10 with
  // applications 501 to 510. A mix-up of the two would show in the body that is checked at the
  // end.
  const rows = (first: number, count: number, more = {}) =>
    Array.from({ length: count }, (_, at) => ({ leadId: first + at, applicationId: 500 + first + at, ...more }));
  const listing = (data: object[]) =>
    sandbox.reply({ backend: 'realestate', path: 'realestate/leadlisting', body: { status: true, code: 200, data } });
  await signIn(page, 'DMA');
  await openList(page);
  await expect(button(page, 'Assign Project')).toHaveCount(0);
  // Ten rows make a full page, so the list has reason to ask for the next one while it is
  // scrolled. Set after `openList`, whose own request is not meant to get these rows.
  await listing(rows(1, 10, { firstName: 'Asha' }));
  // The customer of lead 3 looks for a second home.
  await listing([{ leadId: 3, applicationId: 903, firstName: 'Asha' }, ...rows(20, 1)]);
  await narrow(page);
  // Checked while L20 and A903 are still to come. Lead 3 then stands in the list twice, with
  // applications 503 and 903, which is why its second card is found by the application.
  await field(page, 'Select All').check();
  await scrollTo(page, 'L20');
  await expect(card(page, 'A903')).toBeVisible();
  await card(page, 'A903').getByRole('checkbox').check();

  // The search brings other leads in place of the selected ones. A selection that outlived its
  // cards would let the agent assign leads he can't see, so no box may be checked and the sheet
  // has to ask for a lead instead of offering Assign.
  await listing(rows(40, 2, { firstName: 'Asha' }));
  await search(page, 'Asha');
  await expect(card(page, 'L40')).toBeVisible();
  await expect(shown(page).getByRole('checkbox', { checked: true })).toHaveCount(0);
  await button(page, 'Assign Project').click();
  const sheet = page.getByRole('dialog');
  await expect(sheet.getByText('Please select a Lead')).toBeVisible();
  await expect(sheet.getByRole('button', { name: 'Assign' })).toHaveCount(0);
  await sheet.getByRole('button', { name: 'Close' }).last().click();
  await expect(sheet).toHaveCount(0);

  // Again a full page and a short one, now to pick one lead from each: L2 from the first, L11
  // after scrolling.
  await listing(rows(1, 10));
  await listing(rows(11, 1));
  await search(page, '');
  await expect(card(page, 'L2 ')).toBeVisible();
  await card(page, '# L2 ').getByRole('checkbox').check();
  await scrollTo(page, 'L11');
  await card(page, 'L11').getByRole('checkbox').check();
  await button(page, 'Assign Project').click();
  await sheet.getByRole('button', { name: 'Property Name' }).click();
  // The choice of property opens a dialog over the sheet, so the last dialog is the one on top.
  await page.getByRole('dialog').last().getByRole('button', { name: 'Palm Residency' }).click();
  await sheet.getByRole('button', { name: 'Assign' }).click();
  await expect(shown(page).getByText('Project assigned successfully')).toBeVisible();
  // Leads 2 and 11 give 500 + 2 and 500 + 11. `toEqual` on the whole array also proves that a
  // single request was sent and that nothing of the earlier selection, such as 903, came along.
  // City and type are those of the filter.
  expect(await bodiesTo(sandbox, 'realestate/updatepropertycity')).toEqual([
    { applicationId: [502, 511], city: 4, projectId: 461, propertyTypeId: 41 },
  ]);
  await expect(page).toHaveURL('/dashboard/lead');
});

test('a project’s leads go to a team, and its list says so', async ({ page, sandbox }) => {
  await signIn(page, 'DMA');
  await openList(page, 'Follow Up');
  await narrow(page, 'Green Meadows Phase 2');
  // Opening the list and narrowing it both ask for leads, so the last body is the filtered one.
  // `toEqual` allows no further filters, and the stage of the card has to survive the narrowing.
  expect((await bodiesTo(sandbox, 'realestate/leadlisting')).at(-1)).toEqual({
    searchItem: '',
    lead_status: 'Follow Up',
    pageId: 1,
    pageSize: 10,
    subproduct: [41],
    city: [4],
    project: 441,
    filterFlag: true,
  });
  await card(page, 'L7012').getByRole('checkbox').check();
  await button(page, 'Initiate Allocation').click();
  const sheet = page.getByRole('dialog');
  // Assign without a team has to stop at the message. The team and its owner are chosen afterwards
  // in the same sheet.
  await sheet.getByRole('button', { name: 'Assign' }).click();
  await expect(sheet.getByText('Team is required')).toBeVisible();
  await sheet.getByRole('button', { name: 'Channel Partners' }).click();
  await sheet.getByRole('button', { name: 'Lead Owner' }).click();
  await page.getByRole('dialog').last().getByRole('button', { name: 'Pooja Menon' }).click();
  await tapAgain(sheet.getByRole('button', { name: /^Assign/ }));
  await expect(page.getByText('Leads allocated successfully')).toBeVisible();
  expect((await bodiesTo(sandbox, 'realestate/updateteamleadsowner')).at(-1)).toEqual({
    applicationId: [7012],
    teamId: 2,
    leadOwnerId: 212,
  });
  await expect(page).toHaveURL('/dashboard/lead');
  // The list is opened anew from its card, so the new owner has to come with the leads and not
  // from the sheet that has just closed.
  await countCard(page, 'Follow Up').click();
  await expect(card(page, 'L7012')).toContainText('Pooja Menon');
});

test('a lead shows nothing of the last one, and goes on where it stands', async ({ page, sandbox }) => {
  await signIn(page, 'DMA');
  await openList(page);
  await card(page, 'L7018').click();
  await expect(shown(page).getByText('Jayant Lele')).toBeVisible();
  await expect(shown(page).getByRole('link', { name: 'WhatsApp' })).toHaveAttribute('href', /phone=919822720063/);
  await field(page, 'Add Comment').fill('Wants a balcony');
  // The first try is refused and the text has to stay in the field, as the second try sends it
  // without typing it again.
  await refuse(sandbox, 'POST', 'realestate/addcomment', 'Not now');
  await button(page, 'Submit').click();
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(field(page, 'Add Comment')).toHaveValue('Wants a balcony');
  await tapAgain(button(page, /^Submit/));
  await expect(page.getByText('Comment added successfully')).toBeVisible();
  expect((await bodiesTo(sandbox, 'realestate/addcomment')).at(-1)).toEqual({
    id: null,
    leadId: 7018,
    comment: 'Wants a balcony',
    commentedBy: 101,
  });
  // After the reload the comment has to be fetched again: the saved page state may not hold it.
  // That state must exist, though, because `toContain` fails on null.
  await button(page, 'See All Comments').click();
  await page.reload();
  await expect(shown(page).getByText('Wants a balcony')).toBeVisible();
  expect(await page.evaluate(() => localStorage.getItem('pageState'))).not.toContain('balcony');
  await button(page, 'Back').click();
  await button(page, 'See Profile for More Details').click();
  await page.reload();
  await expect(shown(page).getByRole('heading', { name: "Jayant's Profile" })).toBeVisible();
  await openList(page);

  // With the details of the second lead refused, anything left on screen could only be from the
  // first one. Neither Jayant's name nor his comment may show before Try again brings the right
  // customer.
  await refuse(sandbox, 'POST', 'realestate/lead_details', 'Lead not found');
  await card(page, 'L7019').click();
  await expect(page.getByText('Lead not found')).toBeVisible();
  for (const text of ['Jayant', 'balcony']) await expect(shown(page).getByText(text)).toHaveCount(0);
  await button(page, 'Try again').click();
  await expect(shown(page).getByText('Kriti Malhotra')).toBeVisible();
  await button(page, 'Proceed').click();
  await expect(page).toHaveURL('/verify-otp-real-estate');
  await expect(shown(page).getByText('0052')).toBeVisible();
  await button(page, 'Back').click();
  // Proceed depends on how far the lead has come: L7019 went to the code above, L7018 goes to its
  // basic details and L7020 back to the leads. Each round opens the list again, since Proceed has
  // left it.
  for (const [lead, address] of [
    ['L7018', '/realestate/tabs/basic'],
    ['L7020', '/dashboard/lead'],
  ] as const) {
    await openList(page);
    await card(page, lead).click();
    await button(page, 'Proceed').click();
    await expect(page).toHaveURL(address);
  }
});

test('a customer’s number that can’t be right holds nothing up: it can be mended', async ({ page, sandbox }) => {
  const name = { firstName: 'Jayant', lastName: 'Lele', gender: 'male', dateOfBirth: '1986-03-12', emailId: 'j@b.in' };
  // The number has a space and just nine digits, so no tidying up makes it valid.
  const data = {
    leadMaster: { leadId: 7018, profileId: 70180 },
    applicationMaster: { applicationId: 7018, appStatusId: 3 },
    basicDetails: { id: 701800, ...name, mobileNumber: '98227 2006' },
  };
  const path = 'realestate/lead_details';
  // The details may be read more than once on the way to the form, and each reading has to bring
  // the same bad number.
  await sandbox.reply({ backend: 'realestate', path, times: 9, body: { status: true, code: 200, data } });
  await signIn(page, 'DMA');
  await openList(page);
  await card(page, 'L7018').click();
  await button(page, 'Proceed').click();
  await button(page, 'Update').click();
  await expect(shown(page).getByText('Please Enter a valid Mobile No.')).toBeVisible();
  await field(page, 'Mobile Number').fill('9822720063');
  await tapAgain(button(page, /^Update/));
  await expect(page).toHaveURL('/realestate/tabs/property');
  // An array matches only at equal length, so there was one request: the first Update, with the
  // bad number, sent nothing.
  expect(await bodiesTo(sandbox, 'realestate/updatebasicdetails')).toMatchObject([{ mobileNumber: '9822720063' }]);
});

/** Where a lead that waits for a visit can go next. */
async function openStages(page: Page) {
  // Ends with the stages of L7018 open and none chosen yet. The button bears the name of the
  // current stage.
  await signIn(page, 'DMA');
  await openList(page, 'Site Visit');
  await card(page, 'L7018').click();
  await button(page, /^Site Visit/).click();
}

test('a lead moves on with what each stage asks for', async ({ page, sandbox }) => {
  await openStages(page);
  await field(page, 'Meeting').check();
  await button(page, 'Update').click();
  await expect(shown(page).getByText('Mandatory Field')).toBeVisible();
  await field(page, 'Date *').fill('2030-03-05T14:30');
  // The date is valid now but the server refuses it, so the lead stays at its stage and the
  // entries are still needed.
  await refuse(sandbox, 'PUT', 'realestate/updateapplicationstatus', 'Not now');
  await tapAgain(button(page, /^Update/));
  await expect(page.getByText('Not now')).toBeVisible();
  // A tap on another stage takes nothing away.
  await field(page, 'Closed').check();
  await expect(field(page, 'Date *')).toHaveCount(0);
  await field(page, 'Meeting').check();
  await expect(field(page, 'Date *')).toHaveValue('2030-03-05T14:30');
  // A look at the lead takes nothing away, either.
  await button(page, 'Close').click();
  await button(page, /^Site Visit/).click();
  await field(page, 'Meeting').check();
  await expect(field(page, 'Date *')).toHaveValue('2030-03-05T14:30');
  await field(page, 'Closed').check();
  await button(page, 'Low Budget').click();
  await field(page, 'Remarks').fill('Will call again');
  await button(page, 'Update').click();
  await expect(shown(page).getByText('Status updated successfully')).toBeVisible();
  // The refused request counts as the first one. Had Update without a date sent anything, it would
  // stand in its place and fail the check. The field's `2030-03-05T14:30` is sent with a space for
  // the T. The second body has no date, although the form still remembered one for Meeting.
  const [meeting, sent] = await bodiesTo(sandbox, 'realestate/updateapplicationstatus');
  expect(meeting).toMatchObject({ applicationId: 7018, statusDate: '2030-03-05 14:30', closeReason: null });
  expect(sent).toMatchObject({ applicationId: 7018, statusId: 17, closeReason: 'Low Budget', statusDate: null });
  await expect(page).toHaveURL('/dashboard/lead');
  await countCard(page, 'Closed').click();
  await card(page, 'L7018').click();
  // The next move begins anew.
  await button(page, /^Closed/).click();
  await expect(field(page, 'Closed')).not.toBeChecked();
});

test('nobody takes back the stage that a colleague has entered meanwhile', async ({ page, sandbox }) => {
  await openStages(page);
  await field(page, 'Closed').check();
  await button(page, 'Low Budget').click();
  // Set once the lead is open, so the page still shows the old stage and the next reading of the
  // details brings 15. Update has to read before it writes, and here it may not write at all.
  await sandbox.reply({
    backend: 'realestate',
    path: 'realestate/lead_details',
    body: { code: 200, status: true, data: { applicationMaster: { appStatusId: 15 } } },
  });
  await button(page, 'Update').click();
  await expect(page.getByText('This application has already been moved on.')).toBeVisible();
  expect(await bodiesTo(sandbox, 'realestate/updateapplicationstatus')).toEqual([]);
});

test('whoever steps back while his lead moves on finds it at its new stage', async ({ page }) => {
  await openStages(page);
  await field(page, 'Closed').check();
  await button(page, 'Low Budget').click();
  // The request is held until the agent is back at the lead, so the answer arrives when the form
  // that sent it is gone. The message and the new stage have to appear all the same, without a
  // reload.
  await page.route('**/realestate/updateapplicationstatus', async route => {
    await page.goBack();
    await expect(shown(page).getByText('Jayant Lele')).toBeVisible();
    await route.continue();
  });
  await button(page, 'Update').click();
  await expect(page.getByText('Status updated successfully')).toBeVisible();
  await expect(button(page, /^Closed/)).toBeVisible();
});

test('work on real estate ends among its leads, also on a fresh page', async ({ page, sandbox }) => {
  // A Wi-Fi that wants to be signed in to answers for the servers.
  await page.route('**/insurance/leadstatusdetails', route =>
    route.fulfill({ contentType: 'text/html', body: '<html>Sign in</html>' }),
  );
  await signIn(page, 'DMA');
  await openList(page);
  await button(page, 'Filter').click();
  await button(page, 'Status').click();
  await button(page, 'Follow Up').click();
  await button(page, 'Apply').click();
  await expect(card(page, 'L7017')).toBeVisible();
  expect((await bodiesTo(sandbox, 'realestate/leadlisting')).at(-1)).toMatchObject({ status: [4], filterFlag: true });
  // The filters are no stop on the way back.
  await page.goBack();
  await expect(page).toHaveURL('/dashboard/lead');
  await page.goForward();
  await page.reload();
  await expect(card(page, 'L7020')).toBeVisible();
  await button(page, 'Back').click();
  // Used for both ways to the tab: the app's own Back after a reload, and the plain address
  // `/realestate`. Either has to end with Real Estate pressed, not the other product.
  const isOpen = () => expect(button(page, 'Real Estate')).toHaveAttribute('aria-pressed', 'true');
  await isOpen();
  await page.goto('/realestate');
  await isOpen();
  await expect(countCard(page, 'Draft Leads')).toBeVisible();
});

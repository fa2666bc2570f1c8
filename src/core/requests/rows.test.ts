/*
 * Loads the request modules, collects the thunks they export and checks them as one table of
 * names, methods and paths. The rules for paths and shared names leave out `modules/`, while the
 * rule about `adds` takes those rows in too. A new request may therefore fail here until it
 * follows the naming pattern, sets `adds` or is listed with a reason.
 */
import { expect, test } from 'vitest';

interface Row {
  typePrefix: string;
  method: string;
  path: string;
  adds?: true;
}

/**
 * A thunk is a function that carries its own fields; query builders lack `typePrefix` and drop
 * out. `method` and `path` aren't tested here, so a thunk without them still counts as a row and
 * fails the method check.
 */
const isRow = (value: unknown): value is Row => typeof value === 'function' && 'typePrefix' in value;

/**
 * Test files are excluded because importing them would register their tests here as well.
 */
const files = import.meta.glob<object>(['./**/*.ts', '!./**/*.test.ts'], { eager: true });
const named = Object.entries(files).flatMap(([file, exported]) =>
  Object.entries(exported).flatMap(([name, row]) => (isRow(row) ? [{ file, name, row }] : [])),
);
/**
 * Module paths such as `business/sourcelist` begin with words that the path pattern below doesn't
 * allow.
 */
const rows = named.filter(({ file }) => !file.startsWith('./modules/')).map(({ row }) => row);

test('every request of the CRM has a row, under a name and at an address that can be sent', () => {
  // If the glob matched nothing, the loop would pass without checking a single row.
  expect(rows.length).toBeGreaterThan(200);
  for (const { typePrefix, method, path } of rows) {
    expect(['GET', 'POST', 'PUT'], typePrefix).toContain(method);
    // `user/user_name?mobile` and `user/payout/analogy/` pass; a leading slash or a second query
    // parameter does not.
    expect(path, typePrefix).toMatch(/^(company|las|lead|mis|rmlender|user)\/([\w-]+\/?)*(\?\w+=?)?$/);
  }
});

test('no two rows share a name but those that are two ways to ask for one thing', () => {
  const names = rows.map(row => row.typePrefix);
  // `indexOf` finds the first use, so only later ones remain: a name used twice is listed once,
  // and a third use would break the comparison.
  const shared = names.filter((name, at) => names.indexOf(name) !== at);
  expect(shared.sort()).toEqual(['api/dma-list', 'api/generate-cibil-otp']);
});

/** Rows that ask, save a record over the last one, or send a message say so by their names. */
const repeatable = /^(get|find|fetch|check|verify|save|update|send)[A-Z]/;

/** Other rows that leave nothing twice when they are sent again, by the reason. */
const addsNothing = {
  'the last one counts': [
    'allocateDma',
    'allocateDmas',
    'applicationRm',
    'approveUserStatus',
    'assignLead',
    'assignLeads',
    'beginProcessing',
    'chooseLanguage',
    'createPayout',
    'decideVerification',
    'finalizePayout',
    'markParentChild',
    'markPortfolioReady',
    'notificationSetting',
    'recordCallBack',
    'recordDueDiligence',
    'recordLogin',
    'registerDma',
    'rejectOrReviseDma',
    'reworkKycDocument',
    'uploadHoldings',
  ],
  'what is gone stays so': ['deleteUserAccount', 'logoutUser', 'removeLender', 'revokeConsent'],
  'what is there already is not added again': ['addLenders', 'addPolicies', 'raiseConsentRevokeRequest'],
  'a stored file counts where a record names it': ['uploadFile'],
  'it is a message or a code': [
    'emailLeadToLender',
    'generateCibilOtp',
    'generateCibilOtpForBureauScreen',
    'inviteDma',
    'inviteEmployee',
    'inviteTeamMember',
    'loginUser',
    'reinviteEmployee',
  ],
  'nothing comes of it without its reply': [
    'createPaymentOrder',
    'exchangeCustomerLink',
    'logLeadCall',
    'refreshToken',
    'registerSharedLink',
    'signFileUrl',
    'startEsign',
    'startManagerEsign',
  ],
};

test('whoever adds something and gets no reply is told to look first: its row says `adds`', () => {
  const silent = named
    // A lender's form goes on only with each reply: its user has nowhere else to look.
    .filter(({ file, row }) => row.method === 'POST' && !row.adds && !/lender/.test(file))
    .map(({ name }) => name)
    .filter(name => !repeatable.test(name));
  // The comparison works both ways: an unlisted row fails, and so does a listed name that was
  // renamed or has since gained `adds`.
  expect(silent.sort(), 'A row says `adds`, or stands in `addsNothing` with the reason').toEqual(
    Object.values(addsNothing).flat().sort(),
  );
});

/*
 * Answers what signed-in users ask about themselves: the notification switch, notices, id card,
 * profile and the deletion of the account. The user handed in with the call is enough for these
 * rows, and the card and profile are built from him on request, the profile with registration
 * details joined by his id. Two rows change shared state: the switch edits the world's set of
 * silenced ids, and deletion rewrites the user's status.
 */
import { deleteUserAccount, getIdCard, getNotifications, notificationSetting } from '../../src/core/requests/home';
import { getProfile } from '../../src/core/requests/verification';
import { DmaStatus } from '../../src/core/tables/dmaStatus';
import { Role } from '../../src/core/tables/roles';
import { ok, on } from '../backend';
import { daysAgo } from '../daysAgo';
import type { Person } from '../demo/people';
import { photos } from '../demo/photos';

/** What partners told of themselves when they registered. */
const registrations: Record<number, { basicInfo: object; addressProof: object } | undefined> = {
  101: {
    basicInfo: { pan: 'AKLPK4321C', pin: '411038', city: 'Pune', state: 'Maharashtra' },
    addressProof: {
      CurrentBussines: 'Finance',
      DSAAssociation: '1',
      Product: ['Personal Loan', 'Home Loan', 'Loan Against Property'],
      Income: '4525000',
    },
  },
  102: {
    basicInfo: {
      name: 'Mehta Financial Services',
      email: 'office@mehtafinancial.example',
      pan: 'AAKFM7719Q',
      pin: '380009',
      city: 'Ahmedabad',
      state: 'Gujarat',
      signaTary: 'Partner',
      contact_person_name: 'Priya Mehta',
      contact_person_mobile: '9876511202',
      contact_person_email: 'priya@mehtafinancial.example',
    },
    addressProof: {
      CurrentBussines: 'Non-Finance',
      BusinessNature: 'Tax consulting and accounting for small traders',
      Profession: 'Chartered Accountant',
    },
  },
};

const isPartner = ({ roleType }: Person) => roleType.includes(Role.DMA);

/**
 * Only the first space becomes a dot, so a name is expected to be a first and a last name.
 */
const emailOf = ({ name }: Person) => `${name.toLowerCase().replace(' ', '.')}@vantisel.example`;

/**
 * The soft code adds 4200 to the id, behind VNT for partners and EMP for everybody else: a partner
 * with id 101 gets VNT4301.
 */
function idCardOf(person: Person) {
  const [first_name, last_name] = person.name.split(' ');
  return {
    first_name,
    last_name,
    name: isPartner(person) ? 'Direct Marketing Associate' : 'Vantisel',
    mobile: person.mobile,
    email: emailOf(person),
    soft_code: `${isPartner(person) ? 'VNT' : 'EMP'}${person.id + 4200}`,
    profile_url: photos[person.id],
    Is_agreement_download: person.user_status === DmaStatus.ACTIVE,
  };
}

const profileOf = (person: Person) => {
  const { id, name, mobile, entityType, roleType } = person;
  // Somebody without an entry still gets a profile: addressProof is then undefined and the spread
  // below adds nothing. The registered details are spread last, so they win: 102 shows the firm's
  // name and mail address in place of the person's own.
  const { basicInfo, addressProof } = registrations[id] ?? {};
  return {
    basicInfo: { mobile, email: emailOf(person), name, entityType, role: roleType[0], ...basicInfo },
    addressProof,
  };
};

/**
 * The ages are in days and become dates once, when the module loads. Number() is there for the
 * compiler, which sees each pair as a list of strings or numbers.
 */
const notifications = [
  ['Payout of ₹18,450 for September was sent to your bank account', 0.1],
  ['Lead of Ramesh Pawar (Home Loan, ₹42,00,000) was sanctioned', 1],
  ['Two documents are missing for the lead of Kavita Sawant', 2.3],
  ['New training session: how to read a credit report', 6],
  ['Festive bonus week: ₹500 more for each disbursed loan', 9],
].map(([message, days]) => ({ message, createdAt: daysAgo(Number(days)) }));

export const account = [
  on(notificationSetting, ({ world: { silenced }, user, body }) => {
    // Only the text 'true' makes this a change; anything else just reads the setting. The status
    // below is looked up after the change, so the reply shows the new state.
    if (body.isChange === 'true') silenced[body.isNotificationVisible ? 'delete' : 'add'](user.id);
    return ok({ notification_status: silenced.has(user.id) ? 0 : 1 });
  }),
  on({ ...deleteUserAccount, path: 'user/delete' }, ({ user }) => {
    // The person stays in the world's list with another status.
    user.user_status = DmaStatus.DEACTIVATE;
    return ok({ message: 'Your account was deleted' });
  }),
  on(getNotifications, ({ user }) => ok({ userNotification: isPartner(user) ? notifications : [] })),
  on(getIdCard, ({ user }) => ok({ user: idCardOf(user) })),
  on(getProfile, ({ user }) => ok({ data: profileOf(user) })),
];

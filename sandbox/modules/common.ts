import { type Call, on, Refusal, type Row, refuse } from '../backend';

/** What the insurance backend calls the roles; the first that a user has counts. */
const insuranceRoles = [
  ['IFA', 'IFA'],
  ['DMA Coordinator', 'DMACOORD'],
  ['COPS', 'COPS_HEAD'],
  ['COPS Executive', 'COPS_EXEC'],
] as const;

const insuranceRole = ({ roleType }: Call['user']) =>
  insuranceRoles.find(([role]) => roleType.includes(role))?.[1] ?? '';

/** Beside the token, headers have to say who asks, and for the insurance backend as what. */
const onModule =
  (role: (user: Call['user'], given?: string) => string | undefined) =>
  (row: Pick<Row, 'method' | 'path'>, answer: Row['answer']): Row =>
    on(row, call => {
      const { userid, role: given } = call.headers;
      const isRight = userid === String(call.user.id) && given === role(call.user, given);
      return isRight ? answer(call) : new Refusal(403, refuse('These are not the headers of this user'));
    });

export const onInsurance = onModule(insuranceRole);
/** A customer who came by an agent's link has no role, and may ask all the same. */
export const onConsent = onModule((user, given) => given && insuranceRole(user));
export const onRealEstate = onModule(() => undefined);

export const accept = (message: string, data?: unknown) => ({ status: true, code: '200', message, data });

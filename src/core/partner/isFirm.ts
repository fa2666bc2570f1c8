import { toLower } from '../text/words';

/** What a partner is registered as: "individual" or "firm", by either name, and with a capital in some records. */
interface Registered {
  RegisteredAs?: unknown;
  entityType?: unknown;
}

const kindOf = ({ RegisteredAs, entityType }: Registered = {}) => toLower(RegisteredAs ?? entityType);

export const isFirm = (partner?: Registered) => kindOf(partner) === 'firm';
export const isIndividual = (partner?: Registered) => kindOf(partner) === 'individual';

/** A proprietor's firm has no PAN of its own, but that of who signs for it. */
export const isProprietorship = (partner?: Registered & { signaTary?: unknown }) =>
  isFirm(partner) && partner?.signaTary === 'Proprietor';

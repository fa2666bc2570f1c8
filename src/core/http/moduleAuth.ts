import { decryptText, encryptText } from '../base/cipher';
import { signal, useSignal } from '../base/signal';
import { storage } from '../base/storage';

/** The credentials of the insurance or the real-estate backend. */
export interface ModuleAuth {
  /** The token as it is sent: "bearer " and the access token. */
  token: string | null;
  userId: number | string | null;
  mobile: string | null;
  roleType: string[];
}

const signedOut: ModuleAuth = { token: null, userId: null, mobile: null, roleType: [] };

function readRecord(key: string): ModuleAuth {
  const stored = storage.get(key);
  if (!stored) return signedOut;
  // Older installations kept the record in the clear.
  for (const read of [decryptText, (text: string) => text]) {
    try {
      return { ...signedOut, ...JSON.parse(read(stored)) };
    } catch {
      // The record is not written in this way.
    }
  }
  return signedOut;
}

// Stored on phones: the record has the flags, too, though this app reads them from the roles.
function moduleAuth(key: string, flags: (auth: ModuleAuth) => object = () => ({})) {
  const auth = signal(readRecord(key));

  const update = (change: Partial<ModuleAuth>) => {
    const next = { ...auth.get(), ...change };
    auth.set(next);
    // Of a customer who came by a link there may be no more than the token.
    if (next.token) storage.set(key, encryptText(JSON.stringify({ ...next, ...flags(next) })));
  };

  return {
    ...auth,
    login: (token: string, userId: number | string, mobile: string, roleType: string[]) =>
      update({ token, userId, mobile, roleType }),
    setToken: (token: string) => update({ token }),
    setUserId: (userId: number | string) => update({ userId }),
    logout() {
      storage.remove(key);
      auth.set(signedOut);
    },
  };
}

const insuranceFlags = ({ roleType }: ModuleAuth) => ({
  isIFA: roleType.includes('IFA'),
  isDMACoord: roleType.includes('DMA Coordinator'),
  isCOPS: roleType.includes('COPS'),
  isCOPSExecutive: roleType.includes('COPS Executive'),
});

export const insuranceAuth = moduleAuth('authData', insuranceFlags);
export const realEstateAuth = moduleAuth('authDataRealEstate');

export function useInsuranceAuth() {
  const auth = useSignal(insuranceAuth);
  return { ...auth, ...insuranceFlags(auth) };
}

/** What the insurance backend takes as the `role` header: the first that applies. */
export function insuranceRole(auth: ModuleAuth) {
  const { isIFA, isDMACoord, isCOPS, isCOPSExecutive } = insuranceFlags(auth);
  if (isIFA) return 'IFA';
  if (isDMACoord) return 'DMACOORD';
  if (isCOPS) return 'COPS_HEAD';
  return isCOPSExecutive ? 'COPS_EXEC' : '';
}

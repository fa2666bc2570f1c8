/** The first entry of a user's `roleType`. */
export const Role = {
  USER: 'user',
  ADMIN: 'admin',
  BUHOD: 'BUHOD',
  BUH: 'BUH',
  BUSINESSOPS: 'BOPS',
  BM: 'BM',
  CENTRALOPS: 'COPS',
  CENTRALOPSJR: 'COPSJR',
  TC: 'TC',
  DMA: 'DMA',
  DMAUL: 'DMAUL',
} as const;

/** A manager's grade, the second entry of `roleType`. */
export const Grade = { BJR: 'Junior Manager', BMR: 'Manager' } as const;

/** The two halves of the staff's Teams tab: partners, and the firm's own people. */
export const UserGroup = { DMA: 'DMA', PELTOTEAM: 'PELTOTEAM' } as const;

export const isPartner = (role?: string) => role === Role.DMA || role === Role.DMAUL;

/** Who checks partners' documents. */
export const isCentralOps = (role?: string) => role === Role.CENTRALOPS || role === Role.CENTRALOPSJR;

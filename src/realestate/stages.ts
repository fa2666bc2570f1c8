/** The `appStatusId`s that the app must know; servers name all others. */
export const RealEstateStatusIds = { OTP_PENDING: 2, CLOSED: 17, WITHOUT_PROPERTY: 25 } as const;

/** Whether the customer has given his code. A lead without a property never tells. */
export const isConfirmed = (status: unknown) =>
  Number(status) > 0 &&
  Number(status) !== RealEstateStatusIds.OTP_PENDING &&
  Number(status) !== RealEstateStatusIds.WITHOUT_PROPERTY;

export const datedStages: readonly number[] = [3, 4, 5, 6, 7, 8, 9, 10, 12, 18, 19, 20, 21, 22];
export const bookingStages: readonly number[] = [13, 14];

/** Whether nothing is left to fill in, or there is no property to do it for. */
export const isOver = (status: unknown) =>
  [...bookingStages, 15, 16, RealEstateStatusIds.CLOSED, RealEstateStatusIds.WITHOUT_PROPERTY].includes(Number(status));

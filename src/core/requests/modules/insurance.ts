import { createApiThunk } from '../../http/createApiThunk';
import { insurance } from '../../http/moduleMethods';
import type { InsuranceApplication } from '../../records/insurance';

/** With `applicationId`: the whole application. */
export const getInsuranceApplication = createApiThunk<{ data?: InsuranceApplication }>(
  'insurance/get-application',
  insurance('POST'),
  'insurance/getapplicationdetails',
);
/** With `applicationId`, `statusId` and, where a status asks for them, the addresses as `email`. */
export const updateInsuranceStatus = createApiThunk(
  'insurance/update-status',
  insurance('PUT'),
  'insurance/updateapplicationstatus',
);

import type { Row } from './backend';
import { account } from './crm/account';
import { bulkUploads } from './crm/bulkUploads';
import { catalogue } from './crm/catalogue';
import { common } from './crm/common';
import { emailOtp } from './crm/emailOtp';
import { help } from './crm/help';
import { home } from './crm/home';
import { leadBureau } from './crm/leadBureau';
import { leads } from './crm/leads';
import { registration } from './crm/registration';
import { session } from './crm/session';
import { insuranceDocuments, realEstateDocuments } from './modules/documents';

export type Backend = 'crm' | 'insurance' | 'realestate';

/** What each backend answers. */
export const rows: Record<Backend, Row[]> = {
  crm: [
    ...account,
    ...bulkUploads,
    ...catalogue,
    ...common,
    ...emailOtp,
    ...help,
    ...home,
    ...leadBureau,
    ...leads,
    ...registration,
    ...session,
    // One topic a line.
  ],
  insurance: [...insuranceDocuments],
  realestate: [...realEstateDocuments],
};

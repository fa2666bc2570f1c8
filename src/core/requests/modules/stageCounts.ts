import { createApiThunk } from '../../http/createApiThunk';
import { insurance, insuranceAtRealEstate } from '../../http/moduleMethods';

type StageCounts = { data: Record<string, unknown>[] };

/** Most users sell neither insurance nor real estate: for them a refusal is nothing to tell. */
const quiet = { toasts: 'none' } as const;

export const getInsuranceStageCounts = createApiThunk<StageCounts>(
  'insurance/stage-counts',
  insurance('POST'),
  'insurance/leadstatusdetails',
  quiet,
);
export const getRealEstateStageCounts = createApiThunk<StageCounts>(
  'realestate/stage-counts',
  insuranceAtRealEstate('POST'),
  'realestate/leadstatusdetails',
  quiet,
);

import { saveLenderSpecificDetails } from '../../src/core/requests/lenderForms';
import { ok, on } from '../backend';

export const answers = [on(saveLenderSpecificDetails, () => ok({ data: {} }))];

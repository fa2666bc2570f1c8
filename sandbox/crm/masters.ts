import { getFaqTypes } from '../../src/core/requests/masters';
import { ok, on } from '../backend';
import { faqTypes } from '../demo/help';

export const answers = [on(getFaqTypes, () => ok({ data: faqTypes }))];

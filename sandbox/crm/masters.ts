import { getMasterList } from '../../src/core/requests/masters';
import { ok, on } from '../backend';
import { mastersOf } from '../demo/masters';

/** Every list has its key for a path. */
export const answers = [on(getMasterList, ({ tail }) => ok({ data: mastersOf(tail) }))];

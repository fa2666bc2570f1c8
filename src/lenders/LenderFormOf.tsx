/*
 * Finds a lender's form by the lender's id and shows it through `Later`, or says that there is
 * none.
 */
import type { Id } from '../core/records/common';
import { lenderWith } from '../core/tables/lenders';
import { Later } from '../ui/screens/Later';
import type { Load } from '../ui/screens/route';
import LenderFormNotCreated from './LenderFormNotCreated';
import { LenderFormPage } from './LenderFormPage';
import { registry } from './registry';

/**
 * Built once for the whole registry, so each lender keeps the same loader across renders; a form's
 * code is imported only when its loader runs.
 */
const screens: Record<string, Load | undefined> = Object.fromEntries(
  Object.entries(registry).map(([lender, load]) => [
    lender,
    async () => {
      const { default: form } = await load();
      return { default: () => <LenderFormPage form={form} /> };
    },
  ]),
);

/** A lender's form, by the lender's id; its code is fetched now. */
export function LenderFormOf({ lenderId }: { lenderId?: Id }) {
  const lender = lenderWith(lenderId)?.form ?? '';
  const load = screens[lender];
  return load ? <Later key={lender} load={load} /> : <LenderFormNotCreated />;
}

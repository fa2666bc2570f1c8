import type { Id } from '../core/records/common';
import { type LenderKey, lenderKey } from '../core/tables/lenders';
import { Later } from '../ui/screens/Later';
import type { Load } from '../ui/screens/route';
import LenderFormNotCreated from './LenderFormNotCreated';
import { LenderFormPage } from './LenderFormPage';
import { registry } from './registry';

const screens = Object.fromEntries(
  Object.entries(registry).map(([lender, load]): [string, Load] => [
    lender,
    async () => {
      const { default: form } = await load();
      return { default: () => <LenderFormPage form={form} /> };
    },
  ]),
) as Partial<Record<LenderKey, Load>>;

/** The form of a lender, by his id; its code is fetched now. */
export function LenderFormOf({ lenderId }: { lenderId?: Id }) {
  const screen = screens[lenderKey(lenderId) ?? ('' as LenderKey)];
  return screen ? <Later key={lenderKey(lenderId)} load={screen} /> : <LenderFormNotCreated />;
}

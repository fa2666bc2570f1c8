/*
 * Draws a partner's payout as a table with one row per sub-product, and builds labelled rows about
 * the same payout for a card. `PayoutTable` takes its rows from `payout.subproducts` and draws
 * each name with `SubProduct`; the caller may add something below the name or replace the share,
 * which `percent` writes otherwise. The row builders return plain `ReadRow` data, so a page picks
 * those that it needs.
 */
import type { ReactNode } from 'react';
import { rowsIn } from '../../../core/http/rowsIn';
import { url } from '../../../core/http/url';
import type { Id } from '../../../core/records/common';
import type { PayoutSubProduct, ProductPayout } from '../../../core/requests/payouts';
import { useT } from '../../../core/text/text';
import { textOf } from '../../../core/text/words';
import type { ReadRow } from '../../kit/page/ReadCard';
import { Table } from '../../kit/page/Table';
import './PayoutTable.css';

interface SubProductProps {
  name?: string;
  /**
   * The name of a picture without folder or extension: "loan" leads to
   * /images/icons/products/loan.svg. Without it no image is drawn.
   */
  icon?: string;
  /** Stands below the name: who is responsible, what is wrong with its share. */
  children?: ReactNode;
}

export function SubProduct({ name, icon, children }: SubProductProps) {
  const t = useT();
  return (
    <div className="sub-product">
      {textOf(icon) && <img src={url`/images/icons/products/${textOf(icon)}.svg`} alt="" width={28} height={28} />}
      <div className="grow">
        {t(textOf(name).trim())}
        {children}
      </div>
    </div>
  );
}

/** A partner's share of what the firm earns, as "12 %". Pages of central operations write "12%". */
export const percent = (share?: Id, sign: ' %' | '%' = ' %') => textOf(share) && `${textOf(share)}${sign}`;

interface PayoutTableProps {
  payout?: ProductPayout;
  /** What the shares are called. */
  title?: string;
  below?: (row: PayoutSubProduct) => ReactNode;
  /**
   * Takes the place of the whole share cell, so `percent` is not applied: the caller adds the sign
   * itself.
   */
  share?: (row: PayoutSubProduct) => ReactNode;
}

/** What a partner gets for each sub-product. */
export const PayoutTable = ({ payout, title = 'Proposed Payout', below, share }: PayoutTableProps) => (
  <Table
    columns={[
      {
        title: 'Sub Product',
        cell: row => (
          <SubProduct name={row.category_name} icon={row.icon}>
            {below?.(row)}
          </SubProduct>
        ),
      },
      { title, isNumber: true, cell: share ?? (row => percent(row.percentage)) },
    ]}
    rows={rowsIn(payout?.subproducts)}
    keyOf={row => textOf(row.id) || textOf(row.category_name)}
  />
);

/** Somebody of the staff, with his role. */
const member = (name?: string, role?: string) =>
  textOf(name) && (
    <>
      {textOf(name)}
      {textOf(role) && <small className="payout-role">{textOf(role)}</small>}
    </>
  );

/**
 * A component of its own because `useT` is a hook, while `breachRow` is a plain function that a
 * page may call under a condition.
 */
const YesOrNo = ({ is }: { is: boolean }) => useT()(is ? 'Yes' : 'No');

export const breachRow = (isBreached: boolean): ReadRow => ({
  label: 'Threshold Breached',
  value: <YesOrNo is={isBreached} />,
});
/**
 * Without a name the role is left out too, as `member` checks the name first.
 */
export const ownerRow = ({ owner_name, owner_role }: ProductPayout): ReadRow => ({
  label: 'Owner',
  value: member(owner_name, owner_role),
});
export const approverRow = ({ approved_by_name, approver_role }: ProductPayout): ReadRow => ({
  label: 'Approved By',
  value: member(approved_by_name, approver_role),
});

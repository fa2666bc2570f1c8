/*
 * Changes the managers and payout shares of a partner's sub-products, one product at a time. The
 * outer screen loads the stored payouts and the catalogue, and hands over to ManagerShares once
 * the chosen product has an entry and the catalogue is there. That component turns the stored
 * payout into form fields, starting values and table rows. Pressing Update only keeps the values
 * and opens a dialog; confirming there sends them, and success leads back to the payout management
 * page.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { returnTo, thenHere } from '../../core/address';
import type { Values } from '../../core/base/values';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import { getSubProducts, type SubProduct } from '../../core/requests/catalogue';
import { createPayout, getDmaPayout, getOwners, type ProductPayout } from '../../core/requests/payouts';
import { ofPartner } from '../../core/store/typedText';
import { FieldList } from '../../ui/form/FieldList';
import { FormWaiting } from '../../ui/form/FormWaiting';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { ConfirmDialogContent } from '../../ui/kit/sheets/ConfirmDialogContent';
import { DialogPopUp } from '../../ui/kit/sheets/DialogPopUp';
import { useDmaId } from '../../ui/parts/partners/PartnerInHand';
import { Awaited } from '../../ui/screens/Awaited';
import { useReply } from '../../ui/screens/useReply';
import { ShareTable } from './ShareTable';
import { isManaged, isShared, managedPayout, type Share, shareFields, spreadStored } from './shares';
import { useProducts } from './useProducts';

const leave = () => returnTo(paths.manageManagerPayout);

const header = (close: () => void) => <PageHeader name="Add Proposed Products & Payout" close={close} />;

/** Changes who looks after the sub-products of an active partner, and what he earns with them. */
export default function AddUpdateManagerPayoutScreen() {
  const dmaId = useDmaId();
  const payouts = useReply(getDmaPayout, { param: url`${dmaId}/1` });
  const products = useReply(getSubProducts);
  // The stored payouts decide which products there are; `entry` is the payout of the chosen one,
  // and `tabs` is passed on so that the user can switch from within the form.
  const { name, entry, tabs } = useProducts(payouts.reply?.Data, payouts.load);
  const list = products.reply && rowsIn(products.reply.list);
  // The key makes React build ManagerShares anew when another product is chosen. Without it the
  // state of the first product, such as values waiting in the dialog, would carry over to the
  // next.
  if (entry && list)
    return <ManagerShares key={name} dmaId={dmaId} name={name} payout={entry} products={list} tabs={tabs} />;
  // Payouts are awaited first, and the products only once the payouts have a reply. When both are
  // there and this point is still reached, the chosen product has no entry, so 'no data' is shown.
  return (
    <Page header={header(leave)}>
      <Awaited<unknown> answer={payouts.reply ? products : payouts} waiting={<FormWaiting />}>
        {() => <NoDataFound />}
      </Awaited>
    </Page>
  );
}

interface ManagerSharesProps {
  dmaId: Id;
  /** The product's name. */
  name?: string;
  payout: ProductPayout;
  products: readonly SubProduct[];
  tabs: ReactNode;
}

/**
 * Stricter than the proposal screen, which asks for `isShared` alone: here a share must also pass
 * `isManaged`.
 */
const isWhole = (share: Share) => isShared(share) && isManaged(share);

function ManagerShares({ dmaId, name, payout, products, tabs }: ManagerSharesProps) {
  const managers = useReply(getOwners);
  // Worked out again only when `payout` or `products` is a new object. The same `spread` serves
  // the fields, the starting record and the table, so all three begin from the stored shares.
  const { fields, spread, record, rows } = useMemo(() => {
    const stored = rowsIn(payout.subproducts);
    const spread = spreadStored(stored);
    // Any commission type other than 'fixed', a missing one included, counts as variable.
    const mode = payout.commission_type === 'fixed' ? 'fixed' : 'variable';
    return {
      fields: shareFields(spread, isWhole),
      spread,
      record: { mode, flat: '', shares: spread({ mode, flat: '' }) },
      rows: [...stored, ...products.filter(({ id }) => !stored.some(known => String(known.id) === String(id)))],
    };
  }, [payout, products]);
  // The product's name is part of the key, so what is typed for one product is kept apart from
  // another's.
  const form = useKeptForm(ofPartner(`manager payout ${name}`), fields, record);
  // Serves two purposes: the values to be sent, and the sign that the dialog is open. Undefined
  // means closed.
  const [toSend, setToSend] = useState<Values>();

  // Runs on Confirm. The request is made inside `form.save`, which learns from the boolean whether
  // it worked, and `leave` is handed to `thenHere` as the step after it. Clearing `toSend` comes
  // last, because it closes the dialog, which so stays open while the request runs.
  const update = async () => {
    const data = toSend && managedPayout(toSend, payout);
    const saving = form.save(async () => Boolean(await ask(createPayout, { param: url`${dmaId}`, data })));
    await thenHere(saving, leave);
    setToSend(undefined);
  };

  const close = async () => {
    // What was typed is given up with the page.
    await form.save(() => true);
    leave();
  };

  // `proceed` is the state setter itself, so submitting the form sends nothing yet. Cancel and
  // closing the dialog both drop the held values, but leave the form as typed.
  return (
    <StepFrame
      form={form}
      fields={fields}
      header={header(close)}
      body={
        <>
          {tabs}
          <FieldList fields={fields} />
          <ShareTable
            products={rows}
            title="Payout %"
            spread={spread}
            managers={{ list: rowsIn(managers.reply?.list), load: managers.needed }}
          />
        </>
      }
      proceed={setToSend}
      proceedTitle="Update"
    >
      <DialogPopUp isOpen={Boolean(toSend)} close={() => setToSend(undefined)}>
        <ConfirmDialogContent
          title="Are you sure you want to update the payout?"
          buttons={[
            { label: 'Cancel', onClick: () => setToSend(undefined) },
            { label: 'Confirm', onClick: update },
          ]}
        />
      </DialogPopUp>
    </StepFrame>
  );
}

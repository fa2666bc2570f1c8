/*
 * Lets a manager choose an owner and set the shares a partner earns on each sub-product, then
 * sends them as a proposal. The fields and the share table work on one kept form, and the product
 * list from the server feeds both the table and the data that is sent. After a successful
 * submission the partner is moved to the PAYOUT status in the store, a short pause follows, and
 * the screen returns to the team list.
 */
import { useState } from 'react';
import { returnTo } from '../../core/address';
import type { Values } from '../../core/base/values';
import type { Field } from '../../core/form/field';
import { required } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import { getSubProducts } from '../../core/requests/catalogue';
import { createPayout, getOwners } from '../../core/requests/payouts';
import { moveDma } from '../../core/store/flows';
import { useAppDispatch } from '../../core/store/store';
import { ofPartner } from '../../core/store/typedText';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { FieldList } from '../../ui/form/FieldList';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { useDmaId } from '../../ui/parts/partners/PartnerInHand';
import { Awaited } from '../../ui/screens/Awaited';
import { useAfter } from '../../ui/screens/useAfter';
import { useReply } from '../../ui/screens/useReply';
import { ShareTable } from './ShareTable';
import { isShared, proposal, shareFields, spreadEvenly } from './shares';
import { useProducts } from './useProducts';

const owner: Field = {
  name: 'owner',
  kind: 'picker',
  label: 'Select Owner',
  people: true,
  searchHint: 'Search Owner by “Name”',
  // Gives undefined instead of a list when the request brings no reply.
  options: async () => (await ask(getOwners))?.list,
  rules: [required('Owner is Required.')],
};

/**
 * Built once outside the component, so the form gets the same field objects on every render.
 * `spreadEvenly` is also given to ShareTable, which keeps the fields and the table to one way of
 * spreading.
 */
const shares = shareFields(spreadEvenly, isShared);
/**
 * The form needs the fields together, while the page draws them in two lists with the product tabs
 * between.
 */
const fields = [owner, ...shares];

/** A manager says what a partner may sell, and what he will earn with it. */
export default function AddProposedPayoutScreen() {
  const dmaId = useDmaId();
  const dispatch = useAppDispatch();
  const products = useReply(getSubProducts);
  // Only loans have a payout yet.
  const { tabs } = useProducts({ Loan: true }, products.load);
  const form = useKeptForm(ofPartner('payout'), fields);
  // Turns true only after the server took the payout, which starts the 1000 ms wait before
  // leaving.
  const [proposed, setProposed] = useState(false);

  // The user gets the time to read that the payout was taken.
  useAfter(1000, () => returnTo(paths.teamList), proposed);

  // Sends the proposal and returns whether it was taken. On failure the store is left alone,
  // `proposed` is false and the user stays on the page.
  const propose = async (values: Values) => {
    // `proposal` needs the product list, so submitting waits for it. Without a list it stops here,
    // before anything is sent.
    const list = (await products.needed())?.list;
    if (!list) return;
    const data = proposal(values, rowsIn(list));
    const taken = Boolean(await ask(createPayout, { param: url`${dmaId}`, data }));
    // Comes after the reply, so the store never shows PAYOUT for a proposal that was refused.
    if (taken) dispatch(moveDma({ dmaId, dmaCode: DmaStatus.PAYOUT }));
    setProposed(taken);
    return taken;
  };

  const close = async () => {
    // What was typed is given up with the page.
    await form.save(() => true);
    returnTo(paths.teams);
  };

  return (
    <StepFrame
      form={form}
      fields={fields}
      header={<PageHeader name="Add Proposed Products & Payout" close={close} />}
      body={
        <>
          <FieldList fields={[owner]} />
          {tabs}
          <FieldList fields={shares} />
          <Awaited answer={products}>
            {({ list }) => <ShareTable products={rowsIn(list)} title="Proposed Payout %" spread={spreadEvenly} />}
          </Awaited>
        </>
      }
      proceed={propose}
      proceedTitle="Submit"
    />
  );
}

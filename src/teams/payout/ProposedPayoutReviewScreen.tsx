/*
 * Lets staff read a proposed payout, correct its percentages and decide on it, or compares it with
 * the current one where a business head opens an existing partner's change. The open tab and the
 * typed percentages live in a kept form, while the stored percentages come from `answer`.
 * `shareOf` merges the two for the table, the check and the update. The presence of `edits`
 * switches the whole screen: with it there are fields, Cancel and Update, without it plain
 * percentages and `DecisionButtons`.
 */
import { returnTo } from '../../core/address';
import { useSignal } from '../../core/base/signal';
import type { Field } from '../../core/form/field';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import { getDmaPayout, type PayoutSubProduct, type ProductPayout, updatePayout } from '../../core/requests/payouts';
import { useAppSelector, useRole } from '../../core/store/store';
import { ofPartner } from '../../core/store/typedText';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { Role } from '../../core/tables/roles';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { NoteCard } from '../../ui/kit/page/NoteCard';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Icon } from '../../ui/kit/pictures/Icon';
import { useDmaId } from '../../ui/parts/partners/PartnerInHand';
import { PayoutTable, percent } from '../../ui/parts/partners/PayoutTable';
import { useReply } from '../../ui/screens/useReply';
import { DecisionButtons } from './DecisionButtons';
import { breaches, isBreached } from './decision';
import { PayoutChanges } from './PayoutChanges';
import { PayoutPage } from './PayoutPage';
import { PercentField } from './PercentField';
import { MostNote, ShareNote } from './ShareNote';
import { isAboveMost, limited } from './shares';
import './payout.css';

/** Staff above the manager read what he has proposed, correct it and decide. */
export default function ProposedPayoutReviewScreen() {
  const isHead = useRole() === Role.BUH;
  const isExisting = useAppSelector(state => textOf(state.users.dmaFlow?.dmaStatus) === DmaStatus.EXISTINGAPPROVAL);
  // Only staff who aren't business heads may correct, and only while the status isn't
  // EXISTINGAPPROVAL. A head with any other status still gets the review, but without Edit.
  return isHead && isExisting ? <PayoutChanges header={header} /> : <PayoutReview mayEdit={!isHead && !isExisting} />;
}

const header = <PageHeader name="Products & Payout info" close={() => returnTo(paths.dmaDetails)} />;

interface Correction {
  /** The product whose tab is open. */
  product?: string;
  /** What was typed for each sub-product, and over which share. None while nothing is being corrected. */
  edits?: Record<string, { typed: string; over: string }>;
}

/**
 * Hidden, as the tabs and the table's own fields write these values through `form.put`.
 */
const correction: Field[] = [
  { name: 'product', kind: 'hidden', label: 'Product' },
  { name: 'edits', kind: 'hidden', label: 'Proposed Payout' },
];

/**
 * Renames `id` to `sub_product_id`, the name that both the limit in `shares` and the update's data
 * go by.
 */
const stored = ({ id, percentage }: PayoutSubProduct) => ({ sub_product_id: id, percentage });

function PayoutReview({ mayEdit }: { mayEdit: boolean }) {
  const dmaId = useDmaId();
  const t = useT();
  const answer = useReply(getDmaPayout, { param: url`${dmaId}/0` });
  const form = useKeptForm(ofPartner('payout review'), correction);
  const { product, edits: typed }: Correction = useSignal(form.values);
  // Typed text that the form still holds is ignored where the user may not edit. An empty object
  // means a correction in which nothing is typed yet; undefined means none.
  const edits = mayEdit ? typed : undefined;

  // `share` holds what was typed, `shown` what the field displays and the update sends. With 40
  // stored for sub-product 7 and "60" typed, `share` has "60" and `shown` is 50. The note about
  // the maximum tests `share`, so it appears although the field reads 50.
  const shareOf = (row: PayoutSubProduct) => {
    const edit = edits?.[row.id];
    // What somebody else has stored since counts more.
    const typed = edit?.over === textOf(row.percentage) ? edit.typed : undefined;
    // An emptied field stays empty, since `??` falls back to the stored percentage only when
    // nothing was typed or when the typed text was dropped.
    const share = { ...stored(row), percentage: typed ?? row.percentage };
    return { share, shown: limited(share, row.percentage) };
  };

  /** Begins a correction, or gives it up: either way the newest is shown, and nothing that was typed. */
  const edit = (next: Correction['edits']) => {
    form.put({ edits: next });
    answer.load();
  };

  // Sends all sub-products of the open product, also those that weren't touched, each with the
  // percentage on display.
  const update = ({ id, owner_id, commission_type, subproducts }: ProductPayout) => {
    // Any commission type other than "fixed" goes out as "variable".
    const data = {
      subproduct: rowsIn(subproducts).map(row => ({ ...stored(row), percentage: Number(shareOf(row).shown) })),
      owner_id,
      commission_type: commission_type === 'fixed' ? 'fixed' : 'variable',
    };
    // The order matters. If the request fails, the typed percentages stay for another try. If it
    // succeeds, the newest payout is loaded before `edits` is cleared; the other way round, the
    // old percentages and the decision buttons would show until the reply came.
    return form.save(async () => {
      if (!(await ask(updatePayout, { param: url`${id}`, data }))) return false;
      await answer.load();
      form.put({ edits: undefined });
      return [];
    });
  };

  // Update needs a stored payout with at least one sub-product and no empty percentage. `every`
  // alone would also accept an empty list.
  const isWhole = ({ id, subproducts }: ProductPayout) =>
    id !== undefined && rowsIn(subproducts).length > 0 && rowsIn(subproducts).every(row => textOf(shareOf(row).shown));

  // Another tab drops what was typed but keeps the correction open: `edits && {}` gives an empty
  // object during a correction and undefined otherwise. `PayoutPage` itself loads anew after
  // `onTab`, so that isn't done here.
  return (
    <PayoutPage
      header={header}
      answer={answer}
      read={({ Data }) => Data}
      product={product}
      onTab={next => form.put({ product: next, edits: edits && {} })}
      footer={payout =>
        edits ? (
          <>
            <CooldownButton fill="outline" title="Cancel" noTimer onClick={() => edit(undefined)} />
            <CooldownButton title="Update" disabled={!isWhole(payout)} onClick={() => update(payout)} />
          </>
        ) : (
          <DecisionButtons payoutId={payout.id} isBreached={isBreached(payout)} answer={answer} />
        )
      }
    >
      {payout => (
        <>
          {textOf(payout.message) && <NoteCard icon="alert">{t(payout.message)}</NoteCard>}
          {mayEdit && !edits && (
            <button type="button" className="plain link row payout-edit" onClick={() => edit({})}>
              <Icon name="pencil" size={20} />
              {t('Edit')}
            </button>
          )}
          <PayoutTable
            payout={payout}
            below={row => (
              <>
                <small>{textOf(row.reporting_s_name)}</small>
                {breaches(row) && <ShareNote isWrong>Threshold Breached</ShareNote>}
                {isAboveMost(shareOf(row).share) && <MostNote />}
              </>
            )}
            share={row =>
              edits ? (
                <PercentField
                  of={textOf(row.category_name)}
                  value={shareOf(row).shown}
                  onText={text =>
                    form.put({ edits: { ...edits, [row.id]: { typed: text, over: textOf(row.percentage) } } })
                  }
                  isWrong={breaches(row)}
                />
              ) : (
                <span className={breaches(row) ? 'breached' : undefined}>{percent(row.percentage)}</span>
              )
            }
          />
        </>
      )}
    </PayoutPage>
  );
}

import { returnTo } from '../../core/address';
import { useSignal } from '../../core/base/signal';
import type { Field } from '../../core/form/field';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import {
  comparePayouts,
  getDmaPayout,
  type ManagerShare,
  type PayoutChange,
  type PayoutSubProduct,
  type ProductPayout,
  updatePayout,
} from '../../core/requests/payouts';
import { partnerTyping } from '../../core/store/keptTyping';
import { useAppSelector } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { Role } from '../../core/tables/roles';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { useKeptTyping } from '../../ui/form/useKeptTyping';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { NoteCard } from '../../ui/kit/page/NoteCard';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Table } from '../../ui/kit/page/Table';
import { Icon } from '../../ui/kit/pictures/Icon';
import { PayoutTable, percent, SubProduct } from '../../ui/parts/partners/PayoutTable';
import { useReply } from '../../ui/screens/useReply';
import { ForPartner } from '../ForPartner';
import { DecisionButtons } from './DecisionButtons';
import { breaches, isBreached } from './decision';
import { PayoutPage } from './PayoutPage';
import { PercentField } from './PercentField';
import { MostNote, ShareNote } from './ShareNote';
import { isAboveMost, limited } from './shares';
import './payout.css';

/** Staff above the manager read what he has proposed, correct it and decide. */
export default function ProposedPayoutReviewScreen() {
  const isHead = useAppSelector(state => state.users.user_details?.roleType?.[0] === Role.BUH);
  const isExisting = useAppSelector(state => textOf(state.users.dmaFlow?.dmaStatus) === DmaStatus.EXISTINGAPPROVAL);
  return (
    <ForPartner>
      {dmaId =>
        isHead && isExisting ? (
          <PayoutChanges dmaId={dmaId} />
        ) : (
          <PayoutReview dmaId={dmaId} mayEdit={!isHead && !isExisting} />
        )
      }
    </ForPartner>
  );
}

const header = (
  <PageHeader name="Products & Payout info" backButton needCross needCrossOnClick={() => returnTo(paths.dmaDetails)} />
);

interface Correction {
  /** Whose tab is open. */
  product?: string;
  /** By sub-product, what was typed into its field. None while nothing is being corrected. */
  edits?: Record<string, string | undefined>;
}

const correction: Field[] = [
  { name: 'product', kind: 'hidden', label: 'Product' },
  { name: 'edits', kind: 'hidden', label: 'Proposed Payout' },
];

const stored = ({ id, percentage }: PayoutSubProduct) => ({ sub_product_id: id, percentage });

function PayoutReview({ dmaId, mayEdit }: { dmaId: Id; mayEdit: boolean }) {
  const t = useT();
  const answer = useReply(getDmaPayout, { param: url`${dmaId}/0` });
  const form = useFieldForm(correction);
  useKeptTyping(form, partnerTyping, 'payout review');
  const { product, edits: typed }: Correction = useSignal(form.values);
  const edits = mayEdit ? typed : undefined;

  const shareOf = (row: PayoutSubProduct) => {
    const share = { ...stored(row), percentage: edits?.[row.id] ?? row.percentage };
    return { share, shown: limited(share, row.percentage) };
  };

  /** Either way the newest is shown, and nothing that was typed. */
  const edit = (next: Correction['edits']) => {
    form.put({ edits: next });
    answer.load();
  };

  const update = ({ id, owner_id, commission_type, subproducts }: ProductPayout) => {
    const data = {
      subproduct: rowsIn(subproducts).map(row => ({ ...stored(row), percentage: Number(shareOf(row).shown) })),
      owner_id,
      commission_type: commission_type === 'fixed' ? 'fixed' : 'variable',
    };
    return form.save(async () => {
      if (!(await ask(updatePayout, { param: url`${id}`, data, anywhere: true }))) return false;
      await answer.load();
      form.put({ edits: undefined });
      return [];
    });
  };

  const isWhole = ({ id, subproducts }: ProductPayout) =>
    id !== undefined && rowsIn(subproducts).length > 0 && rowsIn(subproducts).every(row => textOf(shareOf(row).shown));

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
          <DecisionButtons
            payoutId={payout.id}
            isBreached={isBreached(payout)}
            reload={answer.outdated ? answer.load : undefined}
          />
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
                  onText={text => form.put({ edits: { ...edits, [row.id]: text } })}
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

/** An active partner's payout, as it is and as it would be. */
function PayoutChanges({ dmaId }: { dmaId: Id }) {
  const answer = useReply(comparePayouts, { param: url`${dmaId}` });
  return (
    <PayoutPage
      header={header}
      answer={answer}
      read={({ data }) => data}
      footer={changes => (
        <DecisionButtons
          payoutId={rowsIn(changes)[0]?.proposed_pid}
          isBreached={false}
          reload={answer.outdated ? answer.load : undefined}
        />
      )}
    >
      {changes => (
        <Table
          columns={[
            { title: 'Sub Product', cell: ({ icon, name }: PayoutChange) => <SubProduct name={name} icon={icon} /> },
            {
              title: 'Proposed Payout',
              cell: ({ current, proposed }) => (
                <>
                  <Managed share={current} title="Current Manager" />
                  <Managed share={proposed} title="Proposed Manager" />
                </>
              ),
            },
          ]}
          rows={rowsIn(changes)}
          keyOf={({ name }) => textOf(name)}
        />
      )}
    </PayoutPage>
  );
}

const Managed = ({ share, title }: { share?: ManagerShare; title: string }) =>
  share ? (
    <p className="managed">
      <span className="grow">
        {textOf(share.reportingManagerName)}
        <small>{title}</small>
      </span>
      <b>{percent(share.percentage)}</b>
    </p>
  ) : null;

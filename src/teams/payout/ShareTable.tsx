/*
 * Draws the part of a payout form in which sub-products are ticked and given percentages and,
 * where `managers` is passed, someone responsible. Mode, flat percentage and shares live in the
 * surrounding form; only the tick of Select All with managers is kept here. A sub-product counts
 * as chosen when `shares` has an entry for it. Each change puts a new `shares` array into the
 * form, from which the table is drawn again.
 */
import { useState } from 'react';
import { showToast } from '../../core/page/toast';
import type { Id, Option } from '../../core/records/common';
import type { SubProduct } from '../../core/requests/catalogue';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { useFormPart, useFormValue } from '../../ui/form/useFormValue';
import { CheckboxField } from '../../ui/kit/fields/CheckboxField';
import { CustomDropdown } from '../../ui/kit/fields/CustomDropdown';
import { FieldError } from '../../ui/kit/fields/FieldError';
import { Table } from '../../ui/kit/page/Table';
import { PercentField } from './PercentField';
import { MostNote, ShareNote } from './ShareNote';
import {
  isAboveMost,
  isManaged,
  isOf,
  isShared,
  limited,
  noProducts,
  type Share,
  type Shares,
  sharesIn,
} from './shares';
import './payout.css';

/**
 * Passing `managers` changes more than the dropdown: percentages are then shown without the limit,
 * and Select All follows the user's tap, not the number of shares.
 */
interface ShareTableProps {
  products: readonly SubProduct[];
  title: string;
  /** Makes the shares anew for another flat percentage. */
  spread: (next: Shares) => readonly Share[];
  /** Each chosen sub-product gets a manager. Managers alone may give more than the usual most. */
  managers?: { list: readonly Option[]; load: () => void };
}

/** The sub-products that a partner may sell, each with his share. */
export function ShareTable({ products, title, spread, managers }: ShareTableProps) {
  const t = useT();
  const { form, put } = useFormPart();
  const held = sharesIn(useFormValue(values => values));
  const { mode, flat, shares } = held;
  // Missing percentages, managers and products are pointed out only once the form has `shares`
  // among its seen fields, so an untouched form doesn't open full of errors.
  const isTold = useFormValue(() => form.seen.get().has('shares'));
  const [taken, setTaken] = useState(false);
  const isFlat = mode === 'fixed';
  // Managers are chosen anew for all, also where all have one: the box is ticked only by a tap.
  const isAll = managers ? taken : products.length > 0 && products.length === shares.length;

  // The flat percentage and the shares go in together, so they can't disagree. `held` still has
  // the old text, hence the new one is laid over it for `spread`. The text is kept even with
  // nothing chosen, because sub-products ticked later take it over.
  const enterFlat = (text: string) => {
    if (!shares.length) showToast({ type: 'error', message: t(noProducts) });
    put({ flat: text, shares: spread({ ...held, flat: text }) });
  };

  // A flat percentage wins; without one, a sub-product keeps what it had. With `flat` empty, a
  // share of "12" stays "12" and a newly chosen one has none. Managers aren't carried over, and
  // unticking empties the list.
  const chooseAll = (ticked: boolean) => {
    const all = products.map(({ id }) => ({
      sub_product_id: id,
      percentage: flat || shares.find(isOf(id))?.percentage,
    }));
    setTaken(ticked);
    put({ shares: ticked ? all : [] });
  };

  const isMissing = (share?: Share) => share !== undefined && isTold && !isShared(share);

  // Replaces one share and leaves the others and their order as they are. For an id that isn't
  // chosen nothing changes.
  const change = (id: Id, more: Partial<Share>) =>
    put({ shares: shares.map(share => (isOf(id)(share) ? { ...share, ...more } : share)) });

  // The old entry is taken out before a new one is added, so a sub-product can't be in the list
  // twice.
  const toggle = ({ id }: SubProduct, ticked: boolean) => {
    const others = shares.filter(share => !isOf(id)(share));
    put({ shares: ticked ? [...others, { sub_product_id: id, percentage: flat }] : others });
  };

  // With nothing chosen there is no share to write to, so the user is told to pick products first
  // and the text is dropped.
  const enter = (id: Id, percentage: string) => {
    if (shares.length) change(id, { percentage });
    else showToast({ type: 'error', message: t(noProducts) });
  };

  const drawProduct = (product: SubProduct) => {
    const { id, category_name } = product;
    const share = shares.find(isOf(id));
    return (
      <>
        <CheckboxField isChecked={Boolean(share)} onChange={event => toggle(product, event.target.checked)}>
          {t(textOf(category_name).trim())}
        </CheckboxField>
        {isMissing(share) && <ShareNote isWrong>Payout is required</ShareNote>}
        {share && !managers && isAboveMost(share) && <MostNote />}
        {share && managers && (
          <ManagerChoice
            share={share}
            managers={managers}
            isMissing={isTold && !isManaged(share)}
            choose={manager => change(id, manager)}
          />
        )}
      </>
    );
  };

  const drawShare = ({ id, category_name }: SubProduct) => {
    const share = shares.find(isOf(id));
    // Only the display is limited: "60" typed for sub-product 7 shows as 50 while the form keeps
    // "60", which is why the note about the maximum stays visible.
    const shown = share && (managers ? share.percentage : limited(share));
    // In flat mode the cells only mirror the flat percentage. Otherwise a cell is locked when its
    // sub-product isn't chosen but others are; with none chosen it stays open, so that typing
    // brings up the hint from `enter`.
    return (
      <PercentField
        of={textOf(category_name).trim()}
        value={shown}
        onText={text => enter(id, text)}
        readOnly={isFlat || (!share && shares.length > 0)}
        isWrong={isMissing(share)}
        isLimit
      />
    );
  };

  // `shares` has no input of its own, so the form is given this element for it.
  return (
    <div className="stack" ref={table => void form.place('shares', table)}>
      {isFlat && (
        <div className="field-list">
          <PercentField label="Enter Flat payout" value={flat} onText={enterFlat} isLimit />
        </div>
      )}
      <CheckboxField isChecked={isAll} onChange={event => chooseAll(event.target.checked)}>
        {t('Select All')}
      </CheckboxField>
      <Table
        columns={[
          { title: 'Sub Product', cell: drawProduct },
          { title, phoneNote: 'Upto', isNumber: true, cell: drawShare },
        ]}
        rows={products}
        keyOf={({ id }) => id}
      />
      {isTold && !shares.length && <FieldError>{t(noProducts)}</FieldError>}
    </div>
  );
}

interface ManagerChoiceProps {
  share: Share;
  managers: NonNullable<ShareTableProps['managers']>;
  isMissing: boolean;
  choose: (manager: Pick<Share, 'reporting_manager' | 'reporting_name'>) => void;
}

/** Who is responsible for a sub-product. */
function ManagerChoice({ share, managers, isMissing, choose }: ManagerChoiceProps) {
  const t = useT();
  return (
    <CustomDropdown
      data={managers.list.map(({ id, value }) => ({
        id,
        value,
        checked: String(id) === String(share.reporting_manager),
      }))}
      setData={list => {
        // Taking back the choice leaves nothing checked. Id and name are then both cleared, and
        // the share counts as unmanaged again.
        const chosen = list.find(({ checked }) => checked);
        choose({ reporting_manager: chosen?.id, reporting_name: chosen?.value });
      }}
      title="Select Manager"
      title2={share.reporting_name || undefined}
      modalTitle="Select Manager"
      placeholder="Search Manager by “Name”"
      isSearch
      needUnselect
      onClick={managers.load}
      errors={isMissing ? t('Manager is Required.') : undefined}
    />
  );
}

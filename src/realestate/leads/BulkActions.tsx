/*
 * Offers actions on the leads chosen in the list and runs them through a form in a sheet. The
 * filters play two parts: they decide which actions are offered, and they are the record that the
 * form starts from. What is typed is shaped by the action's `body`, joined with the chosen leads
 * and sent, and showOutcome then shows the server's answer.
 */
import { useState } from 'react';
import { useSignal } from '../../core/base/signal';
import type { Values } from '../../core/base/values';
import type { Field } from '../../core/form/field';
import { realEstateFields } from '../../core/form/moduleFields';
import { required } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import type { RequestRow } from '../../core/http/createApiThunk';
import { allocateToTeam, assignProject } from '../../core/requests/modules/realEstate';
import { useT } from '../../core/text/text';
import { StageForm } from '../../modules/StageForm';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { SheetModal } from '../../ui/kit/sheets/SheetModal';
import type { Selection } from '../../ui/lists/Selection';
import { known, ownerField, projectField, teamField } from '../fields/property';
import { showOutcome } from '../handOver';
import { realEstateFilters } from './filters';

/**
 * One entry describes an action completely, so a new one needs no change to the component.
 */
interface BulkAction {
  title: string;
  /** What the list has to be narrowed by. */
  needs: readonly string[];
  fields: Field[];
  row: RequestRow<unknown>;
  /**
   * Puts the typed values and the filters under the names that the request uses. The chosen leads
   * are added in `assign`.
   */
  body: (values: Values, narrowedBy: Values) => Values;
}

/**
 * The `known` fields show nothing; they carry filter values that the visible fields need for their
 * options. The property starts empty, so one from the filters isn't taken over unasked.
 */
const actions: BulkAction[] = [
  {
    title: 'Assign Project',
    needs: ['propertyTypeId', 'cityId'],
    fields: realEstateFields([
      known('propertyTypeId'),
      known('cityId'),
      { ...projectField, start: () => undefined, rules: [required('Property is required')] },
    ]),
    row: assignProject,
    // City and type come from the filters, because `known` fields send nothing. The property goes
    // out as projectId.
    body: ({ propertyId }, { cityId, propertyTypeId }) => ({ city: cityId, projectId: propertyId, propertyTypeId }),
  },
  {
    title: 'Initiate Allocation',
    needs: ['propertyId'],
    fields: realEstateFields([
      known('propertyId'),
      { ...teamField, rules: [required('Team is required')] },
      ownerField,
    ]),
    row: allocateToTeam,
    // The property isn't sent: it only decides which teams can be picked.
    body: ({ teamId, leadOwnerId }) => ({ teamId, leadOwnerId }),
  },
];

/** What can be done with several leads at once, which depends on what the list is narrowed by. */
export function BulkActions({ selection: { chosen } }: { selection: Selection }) {
  const t = useT();
  const { values, areApplied } = useSignal(realEstateFilters);
  // Holds the action whose sheet is open; undefined means closed. Its title is the form's key, so
  // another action begins with a fresh form.
  const [open, setOpen] = useState<BulkAction>();
  const close = () => setOpen(undefined);
  // Filters that are set but not applied offer nothing, as the list doesn't follow them yet. With
  // a type and a city applied, only 'Assign Project' is offered; with a property as well, both
  // are.
  const offered = areApplied ? actions.filter(({ needs }) => needs.every(name => values[name])) : [];

  const assign = async (typed: Values) => {
    if (!open) return false;
    // All chosen leads go in one request, as a list under applicationId.
    const data = { applicationId: chosen, ...open.body(typed, values) };
    // Without replacing, the list stays one step behind the message.
    return showOutcome(ask(open.row, { data }), { replace: false });
  };

  return (
    <>
      <div className="row">
        {offered.map(action => (
          <button key={action.title} type="button" className="plain link" onClick={() => setOpen(action)}>
            {t(action.title)}
          </button>
        ))}
      </div>
      <SheetModal isOpen={Boolean(open)} close={close} title={open?.title}>
        {open && (
          <div className="stack">
            <StageForm
              key={open.title}
              fields={open.fields}
              record={values}
              title="Assign"
              update={chosen.length ? assign : undefined}
            >
              {!chosen.length && <p role="alert">{t('Please select a Lead')}</p>}
            </StageForm>
            <CooldownButton fill="outline" expand="block" title="Close" onClick={close} noTimer />
          </div>
        )}
      </SheetModal>
    </>
  );
}

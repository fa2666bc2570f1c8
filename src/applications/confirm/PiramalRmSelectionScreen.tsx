/*
 * Lets the user choose the lender's manager by pin code, then city, then name, and saves the
 * choice. One request for a pin code answers all three fields: it shows whether there are
 * managers, which cities they have, and who they are. On submit `saveManager` stores the choice,
 * and the lender's own form opens with what is known of the manager.
 */
import { useEffect, useState } from 'react';
import { thenHere } from '../../core/address';
import type { Values } from '../../core/base/values';
import { pincodeField } from '../../core/form/blocks/address';
import type { Field } from '../../core/form/field';
import { exactLength, matches, required } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { loanCategory } from '../../core/lead/loanCategory';
import type { LenderSpecificDetails } from '../../core/records/application';
import { getRmsByPincode } from '../../core/requests/applications';
import { store, useAppDispatch } from '../../core/store/store';
import { Regex } from '../../core/tables/patterns';
import { textOf } from '../../core/text/words';
import { StepFrame } from '../../ui/form/StepFrame';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { useFormPart, useFormValue } from '../../ui/form/useFormValue';
import { useFieldOptions } from '../../ui/form/useOptions';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { openLenderForm } from '../hub/openLenderForm';
import { ChosenManager } from './ChosenManager';
import { type Manager, saveManager } from './saveManager';

/**
 * `region` is what the city field offers and what the managers are filtered by.
 */
type Found = Manager & { region: string };

/** The managers who serve a pin code, for the application's lender. */
async function findManagers(pincode: string): Promise<Found[] | undefined> {
  // Read when the request is made, so the answer belongs to the application in hand at that time.
  const state = store.getState();
  const { leadFlowData, selectedLender } = state.lead;
  const data = {
    pincode,
    lender: leadFlowData?.lender_name || selectedLender?.[0]?.lender_name,
    product: loanCategory(state) || undefined,
    category_name: leadFlowData?.category_name,
  };
  const reply = await ask(getRmsByPincode, { data });
  // A failed request gives undefined, a pin code without managers an empty list; the callers tell
  // the two apart. A manager without an id gets his name as id, which `employeeId` later
  // recognises and leaves out. Where `Region` is empty, the branch stands in as the city.
  return reply?.data?.map(({ rm_name, id = rm_name, code, mobileNo, branch, Region }) => ({
    id,
    value: rm_name,
    code,
    mobile: mobileNo,
    branch,
    region: textOf(Region) || textOf(branch),
  }));
}

function managerFields(): [pincode: Field, city: Field, manager: Field] {
  // All three fields go by one answer.
  const asked = new Map<string, ReturnType<typeof findManagers>>();
  // Keeps the promise, not the finished list, so fields that ask while the request is still
  // running share it.
  const managersAt = async (pincode: unknown) => {
    const code = textOf(pincode);
    // An unfinished pin code has no managers and costs no request.
    if (!Regex.PINCODE.test(code)) return [];
    const known = asked.get(code) ?? findManagers(code);
    asked.set(code, known);
    const found = await known;
    // Forgets a failed request so that the next call asks again. An empty list is a proper answer
    // and is kept.
    if (!found) asked.delete(code);
    return found;
  };
  const regionsAt = async ({ pincode }: Values) => {
    // Undefined after a failure is passed on, so that it isn't taken for a pin code without
    // cities.
    const regions = (await managersAt(pincode))?.map(({ region }) => region);
    // Several managers can share a region: Pune, Pune, Mumbai become two chips, Pune and Mumbai.
    return regions && [...new Set(regions)].map(region => ({ id: region, value: region }));
  };

  return [
    pincodeField('pincode', 'Pincode *', {
      missing: 'Pin Code is required',
      formats: [
        exactLength(6, 'Pin Code Should Be 6 Digits'),
        matches(Regex.PINCODE, 'Pin Code should be exactly 6 digits and contain only numbers'),
      ],
      // Gives '' when there are managers, the message when the list is empty, and undefined when
      // the request failed and nothing is known.
      ask: async code => {
        const found = await managersAt(code);
        return found && (found.length ? '' : 'RM is not available for this Pincode');
      },
    }),
    {
      name: 'city',
      label: 'City',
      kind: 'chips',
      options: regionsAt,
      optionsBy: ['pincode'],
      rules: [required('City is required')],
      when: ({ pincode }) => Regex.PINCODE.test(textOf(pincode)),
    },
    {
      name: 'manager',
      label: 'RM Name',
      kind: 'picker',
      people: true,
      searchHint: 'Search RM Name by “Name”',
      // Gives the managers of the whole pin code; `offers` narrows them to the chosen city.
      options: ({ pincode }) => managersAt(pincode),
      optionsBy: ['pincode', 'city'],
      // The city's id is the region's text itself, so the two can be compared directly.
      offers: (option, { city }) => (option as Found).region === city,
      rules: [required('RM selection is required')],
      when: ({ city }) => Boolean(city),
      // Sends the whole option and not just its id, because `saveManager` needs the name, branch
      // and code as well.
      send: (_, option) => option,
    },
  ];
}

/** Who looks after the application at this lender, found by where the customer lives. */
export default function PiramalRmSelectionScreen() {
  const dispatch = useAppDispatch();
  // The function is handed over uncalled, so React runs it for the first render only. Fields made
  // anew at each render would each bring an empty `asked` and lose the answers.
  const [fields] = useState(managerFields);
  const [, city, manager] = fields;
  const form = useFieldForm(fields);

  const submit = async (values: Values) => {
    const saving = saveManager(values.manager as Found, textOf(values.city));
    // Reads the application afresh, since `saveManager` has by then put a new object with the
    // manager's name and id into the store.
    const next = (known: LenderSpecificDetails) => {
      const [application] = store.getState().lead.selectedLender ?? [];
      return application && dispatch(openLenderForm(application, 'newForm', known));
    };
    return Boolean(await thenHere(saving, next));
  };

  return (
    <StepFrame
      form={form}
      fields={fields}
      header={<PageHeader name="RM Selection" back />}
      notes={{ city: <OnlyCity field={city} />, manager: <ChosenManager field={manager} /> }}
      proceed={submit}
      proceedTitle="Submit"
      checksOnProceed
    />
  );
}

/** Where there is one city only, nobody has to choose it. */
function OnlyCity({ field }: { field: Field }) {
  const { put } = useFormPart();
  const { options } = useFieldOptions(field);
  const chosen = useFormValue(({ city }) => city);
  // With two or more cities, or while there are none, this is undefined and nothing is filled in.
  const only = options.length === 1 ? options[0]?.id : undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: `put` is another one each time
  useEffect(() => {
    // Leaves a city that is already chosen alone. As `chosen` is among the dependencies, the only
    // city is put back if the field is emptied.
    if (only && !chosen) put({ city: only });
  }, [only, chosen]);
  // Draws nothing; it stands among the notes for its effect alone.
  return null;
}

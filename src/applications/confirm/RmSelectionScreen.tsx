import { useState } from 'react';
import { thenHere } from '../../core/address';
import type { Values } from '../../core/base/values';
import type { Field } from '../../core/form/field';
import { required } from '../../core/form/rules';
import { ask, askHere } from '../../core/http/ask';
import type { RequestRow } from '../../core/http/createApiThunk';
import { sentCategory } from '../../core/lead/loanCategory';
import { applicationRm, getRmsByCity } from '../../core/requests/applications';
import { getCities } from '../../core/requests/lookups';
import { store, useAppDispatch, useAppSelector } from '../../core/store/store';
import { textOf } from '../../core/text/words';
import { FormWaiting } from '../../ui/form/FormWaiting';
import { StepFrame } from '../../ui/form/StepFrame';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Awaited } from '../../ui/screens/Awaited';
import { useAnswer } from '../../ui/screens/useReply';
import { openNext } from '../hub/openStage';
import { ChosenManager } from './ChosenManager';
import { aboutApplication, categoryName, type Manager, saveManager } from './saveManager';

interface Saved {
  rm_branch?: string;
  rm_name?: string;
  rm_id?: string | number;
}

/** Of the lender's people, who looks after the application: first the city, then one of those who work there. */
export default function RmSelectionScreen() {
  const about = useAppSelector(aboutApplication);
  const answer = useAnswer(about, async () => {
    // Some servers refuse the question where an application has no manager yet.
    const reply = await askHere(applicationRm, { param: about, refusals: true });
    return reply && { saved: reply.isRmPresent && reply.data?.rm_name ? reply.data : undefined };
  });
  return (
    <div className="page">
      <PageHeader name="RM Selection" back />
      <Awaited answer={answer} waiting={<FormWaiting />}>
        {({ saved }) => <ManagerForm key={String(Boolean(saved))} saved={saved} />}
      </Awaited>
    </div>
  );
}

/** Some servers say by the `status_code` alone that they have these lists. */
async function askForList<Row>(row: RequestRow<{ data: Row[] }>, data?: unknown) {
  const reply = await ask(row, { data, loader: false, refusals: true });
  return reply?.status || Number(reply?.status_code) === 200 ? reply?.data : undefined;
}

/** The server lists a city once for each of its places. */
async function findCities() {
  const cities = (await askForList(getCities))?.map(({ city }) => city);
  return cities && [...new Set(cities.reverse())].reverse().map(city => ({ id: city, value: city }));
}

/** A city's managers of the application's lender, for the kind of loan in hand. */
async function findManagers({ city }: Values): Promise<Manager[] | undefined> {
  const state = store.getState();
  const lender = state.lead.selectedLender?.[0]?.lender_name;
  const data = { product_cat_id: sentCategory(state), category_name: categoryName(state), lender, city };
  const found = await askForList(getRmsByCity, data);
  return found?.map(({ rm_name, emp_id = rm_name, mobile, branch, email_id, branch_code }) => ({
    id: emp_id,
    value: rm_name,
    mobile,
    branch,
    email: email_id,
    code: branch_code,
  }));
}

/** A manager who is saved already can only be read. */
function managerFields(saved?: Saved): readonly Field[] {
  const { rm_branch = '', rm_name = '' } = saved ?? {};
  const rm_id = saved?.rm_id || rm_name;
  return [
    {
      name: 'city',
      label: 'Sourcing City *',
      kind: 'picker',
      listTitle: 'Select City',
      searchHint: 'Search',
      start: () => rm_branch || undefined,
      options: saved ? [{ id: rm_branch, value: rm_branch }] : findCities,
      rules: saved ? [] : [required('City is Required.')],
      readOnly: Boolean(saved),
    },
    {
      name: 'manager',
      label: 'RM Manager *',
      kind: 'picker',
      people: true,
      listTitle: 'Select RM Manager',
      searchHint: 'Search',
      start: () => rm_id || undefined,
      // The lists are kept by the function that asks for them: another application has others.
      options: saved ? [{ id: rm_id, value: rm_name }] : by => findManagers(by),
      optionsBy: saved ? undefined : ['city'],
      rules: saved ? [] : [required('RM Manager is Required.')],
      readOnly: Boolean(saved),
      send: (_, option) => option,
    },
  ];
}

function ManagerForm({ saved }: { saved?: Saved }) {
  const dispatch = useAppDispatch();
  const [fields] = useState(() => managerFields(saved));
  const form = useFieldForm(fields);

  const submit = async ({ city, manager }: Values) => {
    const saving = saveManager(manager as Manager, textOf(city));
    return Boolean(await thenHere(saving, known => dispatch(openNext('afterManager', known))));
  };

  return (
    <StepFrame
      form={form}
      fields={fields}
      notes={{ manager: <ChosenManager field={fields[1] as Field} /> }}
      proceed={submit}
      proceedTitle="Submit"
      checksOnProceed
    />
  );
}

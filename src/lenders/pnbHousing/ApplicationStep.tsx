/*
 * Shows the applicant's questions on three pages, with a photo at the end, and saves them as the
 * form's first step. Each save picks the right answers out of the values, sends them with the
 * photo and some texts, and puts the occupation into the store, where the documents step reads it.
 * A draft stays here, while a full save opens step2.
 */
import { useMemo } from 'react';
import type { Values } from '../../core/base/values';
import { ask } from '../../core/http/ask';
import { refreshPnbMasters } from '../../core/requests/lenders/pnbHousing';
import { setLenderFormData } from '../../core/store/lead';
import { store } from '../../core/store/store';
import { AfterLoad } from '../AfterLoad';
import { aboutNow, type Known } from '../lenderForm';
import { openLenderStep } from '../saveLenderForm';
import { loadPages, type Pages } from './loadPages';
import { PagedForm } from './PagedForm';
import { fieldsOfPages } from './pages';
import { photoField, photoIn, rightNames, saveAnswers, textsOf } from './saving';

const labels = {
  customCityLabel: 'customCity',
  customStateLabel: 'customState',
  permanentCityLabel: 'permanentAddressCity',
  permanentStateLabel: 'permanentAddressState',
};

async function load(about: Known) {
  // Not awaited: the page neither waits for this nor reads its reply.
  ask(refreshPnbMasters, { data: { lead_application_id: about.application.id }, loader: false });
  const found = await loadPages(about);
  // A form that came without its questions would be saved empty over the answers that the lender has.
  return found && fieldsOfPages(found.applicant).flat().length ? found : undefined;
}

export const ApplicationStep = () => (
  <AfterLoad name="application" load={load}>
    {found => <ApplicationForm found={found} />}
  </AfterLoad>
);

function ApplicationForm({ found }: { found: Pages }) {
  // Missing pages become empty ones, so that there are three for the three tabs and the photo has
  // a page to stand on.
  const pages = useMemo(() => {
    const [first = [], second = [], third = []] = fieldsOfPages(found.applicant);
    return [first, second, [...third, photoField]];
  }, [found]);

  const save = async (values: Values, isDraft: boolean) => {
    // Taken before the save, as another application may be selected by the time the reply comes.
    const { application } = aboutNow();
    const fields = pages.flat();
    const right = rightNames(fields, values);
    // The photo goes out through `photoIn` instead.
    const answers = right.filter(name => name !== photoField.name).map(name => [name, values[name]]);
    const reply = await saveAnswers(
      { ...Object.fromEntries(answers), ...photoIn(values), ...textsOf(fields, values, labels), continue_flag: true },
      'step2',
      isDraft,
    );
    // Which documents the applicant has to show depends on his occupation.
    if (store.getState().lead.selectedLender?.[0]?.id === application.id)
      store.dispatch(setLenderFormData({ occupation: values.typeOfEmployment }));
    if (!reply?.status) return false;
    if (!isDraft) openLenderStep(application, 'step2');
    return right;
  };

  return <PagedForm name="step1" pages={pages} tabs={['Page 1', 'Page 2', 'Page 3']} save={save} />;
}

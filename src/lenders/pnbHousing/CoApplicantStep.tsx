/*
 * Asks for the co-applicants' details and then opens the signing step. All co-applicants share one
 * form: each adds three pages to a flat list, and the ends of the field names tell whose they are,
 * so that a save can sort the answers back into one record for each person. A draft save returns
 * the names of the right answers; a full one keeps the signing links and moves to step3. The
 * download button saves a draft first and then fetches the filled form.
 */
import { useMemo } from 'react';
import { whileHere } from '../../core/address';
import type { Values } from '../../core/base/values';
import { deliverFile } from '../../core/device/delivery';
import { askHere } from '../../core/http/ask';
import { downloadPnbForm } from '../../core/requests/lenders/pnbHousing';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { namesIn } from '../../ui/form/fieldForm';
import type { Saved } from '../../ui/form/StepFrame';
import { useFormPart, useFormValue } from '../../ui/form/useFormValue';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Segments } from '../../ui/kit/buttons/Segments';
import { AfterLoad } from '../AfterLoad';
import { aboutNow, type Known } from '../lenderForm';
import { patchLenderForm } from '../saveLenderForm';
import { knownWebAddress, webAddress } from '../visit/webAddress';
import { loadPages, type Pages } from './loadPages';
import { PagedForm } from './PagedForm';
import { endOf, fieldsOfPages } from './pages';
import { applicationInHand, photoField, photoIn, rightNames, saveAnswers, textsOf } from './saving';

/**
 * One co-applicant without questions. It stands outside the component because a new array at each
 * render would make `useMemo` build the pages anew.
 */
const nobody = [[]];

/**
 * The pages of one person. Their count turns a place in the flat list into a person and back, so
 * it has to match the three pages built for each.
 */
const tabs = ['page 1', 'page 2', 'page 3'];

/** The first co-applicant's choices whose texts are sent, too, by the names that they are sent under. */
const labels = {
  coappCustomCityLabel_1: 'coappCustomCity_1',
  coappCustomStateLabel_1: 'coappCustomState_1',
  coappCustomOfficeCityLabel_1: 'coappCustomOfficeCity_1',
  coappCustomOfficeStateLabel_1: 'coappCustomOfficeState_1',
  coappCustomPerCityLabel_1: 'coappCustomPerCity_1',
  coappCustomPerStateLabel_1: 'coappCustomPerState_1',
};

async function load(about: Known) {
  // The address is asked for now, for the saves to come: the page does without.
  webAddress('', false);
  return (await loadPages(about))?.coApplicants;
}

export const CoApplicantStep = () => (
  <AfterLoad name="co-applicants" load={load}>
    {found => <CoApplicantForm listed={found} />}
  </AfterLoad>
);

function CoApplicantForm({ listed }: { listed: NonNullable<Pages['coApplicants']> }) {
  const t = useT();
  // Without any co-applicant a photo is wanted all the same.
  const coApplicants = listed.length ? listed : nobody;

  const pages = useMemo(
    () =>
      coApplicants.flatMap((given, at) => {
        // Three entries even where a person has fewer pages, or the places of those after him
        // would shift.
        const [first = [], second = [], third = []] = fieldsOfPages(given, at + 1);
        return [first, second, at === 0 ? [...third, photoField] : third];
      }),
    [coApplicants],
  );

  const save = async (values: Values, isDraft: boolean) => {
    const { application } = aboutNow();
    const fields = pages.flat();
    const right = rightNames(fields, values);
    // The list goes by the co-applicants' places: one without a right answer yet has an empty record.
    const coappList = listed.map((_, at) => {
      const end = endOf(at + 1);
      const own = right.filter(name => name.endsWith(end));
      // The end is cut off, as the place in the list already tells whose answer it is: with an end
      // of "_1", "coappCustomCity_1" goes out as "coappCustomCity".
      const answers = Object.fromEntries(own.map(name => [name.slice(0, -end.length), values[name]]));
      return at ? answers : { ...answers, ...photoIn(values), ...textsOf(fields, values, labels) };
    });
    // The address that those who sign come back to.
    const return_url = knownWebAddress('?esign=success');
    const reply = await saveAnswers(
      { coappList, ...photoIn(values), continue_flag: isDraft, return_url },
      'step3',
      isDraft,
    );
    if (!reply?.status) return false;
    if (isDraft) return right;
    // A single link and a list of them both become a list. A reply without any gives an empty one,
    // and both links below are then undefined.
    const links = [(reply.data as Values | undefined)?.data ?? []].flat() as { INVITATION_LINK?: string }[];
    patchLenderForm(application, {
      step: 'step3',
      applicantEsignLink: links[0]?.INVITATION_LINK,
      coApplicantEsignLink: links[1]?.INVITATION_LINK,
    });
    return true;
  };

  return (
    <PagedForm
      name="step2"
      pages={pages}
      tabs={tabs}
      save={save}
      intro={(at, open) => {
        // With three tabs, place 4 gives person 1, the second co-applicant, whose first page is at
        // 1 * 3 = 3.
        const person = Math.floor(at / tabs.length);
        return (
          <div className="person-controls">
            <span className="muted">
              {t('TOTAL CO-APPLICANT.')} {coApplicants.length}
            </span>
            {coApplicants.length > 1 ? (
              <Segments
                segments={coApplicants.map((_, name) => ({ name, title: `${t('CO-APPLICANT')} ${name + 1}` }))}
                chosen={person}
                onChange={next => next !== person && open(next * tabs.length)}
              />
            ) : (
              <b>{t('CO-APPLICANT')} 1</b>
            )}
          </div>
        );
      }}
      buttons={<DownloadButton save={save} />}
      proceedTitle="Proceed to Esign"
    />
  );
}

/** How long the lender takes to write a saved form down. */
const writing = 4000;

/** The filled form, to be read before it is signed. */
function DownloadButton({ save }: { save: (values: Values, isDraft: boolean) => Promise<Saved> }) {
  const { form } = useFormPart();
  const isRight = useFormValue(() => !Object.keys(form.errors()).length);

  const download = async () => {
    // The time runs from before the save: if that takes one second, three are left to wait. It
    // resolves to `true` because the check below stops at a falsy result.
    const written = new Promise<true>(resolve => setTimeout(resolve, writing, true));
    const isSaved = await form.save(values => save(values, true));
    if (!isSaved || !(await whileHere(written))) return;
    const reply = await askHere(downloadPnbForm, { data: applicationInHand() });
    // A reply without text delivers no file.
    if (textOf(reply?.data)) deliverFile(textOf(reply?.data), 'pnb_form', 'pdf');
  };

  return (
    <CooldownButton
      fill="outline"
      title="Download"
      disabled={!isRight}
      onRefused={() => form.show(namesIn(form.errors()))}
      onClick={download}
    />
  );
}

import type { Values } from '../../core/base/values';
import { randomId } from '../../core/device/random';
import { showToast } from '../../core/page/toast';
import { forgetTyped, typedInto } from '../../core/store/typedText';
import { t } from '../../core/text/text';
import { aboutNow } from '../lenderForm';
import { endByRefusal, endLenderForm, pageForm, patchLenderForm, saveLenderForm } from '../saveLenderForm';
import {
  type AnyPeopleStep,
  askForAll,
  coApplicantsIn,
  firstWrong,
  gathered,
  isLastPage,
  isSamePlace,
  type Place,
  placesIn,
  type TypedAt,
  withPage,
  withTyped,
} from './people';
import { changePeople, idsOf, pageName, withSentPeople } from './personIds';

export interface OpenPage {
  /** The step's name, "step1" and so on. */
  name: string;
  step: AnyPeopleStep;
  /** What the step's `load` has brought. */
  found: Values;
  place: Place;
  open: (place: Place) => void;
}

/** What the buttons of a person's page do. Everything is read when they are tapped: the page's own saves change it. */
export function personSaves({ name, step, found, place, open }: OpenPage) {
  /** What is typed on other pages. The page in hand tells by itself what it holds. */
  const typedElsewhere: TypedAt = other =>
    isSamePlace(other, place) ? undefined : typedInto(pageForm(aboutNow().application.id, pageName(name, other)));

  /** Whether nothing is left to fill in after this page. On some pages the user decides whether others follow. */
  const isLast = (values: Values) => {
    const about = aboutNow(found);
    const saved = place.person === undefined ? { ...about.saved, ...values } : about.saved;
    return isLastPage(step, { ...about, saved }, place);
  };

  /** `hasAll`: the record also has what is typed on the other pages. */
  const save = async (saved: Values, { hasAll = true, isNewLead = false }) => {
    const { application } = aboutNow();
    const keepIds = idsOf(saved);
    const reply = await saveLenderForm({
      code: step.code,
      next: step.next,
      keeps: withSentPeople,
      values: {},
      isDraft: !isNewLead,
      more: { isNewLead, lender_spf_details: saved, ...step.sends?.(place) },
    });
    if (reply?.status) keepIds(application);
    if (reply?.status && hasAll) forgetTyped(pageForm(application.id, `${name} `));
    return reply;
  };

  const handOver = async (saved: Values) => {
    const { application } = aboutNow(found);
    const reply = await save(saved, { isNewLead: true });
    if (reply?.status && step.next) patchLenderForm(application, { step: step.next, place: undefined });
    else if (reply?.status) {
      const end = await step.ends?.(reply, { ...aboutNow(found), saved });
      endLenderForm(application, end ?? { number: reply.data?.pelto_id });
    }
    return reply;
  };

  const saveDraft = async (values: Values) => {
    const about = aboutNow(found);
    const saved = withPage(step, about, place, values, true);
    const reply = await save(withTyped(step, { ...about, saved }, typedElsewhere), {});
    return Boolean(reply?.status);
  };

  /** The first page that isn't right, apart from the one in hand. */
  const wrongElsewhere = () => firstWrong(step, aboutNow(found), typedElsewhere, place);

  return {
    isLast,
    saveDraft,
    wrongElsewhere,
    /** Whether another page has to be right first: any for the lender, the applicant's earlier ones for whoever follows him. */
    isHeldBack(values: Values) {
      const isLastOne = isLast(values);
      const earlier = place.person === undefined ? place.page : 0;
      const wrong = isLastOne || earlier ? wrongElsewhere() : undefined;
      return Boolean(wrong && (isLastOne || (wrong.person === undefined && wrong.page < earlier)));
    },

    /** Leads to the next page, or to the lender. */
    async goOn(values: Values) {
      const { application } = aboutNow(found);
      const now = { ...aboutNow(found), saved: withPage(step, aboutNow(found), place, values) };
      // What is typed on the other pages counts, too: there may be co-applicants by it, or none any more.
      const whole = { ...now, saved: gathered(step, now, typedElsewhere) };
      const all = placesIn(step, whole);
      const at = all.findIndex(one => isSamePlace(one, place));
      let next = all[at + 1];
      if (at < 0 || isLastPage(step, whole, place)) {
        const refusal = step.refuses?.(whole);
        if (refusal) {
          showToast({ type: 'error', message: t(refusal) });
          return false;
        }
        await askForAll(step, whole, typedElsewhere);
        next = firstWrong(step, whole, typedElsewhere);
      }
      const reply = await (next ? save(now.saved, { hasAll: false }) : handOver(whole.saved));
      if (reply?.status && next) open(next);
      endByRefusal(application, reply);
      return Boolean(reply?.status);
    },

    /** Saves the page, and opens a new co-applicant's. */
    async add(values: Values) {
      const { application } = aboutNow();
      if (!(await saveDraft(values))) return false;
      // By now another form may be open, with people of its own.
      if (aboutNow().application.id !== application.id) return true;
      changePeople(ids => [...ids, randomId(8)]);
      open({ person: coApplicantsIn(aboutNow().saved).length - 1, page: 0 });
      return true;
    },
  };
}

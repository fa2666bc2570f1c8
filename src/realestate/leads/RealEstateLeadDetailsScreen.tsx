/*
 * Shows one lead with its stage, activities and comments, and leads on to the work on it.
 * WithOpenedLead supplies the ids, the hooks of ./openedLead ask for the data, and useKnownLead
 * gives what is known so far, so the page has to cope with parts still absent. Two ways lead out
 * to the work: updateStage leaves the current stage for the next screen, while proceed puts a
 * freshly loaded lead in hand first.
 */
import { go } from '../../core/address';
import { inShell } from '../../core/device/shell';
import { askHere } from '../../core/http/ask';
import { realEstateAuth } from '../../core/http/moduleAuth';
import { copyNumber } from '../../core/lead/copyNumber';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import { addRealEstateComment, getRealEstateLead } from '../../core/requests/modules/realEstate';
import { formatDate } from '../../core/text/dates';
import { useT } from '../../core/text/text';
import { capitalizeWords, textOf } from '../../core/text/words';
import { LeadDetails } from '../../modules/LeadDetails';
import { sendComment, useKnownLead } from '../../modules/moduleLead';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Icon } from '../../ui/kit/pictures/Icon';
import { handOver, toLeads } from '../handOver';
import { applicationInHand } from '../inHand';
import { leadIn, personIn } from '../lead';
import { isOver, RealEstateStatusIds } from '../stages';
import { type Opened, openedLead, useActivities, useComments, useLead, useSource, WithOpenedLead } from './openedLead';

export default function RealEstateLeadDetailsScreen() {
  return <WithOpenedLead>{opened => <LeadPage {...opened} />}</WithOpenedLead>;
}

/**
 * A component of its own, because its hooks need the ids that WithOpenedLead passes on.
 */
function LeadPage(opened: Opened) {
  const { id, leadId, applicationId } = opened;
  // These tell how each request fares and can repeat it; the data itself is read from openedLead
  // below.
  const answers = {
    lead: useLead(opened),
    activities: useActivities(opened),
    comments: useComments(opened),
  };
  const { lead, activities, comments } = useKnownLead(openedLead, id);
  // Until the lead is known both stay undefined, and the stage button shows a dash.
  const { appStatusId, appStatusDescription } = lead?.applicationMaster ?? {};
  const source = useSource(lead);
  const t = useT();
  const stage = textOf(appStatusDescription);

  const updateStage = () => {
    const applicationStatusProps = {
      inpApplicationId: applicationId,
      inpCurrentStatusLabel: stage,
      inpCurrentStatus: appStatusId,
    };
    // Left before the address changes, so that the next screen finds the stage when it opens.
    handOver('UpdateRealEstateLeadStatus', { applicationStatusProps });
    go(paths.realEstateUpdateStage);
  };

  // Asks for the lead again instead of using the one on show, whose stage may have changed since
  // it was loaded. The answer decides where to go.
  const proceed = async () => {
    const { data } =
      (await askHere(getRealEstateLead, { data: { leadId: null, applicationId }, refusals: true })) ?? {};
    // Without a lead in the reply the user stays here, and the one in hand is left as it was.
    if (!data) return;
    const current = leadIn(data);
    // Has to come before `go`: the editor reads its record from here.
    applicationInHand.set(current);
    // As a number, since the stage may come as text and the strict comparison below would then
    // miss it.
    const status = Number(current.applicationMaster.appStatusId);
    // A lead whose stage is over has nothing left to edit, so the user is taken to the list
    // instead.
    if (isOver(status)) return toLeads();
    go(status === RealEstateStatusIds.OTP_PENDING ? paths.realEstateOtp : paths.realEstateApplication);
  };

  // Sends a comment as the user signed in at that moment, not at the last render. The id is null
  // because the comment is new.
  const comment = (text: string) => {
    const data = { id: null, leadId, comment: text, commentedBy: realEstateAuth.get().userId };
    // The comments' own `load` goes along, so that the list can be asked for again with the new
    // comment in it.
    return sendComment(addRealEstateComment, data, answers.comments.load);
  };

  return (
    <LeadDetails
      listPath={paths.realEstateLeadList}
      number={`# L${leadId}-#A${applicationId}`}
      customer={lead && personIn(lead.basicDetails)}
      mobile={lead?.basicDetails.mobileNumber as Id}
      onNumber={inShell() ? undefined : mobile => copyNumber(textOf(mobile))}
      stage={
        <CooldownButton fill="outline" onClick={updateStage}>
          {t.answer(stage) || '-'} {stage && <Icon name="pencil" size={16} />}
        </CooldownButton>
      }
      mayProceed
      proceed={proceed}
      info={[
        ['Lead Created', formatDate(lead?.leadMaster.createdOn, 'dd mmm yyyy') ?? 'NA'],
        ['Source', capitalizeWords(source) || 'NA'],
      ]}
      seeProfile={() => go(paths.realEstateLeadProfile)}
      activities={activities}
      seeActivities={() => go(paths.realEstateLeadActivities)}
      comments={comments}
      addComment={comment}
      seeComments={() => go(paths.realEstateLeadComments)}
      commentName={openedLead.formOf('comment')}
      answers={answers}
    />
  );
}

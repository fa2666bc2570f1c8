/*
 * Shows one insurance lead with its activities, comments and insurers, and leads on to the status
 * form or to the application itself. The lead, its activities and its comments are loaded as parts
 * of a shared record and read back from there, while the insurers and the user's rights are plain
 * replies of this screen. The rights decide what the buttons do, and they are asked for again
 * before the user goes on into the application.
 */
import { go, whileHere } from '../../core/address';
import { inShell } from '../../core/device/shell';
import { insuranceAuth } from '../../core/http/moduleAuth';
import { rowsIn } from '../../core/http/rowsIn';
import { copyNumber } from '../../core/lead/copyNumber';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import {
  addInsuranceComment,
  getInsuranceActivities,
  getInsuranceComments,
  getInsuranceLead,
  getInsuranceRights,
  getInsurerApplications,
  type InsuranceLead,
} from '../../core/requests/modules/insuranceLeads';
import { formatDate } from '../../core/text/dates';
import { useT } from '../../core/text/text';
import { capitalizeWords, textOf } from '../../core/text/words';
import { LeadDetails } from '../../modules/LeadDetails';
import { sendComment, useKnownLead, useLeadPart } from '../../modules/moduleLead';
import { WithLead } from '../../modules/WithLead';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Icon } from '../../ui/kit/pictures/Icon';
import { useGiven } from '../../ui/screens/ScreenStack';
import { useReply } from '../../ui/screens/useReply';
import { loadApplication } from '../loadApplication';
import { routeByApplicationStatus } from '../routeByApplicationStatus';
import { insuranceLead, rightsIn } from './insuranceLeads';
import { PoliciesSection } from './PoliciesSection';

/**
 * The navigation state that the list hands over. Without an id there is no lead to load, and
 * LeadPage isn't drawn.
 */
interface Opened {
  id?: Id;
  /** The stage of the list that the lead was found in. */
  labelName?: string;
}

export default function InsuranceLeadDetailsScreen() {
  const { id, labelName } = useGiven<Opened>();
  return (
    <WithLead record={insuranceLead} id={id} exit={paths.leads}>
      {id !== undefined && <LeadPage id={id} labelName={labelName} />}
    </WithLead>
  );
}

/**
 * Kept apart from the screen so that its hooks run only with an id that is there.
 */
function LeadPage({ id, labelName }: Opened & { id: Id }) {
  const t = useT();
  // Both plain replies take this whole object; the parts of the lead take only its data.
  const about = { data: { applicationId: id }, loader: false } as const;
  const { data } = about;
  // Each last argument picks out of a reply what is kept under the part's name. The answers
  // themselves go on to LeadDetails, and the load of the comments is handed to sendComment.
  const answers = {
    lead: useLeadPart(insuranceLead, id, 'lead', getInsuranceLead, data, ({ data = {} }) => data),
    activities: useLeadPart(insuranceLead, id, 'activities', getInsuranceActivities, data, ({ data }) => rowsIn(data)),
    comments: useLeadPart(insuranceLead, id, 'comments', getInsuranceComments, data, ({ data }) => rowsIn(data)),
    insurers: useReply(getInsurerApplications, about),
  };
  // Stays out of the answers above, since a failure here has its own way out: Proceed remains
  // open, and the tap asks again.
  const rights = useReply(getInsuranceRights, about);
  const { isEdit, isIFA } = rightsIn(rights.reply);
  // Reads what the three parts have stored, so each of them can be undefined until its reply has
  // come.
  const { lead, activities, comments } = useKnownLead(insuranceLead, id);

  // The button is disabled only for a user who may edit but isn't an IFA. For one who may not edit
  // it can still be tapped, and this check makes the tap do nothing.
  const updateStage = () => {
    if (!isEdit) return;
    const applicationStatusProps = { inpApplicationId: id, inpCurrentStatusLabel: textOf(lead?.updateStatus) };
    go(paths.insuranceUpdateStage, { state: { applicationStatusProps } });
  };

  // Waits for the rights first, then for the application, and only then picks the screen by its
  // status. If the right to edit or the application is missing, the user stays where he is.
  const proceed = async () => {
    if (!rightsIn(await whileHere(rights.needed())).isEdit) return;
    const application = await loadApplication(id);
    if (application) routeByApplicationStatus(application);
  };

  return (
    <LeadDetails
      listPath={paths.insuranceLeadList}
      number={`# L${id}`}
      customer={lead}
      mobile={lead?.mobile_no}
      onNumber={mobile => inShell() && copyNumber(textOf(mobile))}
      about={
        lead?.categoryName && (
          <>
            <Icon name="shield" size={18} /> {t.answer(lead.categoryName)}
          </>
        )
      }
      stage={
        <CooldownButton fill="outline" disabled={isEdit && !isIFA} onClick={updateStage}>
          Update Status {lead?.updateStatus && <Icon name="pencil" size={16} />}
        </CooldownButton>
      }
      // A tap asks again whether the user may go on.
      mayProceed={isEdit || rights.failed}
      proceed={proceed}
      info={infoOf(lead ?? {})}
      seeProfile={() => go(paths.insuranceLeadProfile, { state: { id } })}
      activities={activities}
      seeActivities={() => go(paths.insuranceLeadActivities, { state: { id } })}
      comments={comments}
      addComment={text => sendComment(addInsuranceComment, commentBy(id, text), answers.comments.load)}
      seeComments={() => go(paths.insuranceLeadComments, { state: { applicationId: id } })}
      commentName={insuranceLead.formOf('comment')}
      answers={answers}
    >
      <PoliciesSection applicationId={id} labelName={labelName} mayEdit={isEdit} answer={answers.insurers} />
    </LeadDetails>
  );
}

/** The backend's own comments have these texts where others have nothing. */
const commentBy = (applicationId: Id, comment: string) => ({
  id: null,
  applicationId,
  comment,
  commented_by: insuranceAuth.get().userId,
  commented_by_name: 'null',
  createdAt: 'null',
  updatedAt: 'null',
});

/**
 * Gives pairs of label and text, with false as the label where a line doesn't apply. For a lead
 * whose status is exactly 'Campaign', the source, subsource and owner are told; for any other, the
 * status itself stands as the source and those two lines have no label.
 */
function infoOf({ createdDate, lead_status, source, subSource, leadOwner, agent_id }: InsuranceLead) {
  const isCampaign = textOf(lead_status) === 'Campaign';
  // An agent id of '0' counts as none, just like an empty one.
  const agent = textOf(agent_id);
  return [
    ['Lead Created', formatDate(createdDate, 'dd mmm yyyy') ?? 'NA'],
    ['Source', capitalizeWords(isCampaign ? source : lead_status)],
    [isCampaign && 'SubSource', capitalizeWords(subSource)],
    [isCampaign && 'Lead Owner', capitalizeWords(leadOwner)],
    [agent !== '' && agent !== '0' && 'Agent ID', agent],
  ] as const;
}

/*
 * Shows the parts of the lead and customer pages with made-up data, one after another. Local state
 * takes the place of a server: choosing a place, removing a document, counting uploads and adding
 * a comment change only this component. One flag, assigning, opens the AssigneeSheet from three
 * places: the hand-over button, the status pill and the next card.
 */
import { useState } from 'react';
import { CityStatePicker } from '../../../ui/form/CityStatePicker';
import { CooldownButton } from '../../../ui/kit/buttons/CooldownButton';
import { CopyButton } from '../../../ui/kit/buttons/CopyButton';
import { StatusPill } from '../../../ui/kit/page/StatusPill';
import { ContactButtons } from '../../../ui/parts/ContactButtons';
import { DocumentUploadTile } from '../../../ui/parts/documents/DocumentUploadTile';
import { ActivityPreview } from '../../../ui/parts/leads/ActivityPreview';
import { AssigneeSheet } from '../../../ui/parts/leads/AssigneeSheet';
import { CommentBox } from '../../../ui/parts/leads/CommentBox';
import { LeadHead } from '../../../ui/parts/leads/LeadHead';
import { LeadInfo } from '../../../ui/parts/leads/LeadInfo';
import { NextCard } from '../../../ui/parts/leads/NextCard';
import { PoweredByCibil } from '../../../ui/parts/leads/PoweredByCibil';

/**
 * Holds Thane twice and two different states, so the picker gets both a duplicate and a real
 * choice.
 */
const places = [
  { Region: 'Thane', State: 'Maharashtra' },
  { Region: 'Kalyan', State: 'Maharashtra' },
  { Region: 'Thane', State: 'Maharashtra' },
  { Region: 'Daman', State: 'Daman and Diu' },
];

/**
 * The first activity has a comment of its own and a nested one; the second has neither, so the
 * preview is drawn with and without them.
 */
const activities = [
  {
    message: 'Lead moved to Login',
    comment: 'Documents are complete',
    comments: { disposition: 'Interested', date: '2026-03-05T08:37:09Z', comment: 'Call after six' },
    created_by_name: 'Ananya Iyer',
    createdAt: '2026-03-05T08:37:09Z',
  },
  { message: 'Lead created', created_by_name: 'Rohan Deshpande', createdAt: '2026-03-04T05:12:00Z' },
];

/**
 * Empty handlers for the tiles that only show a state; uploading or removing there changes
 * nothing.
 */
const idle = { onUpload() {}, onRemove() {} };

export default function Customer() {
  // Its keys are the picker's prop names, so it can be spread into the picker and replaced whole
  // by onChange.
  const [chosen, setChosen] = useState({ city: '', state: '' });
  const [document, setDocument] = useState('/tmp/PAN%20Meenakshi.jpg');
  const [assigning, setAssigning] = useState(false);
  const [uploads, setUploads] = useState(0);
  // The text holds an HTML entity for the less-than sign, as a sample of escaped text.
  const [comments, setComments] = useState([{ comment: 'EMI &lt; ₹ 35,000', createdAt: '2026-03-05T08:37:09Z' }]);
  return (
    <>
      <CityStatePicker pinCodeData={places} {...chosen} onChange={setChosen} />
      <DocumentUploadTile
        title="Upload PAN *"
        src={document}
        onUpload={() => setUploads(uploads + 1)}
        onRemove={() => setDocument('')}
      />
      <p>Choices of a source: {uploads}</p>
      <DocumentUploadTile title="Front View" sending="IMG_20261231_184210.jpg" {...idle} />
      <DocumentUploadTile title="Back View" error="File size should be less than 2MB" {...idle} />
      <DocumentUploadTile title="Upload Photo" disabled {...idle} />
      <CooldownButton noTimer title="Hand a lead over" onClick={() => setAssigning(true)} />
      <AssigneeSheet isOpen={assigning} eventType="Lead" id={5002} close={() => setAssigning(false)} />
      <PoweredByCibil />
      <LeadHead
        number="# L4998"
        customer={{ first_name: 'lakshmi', last_name: 'Venkatasubramaniam' }}
        about="Home Loan • Purchase of Flat"
        stage={<StatusPill onChange={() => setAssigning(true)}>Processing</StatusPill>}
      >
        <ContactButtons mobile={9820012345}>
          <CopyButton text="9820012345" />
        </ContactButtons>
      </LeadHead>
      <NextCard title="Continue where we left off" button="Proceed" onClick={() => setAssigning(true)} />
      <LeadInfo rows={[['Source', 'Campaign']]} seeProfile={() => {}} />
      <ActivityPreview activityList={activities} />
      <ActivityPreview activityList={[]} />
      <CommentBox
        comments={comments}
        add={async comment => {
          // Puts the new comment first, ahead of the older ones.
          setComments([{ comment, createdAt: new Date().toISOString() }, ...comments]);
          return true;
        }}
        seeAll={() => {}}
      />
    </>
  );
}

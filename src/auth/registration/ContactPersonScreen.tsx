/*
 * Describes the page for a firm's contact person, which follows the firm's own page, and hands it
 * to RegistrationStep. Unlike the firm's page it leads to the terms, with which the whole
 * registration is sent.
 */
import { consentField } from '../../core/form/blocks/consent';
import { mobileField } from '../../core/form/blocks/mobile';
import { aadhaarNameFields, emailField, inLetters } from '../../core/form/blocks/person';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { useT } from '../../core/text/text';
import { RegistrationStep, type RegistrationStepProps } from './RegistrationStep';

/**
 * The contact's mobile and email have field names of their own, but the verified flag is the one
 * an individual uses; the firm's address has a separate flag.
 */
export const step: Omit<RegistrationStepProps, 'intro'> = {
  fields: [
    ...inLetters(aadhaarNameFields({ middle: { wrong: 'Please Enter Valid Middle Name' } })),
    mobileField('contact_person_mobile', 'Mobile Number *', {
      missing: 'Contact Person Mobile is Required',
      wrong: 'Please Enter Valid Input',
      emptied: 'missing',
    }),
    emailField('contact_person_email', 'Email Address *', { missing: 'Contact Person Email is Required' }),
    consentField,
  ],
  email: { name: 'contact_person_email', verified: 'is_email_verified', type: 'firm-contact-person' },
  status: DmaStatus.CL3,
  next: 'termsConditions',
};

/** Who speaks for the firm that registers. */
export default function ContactPersonScreen() {
  const t = useT();
  return <RegistrationStep {...step} intro={<h2>{t('Add Contact Person’s Info')}</h2>} />;
}

/*
 * Turns a partner's record into labelled rows for the cards of his profile. Most rows go through
 * `row`, which joins lists with commas, puts 'NA' for nothing and decides whether the value stands
 * below its label. The work rows instead go through the shared `professionalRows`, so the record
 * is first given the names that function reads; the renamed keys come after the spread and so win
 * over equal ones from it.
 */
import type { DmaAbout } from '../../core/records/partner';
import { formatDate } from '../../core/text/dates';
import { givenMobile } from '../../core/text/mobile';
import { capitalizeFirst, textOf } from '../../core/text/words';
import type { ReadRow } from '../../ui/kit/page/ReadCard';
import { professionalRows } from '../../ui/parts/partners/partnerRows';

/** A value longer than `most` stands below its label. */
export const row = (label: string, value?: unknown, most = Number.POSITIVE_INFINITY): ReadRow => ({
  label,
  value: [value].flat().map(textOf).filter(Boolean).join(', ') || 'NA',
  below: textOf(value).length > most,
});

/**
 * The mobile row doesn't go through `row`, so an empty number gets no 'NA'.
 */
export const aboutRows = ({ mobile, DMAType, JoinedOn, pan }: DmaAbout): ReadRow[] => [
  { label: 'Mobile', value: textOf(mobile) },
  row('DMA Type', DMAType),
  row('Onboarded on', formatDate(textOf(JoinedOn), 'dd mmmm yyyy')),
  row('PAN', pan),
];

/**
 * The numbers are the longest text that still fits beside its label: a name of 17 characters stays
 * there, one of 18 goes below. Rows without a number never go below, since the default limit is
 * infinity.
 */
export const basicRows = (about: DmaAbout): ReadRow[] => [
  row('Name as per Aadhaar', about.NameAsPerAadhar, 17),
  row('Alternate Mobile Number', givenMobile(about.AlternateMobile)),
  row('Email', about.email, 25),
  row('City', about.city),
  row('State', about.state),
  row('Pincode', about.pincode),
];

/** A partner's work as his profile shows it, which has other names for it. */
export const workRows = (about: DmaAbout): ReadRow[] =>
  professionalRows(
    {
      basicInfo: { entityType: about.RegisteredAs },
      addressProof: {
        ...about,
        CurrentBussines: capitalizeFirst(about.CurrentBusiness),
        OfficeAddress: about.CurrentBusinessAddress,
        Product: about.ProductName,
        Income: about.MonthlyBusinessVolumeInLakhs,
        BusinessNature: about.NatureOfBusiness,
      },
    },
    'Mobile Number.',
  ).map(found => ({ ...found, value: found.value || 'NA' }));

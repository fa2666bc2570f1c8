import type { Field } from '../../core/form/field';
import { required, uploaded } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import type { ApplicationDocument } from '../../core/records/applicationDocument';
import { uploadHoldings } from '../../core/requests/holdings';
import { store } from '../../core/store/store';
import { fileTypes } from '../../core/tables/fileTypes';

const choice = (name: string, label: string, options: Record<string, string>, missing: string): Field => ({
  name,
  label,
  kind: 'chips',
  many: true,
  options: Object.entries(options).map(([id, value]) => ({ id, value })),
  rules: [required(missing)],
});

/** What is owned, by whom, and how the app gets to know it. */
export const choices: readonly Field[] = [
  choice(
    'applicationType',
    'Application Type',
    { individual: 'Individual ', nonIndividual: ' Non-individual ' },
    'Holdings selection is required.',
  ),
  choice(
    'currentHoldings',
    'Select Current Holdings',
    { stocks: 'Stocks', mf: 'Mutual Funds', bonds: 'Bonds' },
    'Holdings selection is required.',
  ),
  choice('fetchingMode', 'Fetching Mode', { manual: 'Manual Upload' }, 'Fetching Mode is required.'),
];

/** Each holding's sheet, and the code under which the CRM keeps it. */
const sheets = [
  { holding: 'stocks', name: 'docEquity', label: 'Equity', plural: 'Stocks', fund_type: 'EQ' },
  { holding: 'mf', name: 'docMF', label: 'Mutual Fund', plural: 'Mutual Funds', fund_type: 'MF' },
  { holding: 'bonds', name: 'docBonds', label: 'Bonds', plural: 'Bonds', fund_type: 'BO' },
];

const warning = '<b>Note:</b> Please note that changing the file in the file upload will replace your existing data.';

const steps = (plural: string) =>
  [
    'Step-1: Download the template',
    '(Data to be uploaded as per the "Download Template" format only)',
    `Step-2: Update the ISIN and Quantity for ${plural} available in Portfolio`,
    warning,
  ].join('<br>');

/** The CRM keeps a sheet as soon as it is chosen. One that is taken away here stays there until the next one comes. */
const keepSheet = (fund_type: string) => async (document: ApplicationDocument) => {
  const { content, name: fileName } = document;
  if (!content) return document;
  const lead_id = store.getState().lead.leadFlowData?.leadId;
  const data = { fileName, fileBase64: content.split(',')[1], lead_id, fund_type };
  return (await ask(uploadHoldings, { data })) && document;
};

const document = (name: string, label: string, type: 'excel' | 'pdf', more: Partial<Field>): Field => ({
  name,
  label,
  kind: 'file',
  accept: fileTypes(type),
  camera: false,
  rules: [uploaded(`${label} is required`)],
  ...more,
});

/** The uploads for the chosen holdings, such as "stocks,mf". */
export const sheetFields = (holdings: string): readonly Field[] => [
  {
    name: 'uploadFormat',
    // Several kinds of holdings go as sheets, without a choice.
    kind: holdings.includes(',') ? 'hidden' : 'chips',
    label: 'Fetching Mode',
    options: [{ id: 'excel', value: 'Excel' }],
    start: () => 'excel',
    rules: [required('Fetching Mode is required.')],
  },
  ...sheets
    .filter(({ holding }) => holdings.split(',').includes(holding))
    .map(({ name, label, plural, fund_type }) =>
      document(name, label, 'excel', {
        note: steps(plural),
        upload: keepSheet(fund_type),
        when: ({ uploadFormat }) => uploadFormat === 'excel',
      }),
    ),
  document('portfoliostatement', 'Upload Portfolio Statement', 'pdf', {
    note: warning,
    when: ({ uploadFormat }) => uploadFormat !== 'excel',
  }),
];

import { textOf } from '../text/words';

/** Whose report a user or a lead gets. Servers write it in any case. */
export const ScoreType = { CBIL: 'Cibil', EQUIFAX: 'Equifax', BOTH: 'Both' } as const;

export type BureauName = 'Equifax' | 'CIBIL';

/** The reports to show for a score type, in their order. */
export function bureausOf(scoreType?: string): BureauName[] {
  const type = textOf(scoreType).toLowerCase();
  if (type === 'equifax') return ['Equifax'];
  return type === 'cibil' ? ['CIBIL'] : ['Equifax', 'CIBIL'];
}

const bandColours: Record<string, string | undefined> = {
  excellent: '#548235',
  good: '#70AD47',
  average: '#FFC000',
  poor: '#FF0000',
};

/** Colour of a report's score band; "nh", no history, has none. */
export const scoreBandColour = (scoreText?: string) => bandColours[textOf(scoreText).toLowerCase()];

/** 2: within one state, GST is split between the centre and that state. 1: across states, or where one is unknown. */
export const gstType = (sourceState?: string, destinationState?: string) =>
  sourceState && sourceState === destinationState ? 2 : 1;

import type { Field } from '../../core/form/field';
import type { ReadRow } from '../../ui/kit/page/ReadCard';
import type { IconName } from '../../ui/kit/pictures/Icon';

/** A button without an action is only there to be seen. */
export interface PageButton {
  /** Empty where the icon says it all. */
  title: string;
  fill?: 'outline';
  icon?: IconName;
  onClick?: () => void;
  opens?: PageSheet;
}

export interface PageSheet {
  /** The sheet comes from below; without this it is a pop-up in the middle. */
  fromBelow?: true;
  blocks: readonly Block[];
  /** `ends`: what opened the sheet is gone for good. */
  buttons: readonly { title: string; closes?: true; ends?: true }[];
}

export interface PageRow {
  name: string;
  note?: string;
  /** Stands at the row's end. */
  value?: string;
  icon?: IconName;
  /** The class of the row's frame, which tells a lender's kind. */
  frame?: string;
  onClick?: () => void;
}

/** What static pages are made of. */
export interface Blocks {
  text: { text: string; look?: 'title' | 'heading' | 'muted'; link?: PageButton };
  facts: { title?: string; rows: readonly ReadRow[] };
  rows: { rows: readonly PageRow[] };
  chips: { chips: readonly string[]; chosen?: string };
  form: { fields: readonly Field[] };
  /** The value stands in a box beside its unit, 0 until the slider is moved. */
  slider: { title: string; unit: string; min: number; max: number; ticks?: true };
  /** Parts that open at a tap; of a `group` one at a time. */
  fold: { title: string; open?: true; group?: string; blocks: readonly Block[] };
  /** What "View More" shows. */
  more: { blocks: readonly Block[] };
  tabs: { tabs: readonly { title: string; blocks: readonly Block[] }[] };
  buttons: { buttons: readonly PageButton[] };
  /** A document's place; `chooses`: a tap asks for a file, which nobody reads. */
  upload: { caption: string; title: string; chooses?: true };
  search: { placeholder: string };
  person: { name: string; lines: readonly string[]; facts?: readonly (readonly [label: string, value: string])[] };
  event: { title: string; made: readonly string[]; tag?: string };
  earning: {
    number: string;
    name: string;
    facts: readonly string[];
    foot: readonly [label: string, value: string];
    onClick: () => void;
  };
}

export type Block = { [Kind in keyof Blocks]: { kind: Kind } & Blocks[Kind] }[keyof Blocks];

export interface StaticPageData {
  title?: string;
  /** The way back; without it the page has none. */
  back?: 'arrow' | 'cross';
  /** Where the way back leads, if not to the page before. */
  leave?: () => void;
  /** Brings up to date what other screens share. */
  onEnter?: () => unknown;
  /** A picture in the header, only to be seen. */
  icon?: IconName;
  /** The page has the dashboard's header and side menu. */
  onDashboard?: true;
  blocks: readonly Block[];
  footer?: readonly PageButton[];
}

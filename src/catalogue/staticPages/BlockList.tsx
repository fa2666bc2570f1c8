/*
 * Turns the data of a static page into elements: a block's `kind` picks a component from `views`,
 * and the block itself becomes its props. Folds, tabs, `more` and the sheets of buttons hold
 * blocks of their own and come back to `BlockList`, so they can nest. What is open or chosen lives
 * in the local state of the view concerned and is lost when that view unmounts.
 */
import { type ComponentType, useState } from 'react';
import { chooseFile } from '../../core/device/camera';
import { useT } from '../../core/text/text';
import { FieldList } from '../../ui/form/FieldList';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { FormContext } from '../../ui/form/useFormValue';
import { Chip } from '../../ui/kit/buttons/Chip';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Segments } from '../../ui/kit/buttons/Segments';
import { SearchBar } from '../../ui/kit/fields/SearchBar';
import { Fold } from '../../ui/kit/page/Fold';
import { ReadCard } from '../../ui/kit/page/ReadCard';
import { StatusPill } from '../../ui/kit/page/StatusPill';
import { Icon } from '../../ui/kit/pictures/Icon';
import { InitialAvatar } from '../../ui/kit/pictures/InitialAvatar';
import { DialogPopUp } from '../../ui/kit/sheets/DialogPopUp';
import { SheetModal } from '../../ui/kit/sheets/SheetModal';
import { RecordCard } from '../../ui/lists/RecordCard';
import { DocumentUploadTile } from '../../ui/parts/documents/DocumentUploadTile';
import { LenderLogo } from '../../ui/parts/LenderLogo';
import { HistoryEntry } from '../../ui/parts/leads/HistoryEntry';
import type { Block, Blocks, PageButton, PageRow } from './blocks';
import './BlockList.css';

/**
 * The handler of controls that are drawn but do nothing, such as the search bar or an upload
 * without `chooses`.
 */
const nothing = () => {};

export const BlockList = ({ blocks }: { blocks: readonly Block[] }) => (
  <div className="stack">
    {blocks.map((block, at) => {
      // TypeScript cannot tie the view it looks up to the kind of this very block, hence the cast.
      // The type of `views` is what makes the two fit.
      const View = views[block.kind] as ComponentType<Block>;
      // biome-ignore lint/suspicious/noArrayIndexKey: they never change their places
      return <View key={at} {...block} />;
    })}
  </div>
);

/**
 * The title is the key, so titles within one list must differ. That includes the empty ones: one
 * list can hold only one button that has just an icon.
 */
export const Buttons = ({ buttons }: Blocks['buttons']) =>
  buttons.map(button => <PageButtonView key={button.title} {...button} />);

function PageButtonView({ title, fill, icon, onClick, opens }: PageButton) {
  const t = useT();
  const [isOpen, setOpen] = useState(false);
  const [hasEnded, setEnded] = useState(false);
  // `opens` wins: a button that has both a sheet and an action only opens the sheet. With neither,
  // `tap` is undefined.
  const tap = opens ? () => setOpen(true) : onClick;
  // Both kinds of overlay take these props, but only one is ever drawn, as `fromBelow` decides.
  const overlay = { isOpen, close: () => setOpen(false) };
  // The sheet's first button is outlined and those after it are solid, because `at` is 0 only for
  // the first.
  const content = opens && (
    <div className="stack">
      <BlockList blocks={opens.blocks} />
      <div className="row">
        {opens.buttons.map(({ title, closes, ends }, at) => (
          <CooldownButton
            key={title}
            noTimer
            className="grow"
            fill={at ? 'solid' : 'outline'}
            title={title}
            onClick={() => {
              // The two flags work apart. `closes` alone leaves the opening button in place.
              // `ends` alone removes that button while the sheet stays open, since the overlays
              // are drawn outside the `hasEnded` check.
              if (closes) setOpen(false);
              if (ends) setEnded(true);
            }}
          />
        ))}
      </div>
    </div>
  );
  return (
    <>
      {!hasEnded && (
        <CooldownButton noTimer fill={fill} onClick={tap}>
          {icon && <Icon name={icon} size={20} title={title ? undefined : t('More')} />}
          {t(title)}
        </CooldownButton>
      )}
      {opens?.fromBelow && (
        <SheetModal {...overlay} size={0.35}>
          {content}
        </SheetModal>
      )}
      {opens && !opens.fromBelow && (
        <DialogPopUp {...overlay} className="static-dialog">
          {content}
        </DialogPopUp>
      )}
    </>
  );
}

/**
 * Without a `look` the text is a plain paragraph with no class. For `muted` the look serves as the
 * class too.
 */
function Text({ text, look, link }: Blocks['text']) {
  const t = useT();
  const said = t(text);
  return (
    <div className="row">
      {look === 'title' && <h2 className="grow">{said}</h2>}
      {look === 'heading' && <h3 className="grow">{said}</h3>}
      {(!look || look === 'muted') && <p className={look}>{said}</p>}
      {link && (
        <button type="button" className="plain link" onClick={link.onClick}>
          {t(link.title)}
        </button>
      )}
    </div>
  );
}

/**
 * The data decides both ends of the row. An icon stands in front if given, else the lender's logo,
 * but a row with a value and no icon has nothing there. The end holds the value or, without one,
 * the arrow, whether or not the row can be tapped.
 */
function Row({ name, note, value, icon, frame = '', onClick }: PageRow) {
  const t = useT();
  const look = `card static-row ${frame}`;
  const content = (
    <>
      {icon ? <Icon name={icon} /> : !value && <LenderLogo name={name} />}
      <span className="grow">
        <b>{t(name)}</b>
        {note && <small className="muted">{t(note)}</small>}
      </span>
      {value ? <b>{value}</b> : <Icon name="next" size={20} />}
    </>
  );
  // Only a row with an action is a button, so the others take no keyboard focus.
  return onClick ? (
    <button type="button" className={look} onClick={onClick}>
      {content}
    </button>
  ) : (
    <div className={look}>{content}</div>
  );
}

const Rows = ({ rows }: Blocks['rows']) => (
  <div className="static-rows">
    {rows.map((row, at) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: some of them are alike
      <Row key={at} {...row} />
    ))}
  </div>
);

/**
 * The choice is compared by text, so chips that read alike are marked together. Without `chosen`
 * none is marked.
 */
function Chips({ chips, chosen }: Blocks['chips']) {
  const t = useT();
  return (
    <div className="chips">
      {chips.map((chip, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: some of them are alike
        <Chip key={at} chosen={chip === chosen}>
          {t(chip)}
        </Chip>
      ))}
    </div>
  );
}

/**
 * Each form block calls `useFieldForm` for itself and hands the result to its fields through the
 * context.
 */
const Form = ({ fields }: Blocks['form']) => (
  <FormContext value={useFieldForm(fields)}>
    <FieldList fields={fields} />
  </FormContext>
);

/**
 * The input keeps its own position and the state only feeds the number shown. With `ticks` there
 * is one option for each whole step: 1 to 5 gives 5 - 1 + 1 = 5 options. The title ties the input
 * to its list as an id, so sliders with ticks need different titles on one page.
 */
function Slider({ title, unit, min, max, ticks }: Blocks['slider']) {
  const t = useT();
  const [value, setValue] = useState(0);
  return (
    <label className="card static-slider">
      <span className="grow">{t(title)}</span>
      {t(unit)} <output>{value}</output>
      <input
        type="range"
        min={min}
        max={max}
        defaultValue={min}
        list={ticks && title}
        onChange={event => setValue(event.target.valueAsNumber)}
      />
      {ticks && (
        <datalist id={title}>
          {Array.from({ length: max - min + 1 }, (_, at) => (
            <option key={String(at)} value={min + at} />
          ))}
        </datalist>
      )}
    </label>
  );
}

const FoldView = ({ title, blocks, ...fold }: Blocks['fold']) => (
  <section className="card static-fold">
    <Fold title={useT()(title)} {...fold}>
      <BlockList blocks={blocks} />
    </Fold>
  </section>
);

/**
 * The blocks are mounted only while this is open, so closing it drops what was chosen or typed
 * inside them.
 */
function More({ blocks }: Blocks['more']) {
  const t = useT();
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      {isOpen && <BlockList blocks={blocks} />}
      <button type="button" className="plain link" aria-expanded={isOpen} onClick={() => setOpen(!isOpen)}>
        <b>{t(isOpen ? 'View Less' : 'View More')}</b>
      </button>
    </>
  );
}

/**
 * Titles name the tabs, so they must differ. The `key` makes the blocks mount afresh at each
 * change: `BlockList` keys them by place, and without it a block of the same kind at the same
 * place would carry its state into the next tab. An empty list of tabs shows no blocks.
 */
function Tabs({ tabs }: Blocks['tabs']) {
  const [chosen, setChosen] = useState(tabs[0]?.title ?? '');
  return (
    <>
      <Segments segments={tabs.map(({ title }) => ({ name: title, title }))} chosen={chosen} onChange={setChosen} />
      <BlockList key={chosen} blocks={tabs.find(({ title }) => title === chosen)?.blocks ?? []} />
    </>
  );
}

const Upload = ({ caption, title, chooses }: Blocks['upload']) => (
  <div>
    <p>{useT()(caption)}</p>
    <DocumentUploadTile
      title={title}
      onUpload={chooses ? () => chooseFile({ accept: '' }) : nothing}
      onRemove={nothing}
    />
  </div>
);

/**
 * Only the labels of the facts are translated, while the name, the lines and the values are drawn
 * as given. Lines and labels are keys, so neither may repeat.
 */
function Person({ name, lines, facts = [] }: Blocks['person']) {
  const t = useT();
  return (
    <section className="card row">
      <InitialAvatar value={name} width={72} height={72} fontSize={44} />
      <div>
        {lines.map(line => (
          <small key={line} className="muted static-line">
            {line}
          </small>
        ))}
        <h3>{name}</h3>
        {facts.map(([label, value]) => (
          <span key={label} className="static-line">
            {t(label)} <b>{value}</b>
          </span>
        ))}
      </div>
    </section>
  );
}

function Event({ title, made, tag }: Blocks['event']) {
  const t = useT();
  return (
    <section className="card">
      <HistoryEntry title={t(title)} made={made.map(t)}>
        <StatusPill>{tag}</StatusPill>
      </HistoryEntry>
    </section>
  );
}

/**
 * The facts are translated and wrapped for `RecordCard`, and the card's other fields pass through
 * untouched.
 */
function Earning({ facts, ...card }: Blocks['earning']) {
  const t = useT();
  return <RecordCard {...card} facts={facts.map(text => ({ text: t(text), wide: true }))} />;
}

/**
 * The type asks for a view for each kind with that kind's props, so a new kind in `Blocks` does
 * not compile until it is added here. Standing below `BlockList` does no harm, as the table is
 * read only at drawing time.
 */
const views: { [Kind in keyof Blocks]: ComponentType<Blocks[Kind]> } = {
  text: Text,
  facts: ReadCard,
  rows: Rows,
  chips: Chips,
  form: Form,
  slider: Slider,
  fold: FoldView,
  more: More,
  tabs: Tabs,
  // `Buttons` gives a bare list, so the row around it is made here. A page's footer uses the list
  // without this row.
  buttons: ({ buttons }) => (
    <div className="row static-buttons">
      <Buttons buttons={buttons} />
    </div>
  ),
  upload: Upload,
  search: ({ placeholder }) => <SearchBar placeholder={placeholder} onChange={nothing} onFilterClick={nothing} />,
  person: Person,
  event: Event,
  earning: Earning,
};

/*
 * Draws the entries of `terms` as sections in one narrow column, with a footer button that leads
 * on to the choice of signature.
 */
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { terms } from './terms';

/** What a partner signs, as it was written: it is not translated. */
export default function AgreementScreen() {
  // An entry without a heading is keyed by its text, so no two entries may end up with the same
  // key.
  return (
    <Page
      header={<PageHeader name="Agreement" back={() => go(paths.home)} />}
      footer={<CooldownButton title="Proceed to E sign" onClick={() => go(paths.esignType)} />}
    >
      <div className="narrow stack" lang="en">
        {terms.map(({ heading, text }) => (
          <section key={heading ?? text}>
            {heading && <h2>{heading}</h2>}
            <p>{text}</p>
          </section>
        ))}
      </div>
    </Page>
  );
}

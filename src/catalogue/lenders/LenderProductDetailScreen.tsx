/*
 * Draws a lender's logo and title from the store and, at one of its two addresses, what the server
 * tells of the product. `Content` splits the reply into fact tiles, tools and tabbed text. Facts
 * are kept by the flags in `productFlowData`, tabs by their own status. `Content` reads those
 * flags from the store itself, so they must be set there for facts to show.
 */
import { useState } from 'react';
import { openInAppBrowser } from '../../core/device/browser';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import { getLenderProduct, type LenderFact, type LenderProduct, type LenderTool } from '../../core/requests/catalogue';
import { useAppSelector } from '../../core/store/store';
import { subProductFeatureIcon } from '../../core/tables/products';
import { isOn } from '../../core/text/numbers';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { Segments } from '../../ui/kit/buttons/Segments';
import { Divider } from '../../ui/kit/page/Divider';
import { Markup } from '../../ui/kit/page/Markup';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { LenderLogo } from '../../ui/parts/LenderLogo';
import { Awaited } from '../../ui/screens/Awaited';
import { useHere } from '../../ui/screens/ScreenStack';
import { useReply } from '../../ui/screens/useReply';
import './LenderProductDetailScreen.css';

/** What a lender says of the product that was picked. Another address shows the lender alone. */
export default function LenderProductDetailScreen() {
  const { bankTitle, bankIcon, lender_prod_id } = useAppSelector(state => state.lead.productFlowData) ?? {};
  // The route `bankDetails` opens this screen too, and there nothing is asked even if a product's
  // id is still in the store. The same flag governs the request and the body below, so the two
  // cannot disagree.
  const hasContent = useHere().place.path === paths.lenderProductDetail && lender_prod_id !== undefined;
  const answer = useReply(
    getLenderProduct,
    hasContent && { param: url`?lender_prod_id=${lender_prod_id}`, loader: false },
  );
  return (
    <Page
      className="lender-product"
      header={
        <>
          <PageHeader name={textOf(bankTitle)} back />
          <Divider />
        </>
      }
    >
      <div className="row">
        <LenderLogo name={bankTitle} src={bankIcon} />
        <h2>{textOf(bankTitle)}</h2>
      </div>
      {hasContent && <Awaited answer={answer}>{({ data }) => <Content {...data} />}</Awaited>}
    </Page>
  );
}

/**
 * Each list defaults to empty, so a reply that lacks one leaves out its entries without failing. A
 * reply without `data` works too, since spreading undefined gives no props.
 */
function Content({ lender_content: facts = [], lender_tool: tools = [], update_content: tabs = [] }: LenderProduct) {
  const t = useT();
  const { is_lender, is_product } = useAppSelector(state => state.lead.productFlowData) ?? {};
  // A flag must be on in the flow and in the fact alike. With only `is_product` set in the flow, a
  // fact marked only `is_lender` is dropped, and with neither set no fact is shown.
  const isShown = (fact: LenderFact) => (is_lender && isOn(fact.is_lender)) || (is_product && isOn(fact.is_product));
  return (
    <>
      <div className="lender-facts">
        {facts.filter(isShown).map(fact => (
          <Fact key={textOf(fact.label)} {...fact} />
        ))}
      </div>
      {tools.length > 0 && (
        <>
          <Divider />
          <h3>{t('My Tools')}</h3>
          <div className="lender-tools">
            {tools.map(tool => (
              <Tool key={textOf(tool.tool_name)} {...tool} />
            ))}
          </div>
        </>
      )}
      {tabs.length > 0 && <Tabs tabs={tabs.filter(({ status }) => isOn(status))} />}
    </>
  );
}

/**
 * Stands in when `subProductFeatureIcon` gives nothing for a fact's icon.
 */
const unknownFeature = '/images/icons/tools/loan-emi-calculator-icon.svg';

/**
 * The badge's background is the tag's colour with two hex digits of opacity added: `#112233`
 * becomes `#11223360`, about 38% opaque. This needs the six-digit form, as a colour's name or a
 * short form would not give a valid colour.
 */
const Fact = ({ icon_url, label, content, tag, tag_colour }: LenderFact) => (
  <div className="lender-fact">
    <img src={subProductFeatureIcon(textOf(icon_url)) || unknownFeature} alt="" width={24} height={24} />
    <span className="muted small">{useT().answer(label)}</span>
    <b>{textOf(content)}</b>
    {tag && (
      <small
        className="badge"
        style={{
          color: tag_colour || '#5D5E7280',
          background: tag_colour ? `${tag_colour}60` : 'transparent',
        }}
      >
        {textOf(tag)}
      </small>
    )}
  </div>
);

/**
 * The button is disabled without an address, so a tap cannot hand an empty one to the browser.
 */
function Tool({ tool_name, tool_photo_url, tool_url }: LenderTool) {
  const t = useT();
  return (
    <button type="button" disabled={!tool_url} onClick={() => openInAppBrowser(tool_url)}>
      <img src={tool_photo_url} alt="" width={26} height={26} />
      {t(tool_name)}
    </button>
  );
}

/**
 * The caller filters by status after it has checked the length, so this list can be empty. Then no
 * tab is found, and the divider and the segments are left out as well.
 */
function Tabs({ tabs }: { tabs: NonNullable<LenderProduct['update_content']> }) {
  // The first tab is taken only when this mounts. A later list keeps the user's choice as long as
  // it still holds that id.
  const [chosen, setChosen] = useState<Id | undefined>(tabs[0]?.tabId);
  const open = tabs.find(({ tabId }) => tabId === chosen);
  if (!open) return null;
  return (
    <>
      <Divider />
      <Segments
        segments={tabs.map(({ tabId, title }) => ({ name: tabId, title: textOf(title) }))}
        chosen={open.tabId}
        onChange={setChosen}
      />
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: it scrolls by itself, and keys must reach it */}
      <section className="lender-text" tabIndex={0}>
        <Markup text={open.body} />
      </section>
    </>
  );
}

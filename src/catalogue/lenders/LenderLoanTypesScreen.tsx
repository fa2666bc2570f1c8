/*
 * Shows the loan categories of one lender as cards and passes the picked one on to the
 * consultants' page. The lender comes from `productFlowData` in the store, which must be filled
 * before the screen opens, and its id drives the request. A tap on a card's button adds the loan's
 * name and id to the same record, and going back takes the lender and the loan out of it again.
 */
import { go } from '../../core/address';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import { getLoanCategories, type LoanCategory } from '../../core/requests/catalogue';
import { patchProductFlow } from '../../core/store/flows';
import { setConsultantFilter } from '../../core/store/lead';
import { useAppDispatch, useAppSelector, useRole } from '../../core/store/store';
import { subProductFeatureIcon } from '../../core/tables/products';
import { isPartner } from '../../core/tables/roles';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { Divider } from '../../ui/kit/page/Divider';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Icon } from '../../ui/kit/pictures/Icon';
import { Awaited } from '../../ui/screens/Awaited';
import { useExitWithout } from '../../ui/screens/useExitWithout';
import { useReply } from '../../ui/screens/useReply';
import './LenderLoanTypesScreen.css';

/** The loans that the picked lender offers. */
export default function LenderLoanTypesScreen() {
  const dispatch = useAppDispatch();
  const { lenderId, bankTitle } = useAppSelector(state => state.lead.productFlowData) ?? {};
  // Without a lender the second argument is `false`, so no address is built from an undefined id.
  // Only undefined is ruled out here, so an id of 0 would still be asked for.
  const answer = useReply(getLoanCategories, lenderId !== undefined && { param: url`${lenderId}`, loader: false });

  useExitWithout(lenderId, paths.allLenders);

  // `lenderId` feeds both the request and the exit above, so it is cleared only after the move has
  // been asked for.
  const leave = () => {
    go(paths.allLenders);
    dispatch(patchProductFlow({ subProductId: undefined, lenderId: undefined }));
  };

  return (
    <Page className="ground" header={<PageHeader name={textOf(bankTitle)} back={leave} />}>
      <Awaited answer={answer}>
        {({ data = [] }) =>
          data.length ? (
            <div className="loan-types">
              {data.map(category => (
                <LoanType key={category.category_id} {...category} />
              ))}
            </div>
          ) : (
            <NoDataFound />
          )
        }
      </Awaited>
    </Page>
  );
}

/**
 * A full https address is used as it stands. Other text is taken as a picture's name: `home` gives
 * `/images/icons/products/home.svg`.
 */
const iconOf = (icon: string) => (icon.startsWith('https') ? icon : url`/images/icons/products/${icon}.svg`);

function LoanType({ category_id, category_name, lender_description, icon, content = [] }: LoanCategory) {
  const t = useT();
  const dispatch = useAppDispatch();
  const role = useRole();

  // Both dispatches come before the move, so that the consultants' page finds the loan and an
  // empty filter when it opens.
  const findConsultants = () => {
    dispatch(patchProductFlow({ loanTitle: category_name, subProductId: category_id }));
    // The browser's own way back leaves the filters of the last loan.
    dispatch(setConsultantFilter({}));
    go(paths.lenderLoanConsultants);
  };

  return (
    <article className="card loan-type">
      <header className="row">
        {icon && <img src={iconOf(textOf(icon))} alt="" width={40} height={40} />}
        <h3>{t.answer(category_name)}</h3>
      </header>
      <p className="muted">{textOf(lender_description)}</p>
      <Divider />
      <dl>
        {content.map(({ id, icon_url, label, content: value }) => (
          <div key={id}>
            {icon_url && <img src={subProductFeatureIcon(textOf(icon_url))} alt="" width={20} height={20} />}
            <dt className="muted small">{t.answer(label)}</dt>
            <dd>{textOf(value)}</dd>
          </div>
        ))}
      </dl>
      {!isPartner(role) && (
        <button type="button" className="plain link" onClick={findConsultants}>
          <Icon name="search" size={20} />
          {t('Find Consultants')}
        </button>
      )}
    </article>
  );
}

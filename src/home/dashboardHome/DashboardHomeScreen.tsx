/*
 * Lays out the home page: banners on top, the cards below them, then the footer and the
 * registration banner. The homepage record is read from the store, and the banners, tools and
 * testimonials are handed to their components as props, while cards such as MyLeadsCard and
 * MyRewardsCard find their own data.
 */
import { getHomepage } from '../../core/requests/home';
import { useAppSelector, useRole } from '../../core/store/store';
import { Role } from '../../core/tables/roles';
import { WhenSeen } from '../../ui/kit/page/WhenSeen';
import { DashboardPage } from '../../ui/parts/dashboard/DashboardPage';
import { Apart } from '../../ui/screens/Mishap';
import { usePageReport } from '../../ui/screens/usePageReport';
import { useReply } from '../../ui/screens/useReply';
import { BannerSlider } from './BannerSlider';
import { CrossSellAlertsButton } from './CrossSellAlertsButton';
import { HomeFooter } from './HomeFooter';
import { KnowledgeCenterCard } from './KnowledgeCenterCard';
import { KycBanner } from './KycBanner';
import { MyLeadsCard } from './MyLeadsCard';
import { MyRewardsCard } from './MyRewardsCard';
import { MyToolsCard } from './MyToolsCard';
import { PrincipalPartnersCard } from './PrincipalPartnersCard';
import { QuickActionsCard } from './QuickActionsCard';
import { StartSellingProductsCard } from './StartSellingProductsCard';
import { TestimonialsCard } from './TestimonialsCard';
import './DashboardHomeScreen.css';

/** The home page shows from the store at once, and is loaded anew each time that the user comes here. */
export default function DashboardHomeScreen() {
  // Only `waiting` is taken from the request; the next line reads the record itself from the
  // store.
  const { waiting } = useReply(getHomepage, { loader: false });
  // A stored record wins, even while a newer one is loading. Undefined means that the first one is
  // still awaited, and the empty object that the wait is over with nothing stored, so that the
  // children stop showing placeholders.
  const homepage = useAppSelector(state => state.users.homepage) ?? (waiting ? undefined : {});
  const role = useRole();
  usePageReport('homepage');
  // `homepage && (homepage.banners ?? [])` keeps two kinds of absence apart: undefined passes
  // through as not come yet, while a record without banners becomes an empty list, for which the
  // slider draws nothing. The rewards card is left out for Role.DMAUL, so it asks for no points
  // there either.
  return (
    <DashboardPage bare className="ground">
      <Apart subject={homepage}>
        <BannerSlider data={homepage && (homepage.banners ?? [])} />
        <div className="home-cards">
          <Apart subject={homepage}>
            <QuickActionsCard />
            <MyLeadsCard />
            <CrossSellAlertsButton />
            {role !== Role.DMAUL && (
              <WhenSeen height={258}>
                <MyRewardsCard />
              </WhenSeen>
            )}
            <MyToolsCard data={homepage && (homepage.tools ?? [])} />
            <WhenSeen height={300} className="home-row">
              <StartSellingProductsCard />
            </WhenSeen>
            <WhenSeen height={250} className="home-row">
              <PrincipalPartnersCard />
            </WhenSeen>
            <KnowledgeCenterCard />
            <WhenSeen height={290} className="home-row">
              <TestimonialsCard data={homepage?.testimonials} />
            </WhenSeen>
          </Apart>
        </div>
        <WhenSeen height={200}>
          <HomeFooter />
        </WhenSeen>
        <KycBanner />
      </Apart>
    </DashboardPage>
  );
}

/*
 * Ties the names of the catalogue's routes to screens, each with a guard and some with the routes
 * that come next. Screens are loaded by dynamic import, so their code is fetched only when a route
 * needs it.
 */
import type { Route, Routes } from '../ui/screens/route';

/**
 * One screen serves two routes and tells them apart by its path: only at `lenderProductDetail`
 * does it ask for the product.
 */
const lenderProduct = () => import('./lenders/LenderProductDetailScreen');

/** Fixed pages that show how something will look. */
const staticPage: Route = { screen: () => import('./staticPages/StaticPage'), guard: 'auth' };

/**
 * `satisfies` checks the entries against `Routes` but keeps the exact names in the type, which an
 * annotation would widen away.
 */
export const catalogueRoutes = {
  // By product
  products: { screen: () => import('./products/ProductsScreen'), guard: 'servers', next: ['subProduct'] },
  subProduct: { screen: () => import('./products/SubProductScreen'), guard: 'auth', next: ['allLenders'] },
  allLenders: {
    screen: () => import('./lenders/AllLendersScreen'),
    guard: 'auth',
    next: ['lenderProductDetail', 'lenderLoanTypes'],
  },
  lenderProductDetail: { screen: lenderProduct, guard: 'auth' },
  bankDetails: { screen: lenderProduct, guard: 'auth' },
  // By lender
  lenderLoanTypes: {
    screen: () => import('./lenders/LenderLoanTypesScreen'),
    guard: 'auth',
    next: ['lenderLoanConsultants'],
  },
  lenderLoanConsultants: {
    screen: () => import('./lenders/LenderLoanConsultantsScreen'),
    guard: 'auth',
    next: ['consultationFilter'],
  },
  consultationFilter: { screen: () => import('./lenders/ConsultationFilterScreen'), guard: 'auth' },
  // Static pages
  productDetailMock: staticPage,
  productLendersMock: staticPage,
  calculatorsMock: staticPage,
  principalPartnerInfoMock: staticPage,
  lenderInfoMock: staticPage,
  commonInfoMock: staticPage,
  myEarnings: staticPage,
  earningDetail: staticPage,
  applicationPreviewMock: staticPage,
  activityMock: staticPage,
  disbursementDetailsMock: staticPage,
  lenderPortalMock: staticPage,
} satisfies Routes;

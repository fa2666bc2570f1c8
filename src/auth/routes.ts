import type { Routes } from '../ui/screens/route';
import ChooseLanguageScreen from './ChooseLanguageScreen';

export const authRoutes: Routes = {
  // What a first start shows travels with the first script.
  chooseLanguage: { screen: { now: ChooseLanguageScreen }, guard: 'open' },
  changeLanguage: { screen: { now: ChooseLanguageScreen }, guard: 'auth' },
};

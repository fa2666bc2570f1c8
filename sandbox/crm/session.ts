import { chooseLanguage, getLanguages, logoutUser } from '../../src/core/requests/session';
import { ok, on } from '../backend';

const languages = [
  ['en', 'English'],
  ['hi', 'हिन्दी'],
  ['mr', 'मराठी'],
  ['gu', 'ગુજરાતી'],
  ['ta', 'தமிழ்'],
  ['te', 'తెలుగు'],
  ['kn', 'ಕನ್ನಡ'],
  ['bn', 'বাংলা'],
].map(([code, name], at) => ({ id: at + 1, code, name }));

export const session = [
  on(getLanguages, () => ok({ Language: languages }), { open: true }),
  on(chooseLanguage, () => ok()),
  on(logoutUser, () => ok(), { open: true }),
];

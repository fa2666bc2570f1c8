import { chooseLanguage, getLanguages, logoutUser, refreshToken, saveUtmData } from '../../src/core/requests/session';
import { ok, on, Refusal, refuse } from '../backend';
import { tokenFor, userOf } from '../tokens';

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
  on(
    refreshToken,
    ({ world, headers }) => {
      const user = userOf(world, headers.authorization, 'refresh');
      if (!user) return new Refusal(401, refuse('Unauthorized'));
      return ok({ access_token: tokenFor(user.id), refresh_token: tokenFor(user.id, 'refresh') });
    },
    { open: true },
  ),
  on(saveUtmData, () => ok(), { open: true }),
];

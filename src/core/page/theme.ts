import { signal } from '../base/signal';
import { storage } from '../base/storage';
import { ThemeColourPairs } from '../tables/colours';

const [plain] = ThemeColourPairs;

/** The user's colours of headers and of the home banner. The device keeps them, whoever signs in. */
export const theme = signal<{ header: string; banner: string }>({
  header: storage.get('themeHeaderColor') ?? plain.header,
  banner: storage.get('themeBannerColor') ?? plain.banner,
});

export function chooseTheme({ header, banner }: (typeof ThemeColourPairs)[number]) {
  storage.set('themeHeaderColor', header);
  storage.set('themeBannerColor', banner);
  theme.set({ header, banner });
}

import { signal } from './signal';
import { ThemeColourPairs } from './tables/colours';

const [plain] = ThemeColourPairs;

/** The user's colours of headers and of the home banner. The device keeps them, whoever signs in. */
export const theme = signal<{ header: string; banner: string }>({
  header: localStorage.getItem('themeHeaderColor') ?? plain.header,
  banner: localStorage.getItem('themeBannerColor') ?? plain.banner,
});

export function chooseTheme({ header, banner }: (typeof ThemeColourPairs)[number]) {
  localStorage.setItem('themeHeaderColor', header);
  localStorage.setItem('themeBannerColor', banner);
  theme.set({ header, banner });
}

import { paths } from '../paths';

/** Where a registration goes on, by the session's `step`; any other step leads to the dashboard. */
export const onboardingPaths: Record<string, string | undefined> = {
  register: paths.registerYourself,
  basicinfo: paths.addYourDetails,
  firminfo: paths.firmInfo,
  personinfo: paths.contactPerson,
};

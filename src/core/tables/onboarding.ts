import { paths } from '../paths';

/** Where a registration goes on, by the session's `step`; any other step leads to the dashboard. */
export const onboardingPaths: Record<string, string | undefined> = {
  register: paths.registerYourself,
  basicinfo: paths.addYourDetails,
  firminfo: paths.firmInfo,
  personinfo: paths.contactPerson,
};

/** Where a start leads a user who is signed in; with any other step they may sign in again. */
export const signedInPaths: Record<string, string | undefined> = {
  register: paths.registerYourself,
  register_done: paths.home,
  dashboard: paths.home,
};

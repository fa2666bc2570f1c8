/** Whether a JSON Web Token has expired. One without an end never does; one that can't be read counts as expired. */
export function isTokenExpired(token?: string | null) {
  if (!token) return true;
  try {
    const payload = (token.split('.')[1] as string).replace(/-/g, '+').replace(/_/g, '/');
    const { exp } = JSON.parse(atob(payload));
    return exp < Date.now() / 1000;
  } catch (failure) {
    console.error('Error decoding token:', (failure as Error).message);
    return true;
  }
}

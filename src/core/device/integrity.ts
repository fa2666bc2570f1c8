/** Asked at launch: what becomes of the app on a rooted or jailbroken phone is up to the shell, which can close it. */
export async function checkIntegrity() {
  const { DeviceIntegrity } = await import('./ownPlugins');
  await DeviceIntegrity.check();
}

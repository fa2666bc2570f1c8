/**
 * Both functions load the device plugin only when called, and reject if it does.
 */
export async function deviceId() {
  const { Device } = await import('@capacitor/device');
  return (await Device.getId()).identifier;
}

export async function deviceInfo() {
  const { Device } = await import('@capacitor/device');
  return Device.getInfo();
}

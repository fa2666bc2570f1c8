import { SharedHttpClient } from '../http/client';
import { settings } from '../settings';

/** Rejects when the look-up service can't be reached. */
export async function getPublicIp() {
  const { body } = await SharedHttpClient.send({
    method: 'GET',
    url: `${settings.PUBLIC_IP_SERVICE_URL}?format=json`,
    // Any other type makes browsers ask the service for permission first, which such services don't answer.
    headers: { 'Content-Type': 'text/plain' },
  });
  return (body as { ip: string }).ip;
}

/*
 * Puts one-time passwords at the front of the world's messages and checks given ones, as text,
 * against fixed codes.
 */
import type { World } from './world';

const codes = { 4: '1234', 6: '123456' };

export const sendOtp = (world: World, to: string | number, digits: keyof typeof codes = 4) =>
  world.messages.unshift({ to: String(to), text: `${codes[digits]} is your one-time password. Share it with nobody.` });

export const isOtp = (given: unknown) => Object.values(codes).includes(String(given));

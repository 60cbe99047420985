import { nomesDigits } from '@/lib/text';

const MIN_PHONE_DIGITS = 9;

/** The digits of a phone number, or null when they are too few to be one. */
export function telefonPerWhatsapp(phone: string | null | undefined): string | null {
  const digits = nomesDigits(String(phone ?? ''));
  return digits.length >= MIN_PHONE_DIGITS ? digits : null;
}

export function whatsappLink(digits: string, message: string): string {
  return `https://wa.me/${digits}?text=${encodeURIComponent(message)}`;
}

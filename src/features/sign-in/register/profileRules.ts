/*
 * Decides whether an adult's profile is complete enough to send, and builds the registration
 * request from it.
 */
import type { EmailCodeBody, RegistrationBody } from '@/api-client';

export type AdultProfile = { firstName: string; lastName: string; phone: string };

export function isProfileValid({ firstName, lastName }: AdultProfile): boolean {
  return firstName.trim() !== '' && lastName.trim() !== '';
}

export function registrationBody(
  { email, code }: EmailCodeBody,
  profile: AdultProfile,
): RegistrationBody {
  // " 600111222 " is sent as "600111222", while a blank phone leaves out both the number and its
  // label.
  const phone = profile.phone.trim();
  return {
    email,
    code,
    first_name: profile.firstName,
    last_name: profile.lastName,
    ...(phone ? { phone, phone_label: 'mòbil' } : {}),
  };
}

/*
 * Describes the data exchanged about accounts: sign-in, registration, the user's own profile, and
 * the users and staff that administration manages. Apart from one schema, these are types that
 * vanish at run time and check nothing. Records that are read allow null or absent fields, while
 * the bodies that are sent are mostly stricter.
 */
import { z } from 'zod';

import type { TAVMIR_ROLES } from './codeLists';
import type { RelationshipType } from './players';

/**
 * One of the entries of `TAVMIR_ROLES`, so changing that list changes this union and whatever is
 * typed with it.
 */
export type TavmirRole = (typeof TAVMIR_ROLES)[number];

export type AuthUser = {
  user_id: number;
  /** An empty list counts as "guardian". */
  tavmir_roles: TavmirRole[];
  staff_id?: number | null;
  first_name: string;
  last_name: string;
  email: string;
};

export type AuthToken = {
  access_token: string;
  refresh_token: string;
  expires_in: number;
  user: AuthUser;
};

/**
 * The sign-in bodies build on each other: the email alone, then the email with a code, then both
 * with the person's names.
 */
export type EmailBody = { email: string };
export type EmailCodeBody = EmailBody & { code: string };

export type RegistrationBody = EmailCodeBody & {
  first_name: string;
  last_name: string;
  phone?: string;
  phone_label?: string;
};

export type PushTokenBody = {
  expoToken: string;
  deviceId: string;
  platform: 'ios' | 'android' | 'web';
};

export type MePhone = { id: number; phone: string; label?: string | null; is_primary: boolean };
/**
 * A label is left out when there is none. Null, which `MePhone` allows, does not fit here.
 */
export type MePhoneBody = { phone: string; label?: string; is_primary: boolean };

export type MeProfile = {
  first_name: string;
  last_name: string;
  email: string;
  /** May hold codes that this version of the app does not know. */
  tavmir_roles?: string[] | null;
  dni?: string | null;
  address_line?: string | null;
  postal_code?: string | null;
  city?: string | null;
  province_id?: number | null;
  province_name?: string | null;
  phones?: MePhone[] | null;
  payment_method_saved?: boolean | null;
  payment_method_brand?: string | null;
  payment_method_last4?: string | null;
  payment_method_exp_month?: number | null;
  payment_method_exp_year?: number | null;
};

/**
 * Any subset of these fields may be sent. The email, roles, phones and payment method are not
 * among them. The two names cannot be null, while the other five fields can.
 */
export type MeProfileChanges = Partial<
  Pick<
    MeProfile,
    'first_name' | 'last_name' | 'dni' | 'address_line' | 'postal_code' | 'city' | 'province_id'
  >
>;

export type SetupIntentBody = { success_url?: string; cancel_url?: string };

/** `checkout_url` is the hosted page on which the user saves a card. */
export const SetupIntentSessionSchema = z.object({
  checkout_url: z.string(),
  session_id: z.string(),
});
/**
 * The shape before parsing. The schema transforms nothing, so the parsed value has the same shape.
 */
export type SetupIntentSession = z.input<typeof SetupIntentSessionSchema>;

/**
 * The two reminders are switched off differently: the session reminder has its own flag beside the
 * minutes, the confirmation reminder uses its minutes alone.
 */
export type NotificationPreferences = {
  session_reminder_enabled: boolean;
  session_reminder_minutes_before: number;
  /** 0 means no reminder. */
  confirmation_reminder_minutes_before: number;
};

export type AdminUserPlayer = {
  id: number;
  full_name: string;
  is_active: boolean;
  relationship_type?: RelationshipType | null;
  birth_date?: string | null;
};

export type AdminUser = {
  id: number;
  full_name: string;
  email: string;
  roles?: TavmirRole[] | null;
  is_active: boolean;
  /** Only the detail carries the children. */
  players?: AdminUserPlayer[] | null;
};

export type AdminUserChanges = { is_active: boolean };

export type StaffMember = {
  id: number;
  full_name: string;
  email: string;
  staff_type?: string | null;
  speciality?: string | null;
  bio?: string | null;
  is_active: boolean;
  /** The coach may open every player, not only those of the coach's own groups. */
  global_player_access?: boolean | null;
};

export type StaffCreateBody = {
  email: string;
  first_name: string;
  last_name: string;
  staff_type: string;
  speciality?: string;
  bio?: string;
};

/**
 * Each form needs all of its own fields. A change of `bio` alone does not fit: `speciality` and
 * `global_player_access` have to go with it, with null written out where a text is empty.
 */
export type StaffChanges =
  | { speciality: string | null; bio: string | null; global_player_access: boolean }
  | { is_active: boolean };

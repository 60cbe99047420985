import type { MePhone, MePhoneBody, MeProfile, MeProfileChanges, Player } from '@/api-client';
import { calculateAge } from '@/lib/ages';
import { joinFilled, joinWithDots } from '@/lib/text';

export type ProfileForm = Record<keyof MeProfileChanges, string>;

export function profileForm(me: MeProfile): ProfileForm {
  return {
    first_name: me.first_name ?? '',
    last_name: me.last_name ?? '',
    dni: me.dni ?? '',
    address_line: me.address_line ?? '',
    postal_code: me.postal_code ?? '',
    city: me.city ?? '',
    province_id: String(me.province_id ?? ''),
  };
}

export function canSaveProfile({ first_name, last_name }: ProfileForm): boolean {
  return first_name.trim() !== '' && last_name.trim() !== '';
}

/** Every field is sent, so one that was emptied is cleared on the server. */
export function profileChanges(form: ProfileForm): MeProfileChanges {
  return {
    first_name: form.first_name.trim(),
    last_name: form.last_name.trim(),
    dni: form.dni.trim() || null,
    address_line: form.address_line.trim() || null,
    postal_code: form.postal_code.trim() || null,
    city: form.city.trim() || null,
    province_id: form.province_id === '' ? null : Number(form.province_id),
  };
}

/** A postal code or a province alone says too little to be shown. */
export function billingLines(me: MeProfile): string[] {
  if (!me.dni && !me.address_line && !me.city) return [];
  const town = joinFilled(', ', [me.postal_code, me.city, me.province_name]);
  return [me.dni ?? '', me.address_line ?? '', town].filter(Boolean);
}

/** An account's first phone becomes its primary one. */
export function newPhoneBody(phone: string, label: string, phones: MePhone[]): MePhoneBody {
  return { phone, label: label || undefined, is_primary: phones.length === 0 };
}

/** "11 anys · Porter" */
export function childLine(child: Player): string {
  const age = calculateAge(child.birth_date);
  return joinWithDots(age !== null && `${age} anys`, child.position?.name);
}

/** An avatar takes its initials from two words, so a compound first name gives only its first. */
export function avatarName(person: Pick<MeProfile, 'first_name' | 'last_name'> | undefined) {
  return joinFilled(' ', [person?.first_name?.trim().split(' ')[0], person?.last_name]);
}

/*
 * Shapes accounts for the API: the signed-in user's identity and profile, the administrator's view
 * of an account, and staff members. The larger views spread the smaller ones, so a field added to
 * the signed-in identity also reaches the profile, and one added to the administrator's short view
 * reaches the detailed one.
 */
import type { AdminUser, AuthUser, MeProfile, StaffMember } from '@/api-client';

import type { StaffRow } from '../data/staff';
import type { UserRow } from '../data/users';
import type { Db } from '../db';
import { fullName, personRef } from './names';

/**
 * The roles are copied into a new array, so a caller that changes the result leaves the row alone.
 * staff_id is undefined for a user without a staff row.
 */
export function authUserView(db: Db, user: UserRow): AuthUser {
  return {
    user_id: user.id,
    tavmir_roles: [...user.roles],
    staff_id: db.staff.first({ user_id: user.id })?.id,
    first_name: user.first_name,
    last_name: user.last_name,
    email: user.email,
  };
}

function phonesView(db: Db, userId: number) {
  // Takes the owner's id off each phone and keeps its other columns.
  return db.phones.where({ user_id: userId }).map(({ user_id: _owner, ...phone }) => phone);
}

/**
 * The card is reduced to a saved flag, its brand, last four digits and expiry; with no card, all
 * but the flag are undefined.
 */
export function meView(db: Db, user: UserRow): MeProfile {
  return {
    ...authUserView(db, user),
    dni: user.dni,
    address_line: user.address_line,
    postal_code: user.postal_code,
    city: user.city,
    province_id: user.province_id,
    province_name: db.provinces.find(user.province_id)?.name ?? null,
    phones: phonesView(db, user.id),
    payment_method_saved: user.card !== null,
    payment_method_brand: user.card?.brand,
    payment_method_last4: user.card?.last4,
    payment_method_exp_month: user.card?.exp_month,
    payment_method_exp_year: user.card?.exp_year,
  };
}

export function adminUserView(user: UserRow): AdminUser {
  return { ...personRef(user), email: user.email, roles: user.roles, is_active: user.is_active };
}

export function adminUserDetailView(db: Db, user: UserRow): AdminUser {
  const players = db.guardianLinks.where({ user_id: user.id }).map((link) => {
    const player = db.players.get(link.player_id);
    return {
      ...personRef(player),
      is_active: player.is_active,
      birth_date: player.birth_date,
      relationship_type: link.relationship_type,
    };
  });
  return { ...adminUserView(user), players };
}

export function staffName(db: Db, staffId: number): string {
  return fullName(db.users.get(db.staff.get(staffId).user_id));
}

export function staffView(db: Db, member: StaffRow): StaffMember {
  const user = db.users.get(member.user_id);
  return { ...member, full_name: fullName(user), email: user.email };
}

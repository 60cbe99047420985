/*
 * Seeds the coaches' staff records, linking each to its user account by using one key in both
 * `STAFF` and `USER`.
 */
import type { Row } from '../core/table';
import { STAFF, USER } from '../ids';

export type StaffRow = Row & {
  user_id: number;
  staff_type: string;
  speciality: string | null;
  bio: string | null;
  is_active: boolean;
  global_player_access: boolean;
};

/**
 * `fields` is spread last, so it overrides any default; `formerCoach` differs from the defaults
 * only by being inactive.
 */
function member(key: keyof typeof STAFF, fields: Partial<StaffRow>): StaffRow {
  return {
    id: STAFF[key],
    user_id: USER[key],
    staff_type: 'entrenador',
    speciality: null,
    bio: null,
    is_active: true,
    global_player_access: false,
    ...fields,
  };
}

export function seedStaff(): StaffRow[] {
  return [
    member('coach', { speciality: 'Tècnica individual', bio: 'Dotze anys al futbol de base.' }),
    member('otherCoach', { speciality: 'Preparació física', global_player_access: true }),
    member('goalkeeperCoach', { speciality: 'Porters' }),
    member('formerCoach', { is_active: false }),
  ];
}

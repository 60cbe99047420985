/*
 * Declares the reference tables that admins maintain, nearly all as configuration for the shared
 * resource helper. Each entry gives the starting values of a row, its required fields and, where
 * needed, a rule that derives a field or a test for rows that still refer to it. Adding a table
 * that refers to one of these means extending that table's inUse test too.
 */
import type { Api } from '../../core/api';
import { resource } from '../../core/resource';
import { codeOf, slugOf } from '../../core/text';
import { schoolView } from '../../views/schools';

/**
 * The admin supplies only a label; the name that serves as code is computed from it. Justification
 * types and activity types share this.
 */
function codeFromLabel({ label }: { label: string }) {
  return { name: codeOf(label) };
}

function playerTableRoutes(api: Api) {
  resource(api, '/admin/categories', 'categories', {
    blank: {
      name: '',
      description: null,
      sort_order: 0,
      birth_year_from: null,
      birth_year_to: null,
      is_female: false,
    },
    required: ['name'],
    inUse: (db, id) => db.players.has({ category_id: id }),
  });

  resource(api, '/admin/positions', 'positions', {
    blank: { name: '', short_name: '', sort_order: 0 },
    required: ['name'],
    inUse: (db, id) => db.players.has({ position_id: id }),
  });

  resource(api, '/admin/schools', 'schools', {
    blank: { name: '', slug: '', is_active: true, location_id: null },
    required: ['name'],
    // A slug that is given is kept; an empty one, as in the blank row, is replaced by one made
    // from the name.
    derive: ({ name, slug }) => ({ slug: slug || slugOf(name) }),
    // Players and activities both point to schools, so either is enough to count as use.
    inUse: (db, id) => db.players.has({ school_id: id }) || db.activities.has({ school_id: id }),
    view: schoolView,
    wrapped: true,
  });

  // No inUse test is given for clubs, unlike the other tables in this group.
  resource(api, '/admin/clubs', 'clubs', {
    blank: { name: '', colors: null, badgePath: null },
    required: ['name'],
  });
}

function groupTableRoutes(api: Api) {
  // The blank dates are empty text, which is no usable range, so both dates are required along
  // with the name.
  resource(api, '/admin/seasons', 'seasons', {
    blank: { name: '', start_date: '', end_date: '', is_active: false },
    required: ['name', 'start_date', 'end_date'],
    inUse: (db, id) => db.schedules.has({ season_id: id }),
  });

  resource(api, '/admin/locations', 'locations', {
    blank: { name: '', address: null },
    required: ['name'],
    inUse: (db, id) => db.schedules.has({ location_id: id }),
  });

  resource(api, '/admin/coach-roles', 'coachRoles', {
    blank: { label: '', description: null, sort_order: 0, is_system: false },
    required: ['label'],
    // Former assignments count as well: taking a coach off a group only dates the row, so the role
    // stays in use.
    inUse: (db, id) => db.scheduleCoaches.has({ coach_role_id: id }),
  });

  resource(api, '/admin/justification-types', 'justificationTypes', {
    blank: {
      name: '',
      label: '',
      description: null,
      min_notice_hours: 0,
      recovery_window_weeks: 4,
      requires_document: false,
      sort_order: 0,
      is_system: false,
    },
    required: ['label'],
    derive: codeFromLabel,
    // Attendance and recovery requests each store the type on their own, so both tables have to be
    // checked.
    inUse: (db, id) =>
      db.attendance.has({ justification_type_id: id }) ||
      db.recoveryRequests.has({ justification_type_id: id }),
  });
}

function activityTableRoutes(api: Api) {
  resource(api, '/admin/activity-types', 'activityTypes', {
    blank: {
      name: '',
      label: '',
      description: null,
      is_club: false,
      is_season_long: false,
      is_system: false,
      is_active: true,
      default_min_notice_hours: 24,
      sort_order: 0,
    },
    required: ['label'],
    derive: codeFromLabel,
    // Plan allowances count too: a type with no activities can still be part of a combo plan.
    inUse: (db, id) =>
      db.activities.has({ activity_type_id: id }) ||
      db.planAllowances.has({ activity_type_id: id }),
    wrapped: true,
  });

  resource(api, '/admin/activity-areas', 'activityAreas', {
    blank: { label: '', description: null, sort_order: 0, is_system: false },
    required: ['label'],
    inUse: (db, id) => db.activities.has({ area_id: id }),
    wrapped: true,
  });
}

export function adminReferenceRoutes(api: Api) {
  playerTableRoutes(api);
  groupTableRoutes(api);
  activityTableRoutes(api);

  resource(api, '/admin/pages', 'contentPages', {
    blank: { slug: '', title: '', content: null, is_published: false },
    required: ['title'],
    // Same rule as for schools, with the title as source.
    derive: ({ title, slug }) => ({ slug: slug || slugOf(title) }),
  });
}

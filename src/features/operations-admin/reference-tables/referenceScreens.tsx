/*
 * Turns each imported table description into an admin screen component. What differs between the
 * screens lives in the table objects, so one hook and one view serve them all.
 */
import { COACH_ROLES, LOCATIONS, PAGES, SEASONS } from './academyTables';
import { CATEGORIES, POSITIONS, SCHOOLS } from './playerTables';
import { type ReferenceRecord, type ReferenceTable, useReferenceTable } from './referenceTable';
import { ReferenceTableView } from './ReferenceTableView';
import { ACTIVITY_TYPES, JUSTIFICATION_TYPES } from './typeTables';

/**
 * Call it at module level only: each call makes a new component type, so a call during rendering
 * would remount the screen and lose its state.
 */
function screenOf<Item extends ReferenceRecord, Body>(table: ReferenceTable<Item, Body>) {
  return function ReferenceTableScreen() {
    return <ReferenceTableView table={table} crud={useReferenceTable(table)} />;
  };
}

export const AdminCategoriesScreen = screenOf(CATEGORIES);
export const AdminSchoolsScreen = screenOf(SCHOOLS);
export const AdminPagesScreen = screenOf(PAGES);
export const AdminPositionsScreen = screenOf(POSITIONS);
export const AdminCoachRolesScreen = screenOf(COACH_ROLES);
export const AdminLocationsScreen = screenOf(LOCATIONS);
export const AdminSeasonsScreen = screenOf(SEASONS);
export const AdminActivityTypesScreen = screenOf(ACTIVITY_TYPES);
export const AdminJustificationTypesScreen = screenOf(JUSTIFICATION_TYPES);

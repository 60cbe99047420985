import { adminPlayersApi, adminUsersApi } from '@/api-client';
import { idOptions } from '@/lib/options';
import { joinFilled } from '@/lib/text';
import { bodyOf } from '@/queries/payload';
import { useSearchablePaginatedQuery, type SelectOption } from '@/ui';

/** A picker offers its first page only; the search narrows it on the server. */
const PICKER_SIZE = 50;

export type Picker = {
  search: string;
  onSearchChange: (search: string) => void;
  options: SelectOption[];
};

/** Any user, coaches included. Held by the screen, the search outlives the sheet that shows it. */
export function useUserPicker(queryKey: string): Picker {
  const { items, search, onSearchChange } = useSearchablePaginatedQuery({
    queryKey: [queryKey],
    pageSize: PICKER_SIZE,
    fetchPage: (page) => bodyOf(adminUsersApi.list({ ...page, include_coaches: 1 })),
  });
  return { search, onSearchChange, options: idOptions(items, (user) => user.full_name) };
}

/** The active players, surname first. */
export function usePlayerPicker(queryKey: string): Picker {
  const { items, search, onSearchChange } = useSearchablePaginatedQuery({
    queryKey: [queryKey],
    pageSize: PICKER_SIZE,
    fetchPage: (page) => bodyOf(adminPlayersApi.list({ ...page, is_active: '1' })),
  });
  const options = idOptions(items, (player) =>
    joinFilled(', ', [player.last_name, player.first_name]),
  );
  return { search, onSearchChange, options };
}

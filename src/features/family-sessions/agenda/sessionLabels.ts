import type { ActivityType } from '@/api-client';

type Kind = Pick<ActivityType, 'is_club' | 'is_season_long'> | null | undefined;

function etiquetaTipusActivitat(type: Kind): 'club' | 'temporada' | 'puntual' {
  if (type?.is_club === true) return 'club';
  return type?.is_season_long === true ? 'temporada' : 'puntual';
}

/** The text key of the badge that names an activity's kind. */
export function clauEtiquetaTipus(type: Kind) {
  return `agenda.typeBadge.${etiquetaTipusActivitat(type)}` as const;
}

/*
 * Seeds the consent texts and each player's answers to them. Answers are built from the players
 * and consent versions already in the database, so both must be seeded first.
 */
import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import { CONSENT, PLAYER } from '../ids';

export function seedConsentVersions() {
  return numbered([
    {
      consent_type: 'participation',
      title: 'Autorització de participació',
      content:
        "Autoritzo el meu fill o la meva filla a participar en les activitats de l'acadèmia i declaro que no té cap impediment mèdic per fer esport.",
    },
    {
      consent_type: 'marketing',
      title: 'Comunicacions comercials',
      content:
        "Accepto rebre informació de campus, clínics i altres activitats de l'acadèmia. Puc deixar de rebre'n quan vulgui.",
    },
    {
      consent_type: 'images',
      title: "Drets d'imatge",
      content:
        "Autoritzo l'acadèmia a fer fotografies i vídeos de les activitats i a publicar-los als seus canals.",
    },
  ]);
}

type ConsentAnswerRow = Row & { player_id: number; consent_version_id: number; accepted: boolean };

/**
 * Ids of the players who refuse the image consent.
 */
const REFUSE_IMAGES = [6, 18];

export function seedConsentAnswers(db: Db): ConsentAnswerRow[] {
  // Each player gets one row per version, and Ona gets none, so hers remain unanswered. An answer
  // is a refusal only when both conditions meet: player 6 accepts participation and marketing but
  // not images.
  return numbered(
    db.players
      .where(({ id }) => id !== PLAYER.ona)
      .flatMap((player) =>
        db.consentVersions.all().map((version) => ({
          player_id: player.id,
          consent_version_id: version.id,
          accepted: version.id !== CONSENT.images || !REFUSE_IMAGES.includes(player.id),
        })),
      ),
  );
}

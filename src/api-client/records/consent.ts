/** "participation", "marketing" and "images" are known; the server may add others. */
export type ConsentType = string;

export type ConsentVersion = {
  id: number;
  consent_type: ConsentType;
  title: string;
  content: string;
};

/**
 * Keyed by `consent_version_id`, not `id` as in `ConsentVersion`, and sent without the consent
 * type.
 */
export type ConsentDocument = { consent_version_id: number; title: string; content: string };

export type PendingConsentVersion = {
  consent_version_id: number;
  title: string;
  consent_type: ConsentType;
};

export type PlayerPendingConsents = {
  player_id: number;
  player_name: string;
  versions?: PendingConsentVersion[] | null;
};

export type ConsentStatus = {
  /** Absent means complete. */
  complete?: boolean | null;
  comes_from_import_excel?: boolean | null;
  pending?: ConsentDocument[] | null;
  /**
   * Grouped by child. These versions lack the `content` that `pending` carries, so the text to
   * show has to be looked up by `consent_version_id`.
   */
  pending_by_player?: PlayerPendingConsents[] | null;
};

export type ConsentBody = { consent_version_id: number; accepted: boolean };
/**
 * Adds the child answered for; a plain `ConsentBody` names none.
 */
export type ConsentAnswer = ConsentBody & { player_id: number };

import { create } from 'zustand';

type ParticipationConfirmation = {
  /** The child whose confirmation sheet is open, or null while it is closed. */
  playerId: number | null;
  /** What the server said when it refused the action that opened the sheet. */
  missatge: string | null;
  /** Whose data are being confirmed, in this sheet or before an order. */
  confirmingId: number | null;
  obre: (playerId: number, missatge?: string | null) => void;
  tanca: () => void;
};

export const useConfirmacioParticipacio = create<ParticipationConfirmation>()((set) => ({
  playerId: null,
  missatge: null,
  confirmingId: null,
  obre: (playerId, missatge = null) => set({ playerId, missatge }),
  tanca: () => set({ playerId: null, missatge: null }),
}));

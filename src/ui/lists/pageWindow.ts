type PageWindow = { from: number; to: number; hasPrev: boolean; hasNext: boolean };

/** The rows that a numbered page shows. Pages count from 0, rows from 1. */
export function pageWindow(page: number, size: number, total: number): PageWindow {
  if (total <= 0) return { from: 0, to: 0, hasPrev: false, hasNext: false };
  const to = Math.min((page + 1) * size, total);
  return { from: page * size + 1, to, hasPrev: page > 0, hasNext: to < total };
}

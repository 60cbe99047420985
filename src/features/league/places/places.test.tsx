/*
 * Checks the capacity page against a fixed answer with one full row and one that has only its id.
 */
import { startApp } from '@test/startApp';

test('a category shows its biggest block and its open modes; what is missing is 0 or closed', async () => {
  // The blocks 1, 4 and 2 are out of order on purpose: the card must find 4, not take the first or
  // the last. In the modes, `null` must read as closed.
  const data = [
    {
      category_id: 1,
      free_field: 7,
      free_goalkeepers: { total: 3, nomes_individual: 2 },
      free_blocks: [{ camp: 1 }, { camp: 4 }, { camp: 2 }],
      modes: { temporada: null, carrera: { max: 4 }, jugador: { max: 1 } },
    },
    { category_id: 2 },
  ];
  const app = await startApp('/admin/league/places', {
    as: 'admin',
    prepare: ({ answer }) => answer('GET', '/admin/league/capacity', { data }),
  });

  expect(app.texts('league-places-1').join(' | ')).toMatch(
    /^7 \| de camp \| 3 \| de porter \| .*: 4 jugadors\/es \| 2 places de porter .* \| Temporada tancat \| Carrera · fins a 4 \| Jugador$/,
  );
  // With every figure and mode missing, nothing may be blank or crash.
  expect(app.texts('league-places-2').join(' | ')).toBe(
    '0 | de camp | 0 | de porter | El grup més gran que hi cap: 0 jugadors/es | Temporada tancat | Carrera tancat | Jugador tancat',
  );
});
